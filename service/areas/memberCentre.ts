import type { MemberInfo } from '../../src/component/member/memberInfo'
import { membershipKinds } from '../../src/component/member/membershipKinds'
import type { MenuNode } from '../../src/pages/userCenter/api'
import { gateway, Refusal } from '../core'
import { daysAgo } from '../materials'
import { closeSession, type Member } from '../members'
import { trafficFigures } from '../traffic'
import { reviewOf } from './certification'
import { hasUnread } from './notices'

type Right = keyof MemberInfo | ''
const entry = (name: string, url = '', flag: Right | 'contact' | 'manager' | 'follow' = ''): MenuNode => ({ name, url, flag, pic: '', children: [] })
const card = (name: string, ...children: MenuNode[]): MenuNode => ({ name, url: '', flag: '', pic: '', children })

const menu: MenuNode[] = [
  card('会员中心',
    card('供应管理',
      entry('原料供应', '/packageUser/rawMateriaList/index', 'rawMaterialPermission'),
      entry('改性料供应', '/packageGxslUser/gxslmgr/gxslmgr', 'modifiedPermission'),
      entry('再生料供应', '/packageZsUser/zsslmgr/zsslmgr', 'rebirthPermission'),
      entry('助剂供应', '/packageSlzjUser/slzjmgr/slzjmgr', 'adjuvantPermission'),
      entry('色母粒供应', '/packageSlzjUser/slzjmgr/slzjmgr?type=1', 'adjuvantPermission'),
      entry('呆滞料供应', '/packageDzlUser/dzlmgr/dzlmgr', 'dullPermission'),
      entry('越南站供应', '/packageVietnam/vietnam/vietnam', 'vietnamPermission'),
      entry('国际站供应', '/packageNation/nation/nation', 'internationPermission'),
      entry('预售供应', '/packagepresaleuser/index/index'),
      entry('越南站同步', '/packageVietnam/syncType/index'),
      entry('型号申请', '/packagePublic/applyModelList/index'),
    ),
    card('企业资料',
      entry('企业信息', '/packageUser/companyall/companyall'),
      entry('认证信息', '/packageUser/companyStatus/index'),
      entry('会员资料', '/packageUser/memberInfo/index'),
      entry('交易联系人', '/packageUser/contactmgr/contactmgr?type=all'),
      entry('我的视频', '/packageVideo/apiVideoMgr/apiVideoMgr'),
      entry('企业宣传片', '/packageVideo/apiVideoUpload/apiVideoUpload?category=1&com_name=企业宣传片'),
    ),
    card('订单',
      entry('我的订单', '/packagebilluser/index/index'),
      entry('预售订单', '/packagebilluser/index/index?type=100'),
      entry('服务订单', '/packageRenew/myOrder/myOrder'),
      entry('开票信息', '/packagebilluser/addBill/addBill'),
      entry('现货小单', '/packageminbill/index/index'),
      entry('原料预售', '/packagepresale/index/index'),
      entry('收货地址', '/packagebilluser/shAddr/shAddr'),
    ),
    card('服务与帮助',
      entry('联系客户经理', '', 'manager'),
      entry('联系客服', '', 'contact'),
      entry('关注服务号', '', 'follow'),
      entry('消息通知', '/packageNews/notice/index'),
    ),
  ),
]
gateway.get('/portal/appMenu/getMenu', () => menu)

const membership = (field: string, [permission, days]: [0 | 1 | 2, number] = [0, 0]) => ({
  [`${field}Permission`]: permission,
  [`${field}EndTime`]: permission ? daysAgo(-days) : '',
  [`${field}Expires`]: days < 0 ? 1 : 0,
})

/** What each sample member has bought, and for how many days it still runs. */
const bought: Record<number, Record<string, [1 | 2, number]>> = {
  101: { rawMaterial: [2, 5] },
  102: { rawMaterial: [1, 230], modified: [1, 6], rebirth: [2, 20], adjuvant: [1, -12], internation: [1, 90], vietnam: [1, 90] },
}
const figures: Record<number, MemberInfo> = {
  102: { rawMaterial: 18, modified: 6, rebirth: 2, adjuvant: 1, masterBatch: 3, dull: 0 },
}

const firstRecord = ({ id, rights }: Member): MemberInfo => ({
  ...Object.assign({}, ...Object.values(membershipKinds).map(({ field }) => membership(field, bought[id]?.[field]))),
  eastChinaPermission: id === 101 ? 1 : 0,
  ...Object.fromEntries(['RawMaterial', 'Modified', 'Adjuvant'].flatMap(kind => ['vietName', 'internation'].map(station => [`${station}${kind}Permission`, Number(rights.rawMaterial)]))),
  trialMemberStatus: id === 105 ? 1 : 0,
  headPortrait: '',
  customerManager: [{ managerName: '何立新', phoneNumber: '13900000009' }],
  ...figures[id],
})
const records = new Map<Member, MemberInfo>()
export function recordOf(member: Member) {
  const record = records.get(member) ?? firstRecord(member)
  records.set(member, record)
  const { yesterdayPageView, potentialCustomerVolume } = trafficFigures(member)
  return Object.assign(record, { yesterdayPageView, potentialCustomerVolume, unread: hasUnread(member) ? 1 : 0, businessLicenseStatus: reviewOf(member).businessLicenseStatus, loginName: member.name, companyName: member.company })
}

gateway.get('/member/homepage/getMemberInfo', ({ me }) => recordOf(me))

gateway.post('/member/leaguer/m/updateMemberHeadPortrait', ({ me, body }) => {
  if (Number(body.userId) !== me.id) throw new Refusal(500, '无权修改该会员的头像')
  recordOf(me).headPortrait = body.headPortrait
})

gateway.put('/member/leaguer/m/setTrialMember', ({ me }) => {
  const record = recordOf(me)
  if (!record.trialMemberStatus) throw new Refusal(500, '您暂无会员体验资格')
  Object.assign(record, membership('rawMaterial', [2, 30]), { trialMemberStatus: 0 })
})

gateway.get('/user/login/logout', ({ session }) => closeSession(session))
