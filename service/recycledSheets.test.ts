import { expect, it } from 'vitest'
import type { RecycledReply } from '../src/packageZs/zsSearchList/api'
import { gateway } from './core'
import './areas/catalogue'

async function ask(path: string, body?: Record<string, string>) {
  const reply = await gateway.app.request(path, body && { method: 'POST', body: new URLSearchParams(body) })
  return (await reply.json() as { data: any }).data
}
const search = async (asked: Record<string, string>) => (await ask('/search/gx/listZs', { size: '100', ...asked }) as RecycledReply).records![0]!

it.each([
  ['密度', 'biZhongStart', 'biZhongEnd', 1, 1.2],
  ['断裂伸长率', 'duanLieStart', 'duanLieEnd', 20, 100],
  ['拉伸强度', 'stretchBegin', 'stretchEnd', 30, 50],
])('recycled plastics are found by their %s as their datasheets have it', async (property, from, to, least, most) => {
  const { zsPriceVOS: found = [] } = await search({ [from]: String(least), [to]: String(most) })
  expect(found.length).toBeGreaterThan(1)
  for (const { id, keyPhysical = '' } of found) {
    const lines = (await ask(`/portal/physicalProperty/rebirthData/getDetails/${id}`)).flatMap(({ subclass }: any) => subclass)
    const valueOf = (name: string) => lines.find((line: any) => line.classificationSubclassName === name)?.testResult
    const value = Number(valueOf(property) ?? /拉伸([\d.]+)/.exec(keyPhysical)?.[1])
    expect(value).toBeGreaterThanOrEqual(least)
    expect(value).toBeLessThanOrEqual(most)
    if (lines.length) expect(keyPhysical).toContain(`拉伸${valueOf('拉伸强度')}`)
  }
})

it('what has no price comes last, the cheapest or the dearest first', async () => {
  for (const order of ['1', '2']) {
    const prices = (await search({ order })).zsPriceVOS!.map(({ price }) => Number(price))
    const priced = prices.filter(Boolean)
    expect(prices.slice(0, priced.length)).toEqual([...priced].sort((a, b) => order === '1' ? a - b : b - a))
    expect(priced.length).toBeLessThan(prices.length)
  }
})

it('a menu goes on offering what stands beside its choice', async () => {
  const [all, chosen] = [await search({}), await search({ tradeName: 'PP' })]
  expect(chosen.tradeNames).toEqual(all.tradeNames)
  expect(chosen.addrs!.length).toBeLessThan(all.addrs!.length)
})
