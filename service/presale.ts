/** The presale offers of the sample companies and of the members. */
import { partsOfMonth, presaleMarkets, type PresaleOffer } from '../src/component/trade/presale'
import { resource } from './core'
import { daysAgo, gradePrice, grades, random, suppliers, today } from './materials'
import { members } from './members'
import { pictureOf } from './pictures'

export type Offered = Omit<PresaleOffer, 'id'> & { id: number, userId: number, /** When it was stored last. */ updateTime: string }

function sample(n: number): Omit<Offered, 'id'> {
  const next = random(n * 6151 + 17)
  next()
  const pick = <T>(rows: readonly T[]) => rows[Math.floor(next() * rows.length)]!
  const { id: _, basePrice: __, ...grade } = pick(grades)
  const tradeType = n % 4 === 3 ? 1 : 0
  const market = presaleMarkets[tradeType]
  const price = gradePrice(grades.find(({ modelId }) => modelId === grade.modelId)!, today())
  const [containerWeight, countersQuantity] = [pick([24.6, 25, 26.4, 17.5]), 2 + Math.floor(next() * 9)]
  const deliveryGuarantee = n % 5 === 4 ? 0 : 1
  return {
    ...grade,
    userId: n % 6 === 1 ? members[1]!.id : n % 6 === 4 ? members[0]!.id : suppliers[n % suppliers.length]!.userId,
    packageStandard: '25KG/包',
    packagingMaterial: '纸袋',
    containerSize: pick(['20尺', '40尺', '40尺高柜']),
    containerWeight,
    countersQuantity,
    restrictionQuantity: n % 3 ? 0 : 2,
    supplyQuantity: Math.round(containerWeight * countersQuantity * 10) / 10,
    quotePrice: tradeType ? Math.round(price / 7.9) : price - 120,
    tradeType,
    ...tradeType && { tradeClause: market.clause },
    deliveryGuarantee,
    advancePaymentRatio: deliveryGuarantee ? pick([10, 20, 30]) : '',
    port: pick(market.ports),
    etimatedDateOfArrival: daysAgo(-20 - n % 30),
    estimatedTimeOfDelivery: daysAgo(-32 - n % 30).slice(0, 7),
    estimatedTimeOfDeliveryType: pick(partsOfMonth),
    deadline: daysAgo(n % 9 === 7 ? 3 : -5 - n % 12),
    status: n % 11 === 10 ? 1 : 0,
    pageView: Math.floor(next() * 600),
    pic: n % 4 ? pictureOf(`${grade.tradeName} 预售`) : '',
    phId: grade.modelId,
    updateTime: daysAgo(n),
  }
}

export const offers = resource<Offered>()
for (let n = 61; n >= 0; n--) offers.save(sample(n))

/** The offer as members see it: after its last day it has expired. */
export const shown = ({ userId: _, updateTime: __, ...offer }: Offered): PresaleOffer =>
  ({ ...offer, status: Number(offer.status) === 0 && String(offer.deadline) < today() ? 2 : offer.status })

/** The supplier; with an `id` if he is a member. */
export function supplierOf({ userId }: Offered): { id?: number, company: string } {
  const member = members.find(({ id }) => id === userId)
  return member ? { id: member.id, company: member.company } : { company: suppliers.find(supplier => supplier.userId === userId)?.supplierName ?? '' }
}
