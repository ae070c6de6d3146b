/** Milliseconds from the first tap of a double tap to the second, and the pixels between them, at most. */
const pause = 450
const spread = 24
/** Milliseconds in which nobody reads a question. So long the phone's own questions and wheels wait for the second tap. */
const patience = 250

/** The framework's questions, while they are open. */
const questions = 'uni-modal:not([style*="none"]), .uni-actionsheet_toggle'

/** What takes each tap, however quickly they come. */
const repeating = 'input, textarea, uni-map, [data-repeats]'

/**
 * The second tap of a double tap is meant for what the first has met. By then something else may lie under the finger:
 * a question, a wheel, the next page, the next row. So it does nothing. Who taps two buttons quickly is heard twice, but
 * a question that has come between the two taps isn't answered unread.
 */
export function dropSecondTaps() {
  let last = { at: -pause, x: 0, y: 0, asked: false, on: new WeakSet<Element>() }
  const { classList } = document.documentElement
  let rests: ReturnType<typeof setTimeout>

  function isSecond(at: number, { target, clientX, clientY }: Touch | MouseEvent) {
    const since = at - last.at
    if (since > pause || !(target instanceof Element)) return false
    if (Math.hypot(clientX - last.x, clientY - last.y) > spread) return since < patience && !last.asked && Boolean(target.closest(questions))
    const control = target.closest(repeating)
    if (control && last.on.has(control)) return false
    // A third one may follow.
    last.at = Math.max(last.at, at)
    return true
  }

  let isDropping = false
  // A finger's tap is stopped where it would become a click: it gives no field the focus either.
  document.addEventListener('touchend', (event) => {
    if (event.touches.length || !event.cancelable || !isSecond(event.timeStamp, event.changedTouches[0]!)) return
    event.preventDefault()
    isDropping = true
    setTimeout(() => (isDropping = false))
  }, true)
  document.addEventListener('click', (event) => {
    const { detail, clientX: x, clientY: y, target } = event
    // A script's click has no place. The framework's menus and wheels make one of each touch, also of a dropped one.
    if (!detail) {
      if (isDropping && detail === null) event.stopPropagation()
      return
    }
    const element = target as Element
    // A mouse counts its clicks. A busy phone has heard of both fingers before it makes the first a click.
    if ((detail > 1 || event.timeStamp < last.at) && isSecond(event.timeStamp, event)) {
      event.preventDefault()
      event.stopPropagation()
    }
    else {
      // The time is that of now, not of the finger: until now the person has seen nothing of what his tap does.
      last = { at: performance.now(), x, y, asked: Boolean(document.querySelector(questions)), on: new WeakSet([element.closest(repeating) ?? element]) }
      // A foreign page in a frame would get the second tap itself: App.vue keeps taps from frames as long as this class is there.
      classList.add('just-tapped')
      clearTimeout(rests)
      rests = setTimeout(() => classList.remove('just-tapped'), pause)
      // The phone's own wheel takes taps that this page never hears of: it waits until the second is over.
      if ('plus' in window && element.closest('uni-picker')) {
        event.stopPropagation()
        setTimeout(() => element.dispatchEvent(new MouseEvent('click', { bubbles: true, clientX: x, clientY: y })), patience)
      }
    }
  }, true)
}

/** On the phone these, too, lie over the pages, and take the taps themselves. */
export function openAfterSecondTap() {
  // #ifdef APP-PLUS
  const invoke = (options: object) => new Promise(done => setTimeout(done, patience, options))
  for (const name of ['showModal', 'showActionSheet', 'previewImage', 'chooseImage', 'chooseVideo']) uni.addInterceptor(name, { invoke })
  // #endif
}

/** A slow phone shows a page some time after it has opened it: who taps again because nothing seems to happen gets it once. */
export function openPagesOnce() {
  // #ifdef APP-PLUS
  let opened = { url: '', at: 0 }
  uni.addInterceptor('navigateTo', {
    invoke({ url }: { url: string }) {
      const { route } = getCurrentPages().at(-1) ?? {}
      if (url === opened.url && url.split('?')[0] === `/${route}` && Date.now() - opened.at < 1500) return false
      opened = { url, at: Date.now() }
    },
  })
  // #endif
}
