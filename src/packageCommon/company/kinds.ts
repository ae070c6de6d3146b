/** What a shop can sell, in the order of its menu. `flag` says in the shop's record whether it does. */
export const shopKinds = [
  { name: '塑胶原料', flag: 'rawMateria', path: '/flagship/rawMaterials' },
  { name: '改性新材料', flag: 'modified', path: '/flagship/modified' },
  { name: '再生塑料', flag: 'rebirth', path: '/flagship/rebirth' },
  { name: '塑料助剂', flag: 'adjuvant', path: '/flagship/zhujiInfo' },
  { name: '色母粒', flag: 'masterBatch', path: '/flagship/masterbatch' },
] as const
export type ShopKind = typeof shopKinds[number]

export const kindsOf = (column?: Partial<Record<ShopKind['flag'], unknown>> | null) => shopKinds.filter(({ flag }) => Number(column?.[flag]) === 1)
