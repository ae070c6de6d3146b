/*
 * Lets a member complain about a listing, and lets both parties read the complaint and the
 * plaintiff cancel it. The function accused uses kinds to turn a listing's id and kind into its
 * names, price and owner; file stores these values with the complaint, so later changes to the
 * listing don't alter it. Then announce notifies the parties. Reading and cancelling go through
 * own, which admits only those two. One sample complaint is filed on loading, without
 * notifications.
 */
import type { MarketId } from '../../src/component/product/quoteMarkets'
import type { AccusedListing, Complaint, ComplaintReason, ComplaintReply } from '../../src/packagePublic/api/complaints'
import { additives, masterbatches, modifiedPlastics, recycledPlastics } from '../catalogue'
import { type Asked, gateway, Refusal, resource } from '../core'
import { type Member, members } from '../members'
import { pictureOf } from '../pictures'
import { notify } from './notices'
import { rates } from './ownQuotes'
import { quotePage } from './quotes'

type Accused = AccusedListing & { userId: number }

/** Complaints have every price in yuan a tonne. */
const quote = (market: MarketId) => (id: number): Accused => {
  const { tradeName, manufacturerName, modelName, cityName, price, supplierName, userId } = quotePage(market, id).details!
  // Markets 0 and 1 keep their price. The others are divided by their rate and rounded: a rate of
  // 0.5 would turn 1000 into 2000. The owner's id is made a number because own and announce
  // compare it strictly.
  return { tradeName, manufacturerName, modelName, cityName, price: market < 2 ? price : Math.round(Number(price) / rates[market]), companyName: supplierName, userId: Number(userId) }
}
type Listing = Omit<AccusedListing, 'companyName'> & { userId: number, supplierName?: string }
/**
 * The weight converts the price to a tonne: with 1000, a price of 12.5 becomes 12500. A price that
 * is zero, missing or not a number becomes an empty text.
 */
const listing = (of: { find: (id: unknown) => Listing }, weight = 1) => (id: number): Accused => {
  const { tradeName, manufacturerName, modelName, cityName, price, supplierName, userId } = of.find(id)
  return { tradeName, manufacturerName, modelName, cityName, price: Math.round(Number(price) * weight) || '', companyName: supplierName, userId }
}

/** Finds the accused listing and its owner, by the number of its kind. */
const kinds: Record<string, (id: number) => Accused> = {
  1: quote(0),
  2: quote(1),
  3: quote(2),
  4: quote(3),
  5: listing(modifiedPlastics),
  // Finds the same listings as kind 5, but leaves the price blank.
  6: id => ({ ...listing(modifiedPlastics)(id), price: '' }),
  7: listing(recycledPlastics),
  9: listing(additives, 1000),
  10: listing(masterbatches, 1000),
}
function accused({ id, priceType }: Pick<Complaint, 'id' | 'priceType'>) {
  const find = kinds[priceType]
  if (!find) throw new Refusal(500, '投诉的信息不存在')
  const listing = find(Number(id))
  // Drops the suffix for "city" at the end of the name, so 东莞市 becomes 东莞.
  return { ...listing, cityName: listing.cityName?.replace(/市$/, '') }
}

const reasons: (ComplaintReason & { id: number })[] = ['价格虚假', '货源虚假', '联系方式无效', '型号与实物不符', '冒用他人名义', '其他'].map((name, at) => ({ id: at + 1, name }))

interface Kept extends Omit<ComplaintReply, 'id' | 'role'> { id: number, plaintiff: number, defendant: number }
const complaints = resource<Kept>()

function file(plaintiff: Member, { id, priceType, complaintTypes, description, attachments }: Complaint) {
  // The owner's id is taken out of the listing here and stored as the defendant, which decides who
  // may read the complaint.
  const { companyName, userId, ...listing } = accused({ id, priceType })
  return complaints.save({
    ...listing,
    supplierName: companyName,
    plaintiff: plaintiff.id,
    defendant: userId,
    status: 0,
    complaintTypes: complaintTypes.map(({ name }) => name),
    description,
    attachments: attachments.map(({ file, type }) => ({ url: file, typeName: type })),
  })
}
/** Notifies both parties of a complaint, if they are members. */
function announce({ id, plaintiff, defendant, tradeName, modelName, complaintTypes }: Kept) {
  for (const [party, title] of [[plaintiff, '您的投诉已提交'], [defendant, '您的供应信息被投诉']] as const) {
    const member = members.find(({ id }) => id === party)
    if (member) notify(member, { title, contentIntro: `${tradeName} ${modelName}：${complaintTypes.join('、')}`, wxUrl: `/packagePublic/complaintDetail/index?id=${id}` })
  }
}
/**
 * Loading depends on the catalogue having a listing of member 102 with status 0; without one,
 * reading its id below throws. The sample gets status 1, at which it can still be cancelled.
 */
const offered = modifiedPlastics.rows.find(({ userId, status }) => userId === 102 && status === 0)!
file(members[0]!, {
  id: String(offered.id),
  priceType: '5',
  complaintTypes: [reasons[0]!],
  description: '电话确认的价格比页面上高出 800 元/吨，对方称页面价格只作参考。',
  attachments: [{ file: pictureOf('聊天记录'), type: 'image' }],
}).status = 1

/** Finds a complaint; refuses anyone but its two parties. */
function own(asked: Asked) {
  const complaint = complaints.find(asked.param('id'))
  // Outsiders are told that the complaint doesn't exist, so the answer doesn't reveal that it
  // does.
  if (![complaint.plaintiff, complaint.defendant].includes(asked.me.id)) throw new Refusal(500, '投诉不存在')
  return complaint
}

const root = '/portal/productComplaints'
gateway.post(`${root}/getComplaintsBasicsInfo`, ({ body }): AccusedListing => accused(body))
gateway.get(`${root}/getComplaintType`, () => reasons)
gateway.post(`${root}/m/add`, ({ me, body }) => {
  const { complaintTypes, description, attachments }: Complaint = body
  if (!complaintTypes?.length || !description || !attachments?.length) throw new Refusal(500, '投诉资料不完整')
  announce(file(me, body))
})
gateway.get(`${root}/getDetails/:id`, (asked): ComplaintReply => {
  // Neither party's id leaves the server; the app gets a role instead, 1 for the defendant and 0
  // for the plaintiff.
  const { plaintiff: _, defendant, ...complaint } = own(asked)
  return { ...complaint, role: defendant === asked.me.id ? 1 : 0 }
})
gateway.post(`${root}/cancel/:id`, (asked) => {
  const complaint = own(asked)
  // Only the plaintiff can cancel, and only at status 0 or 1. Cancelling sets 2, so a second
  // attempt is refused.
  if (complaint.plaintiff !== asked.me.id || complaint.status > 1) throw new Refusal(500, '该投诉不能撤销')
  complaint.status = 2
  return true
})
