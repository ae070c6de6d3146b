/** The options in the forms for additives and masterbatch. */
export const packings = ['10KG/包', '10KG/桶', '15KG/包', '20KG/包', '20KG/箱', '25KG/包', '25KG/桶', '50KG/桶', '200KG/桶'] as const
export const invoices = ['13%增值税发票', '其它商业票据（供应方确定）'] as const
export const statuses = ['有效', '无效'] as const

/** Gives the field `produced`: 0 when the member makes the goods himself. With a typed producer name (id -1) he doesn't. */
export const producedOf = <M extends string | number>({ zz_id, mac_method }: { zz_id: string | number, mac_method: M }) =>
  zz_id === '-1' && String(mac_method) === '0' ? 1 : mac_method

/** Picks the texts with these names from a record; empty where it lacks one. */
export const textsOf = <K extends string>(names: readonly K[], from: Partial<Record<K, unknown>> = {}) =>
  Object.fromEntries(names.map(name => [name, from[name] ?? ''])) as Record<K, string>
