/** The address if it is a web page or a path of the app's own host; else nothing. */
export const webAddress = (address = '') => /^(https?:\/\/|\/(?![/\\]))/i.test(address) ? address : ''
