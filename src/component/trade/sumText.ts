/** An amount of money as the app writes it. It comes through a page's address, where anybody can put an account of his own beside it. */
export const sumText = (text = '') => /^(?:[\d.,]{1,16}(?:美?元)?|费用待定)$/.test(text) ? text : '--'
/** The number of an order, for the same reason. */
export const orderText = (text = '') => /^[\w-]{1,40}$/.test(text) ? text : ''
