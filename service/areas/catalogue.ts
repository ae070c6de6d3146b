import type { Product } from '../../src/component/product/listBox/productCard'
import type { ModifiedPage } from '../../src/packageGxsl/detail/api'
import type { Additive, Masterbatch, Related } from '../../src/packageSlzj/api/details'
import type { Certificate } from '../../src/packageWxb/wxInfoNew/api'
import type { RecycledPlastic } from '../../src/packageZs/zsdetail/api'
import type { RecycledReply } from '../../src/packageZs/zsSearchList/api'
import { additives, masterbatches, modifiedPlastics, recycledPlastics } from '../catalogue'
import { type Asked, gateway, paged, unique } from '../core'
import { daysAgo } from '../materials'
import { pictureOf } from '../pictures'
import { keyValuesOf, measureOf, recycledSheet } from '../recycledSheets'
import { sellerOf } from '../sellers'
import { entryOf } from './ownModified'

/** A listing as its page shows it. Its contact may have changed since it was saved. */
const shown = <T extends { id: number, userId: number, linkmanId?: unknown }>(row: T) => ({ ...row, ...sellerOf(row.userId, row.linkmanId), eid: row.id })

for (const path of ['getModifiedDetails', 'getPhModifiedDetails']) {
  gateway.get(`/portal/modified/m/${path}/:id`, (asked): ModifiedPage => {
    const plastic = modifiedPlastics.find(asked.param('id'))
    const price = path === 'getPhModifiedDetails' ? '' : plastic.price
    const { record, sheet } = entryOf(plastic)
    return {
      id: plastic.id,
      details: { ...shown(plastic), price },
      physicalProperty: sheet.physicalPropertyDetails,
      auth: record.auth.map(({ name, url }, at) => ({ id: at + 1, name, url })),
    }
  })
}

const recycled = (asked: Asked) => recycledPlastics.find(asked.param('id'))
gateway.get('/portal/gxtjPrice/getRebirthDetailsApp/:id', (asked): RecycledPlastic => {
  const plastic = recycled(asked)
  return { ...shown(plastic), keyPhysical: keyValuesOf(plastic), physicalProperty: recycledSheet(plastic.id).length }
})
gateway.get('/portal/physicalProperty/rebirthData/getDetails/:id', asked => recycledSheet(recycled(asked).id))
gateway.get('/portal/physicalProperty/modifiedData/getDetails/:id', asked => entryOf(modifiedPlastics.find(asked.param('id'))).sheet.physicalPropertyDetails)
for (const [kind, { find }] of [['modifiedData', modifiedPlastics], ['rebirthData', recycledPlastics]] as const) {
  gateway.get(`/portal/physicalProperty/${kind}/getPhysicalPictures/:id`, (asked): Certificate[] => {
    const { modelName = '' } = find(asked.param('id'))
    return [{ id: 1, name: `${modelName} 物性检测报告`, dateTime: daysAgo(60), url: pictureOf(`${modelName} 物性表`) }]
  })
}

gateway.get('/portal/adjuvant/getAdjuvantDetailsApp/:id', (asked): Additive => shown(additives.find(asked.param('id'))))

gateway.get('/portal/masterbatch/m/getDetails/:id', (asked): Masterbatch => {
  const masterbatch = masterbatches.find(asked.param('id'))
  const otherRecommendations = masterbatches.rows
    .filter(({ id, typeName }) => id !== masterbatch.id && typeName === masterbatch.typeName)
    .slice(0, 3)
    .map((row): Related => ({ ...row, adjuvantType: 0, productPicture: row.productPictures?.[0] }))
  return { ...shown(masterbatch), otherRecommendations }
})

