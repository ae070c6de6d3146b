import { isCertified } from './areas/qualification'
import { isFlagship, isVisited, suppliers } from './materials'
import { has, hasDeposit, memberById } from './members'

/** What speaks for a seller beside his name: for a member of the app, what he has bought. */
export function marksOf(userId: number) {
  const member = memberById(userId)
  return member
    ? { rawMaterialYear: Number(has(member, 'rawMaterial')), sincerityGold: hasDeposit(member) ? 20000 : 0, flagshipStore: 0, ifYc: 0 }
    : { rawMaterialYear: userId % 12, sincerityGold: userId % 3 ? 0 : 20000, flagshipStore: Number(isFlagship(userId)), ifYc: Number(isVisited(userId)) }
}

/** Whom a listing names as its seller: a member of the app, or a sample company. */
export function sellerOf(userId: number) {
  const member = memberById(userId)
  const seller = member
    ? { supplierName: member.company, linkman: member.name, linkmanId: 7000 + userId, certification: Number(isCertified(member)) }
    : suppliers.filter(supplier => supplier.userId === userId).map(({ supplierName, linkman, linkmanId }) => ({ supplierName, linkman, linkmanId, certification: userId % 2 }))[0]
  return { userId, ...seller, ...marksOf(userId), ifProxy: 0 }
}
