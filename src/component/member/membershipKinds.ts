/** The memberships that a supplier can buy. Their fields in a member's record begin with `field`. */
export const membershipKinds = {
  0: { name: '原料', field: 'rawMaterial' },
  1: { name: '改性新材料', field: 'modified' },
  2: { name: '再生', field: 'rebirth' },
  3: { name: '助剂', field: 'adjuvant' },
  4: { name: '国际站', field: 'internation' },
  5: { name: '越南站', field: 'vietnam' },
  6: { name: '呆滞料', field: 'dull' },
} as const

export type MembershipKind = `${keyof typeof membershipKinds}`
type Field = typeof membershipKinds[keyof typeof membershipKinds]['field']

/** 0 not open, 1 member, 2 on trial. */
type Permissions = Partial<Record<`${Field}Permission`, number | string>>
/** "YYYY-MM-DD", sometimes with a time. */
type EndTimes = Partial<Record<`${Field}EndTime`, string>>
/** 1: expired. */
type Expiries = Partial<Record<`${Field}Expires`, number | string>>
export type Memberships = Permissions & EndTimes & Expiries

/** Reads the fields of one kind of membership from a member's record. */
export function membership(member: Memberships, kind: MembershipKind) {
  const { field } = membershipKinds[kind]
  const permission = member[`${field}Permission`]
  return {
    permission: permission == null || permission === '' ? undefined : Number(permission),
    endTime: member[`${field}EndTime`] || '',
    expired: Number(member[`${field}Expires`]) === 1,
  }
}
