import { expect, it } from 'vitest'
import { tagsOf, toggled } from './wareChoice'

it('a warehouse is chosen by the places in it', () => {
  const both = toggled(toggled([], 30, 301), 20, 201)
  expect(both).toEqual([{ wareId: 20, warechildIds: [201] }, { wareId: 30, warechildIds: [301] }])
  expect(toggled(both, 20, 201)).toEqual([{ wareId: 30, warechildIds: [301] }])
})

it('a place that is no longer listed stays chosen without a name', () => {
  const wares = [{ wareId: 20, warechildIds: [201, 299] }]
  const warehouses = [{ id: 20, name: '苏州禾通仓储', shortName: '禾通' }]
  expect(tagsOf(wares, warehouses, { 20: [{ id: 201, name: 'A区' }] })).toEqual([{ id: 201, wareId: 20, name: '禾通-A区' }])
  expect(toggled(wares, 20, 201)).toEqual([{ wareId: 20, warechildIds: [299] }])
})
