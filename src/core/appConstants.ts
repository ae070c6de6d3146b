/** `success` in a reply of the older servlet: done; the next two mean that the session has lapsed. */
export const success = '1'
export const validate = '10000'
export const validate_old = '-1'
/** Rows that a list page asks for at a time. */
export const pageLimit = '20'
/** A detail page opened with one of these as `flag` shows its bottom buttons. */
export const useGotodetail = '1000'
export const comGotodetail = '3000'
export const absGotodetail = '4000'
