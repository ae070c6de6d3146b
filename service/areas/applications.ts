import type { ServiceKind } from '../../src/packageCommon/applyCom/api'
import { gateway, Refusal } from '../core'

/** The programmes that companies can join. */
const kinds: ServiceKind[] = [
  { name: '原料代理商', openType: 127 },
  { name: '改性旗舰店', openType: 128 },
  { name: '原料现货小单供应商', openType: 131 },
  { name: '海外询盘会员', openType: 139 },
]
gateway.post('/member/memberServices/m/getSelect', () => kinds)

const closeAccount = 132
/** The applications that members have sent. The staff call back. */
const applications: { memberId?: number, field1: number | string, content: string }[] = []
gateway.post('/portal/leaguerBjph/add', (asked) => {
  const { field1, content } = asked.body
  if (!field1 || !content) throw new Refusal(500, '申请资料不完整')
  const member = Number(field1) === closeAccount ? asked.me : asked.visitor
  applications.push({ memberId: member?.id, field1, content })
  return 1
})
