import { expect, test } from 'vitest'
import { isEmail } from './email'

test.each([
  ['lin.lan-1@mail.example.com.cn', true],
  ['lin@example.c', false],
  ['lin.example.com', false],
  ['lin@example.com ', false],
  ['lin@example.com, zhou@example.com', false],
])('%s', (text, valid) => expect(isEmail(text)).toBe(valid))
