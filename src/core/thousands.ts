/** The digits of a whole number with a comma between groups of three. */
export const thousands = (digits: string) => digits.replace(/\B(?=(\d{3})+$)/g, ',')
