import { beforeEach, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { installFakeUni } from '../../../test/fakeUni'
import { useOwnerListings } from './useOwnerListings'

vi.mock('@dcloudio/uni-app', () => ({ onPullDownRefresh() {} }))
vi.mock('@/utils/onPageEnd', () => ({ onPageEnd() {} }))
beforeEach(() => {
  installFakeUni()
  uni.showModal = (async () => ({ confirm: true })) as never
})

function open(told: unknown[] = []) {
  let rows = [{ id: 1, price: '5' }, { id: 2, price: '' }, { id: 3, price: '7' }]
  const fetch = vi.fn(async (_asked: object, _page: number) => ({ records: [...rows], total: rows.length }))
  const listings = effectScope().run(() => useOwnerListings({
    menus: () => [{ key: 'status', title: '状态', options: [{ id: 0, name: '有效' }] }],
    fetch,
    tell: (...said) => told.push(said),
  }))!
  const remove = () => listings.batch('请选择一条数据', chosen => chosen.some(({ price }) => !price) ? '第2行,价格不能为空' : {
    ask: `${chosen.length}条`,
    send: async () => (rows = rows.filter(row => !chosen.some(({ id }) => id === row.id))),
    done: '已删除',
    failed: '删除失败',
  })
  return { listings, fetch, remove }
}

it('asks anew for another choice, and only then', async () => {
  const { listings, fetch } = open()
  await listings.list.reload()
  listings.selection.toggleAll()
  // The menus settle on "all" by themselves.
  listings.filter(['all'])
  expect(fetch).toHaveBeenCalledTimes(1)
  listings.filter([0])
  listings.search('PP')
  await vi.waitFor(() => expect(listings.list.loading).toBe(false))
  expect(fetch.mock.calls.map(([asked]) => asked)).toEqual([{ keyword: '', status: '' }, { keyword: '', status: 0 }, { keyword: 'PP', status: 0 }])
  expect(listings.selection.chosen).toEqual([])
})

it('changes the chosen listings together, when all of them may be', async () => {
  const told: unknown[] = []
  const { listings, remove } = open(told)
  await listings.list.reload()
  listings.selection.managing = true
  remove()
  listings.selection.toggleAll()
  remove()
  listings.selection.toggle({ id: 2 })
  remove()
  await vi.waitFor(() => expect(listings.list.orderList).toEqual([{ id: 2, price: '' }]))
  expect(told).toEqual([['请选择一条数据'], ['第2行,价格不能为空'], ['已删除', 'success']])
  expect(listings.selection.managing).toBe(false)
})

it('saves a typed figure beside those that another phone has changed, and keeps it when that fails', async () => {
  let stored = { id: 1, price: '5', quantity: 1000 }
  const listings = effectScope().run(() => useOwnerListings({ menus: () => [], fetch: async () => ({ records: [{ ...stored }], total: 1 }), tell() {} }))!
  const sent: unknown[] = []
  const save = (isRefused: boolean) => listings.batch('', rows => ({
    async send() {
      sent.push(...await listings.current(rows))
      if (isRefused) throw new Error('网络出错')
    },
    done: '已保存',
    failed: '保存失败',
  }))
  await listings.list.reload()
  listings.type(listings.list.orderList[0]!, { price: '6' })
  stored = { ...stored, price: '4', quantity: 400 }
  for (const isRefused of [true, false]) {
    save(isRefused)
    await vi.waitFor(() => expect(sent.splice(0)).toEqual([{ id: 1, price: '6', quantity: 400 }]))
    await new Promise(done => setTimeout(done))
  }
  expect(listings.selection.chosen).toEqual([])
  expect(listings.list.orderList).toEqual([stored])
})
