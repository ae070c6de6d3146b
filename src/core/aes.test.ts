import { createCipheriv } from 'node:crypto'
import { describe, expect, it } from 'vitest'
import { decipher, encipher } from './aes'

const [key, vector] = ['local-text-key-0', 'local-vector-000']

describe('ciphers', () => {
  it.each(['', '0123456789abcdef', '{"name":"PC&ABS 30% 中石化 😀"}'])('enciphers %j as the servers do', (text) => {
    const server = createCipheriv('aes-128-cbc', key, vector)
    const expected = server.update(text, 'utf8', 'hex') + server.final('hex')
    expect(encipher(text, key, vector)).toBe(expected)
    expect(decipher(expected.toUpperCase(), key, vector)).toBe(text)
  })

  it.each([
    ['another key', encipher('wx0123', 'local-shop-key-0', vector)],
    ['half a block', encipher('wx0123', key, vector).slice(0, 16)],
    ['no digits', 'null'],
    ['bytes that are no text', encipher('é', key, vector).replace(/^./, digit => digit === '0' ? '1' : '0')],
  ])('gives no text for %s', (_, hex) => {
    expect(decipher(hex, key, vector)).toBe('')
  })
})
