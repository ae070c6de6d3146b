import { describe, expect, it } from 'vitest'
import type { MemberInfo } from '../memberInfo'
import { daysUntil, membershipBanner, membershipSentence } from './membershipState'

const today = new Date(2026, 5, 30, 15)
const raw = (permission: number | string | undefined, end = '', more: MemberInfo = {}): MemberInfo =>
  ({ rawMaterialPermission: permission, rawMaterialEndTime: end, rawMaterialExpires: 0, ...more })
const eastChina = { eastChinaPermission: 1 }
const expired = { rawMaterialExpires: '1' }

describe('the membership banner', () => {
  it.each<[string, MemberInfo, string, string, number, string]>([
    ['not open', raw(0), 'notOpen', '立即开通', 0, '您尚未开通|原料会员|，开通后可获得供应信息优先展示等权益。'],
    ['8 days left', raw('1', '2026-07-08'), 'active', '查看权益', 8, '原料会员有效期至|2026年7月8日|。'],
    ['7 days left', raw(1, '2026-07-07'), 'expiring', '立即续费', 7, '您的|原料会员| |7|天后到期，有效期至|2026年7月7日|，请及时续费。'],
    ['a time of day', raw(1, '2026-07-01 18:00:00'), 'expiring', '立即续费', 1, '您的|原料会员| |1|天后到期，有效期至|2026年7月1日|，请及时续费。'],
    ['ended unnoticed', raw(1, '2026-06-28'), 'expiring', '立即续费', 0, '您的|原料会员| |-2|天后到期，有效期至|2026年6月28日|，请及时续费。'],
    ['no end', raw(1), 'active', '查看权益', 0, '原料会员有效期至||。'],
    ['trial', raw(2, '2026-07-08'), 'trial', '开通正式会员', 8, '您正在试用|原料会员|，开通正式会员可持续享受供应信息优先展示等权益。'],
    ['trial expired', raw(2, '2026-06-01', expired), 'trialExpired', '开通正式会员', 0, '您的|原料会员|试用已结束，正式开通后即可恢复会员权益。'],
    ['expired, none now', raw(0, '', expired), 'expired', '立即续费', 0, '您的|原料会员|已到期，续费后即可恢复会员权益。'],
    ['East China, none before', raw(0, '2026-07-01', eastChina), 'trial', '开通正式会员', 0, '您正在试用|原料会员|，东莞、佛山、惠州、深圳、广州的供应信息暂不参与前台搜索展示，开通正式会员可获得全国展示权限。'],
    ['East China, 3 days left', raw(1, '2026-07-03', eastChina), 'trialExpiring', '开通正式会员', 3, '您的|原料|会员试用还有|3|天到期，东莞、佛山、惠州、深圳、广州的供应信息暂不参与前台搜索展示，开通正式会员可获得全国展示权限。'],
  ])('%s', (_, member, status, button, remainDays, sentence) => {
    const banner = membershipBanner(member, '0', today)!
    expect(banner).toMatchObject({ status, payBtnText: button, remainDays })
    expect(membershipSentence(banner).join('|')).toBe(sentence)
  })

  it.each([undefined, 3, ''])('stays away for the permission %o', (permission) => {
    expect(membershipBanner(raw(permission), '0', today)).toBeUndefined()
  })

  it('offers customer service for a station', () => {
    expect(membershipBanner({ vietnamPermission: 0 }, '5', today)).toMatchObject({ kindsName: '越南站', payBtnText: '联系客服', status: 'notOpen' })
  })
})

it('the night in which the clocks change is a day like any other', () => {
  process.env.TZ = 'Europe/Berlin'
  const noon = new Date(2026, 2, 28, 12)
  expect([noon.getTimezoneOffset(), new Date(2026, 2, 30).getTimezoneOffset()]).toEqual([-60, -120])
  expect(daysUntil('2026-03-30', noon)).toBe(2)
})
