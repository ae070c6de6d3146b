/** The exact product of decimal numbers: 3 × 26.4 is 79.2, not 79.19999999999999. */
export const product = (...factors: (number | string)[]) =>
  Number(factors.reduce<number>((sum, factor) => sum * Number(factor), 1).toPrecision(15))
