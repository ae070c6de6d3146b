/**
 * Checks a sum from a page's address; gives "--" for anything else. Otherwise a stranger's link could show his bank account in its place.
 * The exact product of a weight and a price may have many decimals.
 */
export const sumText = (text = '') => /^(?:(?:\d{1,9}|\d{1,3}(?:,\d{3}){1,2})(?:\.\d{1,8})?(?:美?元)?|费用待定)$/.test(text) ? text : '--'
/** Checks the number of an order, for the same reason. */
export const orderText = (text = '') => /^[\w-]{1,40}$/.test(text) ? text : ''
