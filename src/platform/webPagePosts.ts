// #ifdef H5
const isForApp = ({ data }: MessageEvent) => data?.type === 'WEB_INVOKE_APPSERVICE'
const originOf = (address: string) => new URL(address, location.href).origin
// #endif

/** In a browser the framework goes wherever a page in a frame sends it, whoever has made that page. Only those of these hosts are heard; call this before the framework listens. */
export function hearOnly(...hosts: string[]) {
  // #ifdef H5
  const origins = hosts.map(originOf)
  addEventListener('message', event => isForApp(event) && !origins.includes(event.origin) && event.stopImmediatePropagation())
  // #endif
}

/**
 * Hears what the web page at `address` posts to the app; the function it gives ends that.
 * On the phone the web view's own `message` event tells it, so nothing happens here.
 */
export function onWebPagePost(address: string, hear: (post: unknown) => void): () => void {
  // #ifdef H5
  const origin = originOf(address)
  const listen = (event: MessageEvent) => {
    if (isForApp(event) && event.origin === origin && event.data.data?.name === 'postMessage') hear(event.data.data.arg)
  }
  addEventListener('message', listen)
  return () => removeEventListener('message', listen)
  // #endif
  // #ifndef H5
  return () => {}
  // #endif
}
