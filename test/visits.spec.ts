import { answer, button, expect, logIn, test, toast, typePassword } from './app'

test('a visited store shows its numbers to members', async ({ page }) => {
  await page.goto('/#/pages/tdPage/tdPage?uid=5004&type=0')
  await expect(page.getByText('探店认证时间：')).toBeVisible()
  await expect(page.getByText(/^手机号码：139\*{4}\d{4}$/)).toBeVisible()
  await page.getByText('点击查看').first().click()
  // The login leads back, and on to what was asked for.
  await typePassword(page, '13800000001', 'lanhe001')
  await expect(page.getByText(/^手机号码：139\d{8}$/)).toBeVisible()
  await expect(page.getByText('点击查看')).toHaveCount(0)
})

test('whoever sees a visited factory can apply for a visit, once for each yes', async ({ page }) => {
  await logIn(page, '13800000002')
  const sent: unknown[] = []
  page.on('request', request => request.url().includes('applyValidFactory') && sent.push(request.postDataJSON()))
  await page.goto('/#/pages/tdPage/tdPage?uid=5008')
  await expect(page.getByText(/^手机号码：139\d{8}$/)).toBeVisible()
  await expect(page.getByText('点击查看')).toHaveCount(0)
  await expect(page.getByText('已通过第三方认证')).toHaveCount(0)

  await button(page, '申请探厂认证').click()
  await button(page, '立即申请').click()
  await expect(toast(page)).toContainText('请输入手机号码！')
  await page.locator('.sheet input').last().fill('13800000002')
  await button(page, '立即申请').click()
  await answer(page, '取消')
  await button(page, '立即申请').click()
  await answer(page)
  await expect(page.getByText('提交成功，请等待工作人员联系您！')).toBeVisible()
  await answer(page)
  await expect(page.locator('.sheet')).toHaveCount(0)
  expect(sent).toEqual([{ field1: 12, name: '苏州岚通高分子材料有限公司', linkman: '周禾', tel: '13800000002', content: '申请探厂认证' }])
})
