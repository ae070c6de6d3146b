import { contactWith } from './areas/contacts'
import { isCertified } from './areas/qualification'
import { isFlagship, isVisited, suppliers } from './materials'
import { has, hasDeposit, memberById } from './members'

/** The marks beside a seller's name. For a member of the app they follow from what he has bought. */
export function marksOf(userId: number) {
  const member = memberById(userId)
  return member
    ? { rawMaterialYear: Number(has(member, 'rawMaterial')), sincerityGold: hasDeposit(member) ? 20000 : 0, flagshipStore: 0, ifYc: 0 }
    : { rawMaterialYear: userId % 12, sincerityGold: userId % 3 ? 0 : 20000, flagshipStore: Number(isFlagship(userId)), ifYc: Number(isVisited(userId)) }
}

/** The fields of a listing about its seller: a member of the app with the contact that he has chosen, or a sample company. */
export function sellerOf(userId: number, contactId?: unknown) {
  const member = memberById(userId)
  const marks = { userId, ...marksOf(userId), ifProxy: 0 }
  if (!member) {
    const { supplierName, linkman, linkmanId } = suppliers.find(supplier => supplier.userId === userId)!
    return { ...marks, supplierName, linkman, linkmanId, certification: userId % 2 }
  }
  const { linkman, id, certification } = contactWith(member, contactId) ?? { linkman: member.name, id: 7000 + userId, certification: Number(isCertified(member)) }
  return { ...marks, supplierName: member.company, linkman, linkmanId: id, certification }
}
