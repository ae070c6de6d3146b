import type { ConsigneeAddress } from '../../src/component/form/addressBook'
import { type Asked, gateway, paged, resource } from '../core'
import { placeNamed } from '../regions'

type Owned = ConsigneeAddress & { memberId: number }

const addresses = resource<Owned>([
  { id: 1, memberId: 102, linkman: '周禾', phone: '13800000002', ...placeNamed('苏州市', '吴中区'), addrDetail: '东吴南路88号岚通产业园3号仓', ifDefault: 1 },
  { id: 2, memberId: 102, linkman: '苏晓（华东大客户部仓库）', phone: '13800000013', ...placeNamed('宁波市', '余姚市'), addrDetail: '城东新区冶山路466号塑料城二期A区一楼17至19号卸货口', ifDefault: 0 },
  { id: 3, memberId: 101, linkman: '林岚', phone: '13800000001', ...placeNamed('东莞市'), addrDetail: '樟木头镇先威大道12号', ifDefault: 1 },
])

const own = ({ me }: Asked) => addresses.rows.filter(({ memberId }) => memberId === me.id)
/** Finds an address of the member who asks; refuses others'. */
export const addressOf = (asked: Asked, id: unknown) => addresses.find(own(asked).find(address => address.id === Number(id))?.id)

function save(asked: Asked) {
  const { id, ...address }: ConsigneeAddress = asked.body
  if (id) addressOf(asked, id)
  const ifDefault = Number(address.ifDefault) === 1 ? 1 : 0
  if (ifDefault) own(asked).forEach(other => (other.ifDefault = 0))
  addresses.save({ ...address, id: Number(id) || undefined, ifDefault, memberId: asked.me.id })
  return 1
}

const root = '/portal/consigneeAddress'
gateway.post(`${root}/getList`, asked => paged(own(asked).filter(({ ifDefault }) => !asked.body.ifDefault || ifDefault === Number(asked.body.ifDefault)), asked.body))
gateway.post(`${root}/add`, save)
gateway.put(`${root}/updateById`, save)
gateway.get(`${root}/:id`, asked => addressOf(asked, asked.param('id')))
gateway.delete(`${root}/:id`, (asked) => {
  addresses.remove(addressOf(asked, asked.param('id')).id)
  return 1
})
