import { appData } from '@/core/appData'
import { address, type Query } from '@/core/route'
import { openShareSheet } from '@/platform/share'

/** Offers to share a page of the app with this query. `webUrl` opens for receivers without mini programs. */
export function sharePage(route: string, query: Query, shareTitle: string, webUrl?: string) {
  const link = address(route, query)
  openShareSheet({ shareUrl: link, appPath: link, appWebUrl: webUrl ?? link, shareTitle, shareContent: '', appId: appData.appId })
}
