import { expect, it, vi } from 'vitest'
import type { StoredOffer } from '../api/offers'
import { blank, fieldsOf, recordOf } from './recycled'

vi.mock('@dcloudio/uni-app', () => ({ onLoad: () => {}, onShow: () => {} }))

it('an offer that comes without its type, state and source is the member\'s own, of pellets, and valid', () => {
  const form = Object.assign(blank(), fieldsOf({ tradeNameId: 30, tradeName: 'PP' } as StoredOffer))
  expect(form.priceSource).toBe(0)
  expect(recordOf(form)).toMatchObject({ plasticType: 0, status: 0 })
})
