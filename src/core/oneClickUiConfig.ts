import { settings } from './settings'

/** How the carrier's authorisation page looks; the keys are the plugin's. */
export const oneClickUiConfig = {
  uiConfig: {
    setNavUi: {
      bgColor: '#2598df',
      text: '一键登录',
      textColor: '#fbfbfb',
      textSize: '17',
      returnImgHidden: 'false',
      returnImgPath: 'static/images/close_white.png',
      returnImgWidth: '20',
      returnImgHeight: '20',
      suspendDisMissVC: false,
    },
    setLogoUi: { imgPath: 'static/images/person.png', top: '80', width: '60', height: '60' },
    setSloganUi: { text: '欢迎使用岚禾通', textColor: '#999999', textSize: '14', top: '160' },
    setNumberUi: { textColor: '#333333', textSize: '24', top: '200' },
    setLoginBtnUi: { text: '本机号码一键登录', textColor: '#ffffff', textSize: '16', color: '#2598df', top: '280', width: '300', height: '44' },
    setSwitchUi: { text: '其他登录方式 >', textColor: '#2598df', textSize: '14', top: '340' },
    setCheckBoxUi: { defaultChecked: 'false' },
    setAppPrivacyOne: { title: '《用户协议》', url: settings.agreementUrl },
    setAppPrivacyTwo: { title: '《隐私政策》', url: settings.privacyUrl },
    setPrivacyUi: { beforeText: '登录即表示已阅读并同意', baseColor: '#999999', protocolColor: '#2598df', textSize: '12', top: '410', alignment: '1' },
    setWebNavUi: { bgColor: '#2598df', textColor: '#ffffff' },
  },
  widgets: [],
}
