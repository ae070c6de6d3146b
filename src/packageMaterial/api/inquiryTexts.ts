/** The name of a kind of material; `other` for an unknown kind. */
export const materialText = (type: unknown, other: string) => ['塑胶原料', '改性新材料', '塑料助剂'][type == null || type === '' ? -1 : Number(type)] ?? other

const paymentTerms: Record<string, string> = { 100: 'T/T', 200: 'L/C', 300: 'D/P' }
export const paymentText = (terms: unknown) => paymentTerms[String(terms)] ?? '其它'
