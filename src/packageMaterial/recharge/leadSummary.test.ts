import { describe, expect, it } from 'vitest'
import type { Lead } from '../api/leads'
import { leadFacts, leadTitle } from './leadSummary'

const lead = { id: 1, businessSource: 0, provinceName: '广东', cityName: '东莞', companyTypeName: '制品加工企业', type: 0, tradeName: 'PP', monthDemand: 12.5 } as Lead

describe('the summary of a lead', () => {
  it.each<[string, Partial<Lead>, string]>([
    ['中国广东东莞某制品加工企业采购线索', {}, 'PP|'],
    ['越南平阳某制品加工企业采购线索', { businessSource: 1, provinceName: '平阳' }, 'PP|12.5吨'],
    ['印度某采购商进口材料', { businessSource: 2, countryName: '印度', provinceName: null, companyTypeName: null }, 'PP|12.5吨'],
    ['越南某采购商进口材料', { businessSource: 2, provinceName: null, companyTypeName: null, type: 3, monthDemand: 0 }, 'PP|--千克'],
  ])('%s', (title, more, facts) => {
    expect(leadTitle({ ...lead, ...more })).toBe(title)
    expect(leadFacts({ ...lead, ...more }).map(fact => fact.text).join('|')).toBe(facts)
  })
})
