import { expect, it } from 'vitest'
import { certificationBanner, gateOf } from './certification'
import { memberMenuGroups, menuBadge, type MemberMenuItem } from './memberMenu'

it('makes a card of every entry of the member centre that has entries of its own', () => {
  const entries = [{ name: '联系客服', flag: 'contact' }, { name: '原料供应', flag: 'rawMaterialPermission', pic: 'a.png', url: '/a' }]
  expect(memberMenuGroups([
    { name: '首页', children: [{ name: '别处', children: entries }] },
    { name: '会员中心', children: [{ name: '空', children: [] }, { name: '无' }, { name: '供应管理', children: entries }] },
  ])).toEqual([{
    title: '供应管理',
    menus: [
      { text: '联系客服', image: '', action: 'contact', key: '', url: '' },
      { text: '原料供应', image: '/files/a.png', action: '', key: 'rawMaterialPermission', url: '/a' },
    ],
  }])
  expect(memberMenuGroups([{ name: '会员中心' }])).toEqual([])
})

it.each([
  ['rawMaterialPermission', { rawMaterialPermission: 0, eastChinaPermission: 1 }, '华东'],
  ['rawMaterialPermission', { rawMaterialPermission: 2, eastChinaPermission: 1, rawMaterialExpires: 1 }, '已过期'],
  ['modifiedPermission', { modifiedPermission: 0, eastChinaPermission: 1 }, '未开通'],
  ['modifiedPermission', { modifiedPermission: 2 }, '试用会员'],
  ['modifiedPermission', { modifiedPermission: 1, modifiedExpires: 1 }, '已过期'],
  ['modifiedPermission', { modifiedPermission: 1 }, undefined],
  ['unread', { unread: 1 }, undefined],
  ['', { rawMaterialPermission: 0 }, undefined],
])('the right %s of %j is marked %s', (key, member, text) => expect(menuBadge(key, member)?.count).toBe(text))

it.each([
  [{}, '立即认证'],
  [{ businessLicenseStatus: 1 }, '完善资料'],
  [{ businessLicenseStatus: 2, trialMemberStatus: 0 }, undefined],
  [{ businessLicenseStatus: 2, trialMemberStatus: 1 }, '立即开通'],
  [{ businessLicenseStatus: 3 }, '重新认证'],
  [{ businessLicenseStatus: 9 }, '立即认证'],
])('the banner for %j offers %s', (member, button) => expect(certificationBanner(member)?.btnText).toBe(button))

const item = (text: string, key = ''): MemberMenuItem => ({ text, key, image: '', action: '', url: '/x' })
it.each([
  [item('国际站供应', 'internationPermission'), { businessLicenseStatus: 3 }, '重新认证'],
  [item('国际站供应', 'internationPermission'), { businessLicenseStatus: 2, internationPermission: 0 }, '联系客服'],
  [item('越南站供应'), { businessLicenseStatus: 0, vietnamPermission: 2 }, undefined],
  [item('原料供应', 'rawMaterialPermission'), { businessLicenseStatus: 2 }, undefined],
  [item('会员资料'), { businessLicenseStatus: 0 }, undefined],
])('%j for %j first asks: %s', (entry, member, button) => expect(gateOf(entry, member)?.ok).toBe(button))
