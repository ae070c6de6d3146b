/** Opens a link with whatever the phone has for it; fails when nothing takes it. */
export async function openOutside(url: string) {
  // #ifdef APP-PLUS
  // The phone only tells of a failure, and does so at once.
  await new Promise<void>((done, fail) => {
    plus.runtime.openURL(url, fail)
    setTimeout(done, 800)
  })
  // #endif
  // #ifndef APP-PLUS
  // The loading mark would lie over the question.
  uni.hideLoading()
  const { confirm } = await uni.showModal({ title: '打开外部应用', content: url, confirmText: '打开', cancelText: '无法打开' })
  if (!confirm) throw new Error('无法打开链接')
  // #endif
}
