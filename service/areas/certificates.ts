import { gateway, paged, resource, servlet, signedIn } from '../core'
import type { Member } from '../members'

/** A certificate of a member's company. `status` 1: under review, 2: approved. */
interface Certificate { id: number, memberId: number, pic: string, oneId: number, oneName: string, twoId: number, twoName: string, status: number, reply: string }

const certificates = resource<Certificate>()
const own = ({ id }: Member) => certificates.rows.filter(({ memberId }) => memberId === id)

/** Nobody reviews here: a certificate counts as soon as it is handed in. */
export const hasCertificate = (member: Member, name: string) => own(member).some(({ twoName }) => twoName === name)

servlet(2160, ({ imageUrl = '', one_id, one_name = '', two_id, two_name = '' }, member) => {
  const { pic } = certificates.save({ memberId: signedIn(member).id, pic: imageUrl, oneId: Number(one_id), oneName: one_name, twoId: Number(two_id), twoName: two_name, status: 2, reply: '' })
  return { success: '1', desc: '上传成功', pic }
})
gateway.post('/member/authCenterData/m/getList', ({ me, body }) => paged(own(me), body))
