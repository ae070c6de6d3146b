/**
 * An amount of money as the app writes it, which has many decimals where it is the exact product of a weight and a price.
 * It comes through a page's address, where anybody can put an account of his own in its place.
 */
export const sumText = (text = '') => /^(?:(?:\d{1,9}|\d{1,3}(?:,\d{3}){1,2})(?:\.\d{1,8})?(?:美?元)?|费用待定)$/.test(text) ? text : '--'
/** The number of an order, for the same reason. */
export const orderText = (text = '') => /^[\w-]{1,40}$/.test(text) ? text : ''
