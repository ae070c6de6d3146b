import type { LeadQuery, LeadsReply, SupplyOffer, VisitContact } from '../../src/packageMaterial/api/leads'
import { type Asked, gateway, matching, paged, Refusal } from '../core'
import { findLead, hasBought, leadDetailFor, leadFor, leads, materialKinds, type StoredLead, toOrder } from '../leads'
import { has } from '../members'
import { inviteAgent, orderJointVisit, payLeadOrder } from '../orders'
import { payments } from '../payments'
import { codePicture } from '../pictures'
import { ownOffers } from './stations'

type Choice = keyof LeadQuery
/** For each filter, true if the lead matches the value. */
const holds: Partial<Record<Choice, (lead: StoredLead, value: string) => boolean>> = {
  businessSource: ({ origin }, value) => String(origin) === value,
  typeName: ({ material }, value) => material.typeName === value,
  tradeName: ({ material }, value) => material.tradeName === value,
  applicationArea: ({ company }, value) => company.product === value,
  countryName: ({ company }, value) => company.countryName === value,
  companyType: ({ company }, value) => company.companyType === Number(value),
  startTime: ({ day }, value) => day >= value,
  endTime: ({ day }, value) => day <= value,
  provinceId: ({ region }, value) => region.provinceId === Number(value),
  cityId: ({ region }, value) => region.cityId === Number(value),
  areaId: ({ region }, value) => region.areaId === Number(value),
}

function search({ body, visitor }: Asked): LeadsReply {
  const worded = matching(leads.map(lead => ({ lead, ...lead.material })), body.keyword, 'typeName', 'tradeName', 'manufacturerName', 'modelName').map(({ lead }) => lead)
  /** The leads that match all filters. For the options of the filter `open`, its own choice doesn't count. */
  const found = (open?: Choice) => worded.filter(lead => (Object.keys(holds) as Choice[])
    .every(choice => choice === open || (body[choice] ?? '') === '' || holds[choice]!(lead, String(body[choice]))))
  const offered = (choice: Choice, of: (lead: StoredLead) => string | null | undefined) => [...new Set(found(choice).flatMap(lead => of(lead) || []))]
  const { records, total } = paged(found(), body)
  return {
    materialInfoPageVO: { records: records.map(lead => leadFor(visitor, lead)), total },
    materialTypeNames: materialKinds,
    tradeNames: offered('tradeName', ({ material }) => material.tradeName),
    applicationAreas: offered('applicationArea', ({ company }) => company.product),
    countryNames: offered('countryName', ({ company }) => company.countryName).map(name => ({ name })),
  }
}
gateway.post('/search/materialInfo/m/getMaterialInfoM', search)

const root = '/portal/partTimeNew'
gateway.get(`${root}/getDynamicData`, () => ({ purchaser: new Set(leads.map(({ company }) => company.companyName)).size, materialInfo: leads.length }))
gateway.get(`${root}/getMaterialsBusinessChanceDetails/:origin/:id`, asked => leadDetailFor(asked.visitor, findLead(asked.param('id'))))
gateway.get(`${root}/createShareImg/:origin/:id`, asked => codePicture(findLead(asked.param('id')).id))

gateway.post(`${root}/addOrder`, ({ me, body }) => {
  const invitation = inviteAgent(me, body.sid)
  if (invitation) return { orderNo: invitation.orderNo }
  const lead = findLead(body.sid)
  if (hasBought(me, lead, 'visit')) throw new Refusal(500, '您已购买该企业的协同拜访服务')
  if (leadFor(me, lead).accompanyVisit !== 1) throw new Refusal(500, '该企业暂不支持协同拜访')
  return { orderNo: orderJointVisit(me, toOrder(me, lead)).orderNo }
})
payments({ parameters: `${root}/wechaPayRechargeForApp/:origin` }, (orderNo, { me }) => payLeadOrder(me, orderNo))

/** The valid offers of the member in the Vietnam station. */
const supplyOf = (asked: Asked) => ownOffers(asked, 'vietnam').filter(({ status, auditStatus }) => status === 0 && auditStatus !== 2)
  .map(({ tradeName, typeName, manufacturerName, modelName, priceType }): SupplyOffer =>
    ({ tradeName: tradeName || typeName || '', manufacturerName: manufacturerName ?? '', modelName: modelName ?? '', type: Number(priceType) }))
gateway.get('/user/leaguer/vietnamDataMember', ({ me }) => has(me, 'vietnam'))
gateway.get(`${root}/getUserWantSupply/:id`, supplyOf)
gateway.post(`${root}/pushMaterialInfo`, (asked) => {
  const { body } = asked
  findLead(body.sid)
  if (!supplyOf(asked).some(({ tradeName, modelName }) => tradeName === body.tradeName && modelName === body.modelName)) throw new Refusal(500, '该供应信息不存在或已下架')
})
gateway.get(`${root}/vietnamCoordinationVisit/2/:id`, (asked): VisitContact => asked.me && findLead(asked.param('id')) && { linkman: '黎海安', phone: '13900000032' })
