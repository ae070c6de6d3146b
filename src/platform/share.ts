import { isRegistered } from './registry'
import { dropSecondTap } from './secondTap'

/** What is handed to another person: a web link, or a card that opens the mini program. */
export interface ShareData {
  /** A web address or a page path of the app. */
  shareUrl: string
  shareTitle: string
  shareContent?: string
  /** Address of the card's picture. */
  shareImg?: string
  /** The mini program. */
  appId: string
  appPath: string
  /** For receivers without mini programs. */
  appWebUrl: string
}

type Way = [name: string, share: () => unknown]

/** Offers the ways to share; `done` runs when the person has chosen or changed his mind. */
export function openShareSheet(share: ShareData, done = () => {}) {
  const ways = waysFor(share)
  dropSecondTap()
  uni.showActionSheet({
    itemList: ways.map(([name]) => name),
    success: ({ tapIndex }) => ways[tapIndex]?.[1](),
    fail: () => {},
    complete: done,
  })
}

const copy = (link: string) => uni.setClipboardData({
  data: link,
  showToast: false,
  success: () => uni.showToast({ title: '链接已复制', icon: 'none' }),
  fail: () => uni.showToast({ title: '复制失败', icon: 'none' }),
})

function waysFor(share: ShareData): Way[] {
  // #ifdef APP-PLUS
  const friend: Way = ['微信好友', () => inWeChat(share, 'WXSceneSession')]
  if (!/^https?:/i.test(share.shareUrl)) return [friend]
  return [friend, ['朋友圈', () => inWeChat(share, 'WXSceneTimeline')], ['复制链接', () => copy(share.shareUrl)]]
  // #endif
  // #ifndef APP-PLUS
  return [['复制链接', () => copy(linkOf(share.shareUrl))]]
  // #endif
}

/** Some pages have another route in the mini program. They are shared from themselves: their link is the address in the browser. */
function linkOf(url: string) {
  if (isRegistered(url)) return new URL(`#${url}`, location.origin + location.pathname).href
  return /^\/pa(ges|ckage)/.test(url) ? location.href : new URL(url, location.origin).href
}

/** A friend gets a card of the mini program, the timeline only takes links. */
function inWeChat(share: ShareData, scene: 'WXSceneSession' | 'WXSceneTimeline') {
  const { shareUrl, shareTitle, shareContent, shareImg, appId, appPath, appWebUrl } = share
  const card = scene === 'WXSceneSession'
    ? { type: 5 as const, miniProgram: { id: appId, path: appPath, type: 0 as const, webUrl: appWebUrl } }
    : { type: 0 as const, href: shareUrl }
  uni.share({
    provider: 'weixin',
    scene,
    title: shareTitle,
    summary: shareContent || shareTitle,
    // WeChat takes neither a card nor a link without a picture and a text.
    imageUrl: shareImg || '/static/images/build.png',
    ...card,
    fail: ({ errMsg }: { errMsg: string }) => /cancel/i.test(errMsg) || uni.showToast({ title: '分享失败', icon: 'none' }),
  })
}