/** Gives the valid listings that match the keyword and all filters in `wanted`. An empty filter doesn't count. */
export function onOffer<T extends { status: number }>(rows: T[], keyword: string, words: (row: T) => unknown[], wanted: [asked: unknown, has: (row: T, value: any) => boolean][]) {
  const word = String(keyword ?? '').trim().toLowerCase()
  return rows.filter(row => row.status === 0
    && (!word || words(row).flat().join(' ').toLowerCase().includes(word))
    && wanted.every(([asked, has]) => asked === '' || asked === undefined || asked === 0 || has(row, asked)))
}
/** Gives a function that finds the listings for a query. For the options of a `menu` it ignores that menu's own choice, so that the others stay on offer. */
export const finder = <T extends { status: number }>(rows: T[], asked: Record<string, any>, words: (row: T) => unknown[], fields: Record<string, (row: T, value: any) => boolean>) =>
  (menu?: string) => onOffer(rows, asked.keyword, words, Object.entries(fields).flatMap(([field, has]) => field === menu ? [] : [[asked[field], has]]))
export const distinct = (values: (string | undefined)[]) => [...new Set(values)].filter((value): value is string => Boolean(value))
/** Sorts by price; rows without a price always come last. */
const byPrice = <T extends { price?: unknown }>(rows: T[], falls: boolean) => {
  const amount = ({ price }: T) => Number(price) ? Number(price) * (falls ? -1 : 1) : Infinity
  return [...rows].sort((a, b) => amount(a) === amount(b) ? 0 : amount(a) - amount(b))
}
/** Keeps one row for each supplier. */
export const merged = <T extends { userId: number }>(rows: T[]) => unique(rows, 'userId')
const stores = (rows: { userId: number, flagshipStore?: number, supplierName?: string }[]) =>
  merged(rows.filter(({ flagshipStore }) => flagshipStore)).map(({ userId, supplierName = '' }) => ({ loginName: `shop${userId}`, logo: pictureOf(supplierName.slice(0, 4)) }))
const ownedBy = ({ userId }: { userId: number }, loginName: string) => loginName === `shop${userId}`

gateway.post('/search/adjuvant/m/list', ({ body }) => {
  const { mergeSupplier, priceSort, dateSort } = body
  const found = finder(additives.rows, body, row => [row.tradeName, row.modelName, row.manufacturerName, row.materialBehaviors, row.applicationAreas], {
    tradeName: (row, name) => row.tradeName === name,
    materialBehavior: (row, name) => row.materialBehaviors!.includes(name),
    applicationArea: (row, name) => row.applicationAreas!.includes(name),
    loginName: ownedBy,
    flagshipStore: row => row.flagshipStore === 1,
  })
  let rows = found()
  const options = {
    tradeName: distinct(found('tradeName').map(row => row.tradeName)),
    materialBehaviors: distinct(found('materialBehavior').flatMap(row => row.materialBehaviors)),
    applicationAreas: distinct(found('applicationArea').flatMap(row => row.applicationAreas)),
    flagshipStores: stores(found('loginName')),
  }
  if (mergeSupplier) rows = merged(rows)
  if (priceSort) rows = byPrice(rows, priceSort === 2)
  if (dateSort) rows = [...rows].sort((a, b) => (a.dateTime! < b.dateTime! ? -1 : 1) * (dateSort === 2 ? -1 : 1))
  return { page: paged(rows.map(row => ({ ...row, pic: row.productPicture?.[0], ptype: row.mercantileBill, price: row.price ?? 0 }) as Product), body), ...options }
})

