import { beforeEach, expect, it, vi } from 'vitest'
import { openPage } from '@/core/route'
import { openMiniProgram } from '@/platform/wechat'
import { gotoLink } from './linkHelper'

vi.mock('@/core/route', () => ({ openPage: vi.fn() }))
vi.mock('@/platform/wechat', () => ({ openMiniProgram: vi.fn() }))
vi.mock('@/platform/registry', () => ({ isTab: (route: string) => route.endsWith('pages/news/news') }))
beforeEach(() => vi.clearAllMocks())

it.each([
  ['/pages/news/news?tab=1', '/pages/news/news'],
  ['https://m.example.com/pages/news/news?a=2&tab=1', '/pages/news/news'],
  ['https://m.example.com/list?tab=1', 'pages/web-view/web-view', { urls: 'https://m.example.com/list?tab=1' }],
  ['http://m.example.com/?q=PC%26ABS', 'pages/web-view/web-view', { urls: 'http://m.example.com/?q=PC%26ABS' }],
  [' https://m.example.com/ ', 'pages/web-view/web-view', { urls: 'https://m.example.com/' }],
  ['/packageCommon/company/company?id=7&name=30%25GF&rate=5%', '/packageCommon/company/company', { id: '7', name: '30%GF', rate: '5%' }],
  ['packageUser/loginPage/index?unionid=1', 'packageUser/loginPage/index', {}],
  ['/pages/web-view/web-view?urls=https%3A%2F%2Fa.example.com', '/pages/web-view/web-view', { urls: 'https://a.example.com' }],
])('opens %s', (link, ...opened) => {
  gotoLink(link)
  expect(vi.mocked(openPage).mock.calls).toEqual([opened])
})

it.each([undefined, null, '', ' '])('opens nothing for %j', (link) => {
  gotoLink(link)
  expect(openPage).not.toHaveBeenCalled()
})

it('never takes another scheme for a web address', () => {
  gotoLink('javascript:alert("http://a.example.com")')
  expect(openPage).not.toHaveBeenCalledWith('pages/web-view/web-view', expect.anything())
})

it('opens mini programs', () => {
  gotoLink('dlr')
  gotoLink('gh_0123', '/pages/index/index?type=live')
  expect(vi.mocked(openMiniProgram).mock.calls).toEqual([[expect.any(String), '/pages/index/index'], ['gh_0123', '/pages/index/index?type=live']])
})
