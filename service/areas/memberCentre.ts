import type { MemberInfo } from '../../src/component/member/memberInfo'
import { membershipKinds } from '../../src/component/member/membershipKinds'
import type { MenuNode } from '../../src/pages/userCenter/api'
import { additives, idleStock, type Listed, masterbatches, modifiedPlastics, recycledPlastics } from '../catalogue'
import { gateway, Refusal } from '../core'
import { daysAgo } from '../materials'
import { closeSession, has, isApproved, type Member } from '../members'
import { trafficFigures } from '../traffic'
import { hasUnread } from './notices'
import { shopQuotes } from './ownQuotes'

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

const membership = (member: Member, field: keyof Member['bought']) => {
  const { until = '', onTrial } = member.bought[field] ?? {}
  return {
    [`${field}Permission`]: !until ? 0 : onTrial ? 2 : 1,
    [`${field}EndTime`]: until,
    [`${field}Expires`]: Number(until !== '' && !has(member, field)),
  }
}
/** The membership of a station allows its member to publish all kinds there. */
const publishes = (station: string, granted: boolean) => Object.fromEntries(['RawMaterial', 'Modified', 'Adjuvant'].map(kind => [`${station}${kind}Permission`, Number(granted)]))

/** The number of a member's valid listings, by kind. */
const supplyOf = ({ id }: Member) => {
  const valid = (rows: Listed<unknown>[]) => rows.filter(({ userId, status }) => userId === id && status === 0).length
  return {
    rawMaterial: shopQuotes(id).length,
    modified: valid(modifiedPlastics.rows.filter(({ price }) => price !== '')),
    rebirth: valid(recycledPlastics.rows),
    adjuvant: valid(additives.rows),
    masterBatch: valid(masterbatches.rows),
    dull: valid(idleStock.rows),
  }
}

export function recordOf(member: Member): MemberInfo {
  const { yesterdayPageView, potentialCustomerVolume } = trafficFigures(member)
  return {
    ...Object.assign({}, ...Object.values(membershipKinds).map(({ field }) => membership(member, field))),
    ...publishes('vietName', has(member, 'vietnam')),
    ...publishes('internation', has(member, 'internation')),
    eastChinaPermission: 0,
    // A certified member may try the membership for raw materials, unless he has had it.
    trialMemberStatus: Number(isApproved(member) && !member.bought.rawMaterial),
    businessLicenseStatus: member.certification.businessLicenseStatus ?? 0,
    loginName: member.name,
    companyName: member.company,
    headPortrait: member.headPortrait ?? '',
    customerManager: [{ managerName: '何立新', phoneNumber: '13900000009' }],
    unread: Number(hasUnread(member)),
    ...supplyOf(member),
    yesterdayPageView,
    potentialCustomerVolume,
  }
}

gateway.get('/member/homepage/getMemberInfo', ({ me }) => recordOf(me))

gateway.post('/member/leaguer/m/updateMemberHeadPortrait', ({ me, body }) => {
  if (Number(body.userId) !== me.id) throw new Refusal(500, '无权修改该会员的头像')
  me.headPortrait = body.headPortrait
})

gateway.put('/member/leaguer/m/setTrialMember', ({ me }) => {
  if (!recordOf(me).trialMemberStatus) throw new Refusal(500, '您暂无会员体验资格')
  me.bought.rawMaterial = { until: daysAgo(-30), onTrial: true }
})

gateway.get('/user/login/logout', ({ session }) => closeSession(session))
