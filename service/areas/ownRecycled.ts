import type { Picture } from '../../src/packageUser/picupload/api'
import type { Offer, OfferEdit, OfferRecord } from '../../src/packageZsUser/api/offers'
import type { SentLine } from '../../src/packageZsUser/api/properties'
import { recycledPlastics, reportNames } from '../catalogue'
import { type Asked, fits, gateway, matching, paged, Refusal, servlet, signedIn, tradeNamesOf } from '../core'
import { today } from '../materials'
import type { Member } from '../members'
import { recycledLines, recycledSheet, strengthsOf, takeOver } from '../recycledSheets'
import { sellerOf } from '../sellers'
import { measured } from '../sheetLines'

const own = ({ id }: Member) => recycledPlastics.rows.filter(({ userId }) => userId === id)
/** Finds an offer of this member; refuses others'. */
function ownOne(member: Member, id: unknown) {
  const offer = recycledPlastics.find(id)
  if (offer.userId !== member.id) throw new Refusal(500, '记录不存在')
  return offer
}

gateway.post('/member/rebirth/m/getRebirthMemberList', ({ me, body }) => {
  const rows = matching(own(me), body.keyword, 'tradeName', 'manufacturerName', 'modelName')
    .filter(({ tradeNameId, status }) => fits(body.tradeNameId, tradeNameId) && fits(body.status, status))
  return { page: paged(rows.map((offer): Offer => ({
    ...offer,
    eId: offer.id,
    pm_id: offer.tradeNameId!,
    sl: offer.quantity ?? '',
    price: offer.price ?? 0,
    trial: offer.trial ?? '',
    priceSource: Number(offer.priceSource),
    priceSourceName: offer.hzCompanyName,
    auth: offer.authentications,
  })), body) }
})
gateway.get('/member/rebirth/getMemberTradeName', ({ me }) => tradeNamesOf(own(me)))
gateway.put('/member/rebirth/updateBatchRebirth', ({ me, body }) => {
  const changes = (body as OfferEdit[]).map(({ id, price, sl, status, periodOfValidity }) =>
    [ownOne(me, id), { price: Number(price), quantity: Number(sl), status: Number(status), periodOfValidity, updateTime: today() }] as const)
  for (const [offer, change] of changes) Object.assign(offer, change)
})
gateway.put('/member/rebirth/m/updateAllTime', ({ me }) => {
  const valid = own(me).filter(({ status }) => status === 0)
  for (const offer of valid) offer.updateTime = today()
  return `成功更新${valid.length}条报价！`
})
servlet(947, ({ str = '' }, member) => {
  const offers = str.split(',').map(id => ownOne(signedIn(member), id))
  for (const { id } of offers) recycledPlastics.remove(id)
  return { success: '1', desc: '删除成功！' }
})

gateway.get('/member/rebirth/getRebirthDetailsM/:id', (asked) => {
  const offer = ownOne(asked.me, asked.param('id'))
  return { ...offer, ...strengthsOf(offer) }
})
function save({ seller: me, body }: Asked) {
  const { id, sl, productPic, auth, produced, ...record } = body as OfferRecord
  const before = id ? ownOne(me, id) : undefined
  takeOver(recycledPlastics.save({
    ...sellerOf(me.id),
    userId: me.id,
    pageView: 0,
    priceSource: 0,
    hzCompanyName: '',
    periodOfValidity: '7',
    productDesc: '',
    ...before,
    ...record,
    ...id && { id: Number(id) },
    cityId: Number(record.cityId),
    price: Number(record.price),
    quantity: sl,
    picture: productPic,
    facMethod: produced,
    authentications: auth.map(({ type, url }) => ({ type, url, name: reportNames[type]! })),
    hasRzCount: auth.length ? 1 : 0,
    updateTime: today(),
  } as Parameters<typeof recycledPlastics.save>[0]))
}
gateway.post('/member/rebirth/addRebirthM', save)
gateway.post('/member/rebirth/updateRebirthM', (asked) => {
  save(asked)
  return { desc: '修改成功！' }
})

const lines = '/member/physicalPropertyRebirthData'
gateway.get(`${lines}/getDetails/:id`, asked => recycledSheet(ownOne(asked.me, asked.param('id')).id))
gateway.delete(`${lines}/delete/:id`, (asked) => {
  const { id, rebirthId } = recycledLines.find(asked.param('id'))
  ownOne(asked.me, rebirthId)
  recycledLines.remove(id)
  return 1
})
function saveLine({ me, body }: Asked) {
  const { id, rebirthId, ...line } = body as SentLine
  recycledLines.save({ ...id && { id: Number(id) }, rebirthId: ownOne(me, rebirthId).id, ...measured(line) })
  return 1
}
gateway.post(`${lines}/add`, saveLine)
gateway.put(`${lines}/updateById`, saveLine)

/** The offer whose reports each member has looked at last. A request that deletes all reports doesn't name its offer. */
const lookedAt = new Map<number, number>()
gateway.get('/member/rebirth/getGxTjZsAuthData/:id', (asked) => {
  const { id, authentications } = ownOne(asked.me, asked.param('id'))
  lookedAt.set(asked.me.id, id)
  return authentications?.map(report => ({ ...report, priceId: id }))
})
gateway.post('/member/rebirth/updateGxtjZsAuthData', ({ me, body }) => {
  const reports = body as Picture[]
  const authentications = reports.map(({ type, url, name }) => ({ type: String(type), url, name: name ?? reportNames[String(type)]! }))
  Object.assign(ownOne(me, reports[0]?.priceId ?? lookedAt.get(me.id)), { authentications, hasRzCount: reports.length ? 1 : 0 })
})
