/*
 * Keeps the members' certificates and serves the requests to upload, list and delete them. An
 * upload is decided within the same call: review checks the picture, and its status 1 or 2 is
 * stored with the new row. All readers work on the shared rows and narrow them by memberId. The
 * exported functions count a certificate only while its status is 1.
 */
import { gateway, paged, Refusal, resource, servlet, signedIn } from '../core'
import type { Certificate } from '../../src/packageUser/api/company'
import type { Member } from '../members'
import { pictureOf } from '../pictures'
import { isReadable } from '../storage'

type Owned = Certificate & { memberId: number, oneId: number, twoId: number }

const sample = (id: number, oneName: string, twoName: string, status: number, reply = ''): Owned =>
  ({ id, memberId: 102, pic: pictureOf(twoName), oneId: 0, oneName, twoId: 0, twoName, status, reply })
const certificates = resource<Owned>([
  sample(1, '体系认证', 'ISO9001', 1),
  sample(2, '产品认证', 'UL黄卡', 2, '证书已过有效期，请上传换证后的新证书'),
  sample(3, '荣誉证书', '高新技术企业', 0),
  sample(4, '体系认证', 'GRS', 1),
])
const own = ({ id }: Member) => certificates.rows.filter(({ memberId }) => memberId === id)

export const hasCertificate = (member: Member, name: string) => own(member).some(({ twoName, status }) => twoName === name && status === 1)
/** A member's valid certificates, for the visitors of his shop. */
export const validCertificates = (memberId: number) => certificates.rows
  .filter(one => one.memberId === memberId && one.status === 1)
  .map(({ pic, oneName, twoName }) => ({ pic, oneName, twoName }))

/** There are no reviewers here: a certificate is valid at once, unless its picture can't be read. */
const review = (picture: string) => isReadable(picture) ? { status: 1, reply: '' } : { status: 2, reply: '图片不清晰，请重新上传' }

servlet(2160, ({ imageUrl = '', one_id, one_name = '', two_id, two_name = '' }, member) => {
  const { pic } = certificates.save({ memberId: signedIn(member).id, pic: imageUrl, oneId: Number(one_id), oneName: one_name, twoId: Number(two_id), twoName: two_name, ...review(imageUrl) })
  return { success: '1', desc: '上传成功', pic }
})
gateway.post('/member/authCenterData/m/getList', ({ me, body }) => paged(own(me), body))
servlet(162, ({ id }, member) => {
  const certificate = own(signedIn(member)).find(one => one.id === Number(id))
  // An unknown id and another member's id both find nothing in own and get the same refusal as a
  // valid certificate. Of the samples, member 102 can delete 2 and 3, but not 1 and 4.
  if (!certificate || certificate.status === 1) throw new Refusal(0, '该认证不能删除')
  certificates.remove(id)
})
