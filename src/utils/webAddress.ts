import { img_host } from '@/core/endpointBases'

const webHost = /^https?:\/\/[^/]+/i.exec(img_host)?.[0] ?? ''
/** The address if it is a web page or a path of the app's own host; else nothing. */
export function webAddress(given = '') {
  // A browser drops them before it reads the address, and "/⇥/host" is another host then.
  const address = given.replace(/[\0-\x1F\x7F]/g, '')
  return /^(https?:\/\/|\/(?![/\\]))/i.test(address) ? address.replace(/^\//, `${webHost}/`) : ''
}
