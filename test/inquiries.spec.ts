import { answer, button, expect, logIn, newMember, test, toast, typePassword } from './app'

const list = '/#/packageMaterial/saleLine/saleLine'

test('a supplier narrows the inquiries and pays once for a contact', async ({ page }) => {
  await logIn(page, await newMember(page))
  await page.goto(list)
  await expect(page.getByText('共52条信息')).toBeVisible()
  await page.getByText('筛选').click()
  await page.getByText('泰国', { exact: true }).click()
  await page.getByText('近1个月', { exact: true }).click()
  await button(page, '确定').click()
  await expect(page.getByText('近1个月发布')).toBeVisible()
  await expect(page.getByText('近7天发布')).toHaveCount(0)
  await page.locator('.card').first().click()

  const contact = page.locator('.card', { hasText: 'WhatsApp' })
  await expect(contact).toContainText('****')
  await button(page, '查看联系方式').click()
  await answer(page, '前往购买')
  await expect(page.getByText('39.9').first()).toBeVisible()
  const order = new URL(page.url().replace('#/', '')).searchParams.get('order')
  await button(page, '立即获取联系方式').click()
  await page.locator('uni-actionsheet').getByText('取消').click()
  await expect(toast(page)).toContainText('支付已取消')
  await page.goBack()

  await button(page, '查看联系方式').click()
  await answer(page, '前往购买')
  await expect(page).toHaveURL(new RegExp(`order=${order}`))
  await button(page, '立即获取联系方式').click()
  await page.locator('uni-actionsheet').getByText('确认支付').click()
  await expect(page.getByText('已成功解锁联系方式')).toBeVisible()
  // Also who doesn't wait finds the contact, and nothing more to buy.
  await page.goBack()
  await expect(contact.getByText('复制')).toHaveCount(2)
  await expect(contact).not.toContainText('****')
  await expect(button(page, '查看联系方式')).toHaveCount(0)
})

test('a visitor logs in to see an inquiry, opens its contact free of charge and offers his goods', async ({ page }) => {
  await page.goto(list)
  await page.locator('.card').nth(3).click()
  await typePassword(page, '13800000002', 'lanhe002')
  await button(page, '查看联系方式').click()
  await answer(page, '确认')
  await expect(page.getByText('复制').first()).toBeVisible()

  await button(page, '我要供应').click()
  await button(page, '提交').click()
  await expect(toast(page)).toContainText('请输入供应价格')
  await page.locator('.sheet input').first().fill('8650.5')
  await button(page, '提交').click()
  await answer(page)
  await expect(toast(page)).toContainText('已发送申请')
})
