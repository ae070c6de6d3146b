import { installedVersion, installVersion } from '@/platform/updater'
import { startWaiting } from './loadingMark'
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

async function offer(update: UpdateInfo): Promise<void> {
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
  // Android's back key closes even a question that has one answer.
  if (!confirm) return updateType === 'forcibly' ? offer(update) : undefined
  if (updateType === 'forcibly') owed = update
  try {
    await installVersion(downloadUrl, updateType === 'silent' ? undefined : () => startWaiting('正在下载...'))
  }
  catch {
    if (updateType !== 'silent') uni.showToast({ title: '更新失败，请稍后重试', icon: 'none' })
  }
}
