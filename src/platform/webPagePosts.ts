/**
 * Hears what the web page at `address` posts to the app; the function it gives ends that.
 * On the phone the web view's own `message` event tells it, so nothing happens here.
 */
export function onWebPagePost(address: string, hear: (post: unknown) => void): () => void {
  // #ifdef H5
  const { origin } = new URL(address, location.href)
  const listen = ({ origin: from, data }: MessageEvent) => {
    if (from === origin && data?.type === 'WEB_INVOKE_APPSERVICE' && data.data?.name === 'postMessage') hear(data.data.arg)
  }
  addEventListener('message', listen)
  return () => removeEventListener('message', listen)
  // #endif
  // #ifndef H5
  return () => {}
  // #endif
}
