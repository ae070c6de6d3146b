import { installedVersion, installVersion } from '@/platform/updater'
import { type UpdateInfo, updateConfig } from './updateConfig'

/** Looks for a new version and brings it onto the phone. */
export async function checkUpdate(askedFromSettings = false) {
  await updateConfig.getServerNo(await installedVersion(), askedFromSettings, offer)
}

async function offer({ updateType, versionName, versionInfo, downloadUrl }: UpdateInfo) {
  const { confirm } = updateType === 'silent'
    ? { confirm: true }
    : await uni.showModal({
      title: `发现新版本 ${versionName}`,
      content: versionInfo,
      showCancel: updateType === 'solicit',
      confirmText: '立即更新',
      cancelText: '以后再说',
      confirmColor: `#${updateConfig.appUpdateColor}`,
    })
  if (!confirm) return
  try {
    await installVersion(downloadUrl)
  }
  catch {
    if (updateType !== 'silent') uni.showToast({ title: '更新失败，请稍后重试', icon: 'none' })
  }
}
