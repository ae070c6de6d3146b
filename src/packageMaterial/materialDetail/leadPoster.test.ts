import { expect, it } from 'vitest'
import { type Lead, origins } from '../api/leads'
import { leadPoster, materialLine, shareText } from './leadPoster'

const lead = { id: 1, type: 1, typeName: '改性新材料', tradeName: 'PA66', manufacturerName: '乙化工', modelName: 'GF30', provinceName: '广东省', cityName: '东莞市', productName: null } as unknown as Lead

it.each([
  [lead, '改性新材料 PA66 乙化工 GF30'],
  [{ ...lead, modelName: 'GF30A' }, '改性新材料 PA66乙化工...'],
  [{ ...lead, type: 0, manufacturerName: null }, ' PA66  GF30'],
])('names the material in one line', (lead, line) => {
  expect(materialLine(lead)).toBe(line)
})

const { china, vietnam, abroad } = origins
it.each<[origin: number, there: string[], missing: string[]]>([
  [china, ['中国制品企业采购线索', '广东省 东莞市'], ['月需求量：']],
  [vietnam, ['越南制品企业采购线索', '月需求量：', '--', '广东省'], []],
  [abroad, ['越南制品企业采购线索', '广东省'], ['月需求量：']],
])('tells on the poster what belongs to origin %i', (source, there, missing) => {
  const texts = leadPoster({ ...lead, monthDemand: 0 }, source, '').parts.flatMap(part => 'text' in part ? part.text : [])
  expect(texts).toEqual(expect.arrayContaining(there))
  expect(texts.filter(text => missing.includes(text) || /undefined|null/.test(text))).toEqual([])
})

it('tells a friend whom to call', () => {
  expect(shareText({ ...lead, phone: null }, china, '139')).toBe('叮!<PA66 乙化工 GF30>国内采购需求送达，有货的老板联系')
  expect(shareText({ ...lead, phone: '137' }, abroad, '139')).toBe('叮!<PA66 乙化工 GF30>越南采购需求送达，有货的老板联系139')
})
