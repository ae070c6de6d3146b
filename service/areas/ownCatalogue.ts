import { certificates } from '../../src/component/product/quoteForm/certificates'
import type { AdditiveRecord, Listing, MasterbatchRecord } from '../../src/packageSlzjUser/api/listings'
import { additives, type Listed, masterbatches, masterbatchTypes } from '../catalogue'
import { type Asked, fits, gateway, matching, paged, Refusal, type resource, tradeNamesOf } from '../core'
import { today } from '../materials'
import { sellerOf } from '../sellers'

type Store<T> = ReturnType<typeof resource<Listed<T>>>

/** Finds a listing of the member who asks; refuses others'. */
function ownOne<T>({ me }: Asked, store: Store<T>, id: unknown) {
  const listing = store.find(id)
  if (listing.userId !== me.id) throw new Refusal(500, '记录不存在')
  return listing
}
const own = <T>({ me }: Asked, store: Store<T>) => store.rows.filter(({ userId }) => userId === me.id)

/** Adds the operations that the lists of a member's own additives and masterbatches have in common. */
function office<T extends { price?: unknown }>(store: Store<T>, paths: { list: string, save: string, remove: string, renew: string, status: string }, rowsOf: (rows: Listed<T>[], asked: Asked) => Listing[], touch: (row: Listed<T>) => void) {
  gateway.post(paths.list, (asked) => {
    const rows = rowsOf(own(asked, store), asked).filter(({ status }) => asked.body.status === '' || asked.body.status === undefined || status === Number(asked.body.status))
    return { page: paged(rows, asked.body), effectiveOffer: rows.filter(({ status }) => status === 0).length }
  })
  gateway.put(paths.save, (asked) => {
    for (const { id, price } of asked.body) Object.assign(ownOne(asked, store, id), { price: Number(price), status: 0 })
    return '修改成功！'
  })
  gateway.delete(paths.remove, (asked) => {
    const found = asked.body.map((id: unknown) => ownOne(asked, store, id).id)
    found.forEach((id: number) => store.remove(id))
    return '删除成功！'
  })
  gateway.put(paths.renew, (asked) => {
    const rows = own(asked, store).filter(({ status }) => status === 0)
    rows.forEach(touch)
    return `成功更新${rows.length}条报价！`
  })
  gateway.put(`${paths.status}/:id/:status`, (asked) => {
    ownOne(asked, store, asked.param('id')).status = Number(asked.param('status'))
    return '修改成功！'
  })
}

office(additives, {
  list: '/member/zhujiInfo/m/getList',
  save: '/portal/adjuvant/m/updateAll',
  remove: '/member/zhujiInfo/delete',
  renew: '/member/zhujiInfo/m/updateTime',
  status: '/portal/adjuvant/m/updateStatus',
}, (rows, { body }) => matching(rows, body.keyword, 'tradeName', 'manufacturerName', 'modelName')
  .filter(({ tradeNameId }) => fits(body.tradeNameId, tradeNameId))
  .map((row): Listing => ({
    ...row,
    eId: row.id,
    pm_id: row.tradeNameId,
    price: row.price ?? 0,
    ptype: row.mercantileBill,
    materialBehavior: row.materialBehaviors?.join(','),
    applicationArea: row.applicationAreas?.join(','),
  })), row => (row.dateTime = `${today()} 09:00:00`))
gateway.get('/member/zhujiInfo/getMemberTradeName', asked => tradeNamesOf(own(asked, additives)))
gateway.get('/member/zhujiInfo/m/getDetails/:id', (asked) => {
  const listing = ownOne(asked, additives, asked.param('id'))
  return { ...listing, ptype: listing.mercantileBill }
})
function saveAdditive(asked: Asked) {
  const { id, user_id: _, ...record } = asked.body as AdditiveRecord
  const before = id ? ownOne(asked, additives, id) : undefined
  const { id: saved } = additives.save({
    ...sellerOf(asked.seller.id),
    pageView: before?.pageView ?? 0,
    // If `record` has no report, its picture was deleted.
    report: undefined,
    ...record,
    ...id && { id: Number(id) },
    place: record.cityName,
    userId: asked.me.id,
    dateTime: `${today()} 09:00:00`,
  } as Parameters<typeof additives.save>[0])
  return saved
}
gateway.post('/member/zhujiInfo/m/add', saveAdditive)
gateway.put('/member/zhujiInfo/m/update', saveAdditive)

office(masterbatches, {
  list: '/member/masterbatch/m/getList',
  save: '/member/masterbatch/m/updateBatchMasterbatch',
  remove: '/member/masterbatch/m/deleteBatch',
  renew: '/member/masterbatch/m/updateTime',
  status: '/member/masterbatch/m/updateStatus',
}, (rows, { body }) => matching(rows, body.keyword, 'typeName', 'manufacturerName', 'modelName')
  .filter(({ typeName }) => !body.type || masterbatchTypes[body.type - 1]?.name === typeName)
  .map((row): Listing => ({ ...row, eId: row.id, price: row.price ?? 0 })), row => (row.updateTime = today()))
gateway.get('/member/masterbatchType/getList', () => masterbatchTypes)
/** The server's index for a certificate's name; any unknown name is 其他认证. */
function certificateType(name?: string) {
  const at = certificates.findIndex(kind => kind === name)
  return String(at < 0 ? certificates.indexOf('其他认证') : at)
}
const listed = (text?: string) => text ? text.split(',') : []
gateway.get('/member/masterbatch/m/getDetails/:id', (asked) => {
  const row = ownOne(asked, masterbatches, asked.param('id'))
  return {
    ...row,
    type: masterbatchTypes.find(({ name }) => name === row.typeName)?.id,
    carriers: listed(row.carrier),
    color: listed(row.color),
    applicablePlastics: listed(row.applicablePlastic),
    applicationAreas: listed(row.applicationArea),
    materialBehaviors: listed(row.materialBehavior),
    auths: (row.auths ?? []).map(({ name, url }) => ({ name, url, type: certificateType(name) })),
  }
})
function saveMasterbatch(asked: Asked) {
  const { id, type, carriers, color, applicablePlastics, applicationAreas, materialBehaviors, auth = [], ...record } = asked.body as MasterbatchRecord
  const before = id ? ownOne(asked, masterbatches, id) : undefined
  return masterbatches.save({
    ...sellerOf(asked.seller.id, record.linkmanId),
    pageView: before?.pageView ?? 0,
    tradeName: '色母粒',
    ...record,
    ...id && { id: Number(id) },
    typeName: masterbatchTypes.find(kind => String(kind.id) === String(type))?.name,
    carrier: [...carriers].join(','),
    color: color.join(','),
    applicablePlastic: [...applicablePlastics].join(','),
    applicationArea: [...applicationAreas].join(','),
    materialBehavior: [...materialBehaviors].join(','),
    auths: auth.map(({ name, url }, at) => ({ id: at + 1, name, url })),
    userId: asked.me.id,
    updateTime: today(),
  } as Parameters<typeof masterbatches.save>[0]).id
}
gateway.post('/member/masterbatch/m/add', saveMasterbatch)
gateway.put('/member/masterbatch/m/updateById', saveMasterbatch)
