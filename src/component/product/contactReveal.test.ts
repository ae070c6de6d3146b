import { expect, it } from 'vitest'
import { decipher } from '@/core/aes'
import { errorText } from '@/core/failure'
import { settings } from '@/core/settings'
import { installFakeUni } from '../../../test/fakeUni'
import { contactReveal } from './contactReveal'

it.each([
  [{ code: 200, data: { phoneNumber: '13900000001' } }, '13900000001'],
  [{ code: 200, data: null }, '暂无联系电话'],
  [{ code: 7008, msg: '今日查看次数已用完' }, '今日查看次数已用完'],
])('asks for a phone number in cipher; on %o it gives or tells %s', async (data, told) => {
  const uni = installFakeUni()
  uni.answers.request = ({ success }) => success({ data })

  expect(await contactReveal({ userId: 5001, id: 8, linkmanId: 7001 }, 3, 2).catch(errorText)).toBe(told)
  const [{ data: body }] = uni.calls('request')
  expect(decipher(body.data, settings.aes.textKey, settings.aes.vector)).toBe('{"clientSide":2,"priceId":8,"linkmanId":7001,"type":3,"userId":5001}')
})
