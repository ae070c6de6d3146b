interface Wait { page?: object, title: string }

/** Everything that a page waits for, the newest last. */
const waits: Wait[] = []
let shown: Wait | undefined

/** Shows the loading mark if the page on top waits for something, else hides it. Called whenever another page is shown. */
export function markWaiting() {
  const page = getCurrentPages().at(-1)
  const wait = waits.filter(wait => wait.page === page).at(-1)
  if (wait === shown) return
  shown = wait
  if (wait) uni.showLoading({ title: wait.title, mask: true })
  else uni.hideLoading()
}

export const isWaiting = () => Boolean(shown)

/** Shows the loading mark over the page on top until the returned function is called. */
export function startWaiting(title: string) {
  const wait = { page: getCurrentPages().at(-1), title }
  waits.push(wait)
  markWaiting()
  return () => {
    waits.splice(waits.indexOf(wait), 1)
    markWaiting()
  }
}
