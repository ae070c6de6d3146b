import { beforeEach, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { installFakeUni } from '../../test/fakeUni'
import { usePagedList } from './usePagedList'

let fake: ReturnType<typeof installFakeUni>
beforeEach(() => {
  fake = installFakeUni()
})

const rows = (...ids: number[]) => ids.map(id => ({ id }))
const ids = (list: { orderList: { id: number }[] }) => list.orderList.map(({ id }) => id)

it.each<[string, unknown, number[]]>([
  ['nothing', undefined, []],
  ['null', null, []],
  ['a refusal\'s bare code', 7008, []],
  ['a web page', '<html>', []],
  ['a page without records', { total: 3 }, []],
  ['records that are no list', { records: { id: 1 } }, []],
  ['rows that are no records', { records: [null, 'x', { id: 1 }, undefined, 7] }, [1]],
  ['a bare list', rows(1, 2), [1, 2]],
])('%s ends as a list', async (_, reply, expected) => {
  const list = usePagedList({ fetch: async () => reply as { id: number }[] })
  await list.reload()
  expect(ids(list)).toEqual(expected)
  expect(list).toMatchObject({ failed: false, loading: false, searchLoading: false, showNoData: !expected.length })
})

it.each([
  ['the last of the pages', {}, { pages: 2, total: 9 }, [1, 2, 3, 4]],
  ['the total', { byTotal: true }, { total: 5 }, [1, 2, 3, 4, 5]],
  ['a short page', {}, { total: 9 }, [1, 2, 3, 4, 5]],
  ['enough rows', { most: 3 }, {}, [1, 2, 3]],
])('ends with %s', async (_, how, told, expected) => {
  const all = rows(1, 2, 3, 4, 5)
  const fetch = vi.fn(async (_: unknown, page: number, size: number) => ({ records: all.slice((page - 1) * size, page * size), ...told }))
  const list = usePagedList({ fetch, size: 2, ...how })
  await list.reload()
  for (let n = 0; n < 5; n++) await list.more()
  expect(ids(list)).toEqual(expected)
  expect(fetch).toHaveBeenCalledTimes(Math.ceil(expected.length / 2))
})

it('keeps what came beside the rows from the reply that counts', async () => {
  let word = 'old'
  const late: (() => void)[] = []
  const list = usePagedList({
    query: () => ({ word }),
    fetch: async ({ word }, page) => {
      if (word === 'old') await new Promise<void>(done => late.push(done))
      return { records: rows(page), pages: 2, total: 2, names: page === 1 ? [word] : undefined }
    },
  })
  const first = list.reload()
  word = 'new'
  await list.reload()
  late.forEach(come => come())
  await first
  await list.more()
  expect(ids(list)).toEqual([1, 2])
  expect(list.beside).toMatchObject({ names: ['new'], total: 2 })
})

it('shows nothing of one query under another, and asks again for a page that failed', async () => {
  let word = 'a'
  let down = false
  const list = usePagedList({
    query: () => word,
    fetch: async (_, page) => {
      if (down) throw new Error('网络出错')
      return { records: rows(page), pages: 3 }
    },
  })
  await list.reload()
  down = true
  await list.more()
  await list.reload()
  expect([ids(list), list.failed]).toEqual([[1], true])
  down = false
  await list.more()
  expect(ids(list)).toEqual([1, 2])

  down = true
  word = 'b'
  await list.reload()
  await list.more()
  expect(list).toMatchObject({ orderList: [], pageNum: 0, failed: true, error: '网络出错' })
  // Without rows the page itself says what is wrong.
  expect(fake.toasts()).toHaveLength(2)
})

it('reloads all that is shown, unless it starts over', async () => {
  let all = rows(1, 2, 3, 4, 5, 6)
  const anew: boolean[] = []
  const list = usePagedList({ size: 2, fetch: async (_, page, size) => all.slice((page - 1) * size, page * size), taken: is => anew.push(is) })
  await list.reload()
  await list.more()
  all = all.filter(({ id }) => id !== 2)
  await list.reload()
  expect([ids(list), list.pageNum, anew]).toEqual([[1, 3, 4, 5], 2, [true, false, true]])
  await list.more()
  expect(ids(list)).toEqual([1, 3, 4, 5, 6])
  list.startOver()
  await list.reload()
  expect(ids(list)).toEqual([1, 3])
})

it('tells no failure to a person who has left', async () => {
  let fail = (_: Error) => {}
  const tell = vi.fn()
  const page = effectScope()
  const list = page.run(() => usePagedList({ fetch: () => new Promise<[]>((_, no) => (fail = no)), tell }))!
  const loading = list.reload()
  page.stop()
  fail(new Error('网络出错'))
  await loading
  expect(tell).not.toHaveBeenCalled()
})
