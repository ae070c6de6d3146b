/** A value as it must stand in a page's address to arrive unchanged. */
export const queryValue = (value: string | number | boolean) => encodeURIComponent(String(value))
