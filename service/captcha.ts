import { randomInt, randomUUID } from 'node:crypto'
import { Hono } from 'hono'

const lifetime = 300_000
const drawn = new Map<string, { answer: string, until: number }>()
const passed = new Map<string, number>()

/** True if the token belongs to a solved captcha. Each token counts only once. */
export function spendCaptcha(token: unknown) {
  const until = passed.get(String(token)) ?? 0
  passed.delete(String(token))
  return until > Date.now()
}

function draw() {
  const id = randomUUID()
  drawn.set(id, { answer: String(randomInt(1000, 10000)), until: Date.now() + lifetime })
  return id
}

function picture(digits: string) {
  const letters = [...digits].map((digit, at) => `<text x="${20 + at * 34}" y="${40 + randomInt(10)}" transform="rotate(${randomInt(-12, 12)} ${30 + at * 34} 36)">${digit}</text>`)
  const lines = [0, 1, 2].map(() => `<path d="M0 ${randomInt(60)} L160 ${randomInt(60)}"/>`)
  return `<svg xmlns="http://www.w3.org/2000/svg" width="160" height="60" font-family="serif" font-size="34" font-weight="bold" fill="#2598df" stroke="#8a97a8"><rect width="160" height="60" fill="#f5f6f8" stroke="none"/>${letters.join('')}${lines.join('')}</svg>`
}

/** The web page of a captcha. It posts `message`, a script expression with `answer` and `token`, to the app and goes back. */
const page = (message: string) => `<!DOCTYPE html>
<html lang="zh-CN"><meta charset="UTF-8"><meta name="viewport" content="width=device-width,initial-scale=1"><title>图片校验码</title>
<style>
body{font:16px/1.6 sans-serif;margin:0;padding:40px 24px;color:#1f2733;text-align:center}
img{height:60px;vertical-align:middle}
input,button{box-sizing:border-box;width:100%;height:48px;margin-top:20px;border-radius:8px;font-size:18px;text-align:center}
input{border:1px solid #cfd6de}button{border:0;background:#2598df;color:#fff}
p{color:#e34d59;min-height:26px;margin:12px 0 0}
</style>
<form>
<div>请输入图中的数字，点击图片可更换</div>
<img alt="图片校验码">
<input inputmode="numeric" maxlength="4" autocomplete="off" aria-label="图中的数字">
<p></p>
<button>确定</button>
</form>
<script>
const find = name => document.querySelector(name)
const base = location.pathname.replace(/\\/captcha\\/.*/, '/captcha/')
const toApp = (name, arg) => parent.postMessage({ type: 'WEB_INVOKE_APPSERVICE', data: { name, arg } }, location.origin)
let id
async function change() {
  id = await (await fetch(base + 'new')).text()
  find('img').src = base + 'picture/' + id
  find('input').value = ''
}
find('img').onclick = change
find('form').onsubmit = async (event) => {
  event.preventDefault()
  const answer = find('input').value
  const token = await (await fetch(base + 'check/' + id + '?answer=' + encodeURIComponent(answer))).text()
  if (!token) {
    find('p').textContent = '校验码错误，请重新输入'
    return change()
  }
  toApp('postMessage', ${message})
  toApp('navigateBack', { delta: 1 })
}
change()
</script></html>`

const answerAndToken = 'JSON.stringify({ verify_code: answer, token })'

/** The picture captchas that the app shows before it sends codes and logins. */
export const captchaPages = new Hono()
  .get('/login/verifycode.html', context => context.html(page(answerAndToken)))
  .get('/login/login_verify_code_uni.html', context => context.html(page('token')))
  .get('/verify_code_uni.html', context => context.html(page(answerAndToken)))
  .get('/new', context => context.text(draw()))
  .get('/picture/:id', context => context.body(picture(drawn.get(context.req.param('id'))?.answer ?? ''), 200, { 'content-type': 'image/svg+xml' }))
  .get('/check/:id', (context) => {
    const captcha = drawn.get(context.req.param('id'))
    drawn.delete(context.req.param('id'))
    if (!captcha || captcha.until < Date.now() || captcha.answer !== context.req.query('answer')) return context.text('')
    const token = randomUUID()
    passed.set(token, Date.now() + lifetime)
    return context.text(token)
  })
