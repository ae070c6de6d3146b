import { expect, it } from 'vitest'
import { installFakeUni } from '../../../test/fakeUni'
import { menuPicUrl, openMenuPath } from './appMenu'

it.each([
  [undefined, ''], [' null ', ''],
  ['menu/ico.png', '/files/menu/ico.png'],
  ['/static/ico.png', '/static/ico.png'],
  ['HTTPS://pic.example/a.png', 'HTTPS://pic.example/a.png'],
  ['//pic.example/a.png', '//pic.example/a.png'],
])('the picture %s is found at "%s"', (pic, address) => expect(menuPicUrl(pic)).toBe(address))

it.each([
  // [given, page opened, tab opened instead, told]
  [' ', [], [], ['功能即将开放']],
  ['Https://example.com', [], [], ['暂不支持打开该链接']],
  ['packageHysj/factoryPrices/index?type=PP%26PE', ['/packageHysj/factoryPrices/index?type=PP%26PE'], [], []],
  ['/pages/index/index?from=menu', ['/pages/index/index?from=menu'], ['/pages/index/index'], []],
  ['/no/such', ['/no/such'], ['/no/such'], ['页面打开失败']],
])('a menu path "%s" opens %j, else %j', (path, pages, tabs, told) => {
  const app = installFakeUni()
  app.answers.navigateTo = ({ url, fail }) => url.startsWith('/package') || fail()
  app.answers.switchTab = ({ url, fail }) => url === '/pages/index/index' || fail()
  openMenuPath(path)
  expect(app.calls('navigateTo').map(({ url }) => url)).toEqual(pages)
  expect(app.calls('switchTab').map(({ url }) => url)).toEqual(tabs)
  expect(app.toasts()).toEqual(told)
})
