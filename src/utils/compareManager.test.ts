import { beforeEach, expect, it, vi } from 'vitest'
import { installFakeUni } from '../../test/fakeUni'

let fake: ReturnType<typeof installFakeUni>
beforeEach(() => {
  fake = installFakeUni()
  vi.spyOn(console, 'log').mockImplementation(() => {})
})

/** The app starts with these marks on the phone. */
async function start(kept?: unknown) {
  if (kept !== undefined) uni.setStorageSync('bdList', kept)
  vi.resetModules()
  return (await import('./compareManager')).compareManager
}
const grade = (groupId: number | string) => ({ groupId })

it('holds two grades, and says why it takes no other', async () => {
  const list = await start()
  const heard = vi.fn()
  list.addListener(() => {
    throw new Error('a page that has gone')
  })
  list.addListener(heard)
  list.addListener(heard)
  const told = [grade(0), undefined, grade(1), grade(1), grade('2'), grade(2), grade(3)].map(one => list.addMaterial(one).message)
  expect(told).toEqual(['材料信息不完整', '材料信息不完整', '已加入比对列表', '该材料已在比对列表中', '已加入比对列表', '该材料已在比对列表中', '一次最多可比对2个材料'])
  expect(heard.mock.calls).toEqual([['add', 1, 1], ['add', '2', 2]])
  expect(uni.getStorageSync('bdList')).toEqual([1, '2'])
  expect(list.validateForCompare()).toEqual({ valid: true, message: '' })

  expect(list.toggleMaterial(grade(2))).toEqual({ success: true, message: '已移除比对列表', action: 'remove' })
  expect(list.removeMaterial(2)).toEqual({ success: false, message: '材料不在比对列表中' })
  expect(list.validateForCompare()).toEqual({ valid: false, message: '请选择两个材料进行比对！' })
  list.removeListener(heard)
  list.clear()
  expect([list.getCount(), uni.getStorageSync('bdList'), heard.mock.calls.length]).toEqual([0, [], 3])
})

it('keeps its marks over a restart, and their records as far as a page has loaded them', async () => {
  const list = await start([1, '2'])
  expect([list.getCount(), list.isInCompareList('1'), list.getCompareList()]).toEqual([2, true, []])
  list.syncFromMaterials([grade(3), grade(2)])
  expect([list.getCount(), list.getCompareList()]).toEqual([2, [grade(2)]])
})

it('has no marks for who uses the phone after a logout', async () => {
  const list = await start()
  list.addMaterial(grade(1))
  uni.clearStorageSync()
  expect([list.getCount(), list.isInCompareList(1), list.getCompareList()]).toEqual([0, false, []])
  list.addMaterial(grade(2))
  expect(uni.getStorageSync('bdList')).toEqual([2])
})

it('keeps its marks under a shared comparison, but not those of who has logged out', async () => {
  const list = await start([1, 2])
  list.compareShared([8, 9])
  expect([list.getCompared(), list.getCompareIds()]).toEqual([[8, 9], [1, 2]])
  uni.clearStorageSync()
  list.compareShared([8, 9])
  expect(list.getCompareIds()).toEqual([])
})

it.each(['1,2', { 0: 1 }])('starts empty when what was kept is no list: %j', async (kept) => {
  expect((await start(kept)).getCompareIds()).toEqual([])
})

it('works on a phone whose store fails', async () => {
  fake.answers.getStorageSync = fake.answers.setStorageSync = () => {
    throw new Error('full')
  }
  const list = await start()
  expect([list.addMaterial(grade(1)).success, list.getCount()]).toEqual([true, 1])
})
