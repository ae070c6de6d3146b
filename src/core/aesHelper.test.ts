import { expect, it, vi } from 'vitest'
import { decipher } from './aes'
import { aesFormBody } from './aesHelper'
import { settings } from './settings'

it('signs the parameters in the order that the operation wants', () => {
  vi.useFakeTimers({ now: 1_700_000_000_999 })
  const { sign } = aesFormBody.sign(timestamp => ({ timestamp, type: 164, range: 5 }))
  vi.useRealTimers()
  expect(decipher(sign, settings.aes.textKey, settings.aes.vector)).toBe('{"timestamp":1700000000,"type":164,"range":5}')
})
