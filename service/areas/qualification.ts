import { createHash } from 'node:crypto'
import type { CardReading } from '../../src/component/form/idCard'
import type { HandedIn, MemberAuthsInfo, RealNameCheck } from '../../src/packageUser/api/qualification'
import { type Asked, gateway, Refusal } from '../core'
import type { Member } from '../members'
import { servePdf } from '../pdf'
import { pictureOf } from '../pictures'
import { checkCode } from '../sms'
import { isReadable, storedFile } from '../storage'
import { certifyContact } from './contacts'

const names = ['周禾', '林岚', '沈青', '吴穗', '何立新', '苏晓', '陆远帆', '欧阳思远']

/** Invents the person on an identity card from its picture. The ID number belongs to no real region. */
function personOn(url: unknown) {
  const picture = storedFile(url)
  if (!picture) throw new Refusal(500, '图片不存在，请重新上传')
  if (!isReadable(url)) return
  const [first = 0, second = 0] = createHash('md5').update(new Uint8Array(picture)).digest()
  const year = 1965 + first % 35
  return {
    name: names[second % names.length]!,
    idcardno: `990101${year}0${1 + first % 9}1${second % 10}${100 + second}${first % 10}`,
    start_date: `20${10 + first % 10}0305`,
    end_date: year < 1975 ? '长期' : `20${30 + first % 10}0305`,
  }
}

function reading(asked: Asked, ...fields: (keyof NonNullable<ReturnType<typeof personOn>>)[]): CardReading {
  const person = asked.me && personOn(asked.query('url'))
  const blank = Object.fromEntries(fields.map(field => [field, '']))
  return person ? { image_status: 'normal', ...Object.fromEntries(fields.map(field => [field, person[field]])) } : { image_status: 'blurred', ...blank }
}
gateway.get('/member/idCardAuth/imageA', asked => reading(asked, 'name', 'idcardno'))
gateway.get('/member/idCardAuth/imageB', asked => reading(asked, 'start_date', 'end_date'))

const approved: MemberAuthsInfo = {
  memberIdentity: 0,
  idCardFront: pictureOf('头像面'),
  idCardReverse: pictureOf('国徽面'),
  name: '周禾',
  idCard: '990101198803051024',
  startIdCardExpireDate: '2018-03-05',
  endIdCardExpireDate: '2038-03-05',
  linkmanAuthStatus: 2,
  storefrontAuthStatus: 2,
  packageAuthStatus: 2,
  storefrontAuthUrl: pictureOf('厂区大门'),
  packageAuthUrl: pictureOf('承诺书'),
  companyAuthorizationLetterUrl: pictureOf('授权书'),
}
const records = new Map<number, MemberAuthsInfo>([
  [102, approved],
  [103, { ...approved, name: '陈田', idCard: '990101197203051031', endIdCardExpireDate: '长期', storefrontAuthStatus: 3, storefrontAuthFailReason: '照片中看不清企业名称，请在白天正对大门重新拍摄', packageAuthStatus: 0, packageAuthUrl: '' }],
  [105, { ...approved, name: '沈青', idCard: '990101199003051040', memberIdentity: 1, certification: 1, phoneNum: '13800000005', linkmanAuthStatus: 1, packageAuthStatus: 1 }],
])

function recordOf({ id }: Member) {
  const record = records.get(id) ?? {}
  records.set(id, record)
  return record
}

/** True if the member has proved his identity. */
export const isCertified = (member: Member) => recordOf(member).certification === 1 || recordOf(member).linkmanAuthStatus === 2

const documents = '/member/merchant/template'
const templates = { letter: 'Authorisation letter', promise: 'Original packing promise' }
servePdf(`${documents}/:name{letter|promise}`, name => templates[name as keyof typeof templates])

gateway.get('/member/merchant/getMemberAuthsInfo', ({ me }) => ({
  ...recordOf(me),
  storefrontAuthExampleUrl: pictureOf('示例：企业大门'),
  packageAuthExampleUrl: `/gateway${documents}/promise`,
  companyAuthorizationLetterDownloadUrl: `/gateway${documents}/letter`,
}))

gateway.post('/member/merchant/m/realNameAuth', ({ me, body }) => {
  const { idCardFront, idCard, name, phoneNum, code, token } = body as RealNameCheck
  const person = personOn(idCardFront)
  if (person && (person.name !== name || person.idcardno !== idCard)) {
    recordOf(me).certification = 2
    throw new Refusal(500, '姓名与身份证号码不一致')
  }
  checkCode(token, phoneNum, code, 51)
  Object.assign(recordOf(me), { certification: 1, phoneNum })
  certifyContact(me, phoneNum)
  return true
})

const isLocked = (status = 0) => status === 1 || status === 2

/** Stores the parts that are neither under review nor approved yet, and begins their review. */
gateway.put('/member/merchant/m/updateMemberAuthsInfo', ({ me, body }) => {
  const record = recordOf(me)
  const { storefrontAuthUrl, packageAuthUrl, ...manager } = body as HandedIn
  if (!isLocked(record.linkmanAuthStatus)) {
    if (manager.memberIdentity === 1 ? record.certification !== 1 : !manager.companyAuthorizationLetterUrl) throw new Refusal(500, '电商经理资料不完整')
    Object.assign(record, manager, { linkmanAuthStatus: 1 })
  }
  if (!isLocked(record.storefrontAuthStatus)) Object.assign(record, { storefrontAuthUrl, storefrontAuthStatus: 1 })
  if (!isLocked(record.packageAuthStatus)) Object.assign(record, { packageAuthUrl, packageAuthStatus: 1 })
  return true
})
