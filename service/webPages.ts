import { readFileSync } from 'node:fs'
import { Hono } from 'hono'
import { captchaPages } from './captcha'

const page = (title: string, body: string) => `<!DOCTYPE html><html lang="zh-CN"><meta charset="UTF-8"><meta name="viewport" content="width=device-width,initial-scale=1"><title>${title}</title><style>body{font:16px/1.7 sans-serif;margin:0;padding:20px;color:#1f2733}h1{font-size:20px}</style><h1>${title}</h1>${body}</html>`
const texts: Record<string, string> = {
  'agreement.html': page('用户协议', '<p>欢迎使用岚禾通。使用本服务前，请阅读并同意本协议。</p>'),
  'about.html': page('公司介绍', '<p>岚禾通为塑料行业的采购商和供应商提供报价、行情数据和物性资料。</p>'),
  'othplat.html': page('第三方信息共享清单', '<p>地图服务：定位城市。支付服务：完成订单付款。消息推送：送达行情和订单通知。</p>'),
  'signUp.html': page('观众登记', '<p>请在展会入口出示名片，或致电会务组登记。</p>'),
  'agreementVi.html': page('越南站服务协议', '<p>在越南站发布报价前，请阅读并同意本协议：报价须真实有效，成交后按约定交货。</p>'),
  'billRule.html': page('现货小单服务介绍', '<p>现货小单按公斤定价、整包起售。选择数量并提交订单，供应商确认物流费用后，通过对公转账付款。</p><p>诚意金会员可享有7天延期付款服务。</p>'),
  'privacy.html': page('隐私政策', '<p>我们只收集提供服务所必需的信息，并妥善保管。</p>'),
}

/** Help, agreement and captcha pages of the mobile web host. */
export const webPages = new Hono()
  .route('/m/captcha', captchaPages)
  .get('/m/phoneweb/help/user_agreement.html', context => context.html(texts['agreement.html']!))
  .get('/m/phoneweb/help/private_agreement.html', context => context.html(texts['privacy.html']!))
  .get('/m/phoneweb/help/:name{about.html|othplat.html|agreementVi.html}', context => context.html(texts[context.req.param('name')]!))
  .get('/m/miniProgram/rule/billRule.html', context => context.html(texts['billRule.html']!))
  .get('/m/help/membershipContract.txt', context => context.text(readFileSync(new URL('membershipContract.txt', import.meta.url), 'utf8')))
  .get('/m/help/:name', context => context.html(texts[context.req.param('name')] ?? page('帮助中心', '<p>常见问题与使用说明。</p>')))
  .get('/m/chat.html', context => context.html(page('在线客服', '<p>您好，请问有什么可以帮您？</p>')))
