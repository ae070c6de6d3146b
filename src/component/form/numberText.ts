/** What may stand in a number field of all that was typed: digits, and a point with so many more after it. */
export function numberText(typed: string, decimals = Infinity) {
  const [whole = '', ...rest] = typed.normalize('NFKC').replace(/。/g, '.').replace(/[^\d.]/g, '').split('.')
  return rest.length && decimals ? `${whole}.${rest.join('').slice(0, decimals)}` : whole
}
