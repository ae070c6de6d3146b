import { Hono } from 'hono'

const page = (title: string, body: string) => `<!DOCTYPE html><html lang="zh-CN"><meta charset="UTF-8"><meta name="viewport" content="width=device-width,initial-scale=1"><title>${title}</title><style>body{font:16px/1.7 sans-serif;margin:0;padding:20px;color:#1f2733}h1{font-size:20px}</style><h1>${title}</h1>${body}</html>`
const texts: Record<string, string> = {
  'agreement.html': page('用户协议', '<p>欢迎使用岚禾通。使用本服务前，请阅读并同意本协议。</p>'),
  'privacy.html': page('隐私政策', '<p>我们只收集提供服务所必需的信息，并妥善保管。</p>'),
}

/** Help, agreement and captcha pages of the mobile web host. */
export const webPages = new Hono()
  .get('/m/help/:name', context => context.html(texts[context.req.param('name')] ?? page('帮助中心', '<p>常见问题与使用说明。</p>')))
  .get('/m/chat.html', context => context.html(page('在线客服', '<p>您好，请问有什么可以帮您？</p>')))
