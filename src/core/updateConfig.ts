import { isIos } from '@/platform/device'
import type { Installed } from '@/platform/updater'
import { errorText } from './failure'
import { olderGateway } from './requestHelpers'

export interface NewestVersion { version: number, protoVersion: string, upgradeContent: string, updateType?: number, url: string }

export interface UpdateInfo {
  versionCode: number
  versionName: string
  versionInfo: string
  /** silent: installs without asking; forcibly: asks, but can't be declined; solicit: can be declined. */
  updateType: 'silent' | 'forcibly' | 'solicit'
  downloadUrl: string
}

const updateTypes: Record<number, UpdateInfo['updateType']> = { 1: 'silent', 2: 'forcibly' }

/** Asks for the newest version. "No new version" and errors are shown only if the person has asked from the settings. */
async function getServerNo(installed: Installed, askedFromSettings = false, onNewVersion?: (info: UpdateInfo) => void) {
  const tell = (title: string) => askedFromSettings && title && uni.showToast({ title, icon: 'none' })
  let newest: NewestVersion | null
  try {
    newest = await olderGateway.post('/portal/appUpgradeConfig/getNewestVersion', { source: isIos() ? 2 : 1, appType: 0 })
  }
  catch (error) {
    tell(errorText(error))
    return
  }
  if (newest && installed.versionCode < Number(newest.version)) {
    onNewVersion?.({
      versionCode: newest.version,
      versionName: newest.protoVersion,
      versionInfo: newest.upgradeContent,
      updateType: updateTypes[newest.updateType ?? 0] ?? 'solicit',
      downloadUrl: newest.url,
    })
  }
  else {
    tell('暂无新版本')
  }
}

export const updateConfig = { getServerNo, appUpdateColor: '2598df', appUpdateIcon: '' }
