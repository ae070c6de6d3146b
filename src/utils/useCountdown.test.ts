import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { useCountdown } from './useCountdown'
import { useSmsCode } from './useSmsCode'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => vi.useRealTimers())
const page = effectScope()
const running = (left: number) => `${left}秒`

it('counts down by the clock, also over a pause of the timers', () => {
  const countdown = page.run(() => useCountdown({ running, done: '重新发送' }))!
  countdown.start(60)
  const texts = [countdown.text]
  for (const seconds of [1, 1]) texts.push((vi.advanceTimersByTime(seconds * 1000), countdown.text))
  vi.setSystemTime(Date.now() + 50_000)
  texts.push((vi.advanceTimersByTime(1000), countdown.text))
  expect(texts).toEqual(['获取验证码', '59秒', '58秒', '7秒'])
  vi.advanceTimersByTime(7000)
  expect(countdown).toMatchObject({ text: '重新发送', counting: false })
})

it('waits for the next SMS code only when one was sent', async () => {
  const post = vi.fn().mockRejectedValueOnce(new Error('发送失败')).mockResolvedValue('token')
  const sms = page.run(() => useSmsCode({ type: 31, post, running, atOnce: true }))!
  await expect(sms.send({ phone: '13800000009' })).rejects.toThrow('发送失败')
  expect(sms).toMatchObject({ token: '', text: '获取验证码', counting: false })
  await sms.send({ phone: '13800000009', code: 'captcha' }, 60)
  await sms.send({ phone: '13800000009' })
  expect(sms).toMatchObject({ token: 'token', text: '60秒', counting: true })
  expect(post.mock.calls).toHaveLength(2)
  page.stop()
  expect(vi.getTimerCount()).toBe(0)
  expect(post).toHaveBeenLastCalledWith('/user/validateCode/sendMsg', { phone: '13800000009', code: 'captcha', type: 31 })
})
