import { download } from './files'
import { isRegistered } from './registry'
import { isCancelled } from './wechat'

/** What is handed to another person: a web link, or a card that opens the mini program. */
export interface ShareData {
  /** A web address or a page path of the app. */
  shareUrl: string
  shareTitle: string
  shareContent?: string
  /** Address of the card's picture. */
  shareImg?: string
  /** The mini program's id. */
  appId: string
  appPath: string
  /** For receivers without mini programs. */
  appWebUrl: string
}

type Way = [name: string, share: () => unknown]

/** Offers the ways to share; `done` runs when the person has chosen one or cancelled. */
export function openShareSheet(share: ShareData, done = () => {}) {
  const ways = waysFor(share)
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
  // Loads while the person chooses.
  const picture = share.shareImg ? download(share.shareImg).catch(() => '') : Promise.resolve('')
  const friend: Way = ['微信好友', () => inWeChat(share, thumbnail(picture, 400), 'WXSceneSession')]
  if (!/^https?:/i.test(share.shareUrl)) return [friend]
  return [friend, ['朋友圈', () => inWeChat(share, thumbnail(picture, 150), 'WXSceneTimeline')], ['复制链接', () => copy(share.shareUrl)]]
  // #endif
  // #ifndef APP-PLUS
  return [['复制链接', () => copy(linkOf(share.shareUrl))]]
  // #endif
}

/** Makes a web link. Some pages have another route in the mini program; only such a page shares it, so its link is the browser's address. */
function linkOf(url: string) {
  if (isRegistered(url)) return new URL(`#${url}`, location.origin + location.pathname).href
  return /^\/pa(ges|ckage)/.test(url) ? location.href : new URL(url, location.origin).href
}

/** Makes a picture small enough for WeChat: 128 KB with a card, about 20 KB with a link. If it doesn't come in time, the app's own is used. */
function thumbnail(picture: Promise<string>, compressedWidth: number) {
  const own = '/static/images/share.png'
  const small = picture.then(src => src ? uni.compressImage({ src, quality: 60, compressedWidth }).then(({ tempFilePath }) => tempFilePath) : own)
  return Promise.race([small, new Promise<string>(done => setTimeout(done, 3000, own))]).catch(() => own)
}

/** Shares a card of the mini program with a friend, or a link in the timeline, which takes no cards. Both need a title, a text and a picture. */
async function inWeChat({ shareUrl, shareTitle, shareContent, appId, appPath, appWebUrl }: ShareData, picture: Promise<string>, scene: 'WXSceneSession' | 'WXSceneTimeline') {
  const card = scene === 'WXSceneSession'
    ? { type: 5 as const, miniProgram: { id: appId, path: appPath, type: 0 as const, webUrl: appWebUrl } }
    : { type: 0 as const, href: shareUrl }
  const title = shareTitle || '岚禾通'
  uni.share({
    provider: 'weixin',
    scene,
    title,
    summary: shareContent || title,
    imageUrl: await picture,
    ...card,
    fail: fault => isCancelled(fault) || uni.showToast({ title: '分享失败', icon: 'none' }),
  })
}
