/** Opens a link with whatever the phone has for it; fails when nothing takes it. */
export async function openOutside(url: string) {
  // #ifdef APP-PLUS
  // The phone only tells of a failure, and does so at once.
  await new Promise<void>((done, fail) => {
    plus.runtime.openURL(url, fail)
    setTimeout(done, 800)
  })
  // #endif
  // #ifdef H5
  const opened = window.open(url)
  if (!opened) throw new Error('浏览器不允许打开新窗口')
  opened.opener = null
  // #endif
}
