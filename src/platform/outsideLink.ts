/** Opens a link in the browser or app that the phone has for it; fails if there is none. */
export async function openOutside(url: string) {
  // #ifdef APP-PLUS
  // The phone reports only failures, and at once: silence means success.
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
