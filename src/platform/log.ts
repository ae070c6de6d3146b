export const log = (...parts: unknown[]) => console.log(...parts)
