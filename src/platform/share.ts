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
  // It is on its way while the person chooses.
  const picture = share.shareImg ? download(share.shareImg).catch(() => '') : Promise.resolve('')
  const friend: Way = ['微信好友', () => inWeChat(share, thumbnail(picture, 400), 'WXSceneSession')]
  if (!/^https?:/i.test(share.shareUrl)) return [friend]
  return [friend, ['朋友圈', () => inWeChat(share, thumbnail(picture, 150), 'WXSceneTimeline')], ['复制链接', () => copy(share.shareUrl)]]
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

/** WeChat takes pictures of less than 128 KB with a card, and of about 20 KB with a link. Where none comes in time, the app's own goes along. */
function thumbnail(picture: Promise<string>, compressedWidth: number) {
  const own = '/static/images/share.png'
  const small = picture.then(src => src ? uni.compressImage({ src, quality: 60, compressedWidth }).then(({ tempFilePath }) => tempFilePath) : own)
  return Promise.race([small, new Promise<string>(done => setTimeout(done, 3000, own))]).catch(() => own)
}

/** A friend gets a card of the mini program, the timeline only takes links. Either must have a title, a text and a picture. */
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
