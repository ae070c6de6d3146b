import { expect, it, vi } from 'vitest'
import { installFakeUni } from '../test/fakeUni'

vi.mock('@/platform/registry', () => ({ isTab: () => false, isRegistered: () => true, windowTitle: () => '' }))

it.each<[string, () => Promise<unknown>, object]>([
  ['oil prices', async () => (await import('@/packageHysj/api/indexes')).getOilPrices({ range: 0, startTime: '', endTime: '' }), { wti: [{ price: 71 }, null], opec: [null, '-', 74] }],
  ['the charts of an article', async () => (await import('@/packageNews/newsDetail/api')).getArticle('1'), { content: { pp: { data: [7100, null, '-', 7400] } } }],
  ['compared grades', async () => (await import('@/packageWxb/bdPage/api')).getComparison([1, 2]), { materialsComparison: [null, { modelName: 'T30' }] }],
])('%s keep their gaps, as they are read by position', async (_, ask, data) => {
  installFakeUni()
  ;(uni as any).request = ({ success }: { success: (reply: object) => void }) => success({ statusCode: 200, data: { code: 200, data: structuredClone(data) } })
  expect(await ask()).toEqual(data)
})