gateway.post('/search/masterbatch/m/getMasterbatchList', ({ body }) => {
  const { mergeSupplier, sort } = body
  const found = finder(masterbatches.rows, body, row => [row.typeName, row.modelName, row.color, row.carrier, row.applicablePlastic, row.applicationArea], {
    color: (row, name) => row.color === name,
    carrier: (row, name) => row.carrier === name,
    applicablePlastic: (row, name) => row.applicablePlastic!.split(',').includes(name),
    applicationArea: (row, name) => row.applicationArea!.split(',').includes(name),
    startTime: (row, day) => row.updateTime! >= day,
    loginName: ownedBy,
    flagshipStore: row => row.flagshipStore === 1,
  })
  let rows = found()
  const options = {
    colors: distinct(found('color').map(row => row.color)),
    carriers: distinct(found('carrier').map(row => row.carrier)),
    applicablePlastic: distinct(found('applicablePlastic').flatMap(row => row.applicablePlastic!.split(','))),
    applicationAreas: distinct(found('applicationArea').flatMap(row => row.applicationArea!.split(','))),
    flagshipStores: stores(found('loginName')),
  }
  if (mergeSupplier) rows = merged(rows)
  if (sort === 6 || sort === 7) rows = byPrice(rows, sort === 7)
  if (sort === 2 || sort === 3) rows = [...rows].sort((a, b) => (a.updateTime! < b.updateTime! ? -1 : 1) * (sort === 3 ? -1 : 1))
  const asProduct = ({ materialBehavior, applicationArea, ...row }: typeof rows[number]): Product =>
    ({ ...row, cltx: materialBehavior, cply: applicationArea, pic: row.productPictures?.[0], price: row.price ?? 0 })
  return { list: paged(rows.map(asProduct), body), ...options }
})

const measures = [['悬臂梁缺口冲击强度', 'impactBegin', 'impactEnd'], ['拉伸强度', 'stretchBegin', 'stretchEnd'], ['密度', 'biZhongStart', 'biZhongEnd'], ['熔体流动速率', 'rongZhiStart', 'rongZhiEnd'], ['断裂伸长率', 'duanLieStart', 'duanLieEnd']] as const
type Recycled = typeof recycledPlastics.rows[number]
/** Filters by a property's range. An offer without the property matches none. */
const ranges = Object.fromEntries(measures.flatMap(([property, from, to]) => {
  const valueOf = (row: Recycled) => Number(measureOf(row, property) || NaN)
  return [[from, (row: Recycled, least: string) => valueOf(row) >= Number(least)], [to, (row: Recycled, most: string) => valueOf(row) <= Number(most)]]
}))

gateway.post('/search/gx/listZs', ({ body }): RecycledReply => {
  const found = finder(recycledPlastics.rows, { ...body, keyword: body.key }, row => [row.tradeName, row.modelName, row.title, row.supplierName, row.materialBehaviors, row.applicationAreas], {
    ...ranges,
    tradeName: (row, name) => row.tradeName === name,
    property: (row, name) => row.materialBehaviors!.includes(name),
    productField: (row, name) => row.applicationAreas!.includes(name),
    hasRzCount: (row, value) => row.hasRzCount === Number(value),
    plasticType: (row, value) => row.plasticType === Number(value),
    cityId: (row, id) => row.cityId === Number(id),
    startTime: (row, day) => row.updateTime! >= day,
    loginName: ownedBy,
    flagshipStore: row => row.flagshipStore === 1,
  })
  const rows = body.order ? byPrice(found(), body.order === '2') : found()
  const page = paged(rows, body)
  return {
    total: rows.length,
    records: [{
      zsPriceVOS: page.records.map(({ materialBehaviors, applicationAreas, ...row }) => ({
        ...row,
        keyPhysical: keyValuesOf(row),
        pic: row.picture?.[0],
        djName: row.grade,
        txDescList: materialBehaviors,
        anliDescList: applicationAreas,
        pmName: row.tradeName,
        zzName: row.manufacturerName,
        xhName: row.modelName,
        price: row.price ?? 0,
        hasRzCount: Number(row.hasRzCount),
        priceSource: Number(row.priceSource),
      })),
      tradeNames: distinct(found('tradeName').map(row => row.tradeName)),
      properties: distinct(found('property').flatMap(row => row.materialBehaviors)),
      productFields: distinct(found('productField').flatMap(row => row.applicationAreas)),
      addrs: unique(found('cityId'), 'cityId').map(({ cityId = '', cityName = '' }) => ({ cityId, cityName })),
      flagshipStores: stores(found('loginName')),
    }],
  }
})
