import type { IdleBatch, RelatedBatch } from '../../src/packageDzl/dzdetail/api'
import type { CatalogueReply, FoundBatch } from '../../src/packageDzl/idleStock/api'
import type { Batch, BatchRecord } from '../../src/packageDzlUser/api/batches'
import { idleStock, type Listed } from '../catalogue'
import { type Asked, fits, gateway, matching, paged, Refusal, servlet, signedIn, tradeNamesOf, unique } from '../core'
import { gradeOf, today } from '../materials'
import type { Member } from '../members'
import { sellerOf } from '../sellers'
import { distinct } from './catalogue'

type Row = Listed<IdleBatch>
/** `coa`: the picture of the certificate, if the member has uploaded one. */
type OwnRow = Row & { coa?: string }
const discountOf = (price: number, marketPrice: number) => Math.round(price / marketPrice * 100) / 10
const found = (keyword: unknown) => matching(idleStock.rows.filter(({ status }) => status === 0), keyword, 'tradeName', 'manufacturerName', 'modelName')
/** The valid batches that match the keyword and these fields. Empty fields don't count. */
const narrowed = (keyword: unknown, wanted: { [field in keyof Row]?: unknown }) => found(keyword).filter(row =>
  (Object.keys(wanted) as (keyof Row)[]).every(field => fits(wanted[field], row[field])))
const ordered = (rows: Row[], by: 'dateTime' | 'discount', rises: boolean) =>
  [...rows].sort((a, b) => (a[by]! < b[by]! ? -1 : a[by]! > b[by]! ? 1 : 0) * (rises ? 1 : -1))

gateway.post('/search/dull/m/list', ({ body }): CatalogueReply => {
  const { keyword, cert, cityName, manufacturerName } = body
  const rows = narrowed(keyword, { cert, cityName, manufacturerName })
  const page = paged(ordered(rows, body.sort < 2 ? 'dateTime' : 'discount', body.sort % 2 === 1), body)
  return {
    page: { ...page, records: page.records.map(row => ({ ...row, pic: row.pic?.[0] ?? '', cert: Number(row.cert) })) } as CatalogueReply['page'],
    manufacturers: distinct(narrowed(keyword, { cert, cityName }).map(({ manufacturerName }) => manufacturerName)).map((name, id) => ({ id, name })),
    cityNames: distinct(narrowed(keyword, { cert, manufacturerName }).map(({ cityName }) => cityName)),
  }
})

servlet(654, (query) => {
  const { searchtext, if_coa: cert, city_name: cityName, zz_id: manufacturerId } = query
  const rows = narrowed(searchtext, { cert, cityName, manufacturerId })
  const sorted = query.order_zk ? ordered(rows, 'discount', query.order_zk === '1') : ordered(rows, 'dateTime', query.order_reg === '1')
  const { records } = paged(sorted, { currentPage: query.page, size: query.limit })
  return {
    success: '1',
    num: rows.length,
    data: records.map((row): FoundBatch => ({
      id: row.id,
      pm_name: row.tradeName!,
      zz_name: row.manufacturerName!,
      xh_name: row.modelName!,
      color: row.color,
      minute: row.dateTime,
      img1: row.pic?.[0] ?? '',
      sl: row.quantity,
      bj_com: row.supplierName,
      province_name: row.provinceName,
      city_name: row.cityName,
      zk_data: row.discount,
      factory_time: row.deliveryTime,
      price: row.price,
      if_coa: Number(row.cert),
      marketPrice: row.marketPrice,
    })),
    zz_list: unique(narrowed(searchtext, { cert, cityName }), 'manufacturerId').map(row => ({ zz_id: row.manufacturerId, zz_name: row.manufacturerName })),
    city_list: distinct(narrowed(searchtext, { cert, manufacturerId }).map(row => row.cityName)).map(city_name => ({ city_name })),
    if_coa_list: [{ if_coa: 0, if_coa_desc: '不提供' }, { if_coa: 1, if_coa_desc: '提供' }],
  }
})

