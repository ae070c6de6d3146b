import { BASE_AD_URL } from '@/core/endpointBases'
import { isLoginPage } from '@/core/loginHelper'
import { openPage } from '@/core/route'
import { settings } from '@/core/settings'
import { decoded, splitAddress } from '@/platform/query'
import { isTab } from '@/platform/registry'
import { openMiniProgram } from '@/platform/wechat'

export { checkEmpty } from './checkHelpers'

/** Opens a help page of the service, such as its terms. */
export const openHelp = (page: string) => openPage('pages/web-view/web-view', { urls: `${BASE_AD_URL}/m/phoneweb/help/${page}.html` })

/** Opens the link of an advert or banner, if it has one: a tab, a web page, a mini program (at `path`) or a page of the app. */
export function gotoLink(given?: string | null, path = '') {
  const link = given?.trim()
  if (!link) return
  const [route = '', query = ''] = splitAddress(link)
  const tab = route.replace(/^https?:\/\/[^/]*/i, '')
  if (/(?:^|&)tab=([^&]*)/.exec(query)?.[1] === '1' && isTab(tab)) openPage(tab)
  else if (/^https?:\/\//i.test(link)) openPage('pages/web-view/web-view', { urls: link })
  else if (link === 'dlr') openMiniProgram(settings.agentsMiniProgramId, '/pages/index/index')
  else if (link.startsWith('gh')) openMiniProgram(link, path)
  // The login page gets no query: a link from outside must not say which account a login is bound to.
  else openPage(route, isLoginPage(route) ? {} : fields(query))
}

const fields = (query: string) => Object.fromEntries(query.split('&').filter(Boolean).map((field) => {
  const [name = '', value = ''] = field.split(/=(.*)/s)
  return [name, decoded(value)]
}))
