import { expect, it } from 'vitest'
import { installFakeUni } from '../../../test/fakeUni'
import { categorizeSessions, currentSession, keepSession, timeText } from './sessions'

it('files sessions under their age', () => {
  process.env.TZ = 'Asia/Ho_Chi_Minh'
  const now = new Date(2025, 2, 20, 9, 5)
  const day = 86_400_000
  const times = [new Date(2025, 2, 20).getTime(), '2025-03-20 00:59:59', now.getTime() - 7 * day, now.getTime() - 7 * day - 1, '2025-01-01T08:00:00.000+08:00', undefined]
  const sessions = times.map((createTime, sessionId) => ({ sessionId, question: '', createTime }))
  expect(categorizeSessions(sessions, now).map(({ title, sessions }) => [title, ...sessions.map(({ sessionId }) => sessionId)])).toEqual([['今天', 0], ['近7天', 1, 2], ['近30天', 3], ['更早', 4, 5]])
})

it.each([[Date.UTC(2025, 2, 7, 2, 5), '2025-03-07 09:05'], ['2025-03-07 10:05:59', '2025-03-07 09:05'], ['', '']])('writes %s as "%s" in Vietnam', (time, text) => {
  process.env.TZ = 'Asia/Ho_Chi_Minh'
  expect(timeText(time)).toBe(text)
})

it('keeps a session for the member who opened it', () => {
  installFakeUni()
  uni.setStorageSync('uid', 101)
  keepSession('880001')
  expect(currentSession()).toBe('880001')
  uni.setStorageSync('uid', 102)
  expect(currentSession()).toBe('')
})
