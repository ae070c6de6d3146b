// #ifdef H5
/** What the router keeps with each page that the browser can go back to. */
interface Place { position: number, current: string, back: string | null }
interface Router { options: { history: { state: Place } }, resolve: (address: string) => { matched: object[] } }
/** The framework's number for one more page; scripts/framework-changes.ts brings it out. */
declare const newPageState: (type: 'navigateTo') => object

/** The framework's questions, sheets, wheels and large pictures, while they are open. */
const covers = 'uni-modal:not([style*="none"]):not(.uni-fade-leave-active), .uni-actionsheet_toggle, .uni-picker-toggle, #u-a-p > *'

/** Closes them as the Esc key does: a question is answered with 取消. */
function closeCovers() {
  // A picture that was last dragged would take it for the end of the drag.
  document.querySelector('#u-a-p > *')?.dispatchEvent(new MouseEvent('mousedown'))
  document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }))
}

/** Closes what lies on top of the page as a phone's back key does; false where nothing does. */
const closeLayer = () => getCurrentPages().at(-1)?.$vm?.$.onBackPress?.some((hear: (event: object) => boolean) => hear({ from: 'backbutton' }))

/** True while the app itself goes back. */
let isOwn = false
// #endif

/**
 * A browser goes back, forward and to other links without asking the app. Here it learns the manners of a phone: going
 * back first closes what lies on top, and a link that is opened over the app gets a page of its own.
 */
export function followBrowser() {
  // #ifdef H5
  /** What to do once the browser is back at the page that it has left too early. */
  let resume: (() => void) | undefined
  uni.addInterceptor('navigateBack', { success: () => (isOwn = true) })
  // The title bar's arrow leads home from a page that was loaded anew, as if nothing lay below it.
  uni.addInterceptor('reLaunch', { invoke: ({ url }: { url: string }) => url !== '/' || !goBackInBrowser() })

  window.addEventListener('popstate', (event) => {
    const place: Place | null = event.state
    const { $router } = getApp() as unknown as { $router: Router }
    const left = $router.options.history.state
    const wasOwn = isOwn
    isOwn = false
    if (resume) {
      event.stopImmediatePropagation()
      resume()
      resume = undefined
    }
    else if (!place) {
      event.stopImmediatePropagation()
      const link = location.hash.slice(1)
      // The app says where a link leads nowhere when it starts.
      if ($router.resolve(link).matched.length) openLink(link, left)
      else location.reload()
    }
    else if (!wasOwn) {
      const isCovered = Boolean(document.querySelector(covers))
      const isBack = place.position === left.position - 1
      if (isBack && (isCovered || closeLayer())) {
        event.stopImmediatePropagation()
        resume = isCovered ? closeCovers : () => {}
        history.forward()
      }
      else {
        closeCovers()
        uni.hideToast()
      }
    }
  })
  // #endif
}

// #ifdef H5
/** The router hears of the browser's new entry as if the app had opened it: else the page before would stay, or never be gone back to. */
function openLink(link: string, left: Place) {
  const state = { ...newPageState('navigateTo'), back: left.current, current: link, forward: null, replaced: false, position: left.position + 1, scroll: null }
  history.replaceState(state, '')
  window.dispatchEvent(new PopStateEvent('popstate', { state }))
}
// #endif

/** Whether the browser has a page of the app below the only one that is open, as after it has loaded the app anew. */
export function hasPageBefore() {
  // #ifdef H5
  return Boolean(history.state?.back)
  // #endif
  // #ifndef H5
  return false
  // #endif
}

/** Goes back to that page; false where there is none. */
export function goBackInBrowser() {
  if (!hasPageBefore()) return false
  // #ifdef H5
  isOwn = true
  history.back()
  // #endif
  return true
}
