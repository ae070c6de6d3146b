/** Sends a scroll event to a page that is shown again: a browser restores its position without one. */
export function tellScroll() {
  // #ifdef H5
  requestAnimationFrame(() => document.dispatchEvent(new Event('scroll')))
  // #endif
}
