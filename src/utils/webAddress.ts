import { settings } from '@/core/settings'

/** Without its folders; nothing where the web host is the page's own. */
const webHost = /^https?:\/\/[^/]+/i.exec(settings.webHost)?.[0] ?? ''

/** The address if it is a web page, whole if it begins on the service's web host; else nothing. */
export function webAddress(given = '') {
  // A browser drops them before it reads the address, and "/⇥/host" is another host then.
  const address = given.replace(/[\0-\x1F\x7F]/g, '').trim()
  if (/^https?:\/\//i.test(address)) return address
  // A phone would look for it among its own files.
  return /^\/(?![/\\])/.test(address) ? webHost + address : ''
}
