import { installedVersion, installVersion, restart } from '@/platform/updater'
import { startWaiting } from './loadingMark'
import { type UpdateInfo, updateConfig } from './updateConfig'
import { worded } from './worded'

/** A new version is being downloaded. */
let isComing = false

const tell = (title: string) => uni.showToast({ title, icon: 'none' })

/** Looks for a new version, offers it and installs it. */
export async function checkUpdate(askedFromSettings = false) {
  if (isComing) return askedFromSettings && tell('正在下载新版本')
  await updateConfig.getServerNo(await installedVersion(), askedFromSettings, offer)
}

/** A version that must be installed: the person has agreed, but it isn't installed yet. */
let owed: UpdateInfo | undefined

/** Call when the app comes to the front: asks again for a version that must be installed. */
export function claimUpdate() {
  if (owed && !isComing) offer(owed)
}

async function offer(update: UpdateInfo): Promise<void> {
  owed = undefined
  const { updateType, versionName, versionInfo, downloadUrl } = update
  const { confirm } = updateType === 'silent'
    ? { confirm: true }
    : await uni.showModal({
      title: worded`发现新版本 ${versionName}`,
      content: versionInfo,
      showCancel: updateType === 'solicit',
      confirmText: '立即更新',
      cancelText: '以后再说',
      confirmColor: `#${updateConfig.appUpdateColor}`,
    })
  // Android's back key closes even a question without a cancel button.
  if (!confirm) return updateType === 'forcibly' ? offer(update) : undefined
  if (updateType === 'forcibly') owed = update
  function comes() {
    isComing = true
    // While an optional version downloads, the person goes on using the app.
    if (updateType === 'solicit') tell('正在下载新版本')
    const endWaiting = updateType === 'forcibly' ? startWaiting('正在下载...') : () => {}
    return () => {
      isComing = false
      endWaiting()
    }
  }
  try {
    const isReady = await installVersion(downloadUrl, comes)
    if (isReady && updateType !== 'silent') restart()
  }
  catch {
    if (updateType !== 'silent') tell('更新失败，请稍后重试')
  }
}