gateway.get('/portal/daizhiPrice/m/getDetails/:id', (asked): IdleBatch => {
  const batch = idleStock.find(asked.param('id'))
  const other = found('').filter(({ id, tradeName }) => id !== batch.id && tradeName === batch.tradeName).slice(0, 3)
  return { ...batch, ...sellerOf(batch.userId, batch.linkmanId), other: other.map(row => ({ ...row, pic: row.pic?.[0] }) as RelatedBatch) }
})

const own = (member: Member) => idleStock.rows.filter(({ userId }) => userId === member.id)
function ownOne(member: Member, id: unknown) {
  const batch = idleStock.find(id)
  if (batch.userId !== member.id) throw new Refusal(500, '记录不存在')
  return batch
}
const root = '/member/daizhiPrice'
gateway.post(`${root}/m/getList`, ({ me, body }) => ({
  page: paged(matching(own(me), body.keyword, 'tradeName', 'manufacturerName', 'modelName')
    .filter(row => fits(body.tradeNameId, row.tradeNameId) && fits(body.status, row.status)) as unknown as Batch[], body),
}))
gateway.get(`${root}/getMemberTradeName`, ({ me }) => tradeNamesOf(own(me)))
gateway.get(`${root}/m/getDetails/:id`, (asked) => {
  const batch: OwnRow = ownOne(asked.me, asked.param('id'))
  return { ...batch, cert: batch.coa ?? batch.cert }
})

function save(asked: Asked) {
  const { id, ...record } = asked.body as BatchRecord
  const before: OwnRow | undefined = id ? ownOne(asked.me, id) : undefined
  const grade = gradeOf(record.modelId)
  if (!grade) throw new Refusal(500, '型号不存在')
  const { id: _, basePrice, ...names } = grade
  return idleStock.save({
    ...sellerOf(asked.seller.id, record.leaguerLinkmanId),
    pageView: before?.pageView ?? 0,
    quantitySold: before?.quantitySold ?? 0,
    status: 0,
    ...record,
    ...names,
    ...id && { id: Number(id) },
    discount: discountOf(record.price, record.marketPrice),
    // The samples' certificates have no picture that the form could send back.
    cert: record.cert ? 1 : before && !before.coa ? before.cert : 0,
    coa: record.cert,
    userId: asked.me.id,
    dateTime: today(),
  } as unknown as Parameters<typeof idleStock.save>[0]).id
}
gateway.post(`${root}/m/add`, save)
gateway.put(`${root}/m/update`, save)

const told = (desc: string) => ({ success: '1', desc, data: null })
servlet(944, ({ id }, member) => {
  const batch = ownOne(signedIn(member), id)
  batch.status = batch.status === 0 ? 1 : 0
  return told(batch.status ? '撤盘成功' : '已设为有效')
})
servlet(554, ({ str = '' }, member) => {
  for (const item of str.split(',')) {
    const [id, price, quantity] = item.split(':')
    const batch = ownOne(signedIn(member), id)
    Object.assign(batch, { price: Number(price), quantity: Number(quantity), discount: discountOf(Number(price), Number(batch.marketPrice)) })
  }
  return told('修改成功')
})
servlet(555, ({ str = '' }, member) => {
  const ids = str.split(',').map(id => ownOne(signedIn(member), id).id)
  ids.forEach(id => idleStock.remove(id))
  return told('删除成功')
})
servlet(552, ({ id }, member) => {
  const pictures = ownOne(signedIn(member), id).pic ?? []
  return { success: '1', data: Object.fromEntries(pictures.map((picture, at) => [`img${at + 1}`, picture])) }
})
servlet(556, ({ id, str = '' }, member) => {
  ownOne(signedIn(member), id).pic = str.split(',').filter(Boolean)
  return told('保存成功')
})
