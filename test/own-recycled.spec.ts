import { answer, becomes, button, expect, logIn, row, test, toast, typeInto } from './app'

test('a supplier publishes an offer, corrects its price in the list, and a buyer finds it', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageZsUser/zsslmgr/zsslmgr')
  await button(page, '发布').click()
  await row(page, '生厂商').click()
  await expect(toast(page)).toHaveText('请选择品名')
  await row(page, '品名').click()
  await page.getByText('ABS', { exact: true }).last().click()

  // A producer from the list, then a name typed in its place: the offer must not keep the first one's id.
  await row(page, '生厂商').click()
  await page.getByText(/石化$/).first().click()
  await row(page, '生厂商').click()
  await page.locator('uni-input:visible input').fill('绿环再生')
  await button(page, '确认').click()
  await row(page, '型号').click()
  await page.locator('uni-input:visible input').fill('RABS-901')
  await button(page, '确认').click()
  await row(page, '等级').click()
  await page.getByText('注塑级', { exact: true }).click()
  await row(page, '供应量').locator('input').fill('12')
  await row(page, '参考出厂价').locator('input').fill('4321')
  await button(page, '发 布').click()
  const sent = page.waitForRequest('**/addRebirthM')
  await answer(page)
  expect((await sent).postDataJSON()).toMatchObject({ manufacturerId: '-1', manufacturerName: '绿环再生', modelId: '-1', produced: '', cityName: '东莞', status: 0 })
  await answer(page, '知道了')

  const offer = page.locator('.card', { hasText: 'RABS-901' })
  await button(page, '编辑').click()
  await typeInto(offer.locator('input').last(), '4555')
  await expect(page.getByText('取消(1)')).toBeVisible()
  await button(page, '保存').click()
  await answer(page)
  await expect(page.getByText('修改成功！')).toBeVisible()

  await becomes(page, '13800000001')
  await page.goto('/?buyer#/packageZs/zsSearchList/zsSearchList?key=RABS-901')
  await expect(page.getByText('4555')).toBeVisible()
})

test('what a supplier adds to the properties of an offer, a buyer reads', async ({ page }) => {
  await logIn(page, '13800000002')
  await page.goto('/#/packageZsUser/zsslmgr/zsslmgr')
  await page.getByText('完善物性').first().click()
  await page.route('**/physicalPropertyUnit/getList', route => route.abort(), { times: 1 })
  await button(page, '添加').click()
  await row(page, '测试项目').click()
  await expect(toast(page)).toHaveText('请选择物性分类')
  await row(page, '物性分类').click()
  await page.getByText('机械性能', { exact: true }).click()
  await row(page, '测试项目').click()
  await page.getByText('弯曲模量', { exact: true }).click()
  // The usual units didn't come at first.
  await row(page, '测试单位').locator('input').click()
  await expect(page.getByText('MPa', { exact: true })).toBeVisible()
  await row(page, '测试单位').locator('input').fill('gp')
  await page.getByText('GPa', { exact: true }).click()
  await row(page, '测试结果').locator('input').fill('2.718')
  // No login opens here: he must be told.
  await page.evaluate(() => localStorage.removeItem('sessionid'))
  await button(page, '确认').click()
  await answer(page)
  await expect(toast(page)).toHaveText('请先登录')
  await expect(toast(page)).toBeHidden()
  await becomes(page, '13800000002')
  await button(page, '确认').click()
  await answer(page)
  await answer(page)
  await expect(page.getByText('2.718')).toBeVisible()
  await page.goBack()
  await page.getByText('预览', { exact: true }).first().click()
  await expect(page.getByText('2.718')).toBeVisible()
})

test('a property that is saved twice in one visit keeps its first correction', async ({ page }) => {
  await logIn(page, '13800000002')
  const line = { id: 1, classificationName: '物理性能', classificationSubclassName: '密度', testResult: '1.23' }
  await page.route('**/physicalPropertyRebirthData/updateById', route => route.fulfill({ json: { code: 200, data: true } }))
  await page.goto(`/#/packageZsUser/zsAddWx/zsAddWx?id=1&type=1&data=${encodeURIComponent(JSON.stringify(line))}`)
  for (const [label, text] of [['测试结果', '1.4'], ['测试条件', '23℃']] as const) {
    await row(page, label).locator('input').fill(text)
    await button(page, '保存').click()
    const sent = page.waitForRequest('**/physicalPropertyRebirthData/updateById')
    await answer(page)
    expect((await sent).postDataJSON().testResult).toBe('1.4')
    await expect(page.getByText('已保存！')).toBeVisible()
    await answer(page, '取消')
  }
})

test('an offer whose properties the server leaves out has none, and gets its first', async ({ page }) => {
  await logIn(page, '13800000002')
  const line = { id: 1, classificationSubclassName: '密度', testResult: '1.23', testUnitName: null }
  for (const [data, shown] of [[null, '抱歉！暂无相关数据'], [[{ subclass: null }, { subclass: [line] }], '1.23']] as const) {
    await page.route('**/physicalPropertyRebirthData/getDetails/*', route => route.fulfill({ json: { code: 200, data } }))
    await page.goto(`/?${shown}#/packageZsUser/zscomplateWx/zscomplateWx?id=1`)
    await expect(page.getByText(shown)).toBeVisible()
    await expect(button(page, '添加')).toBeVisible()
  }
})
