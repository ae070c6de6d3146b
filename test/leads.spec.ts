import { answer, button, expect, logIn, newMember, test, toast } from './app'

const list = '/#/packageMaterial/materialList/materialList'

test('a supplier narrows the purchase leads by material and place, and finds all again', async ({ page }) => {
  await page.goto(list)
  await expect(page.getByText('公司名称：').first()).toBeVisible()
  await page.getByRole('tab', { name: '越南' }).click()
  await expect(page.getByText('国家（地区）：越南').first()).toBeVisible()

  await page.getByLabel('筛选').click()
  await page.getByText('请选择', { exact: true }).click()
  await page.getByText('平阳省', { exact: true }).last().click()
  await page.getByRole('checkbox', { name: '塑胶原料' }).click()
  await expect(page.getByText('筛选 已选2项')).toBeVisible()
  await expect(page.getByText('国家（地区）：越南 同奈省')).toHaveCount(0)
  await expect(page.getByText('国家（地区）：越南 平阳省').first()).toBeVisible()

  // A province of Vietnam must not narrow the leads in China.
  await page.locator('.i-tabler-x').click()
  await page.getByRole('tab', { name: '中国' }).click()
  await expect(page.getByText('广东省').first()).toBeVisible()
  await page.getByLabel('筛选').click()
  await expect(page.getByText('筛选 已选1项')).toBeVisible()
  await button(page, '重置筛选').click()
  await page.locator('.i-tabler-x').click()
  await expect(page.getByText('采购企业')).toBeVisible()
})

test('a joint visit is ordered once, paid, and not offered again', async ({ page }) => {
  await logIn(page, await newMember(page))
  const orders: string[] = []
  page.on('response', async (response) => {
    if (response.url().endsWith('/addOrder')) orders.push((await response.json()).data.orderNo)
  })
  await page.goto(list)
  const card = page.locator('.card', { hasText: '协同拜访' }).first()
  await card.getByText('协同拜访').click()
  await answer(page, '立即支付')
  await page.locator('.uni-actionsheet:visible').getByText('取消').click()
  await expect(toast(page)).toContainText('支付已取消')
  await card.getByText('协同拜访').click()
  await answer(page, '立即支付')
  await page.getByText('确认支付').click()
  await expect(page.getByText('支付成功！')).toBeVisible()
  await answer(page)
  expect(orders).toHaveLength(1)
  const paid = page.locator('.card').first()
  await expect(paid).toContainText('手机号码')
  await expect(paid).not.toContainText('协同拜访')
  await expect(paid).not.toContainText('****')
})

test('a supplier of the Vietnam station offers a material to a buyer there', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto(list)
  await page.getByText('我要供应').first().click()
  await button(page, '推送').click()
  await expect(toast(page)).toContainText('请选择您想推送的材料信息！')
  await page.getByRole('radio').first().click()
  const pushed = page.waitForRequest('**/pushMaterialInfo')
  await button(page, '推送').click()
  expect((await pushed).postDataJSON()).toMatchObject({ tradeName: 'PP', type: 0 })
  await expect(toast(page)).toContainText('已提交申请')
})
