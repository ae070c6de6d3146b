import { expect, it } from 'vitest'
import { stripCards, tradeTab } from './stripCards'

it.each([
  [{ tradeName: 'PC/ABS' }, 'ABS'], [{ tradeName: '', type: 'pp' }, 'PP'], [{ k: 'pc', name: 'PP成交' }, 'PC'],
  [{ tradeName: 'PA6', name: 'ABS' }, 'ALL'], [{ name: '全部' }, 'ALL'], [{}, 'ALL'],
])('%j is told on the tab %s', (entry, tab) => {
  expect(tradeTab(entry)).toBe(tab)
})

it('shows every figure with the sign and colour of its own change', () => {
  const cards = stripCards({
    industryData: { rawMaterial: '9320.50', rawMaterialAmountOfIncrease: 0, rawMaterialChangepercent: 1.5, abs: 10650, absAmountOfIncrease: -12, absChangepercent: '-0.8' },
    transactionStatistics: [{ name: 'PP成交', quantity: 820, linkRelative: 36, changepercent: 4.59 }],
  })
  const figures = cards.map(({ value, change, percent }) => [value, change.text, change.tone, percent.text, percent.tone].join(' '))
  expect(figures).toEqual([
    '9320.50 0  +1.5% up',
    '10650 -12 down -0.8% down',
    '-- --  -- ',
    '-- --  -- ',
    '-- --  -- ',
    '820吨 +36 up +4.59% up',
  ])
})
