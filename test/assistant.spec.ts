import type { Page } from '@playwright/test'
import { answer, button, expect, logIn, newMember, stored, test, toast, typePassword } from './app'

// Answers come as fast as a person reads.
test.setTimeout(90_000)

const assistant = '/#/packageNews/newAi/index'

async function ask(page: Page, question: string) {
  await page.locator('textarea').fill(question)
  await page.getByLabel('发送').click()
}
const ended = (page: Page) => page.getByLabel('回答正确').last()
/** How far the conversation is from its end. */
const toEnd = (page: Page) => page.locator('.talk').evaluate((talk) => {
  const area = Array.from(talk.querySelectorAll('*')).find(({ scrollHeight, clientHeight }) => scrollHeight > clientHeight + 100)
  return area ? area.scrollHeight - area.scrollTop - area.clientHeight : 0
})

test('a member asks and gets an answer with its sources, which he can rate', async ({ page }) => {
  await logIn(page, await newMember(page))
  await page.goto(assistant)
  await expect(page.getByText('您好，我是')).toBeVisible()
  await page.getByText('深度思考').click()
  await ask(page, 'PP 今天多少钱？<b>')
  await expect(page.locator('.talk').getByText('PP 今天多少钱？<b>')).toBeVisible()
  await expect(page.getByText('思考过程')).toBeVisible()
  await expect(page.getByText('已完成联网查询')).toBeVisible()
  await expect(page.getByText('结论：')).toBeVisible()
  await expect(ended(page)).toBeHidden()

  // What is typed meanwhile stays.
  await page.locator('textarea').fill('ABS 呢？')
  await page.locator('textarea').press('Enter')
  await expect(page.locator('textarea')).toHaveValue('ABS 呢？')

  await ended(page).click({ timeout: 60_000 })
  await expect(toast(page)).toContainText('感谢您的反馈')
  await page.getByLabel('回答有误').click()
  await button(page, '确定').click()
  await expect(toast(page)).toContainText('请至少选择一个反馈类型')
  await page.getByText('事实错误').click()
  await button(page, '确定').click()
  await expect(toast(page)).toContainText('反馈提交成功')

  await page.getByText('2个网页').click()
  await page.getByText('华东两套聚丙烯装置计划下月检修').click()
  await expect(page.frameLocator('iframe').getByText('市场竞争将更加集中在品质与交付上')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('采购建议')).toBeVisible()
  await expect(page.getByText('思考中断')).toHaveCount(0)
})

test('a row of an answer grows on through its link', async ({ page }) => {
  await logIn(page, await newMember(page))
  await page.goto(assistant)
  await ask(page, '你能做什么？')
  await expect(ended(page)).toBeVisible({ timeout: 30_000 })
  await expect(page.getByText('用户协议', { exact: true })).toBeVisible()
})

test('an answer stops when it is told to, and says when it fails', async ({ page }) => {
  await logIn(page, await newMember(page))
  await page.goto(assistant)
  await ask(page, 'PP 价格')
  await expect(page.getByText('结论：')).toBeVisible()
  await page.getByLabel('停止').click()
  await expect(ended(page)).toBeVisible()
  const length = (await page.locator('.talk').innerText()).length
  await ask(page, '失败')
  await expect(page.getByText('服务繁忙，请稍后再试')).toBeVisible()
  await ask(page, '断网')
  await expect(page.getByText('网络不稳定，请稍后再提问！')).toBeVisible()
  expect(length).toBeLessThan(400)
})

test('a long answer is followed only by who reads its end, and what stands isn\'t drawn again', async ({ page }) => {
  await logIn(page, await newMember(page))
  await page.goto(assistant)
  await ask(page, '写一份 5000 字的报告')
  await expect(page.getByText('3. LDPE')).toBeVisible()
  await expect.poll(() => toEnd(page)).toBeLessThan(40)
  // Of all that changes from here on, nothing lies above what is being written.
  await page.getByText('1. PP').evaluate((heading) => {
    const top = heading.closest('.talk')!
    new MutationObserver(changes => Object.assign(window, { redrawn: changes.some(({ target }) => target.compareDocumentPosition(heading) & Node.DOCUMENT_POSITION_FOLLOWING && !target.contains(heading)) })).observe(top, { subtree: true, childList: true, characterData: true })
  })
  await page.locator('.talk').hover()
  await page.mouse.wheel(0, -900)
  await expect.poll(() => toEnd(page)).toBeGreaterThan(800)
  const place = await toEnd(page)
  await expect.poll(() => toEnd(page)).toBeGreaterThan(place + 1000)
  // While the end moves on, one turn of the wheel may fall short of it.
  await expect(async () => {
    await page.mouse.wheel(0, 90_000)
    await page.waitForTimeout(100)
    expect(await toEnd(page)).toBeLessThan(40)
  }).toPass()
  await expect(ended(page)).toBeVisible({ timeout: 60_000 })
  await expect.poll(() => toEnd(page)).toBeLessThan(40)
  expect(await page.evaluate(() => (window as { redrawn?: boolean }).redrawn)).toBe(false)
})

test('earlier conversations are found again, continued and deleted', async ({ page }) => {
  await logIn(page, await newMember(page))
  await page.goto(assistant)
  await ask(page, '哪里有 ABS 供应商')
  await expect(ended(page)).toBeVisible({ timeout: 30_000 })
  await page.goto('/?1#/packageNews/messageHistory/messageHistory')
  await page.getByLabel('新建会话').click()
  await expect(page.getByText('您好，我是')).toBeVisible()
  await ask(page, 'PP 价格')
  await expect(page.getByText('结论：')).toBeVisible()

  // Another conversation opens in the middle of the answer.
  await page.locator('.uni-page-head-btn').last().click()
  await page.getByText('哪里有 ABS 供应商', { exact: true }).click()
  await expect(page.getByText('为您找到以下 ABS 供应商')).toBeVisible()
  await page.waitForTimeout(500)
  await expect(page.getByText('结论：')).toHaveCount(0)
  await expect(page.getByLabel('发送')).toBeVisible()

  await page.locator('.uni-page-head-btn').last().click()
  await page.getByLabel('删除全部').click()
  await answer(page, '删除')
  await expect(page.getByText('暂无历史会话')).toBeVisible()
})

test('a visitor logs in to ask', async ({ page }) => {
  await page.goto(assistant)
  await expect(page.getByText('您好，我是')).toBeVisible()
  await ask(page, 'PP 价格')
  await typePassword(page, '13800000001', 'lanhe001')
  await expect.poll(() => stored(page, 'aiSessionId')).not.toBe('')
  await ask(page, 'PP 价格')
  await expect(page.getByText('结论：')).toBeVisible()
})
