/** The second tap of a double tap is meant for the page that is left: it must not land on what comes in its place. */
export function dropSecondTap() {
  // #ifdef H5
  const drop = (event: UIEvent) => {
    // A finger's click comes of its lifting; a mouse counts its clicks.
    if (event.type === 'click' && event.detail < 2) return
    event.preventDefault()
    event.stopPropagation()
  }
  for (const name of ['touchend', 'click'] as const) {
    document.addEventListener(name, drop, true)
    setTimeout(() => document.removeEventListener(name, drop, true), 350)
  }
  // #endif
}

/** The second tap of a double tap would close the wheel that the first has opened. */
export function keepWheelsOpen() {
  // #ifdef H5
  document.addEventListener('click', ({ target }) => (target as Element).closest('uni-picker') && dropSecondTap(), true)
  // #endif
}
