import { settings } from '@/core/settings'

/** The web host without its folders; empty when it is the page's own host. */
const webHost = /^https?:\/\/[^/]+/i.exec(settings.webHost)?.[0] ?? ''

/** Gives a full http(s) address; one that begins with "/" gets the service's web host. Empty for anything else. */
export function webAddress(given = '') {
  // Browsers ignore control characters: "/⇥/host" would lead to another host.
  const address = given.replace(/[\0-\x1F\x7F]/g, '').trim()
  if (/^https?:\/\//i.test(address)) return address
  // The phone would take an address without a host for one of its own files.
  return /^\/(?![/\\])/.test(address) ? webHost + address : ''
}
