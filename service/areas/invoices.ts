import type { InvoiceInfo } from '../../src/component/form/invoiceBook'
import { type Asked, gateway, paged, resource } from '../core'
import { placeNamed } from '../regions'

type Owned = InvoiceInfo & { memberId: number }

export const invoices = resource<Owned>([
  {
    id: 1, memberId: 102, type: 1, title: '苏州岚通高分子材料有限公司', number: '91320500MA1LHT0021',
    comAddress: '苏州市吴中区东吴南路88号', comPhone: '0512-6810001', depositBank: '岚禾银行苏州吴中支行', bankAccount: '6200000000000000021',
    receiver: '周禾', phone: '13800000002', ...placeNamed('苏州市', '吴中区'), addrDetail: '东吴南路88号岚通产业园办公楼402室', isDefault: 1,
  },
  {
    id: 2, memberId: 102, type: 2, title: '苏州岚通高分子材料有限公司宁波分公司', number: '91330200MA2LHT0022',
    comAddress: '', comPhone: '', depositBank: '', bankAccount: '',
    receiver: '苏晓', phone: '13800000013', ...placeNamed('宁波市', '余姚市'), addrDetail: '城东新区冶山路466号', isDefault: 0,
  },
])

const own = ({ me }: Asked) => invoices.rows.filter(({ memberId }) => memberId === me.id)
/** Finds invoice details of the member who asks; refuses others'. */
export const invoiceOf = (asked: Asked, id: unknown) => invoices.find(own(asked).find(invoice => invoice.id === Number(id))?.id)

function save(asked: Asked) {
  const { id, ...invoice }: InvoiceInfo = asked.body
  if (id) invoiceOf(asked, id)
  const isDefault = Number(invoice.isDefault) === 1 ? 1 : 0
  if (isDefault) own(asked).forEach(other => (other.isDefault = 0))
  return invoices.save({ ...invoice, id: Number(id) || undefined, isDefault, memberId: asked.me.id }).id
}

const root = '/portal/invoiceInfo'
gateway.post(`${root}/getList`, asked => paged(own(asked).filter(({ isDefault }) => !asked.body.isDefault || isDefault === Number(asked.body.isDefault)), asked.body))
gateway.post(`${root}/add`, save)
gateway.put(`${root}/updateById`, save)
for (const path of [root, '/member/invoiceInfo']) gateway.get(`${path}/:id`, asked => invoiceOf(asked, asked.param('id')))
gateway.delete(`${root}/:id`, (asked) => {
  invoices.remove(invoiceOf(asked, asked.param('id')).id)
  return 1
})
