/** Tells a page that is shown again how far it is scrolled: a browser puts it back in its place unheard. */
export function tellScroll() {
  // #ifdef H5
  requestAnimationFrame(() => document.dispatchEvent(new Event('scroll')))
  // #endif
}
