import { describe, expect, it } from 'vitest'
import { askedFor, tagsOf, without } from './categories'

describe('what the catalogue is narrowed by', () => {
  it.each([
    [{}, { applicationAreas: [], comparisons: [], baseMaterials: '', type: '' }],
    [{ applications: ['玩具', '管材'], compares: ['禾丰 L30'] }, { applicationAreas: ['玩具', '管材'], comparisons: ['禾丰 L30'] }],
    [{ baseMaterial: '再生塑料', cityName: '东莞' }, { baseMaterials: '再生塑料', cityName: '东莞' }],
    [{ pcrMaterial: '是', flagshipStore: '否', factoryCertification: '未认证' }, { pcr: '1', flagshipStore: '0', factoryEvaluation: '0' }],
    [{ quotationInfo: '有报价', mergeSupplier: '是' }, { type: '0', mergeSupplier: '1' }],
    [{ quotationInfo: '无报价' }, { type: '1' }],
  ])('sends %o', (choice, sent) => expect(askedFor(choice)).toMatchObject(sent))

  it('has a tag for each choice, and a tag takes only its own along', () => {
    const choice = { quotationInfo: '有报价', colors: ['黑色', '白色'] }
    const tags = tagsOf(choice)
    expect(tags.map(({ label }) => label)).toEqual(['颜色: 黑色', '颜色: 白色', '有报价'])
    expect(without(choice, tags[0]!)).toEqual({ quotationInfo: '有报价', colors: ['白色'] })
    expect(tagsOf(without(choice, tags[2]!))).toHaveLength(2)
  })
})
