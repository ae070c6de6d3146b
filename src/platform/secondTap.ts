/** Milliseconds from the first tap of a double tap to the second, and the pixels between them, at most. */
const pause = 450
const spread = 24
/** Milliseconds in which nobody sees that something has come, and taps it. */
const blink = 300
/** Milliseconds that the phone's own questions and wheels wait for the second tap. */
const patience = 250

/** Pages and all that comes over them. */
const layers = 'uni-page, uni-modal, uni-actionsheet, .uni-picker-container, .wd-popup, .fixed'
const layersShown = () => Array.from(document.querySelectorAll(layers)).filter(layer => layer.getClientRects().length)

/** What takes each tap, however quickly they come. */
const repeating = 'input, textarea, uni-map, [data-repeats]'

/**
 * The second tap of a double tap is meant for what the first has met. By then something else may lie under the finger:
 * a question, a wheel, the next page, the next row. So it does nothing, and neither does one beside it on what has just come.
 * Who taps two buttons quickly is heard twice.
 */
export function dropSecondTaps() {
  /** `met` holds the layers that were there, and the control that was tapped; a page that has closed may go. */
  let last = { at: -pause, x: 0, y: 0, met: new WeakSet<Element>() }

  function isSecond(at: number, { target, clientX, clientY }: Touch | MouseEvent) {
    const since = at - last.at
    if (since > pause || !(target instanceof Element)) return false
    const layer = target.closest(layers)
    const isNew = layer && !last.met.has(layer)
    if (Math.hypot(clientX - last.x, clientY - last.y) > spread) return isNew && since < blink
    const control = target.closest(repeating)
    if (control && last.met.has(control) && !isNew) return false
    // A third one may follow.
    last.at = at
    return true
  }

  // A finger's tap is stopped where it would become a click: it gives no field the focus either.
  document.addEventListener('touchend', (event) => {
    if (!event.touches.length && event.cancelable && isSecond(event.timeStamp, event.changedTouches[0]!)) event.preventDefault()
  }, true)
  document.addEventListener('click', (event) => {
    const { detail, timeStamp: at, clientX: x, clientY: y, target } = event
    // A script's click has no place.
    if (!detail) return
    const element = target as Element
    // A mouse counts its clicks.
    if (detail > 1 && isSecond(at, event)) {
      event.preventDefault()
      event.stopPropagation()
    }
    else {
      last = { at, x, y, met: new WeakSet([...layersShown(), element.closest(repeating) ?? element]) }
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
