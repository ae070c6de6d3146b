import type { ListedGrade } from '../../src/packageWxb/api/grades'
import type { FoundSheet } from '../../src/packageWxb/wxbList/api'
import { gateway, paged } from '../core'
import { type Datasheet, facetOf, indicatorsOf, searchableProperties, searchDatasheets } from '../datasheets'
import { supplyOf } from './quotes'

const listed = (sheet: Datasheet): ListedGrade => {
  const { id, basePrice: _, lines: __, authentications: ___, ...names } = sheet
  return { ...names, groupId: id, indicators: indicatorsOf(sheet), supplyQuantity: supplyOf(sheet) }
}
const found = ({ basePrice: _, lines: __, ...sheet }: Datasheet): FoundSheet => sheet

gateway.get('/search/physicalPropertyNew/getPhysicalItems', () => searchableProperties)
gateway.post('/search/physicalPropertyNew/m/newList', ({ body }) => {
  const { records, ...page } = paged(searchDatasheets(body), body)
  return { page: { ...page, records: records.map(listed) } }
})
gateway.post('/search/physicalProperty/list', ({ body }) => {
  const sheets = searchDatasheets(body)
  const { records, ...page } = paged(sheets, body)
  return {
    page: { ...page, records: records.map(found) },
    tradeName: facetOf(sheets, 'tradeName'),
    materialBehaviors: facetOf(sheets, 'materialBehavior'),
    applicationAreas: facetOf(sheets, 'applicationArea'),
    manufacturers: facetOf(sheets, 'manufacturerName').map(name => ({ name })),
    color: facetOf(sheets, 'color'),
    grade: facetOf(sheets, 'grade'),
  }
})
