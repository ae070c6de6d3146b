/** The kinds of products in a shop, in the order of its menu. `flag`: the field of `column` that is 1 when the shop sells the kind. */
export const shopKinds = [
  { name: '塑胶原料', flag: 'rawMateria', path: '/flagship/rawMaterials' },
  { name: '改性新材料', flag: 'modified', path: '/flagship/modified' },
  { name: '再生塑料', flag: 'rebirth', path: '/flagship/rebirth' },
  { name: '塑料助剂', flag: 'adjuvant', path: '/flagship/zhujiInfo' },
  { name: '色母粒', flag: 'masterBatch', path: '/flagship/masterbatch' },
] as const
export type ShopKind = typeof shopKinds[number]

export const kindsOf = (column?: Partial<Record<ShopKind['flag'], unknown>> | null) => shopKinds.filter(({ flag }) => Number(column?.[flag]) === 1)
