/** Two taps are a double tap if at most so many milliseconds and pixels lie between them. */
const pause = 450
const spread = 24
/** Milliseconds: too short to read a question. The phone's own questions and wheels open that much later, after any second tap. */
const patience = 250

/** Selects the framework's questions that are open. */
const questions = 'uni-modal:not([style*="none"]), .uni-actionsheet_toggle'

/** Selects what reacts to every tap, however quickly they come; `data-repeats` marks other elements of this kind. */
const repeating = 'input, textarea, uni-map, [data-repeats]'

/**
 * Ignores the second tap of a double tap. It is meant for the same thing as the first, but by then something else may lie
 * under the finger: a question, a wheel, the next page, the next row. Quick taps on two buttons both count, but a question
 * that has opened between them isn't answered unread.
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
    // A third tap is measured from this one.
    last.at = Math.max(last.at, at)
    return true
  }

  let isDropping = false
  // A finger's tap is stopped before it becomes a click, so that it doesn't give a field the focus either.
  document.addEventListener('touchend', (event) => {
    if (event.touches.length || !event.cancelable || !isSecond(event.timeStamp, event.changedTouches[0]!)) return
    event.preventDefault()
    isDropping = true
    setTimeout(() => (isDropping = false))
  }, true)
  document.addEventListener('click', (event) => {
    const { detail, clientX: x, clientY: y, target } = event
    // A click made by a script has no `detail`. The framework's menus and wheels make one (null) for every touch, also for an ignored one.
    if (!detail) {
      if (isDropping && detail === null) event.stopPropagation()
      return
    }
    const element = target as Element
    // `detail` counts a mouse's clicks. A busy phone may get both touches before the first click: then the second click is older than `last.at`.
    if ((detail > 1 || event.timeStamp < last.at) && isSecond(event.timeStamp, event)) {
      event.preventDefault()
      event.stopPropagation()
    }
    else {
      // Measured from now, not from the touch: only now the person sees what his tap does.
      last = { at: performance.now(), x, y, asked: Boolean(document.querySelector(questions)), on: new WeakSet([element.closest(repeating) ?? element]) }
      // A foreign page in a frame would get the second tap itself. While this class is set, App.vue keeps taps away from frames.
      classList.add('just-tapped')
      clearTimeout(rests)
      rests = setTimeout(() => classList.remove('just-tapped'), pause)
      // The phone's own wheel takes taps without this page knowing. So it opens later, when the second tap is over.
      if ('plus' in window && element.closest('uni-picker')) {
        event.stopPropagation()
        setTimeout(() => element.dispatchEvent(new MouseEvent('click', { bubbles: true, clientX: x, clientY: y })), patience)
      }
    }
  }, true)
}

/** On the phone questions, sheets and the camera lie over the pages and would take a second tap: this opens them a little later. */
export function openAfterSecondTap() {
  // #ifdef APP-PLUS
  const invoke = (options: object) => new Promise(done => setTimeout(done, patience, options))
  for (const name of ['showModal', 'showActionSheet', 'previewImage', 'chooseImage', 'chooseVideo']) uni.addInterceptor(name, { invoke })
  // #endif
}
