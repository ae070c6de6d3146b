/** The text of the first check that failed; empty when none did. */
export const firstError = (checks: [failed: unknown, text: string][]) => checks.find(([failed]) => failed)?.[1] ?? ''

/** A mobile number of the mainland. */
export const isMobile = (text: string | number) => /^1\d{10}$/.test(String(text))
