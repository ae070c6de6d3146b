// #ifdef H5
/** The router's record in each entry of the browser's history. */
interface Place { position: number, current: string, back: string | null }
interface Router { options: { history: { state: Place } }, resolve: (address: string) => { matched: object[] } }
/** The framework's function that numbers a new page; scripts/framework-changes.ts makes it accessible. */
declare const newPageState: (type: 'navigateTo') => object

/** Selects the framework's questions, sheets, wheels and large pictures that are open. */
const covers = 'uni-modal:not([style*="none"]):not(.uni-fade-leave-active), .uni-actionsheet_toggle, .uni-picker-toggle, #u-a-p > *'

/** Closes them as the Esc key does: a question closes without an answer. */
function closeCovers() {
  // Without this, a large picture that was dragged last would take the key for the end of the drag.
  document.querySelector('#u-a-p > *')?.dispatchEvent(new MouseEvent('mousedown'))
  document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }))
}

/** Closes the topmost layer over the page, as a phone's back key does; false if there is none. */
const closeLayer = () => getCurrentPages().at(-1)?.$vm?.$.onBackPress?.some((hear: (event: object) => boolean) => hear({ from: 'backbutton' }))

/** True while the app itself goes back. */
let isOwn = false
// #endif

/**
 * Makes a browser's buttons work like a phone's, though the browser moves without asking the app: going back first closes
 * what lies over the page, and a link that is opened in the app's tab opens as a new page above the others.
 */
export function followBrowser() {
  // #ifdef H5
  /** Set while the browser returns to a page that it has left too early; runs when it is back. */
  let resume: (() => void) | undefined
  uni.addInterceptor('navigateBack', { success: () => (isOwn = true) })
  // After a reload the title bar's arrow would open the home page, though the browser still has the page before.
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
      // For an unknown link the app starts anew: it says then that the page doesn't exist.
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
/** Tells the router of a link as if the app had opened it. Otherwise the page before would stay, or one couldn't go back to it. */
function openLink(link: string, left: Place) {
  const state = { ...newPageState('navigateTo'), back: left.current, current: link, forward: null, replaced: false, position: left.position + 1, scroll: null }
  history.replaceState(state, '')
  window.dispatchEvent(new PopStateEvent('popstate', { state }))
}
// #endif

/** True when the browser can go back to a page of the app. After a reload the app itself knows only the page on top. */
export function hasPageBefore() {
  // #ifdef H5
  return Boolean(history.state?.back)
  // #endif
  // #ifndef H5
  return false
  // #endif
}

/** Goes back to that page; false if there is none. */
export function goBackInBrowser() {
  if (!hasPageBefore()) return false
  // #ifdef H5
  isOwn = true
  history.back()
  // #endif
  return true
}
