import { installedVersion, installVersion } from '@/platform/updater'
import { type UpdateInfo, updateConfig } from './updateConfig'

/** Looks for a new version and brings it onto the phone. */
export async function checkUpdate(askedFromSettings = false) {
  await updateConfig.getServerNo(await installedVersion(), askedFromSettings, offer)
}

/** The version without which the app may not be used, once the person has answered. */
let owed: UpdateInfo | undefined

/** Who comes back without it is asked again. */
export function claimUpdate() {
  if (owed) offer(owed)
}

async function offer(update: UpdateInfo) {
  owed = undefined
  const { updateType, versionName, versionInfo, downloadUrl } = update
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
  if (updateType === 'forcibly') owed = update
  if (!confirm) return
  try {
    await installVersion(downloadUrl)
  }
  catch {
    if (updateType !== 'silent') uni.showToast({ title: '更新失败，请稍后重试', icon: 'none' })
  }
}
