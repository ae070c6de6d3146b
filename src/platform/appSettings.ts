/** Opens the app's page in the phone's settings. */
export function openAppSetting() {
  // #ifdef APP-PLUS
  uni.openAppAuthorizeSetting({})
  // #endif
  // #ifndef APP-PLUS
  uni.showToast({ title: '请在浏览器的网站设置中修改权限', icon: 'none' })
  // #endif
}
