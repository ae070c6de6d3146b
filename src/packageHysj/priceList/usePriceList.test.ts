import { beforeEach, expect, it, vi } from 'vitest'
import { installFakeUni } from '../../../test/fakeUni'
import type { Choices, Question } from './api'
import { exFactoryPrices } from './gradePrices'
import { type Filter, type PriceMarket, usePriceList } from './usePriceList'

beforeEach(() => {
  installFakeUni()
})

const filter = (facet: Filter['facet']) => ({ facet }) as Filter
const choices = (...names: string[]) => names.map((name, at) => ({ name, id: at + 1 }))

function open(offers: (question: Question) => Choices, market: Partial<PriceMarket<object>> = {}) {
  const getPrices = vi.fn(async (_: Question) => ({ records: [{}] }))
  const prices = usePriceList({ filters: [filter('tradeName'), filter('standard'), filter('tradeType')], getPrices, getChoices: async question => offers(question), ...market } as PriceMarket<object>)
  const chosen = () => Object.values(prices.chosen).map(choice => choice?.name).filter(Boolean)
  return { prices, chosen, getPrices, asked: () => getPrices.mock.lastCall![0] }
}

it('a name that is typed chooses the product, and forgets what depends on it', async () => {
  const { prices, chosen, getPrices } = open(() => ({ tradeName: choices('ABS/PC', 'ABS', 'PP'), standard: choices('注塑'), tradeType: choices('CFR') }), { byName: true })
  const type = async (text: string, submitted = false) => {
    prices.keyword = text
    await prices.search(submitted)
    return chosen()
  }
  // The names haven't come yet.
  expect(await type('abs ')).toEqual(['ABS'])
  await prices.choose('tradeType', { name: 'CFR' })
  await prices.choose('standard', { name: '注塑' })
  expect(chosen()).toEqual(['ABS', '注塑'])
  expect(await type('abs')).toEqual(['ABS', '注塑'])
  expect(await type('/p')).toEqual(['ABS/PC'])

  getPrices.mockClear()
  expect(await type('PEEK')).toEqual(['ABS/PC'])
  expect(prices.list.showNoData).toBe(false)
  expect(await type('PEEK', true)).toEqual(['ABS/PC'])
  expect(prices.list.showNoData).toBe(true)
  expect(getPrices).not.toHaveBeenCalled()
  await type('abs/pc')
  expect(prices.list.orderList).toHaveLength(1)
  expect(await type('')).toEqual([])
})

it('a choice that is offered no more goes, and the prices with it', async () => {
  const { prices, chosen, asked } = open(({ keyword }) => ({ tradeName: keyword ? choices('PP') : choices('ABS', 'PP') }))
  await prices.choose('tradeName', { name: 'ABS' })
  expect(asked()).toMatchObject({ chosen: { tradeName: { name: 'ABS' } } })
  prices.keyword = ' T30S '
  await prices.search()
  expect(chosen()).toEqual([])
  expect(asked()).toMatchObject({ keyword: 'T30S', chosen: {} })
})

it('a producer stays, whatever else is offered', async () => {
  const { prices, chosen, asked } = open(() => ({ manufacturerName: choices('岚海石化') }), { filters: exFactoryPrices.filters })
  await prices.choose('manufacturerName', { name: '北屿石化' })
  await prices.search()
  expect(chosen()).toEqual(['北屿石化'])
  expect(asked()).toMatchObject({ chosen: { manufacturerName: { name: '北屿石化' } } })
})

it('a filter in force keeps the names that came before it', async () => {
  const rows = [{ tradeName: 'PP' }, { tradeName: 'ABS' }, { tradeName: 'PP' }]
  const getPrices = async ({ chosen }: Question) => ({ records: rows.filter(row => !chosen.tradeName || row.tradeName === chosen.tradeName.name) })
  const { prices } = open(() => ({}), { getChoices: undefined, getPrices })
  await prices.reload()
  await prices.choose('tradeName', { name: 'ABS' })
  expect(prices.list.orderList).toHaveLength(1)
  expect(prices.choices.tradeName).toEqual([{ name: 'PP' }, { name: 'ABS' }])
})
