/*
 * Answers searches for material datasheets and requests for their details, certificates and
 * comparisons. A search runs searchDatasheets on the body, cuts out one page and only then
 * reshapes that page's rows. Requests for particular sheets go through sheetFor, which refuses an
 * unknown id, so the code after it can rely on having a sheet.
 */
import type { ListedGrade } from '../../src/packageWxb/api/grades'
import type { FoundSheet } from '../../src/packageWxb/wxbList/api'
import type { Comparable } from '../../src/component/product/comparables'
import type { Comparison } from '../../src/packageWxb/bdPage/api'
import type { Datasheet as DatasheetPage, Sender } from '../../src/packageWxb/wxDetail/api'
import type { Certificate } from '../../src/packageWxb/wxInfoNew/api'
import { type Asked, gateway, paged, Refusal } from '../core'
import { comparisonOf, type Datasheet, datasheetOf, datasheets, facetOf, indicatorsOf, propertiesOf, searchableProperties, searchDatasheets } from '../datasheets'
import { daysAgo } from '../materials'
import { pictureOf } from '../pictures'
import { supplyOf } from './quotes'

/**
 * The sheet's id goes out as groupId. The base price, lines and approvals are taken out by name,
 * so a field added to Datasheet would reach the app unless it is excluded here too.
 */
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
  // The unpaged result is kept because the filter choices below come from all sheets found. Taken
  // from one page, they would lack values that occur only on other pages.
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

function sheetFor(id: unknown) {
  const sheet = datasheetOf(id)
  if (!sheet) throw new Refusal(500, '物性表不存在')
  return sheet
}
const asked = (request: Asked) => sheetFor(request.param('id'))
/**
 * The id joins sheet and approval: sheet 12 with approval 3 gives 1203. It stays unique only while
 * approval ids are below 100. Sheets with an odd id get a date, here 120 days ago for approval 3;
 * those with an even id get an empty one.
 */
const certificatesOf = ({ id, authentications }: Datasheet) =>
  authentications.map((approval): Certificate => ({ id: id * 100 + approval.id, name: `${approval.name} 认证报告`, dateTime: id % 2 ? daysAgo(approval.id * 40) : '' }))

gateway.get('/search/physicalProperty/m/getDetails/:id', (request): DatasheetPage => {
  const sheet = asked(request)
  const { id, basePrice: _, lines: __, authentications: ___, ...info } = sheet
  const auths = certificatesOf(sheet).map(certificate => ({ ...certificate, url: '' }))
  // The page views follow from the id and lie between 0 and 899, so they don't change between
  // requests.
  return { baseInfo: { ...info, phId: id, pageView: id % 900, supplyQuantity: supplyOf(sheet), auths }, list: propertiesOf(sheet) }
})
gateway.get('/search/physicalProperty/m/getDownloadInfo', ({ visitor }): Sender | undefined =>
  visitor && { companyName: visitor.company, email: visitor.email, name: visitor.name, phoneNum: visitor.phone })
// Looking the sheet up first means that an unknown groupId is refused; otherwise the answer is the
// sheet's own id.
gateway.post('/search/physicalProperty/m/downloadPdf', ({ me, body }) => me && sheetFor(body.groupId).id)
gateway.put('/portal/physicalProperty/error/m/add', ({ me, body }) => me && sheetFor(body.phId).id)

gateway.post('/search/physicalProperty/m/getPhysicalPropertyComparison', ({ body }): Comparison => {
  // The body is a list of ids. An unknown id is already refused in sheetFor; the check below
  // catches a list with fewer than two entries. Entries after the second are looked up too, but
  // not compared.
  const [one, two] = (body as unknown[]).map(sheetFor)
  if (!one || !two) throw new Refusal(500, '请选择两个材料进行比对')
  // Manufacturers whose id is divisible by three have no logo: 6 gets an empty text, 7 a picture.
  return {
    materialsComparison: [one, two].map(sheet => ({ ...sheet, manufacturerNameLogo: sheet.manufacturerId % 3 ? pictureOf(sheet.manufacturerName) : '' })),
    physicalPropertyDataList: comparisonOf(one, two, ['comparisonDetailsOne', 'comparisonDetailsTwo']),
  }
})
// Offers the sheets of the same material but another model. The ids from the body are converted
// because the comparison is strict.
gateway.post('/portal/chinaPrice/getRawMaterialComparison', ({ body }) => datasheets
  .filter(({ tradeNameId, modelId }) => tradeNameId === Number(body.tradeNameId) && modelId !== Number(body.modelId))
  .map(({ id, manufacturerName, modelName }): Comparable => ({ phId: id, manufacturerName, modelName })))
// The parameter hides the function asked from above; here it is the request itself, with both ids
// in its query.
gateway.get('/portal/physicalProperty/data/getPhysicalPropertyComparisonApp', asked =>
  comparisonOf(sheetFor(asked.query('oneId')), sheetFor(asked.query('twoId')), ['dataOne', 'dataTwo']))

gateway.get('/portal/physicalProperty/data/getDetails/:id', request => propertiesOf(asked(request)))
gateway.get('/portal/wuxingAuthData/getAuthentication/:id', request => certificatesOf(asked(request)))
