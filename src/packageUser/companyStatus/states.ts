// @unocss-include: class names stand here.
import { openPage } from '@/core/route'
import { callService } from '@/utils/orCallService'

interface Button { text: string, act: () => void }

const certify = () => openPage('packageUser/companyInfo/index')
const complete: Button = { text: '完善会员资料', act: () => openPage('packageUser/memberInfo/index') }
const benefits = ['企业认证标识', '企业资料展示', '供应信息发布']
const advice = { title: '会员权益推荐', text: '开通会员后，可享受更多曝光、优先推荐、专属服务等权益。' }

interface State {
  title: string
  icon: string
  text: string
  link?: Button
  first: { title: string, list?: string[], text?: string }
  /** A text leads on to the memberships; the steps are numbered. */
  second: { title: string, text?: string, steps?: string[] }
  primary: Button
  secondary?: Button
}

/** The texts and buttons of the page; the index is the state of the company's review. */
export const states: readonly [State, ...State[]] = [
  {
    title: '您尚未完成企业认证',
    icon: 'i-tabler-info-circle-filled text-#bfbfbf',
    text: '认证岚禾通企业号，享受更多会员服务',
    first: { title: '认证后可享受', list: benefits },
    second: advice,
    primary: { text: '立即认证', act: certify },
  },
  {
    title: '企业认证审核中',
    icon: 'i-tabler-alert-circle-filled text-#e37318',
    text: '资料已提交，预计 1-3 个工作日内完成审核，请留意站内消息。',
    link: { text: '查看认证资料 >>', act: () => openPage('packageUser/companyInfo/index', { step: 2 }) },
    first: { title: '审核进度', text: '平台审核中...' },
    second: advice,
    primary: complete,
  },
  {
    title: '企业认证已通过',
    icon: 'i-tabler-circle-check-filled text-#2ba471',
    text: '您已获得认证企业身份，可使用平台基础企业服务。',
    first: { title: '基础权益', list: benefits },
    second: advice,
    primary: { text: '发布供应信息', act: () => openPage('packageUser/providerchadd/providerchadd', { howDo: 0, type: 0 }) },
    secondary: complete,
  },
  {
    title: '企业认证未通过',
    icon: 'i-tabler-circle-x-filled text-#d54941',
    text: '您提交的营业执照暂未通过审核，请根据原因修改后重新提交。',
    first: { title: '未通过原因' },
    second: { title: '修改建议', steps: ['确保营业执照完整展示', '避免反光、模糊、遮挡', '企业信息需与营业执照保持一致'] },
    primary: { text: '重新认证', act: certify },
    secondary: { text: '联系客服', act: callService },
  },
]
