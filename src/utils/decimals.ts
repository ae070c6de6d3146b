/** The exact product of decimal numbers: 3 × 26.4 is 79.2, not 79.19999999999999. */
export const product = (...factors: (number | string)[]) =>
  Number(factors.reduce<number>((sum, factor) => sum * Number(factor), 1).toPrecision(15))

const places = (term: number | string) => /\.(\d+)$/.exec(String(Number(term)))?.[1]!.length ?? 0

/** The exact sum of decimal numbers: 0.1 + 0.2 is 0.3. */
export const sum = (...terms: (number | string)[]) =>
  Number(terms.reduce<number>((total, term) => total + Number(term), 0).toFixed(Math.max(0, ...terms.map(places))))

/** Writes a number with a fixed number of decimals, two by default, as for money; halves are rounded up. */
export const fixed = (value: number | string, decimals = 2) => (Math.round(product(value, 10 ** decimals)) / 10 ** decimals).toFixed(decimals)
