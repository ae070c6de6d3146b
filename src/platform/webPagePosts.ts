// #ifdef H5
const isForApp = ({ data }: MessageEvent) => data?.type === 'WEB_INVOKE_APPSERVICE'
const originOf = (address: string) => new URL(address, location.href).origin
// #endif

/**
 * Lets only web pages of these hosts send the app to another page. In a browser the framework would obey any page in a frame.
 * Call this before the framework begins to listen.
 */
export function hearOnly(...hosts: string[]) {
  // #ifdef H5
  const origins = hosts.map(originOf)
  addEventListener('message', event => isForApp(event) && !origins.includes(event.origin) && event.stopImmediatePropagation())
  // #endif
}

/**
 * Calls `hear` for every message from the web page at `address`, until the returned function is called.
 * Only in a browser: on the phone the web view has a `message` event for this.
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
