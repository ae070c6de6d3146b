import { expect, it } from 'vitest'
import type { PresaleOffer } from '@/component/trade/presale'
import { amountLines, amountsOf, countFault, stepped } from './terms'

const offer = (own: Partial<PresaleOffer>): PresaleOffer => ({ id: 1, tradeType: 0, deliveryGuarantee: 1, countersQuantity: 5, ...own })

it.each([
  ['200元 60.00元', 2, { containerWeight: 5, quotePrice: 20, advancePaymentRatio: 30 }],
  ['199825.8元 19982.58元', 1, { containerWeight: 24.6, quotePrice: 8123, advancePaymentRatio: 10 }],
  ['1.15元 0.35元', 1, { containerWeight: 1, quotePrice: 1.15, advancePaymentRatio: 30 }],
  ['79.2美元 诚意金保障，无需另付定金', '3', { containerWeight: '26.4', quotePrice: '1', tradeType: 1, deliveryGuarantee: 0 }],
  ['0元 0.00元', '', {}],
])('%s for %s containers of %o', (text, count, own) => {
  expect(amountLines(offer(own), amountsOf(offer(own), count)).map(({ text }) => text).join(' ')).toBe(text)
})

it.each([
  [2, 5, 2, '最多可采购2个柜'],
  [9, 5, 5, '最多可采购5个柜'],
  [0, 5, 6, ''],
  ['', 5, 6, ''],
])('of at most %s containers an order, %s on offer, %s is too many for another: "%s"', (restrictionQuantity, countersQuantity, count, fault) => {
  const limited = offer({ restrictionQuantity, countersQuantity })
  expect(stepped(limited, count, 1).fault ?? '').toBe(fault)
  expect(countFault(limited, 10)).toBe(fault)
})
