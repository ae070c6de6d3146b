import { describe, expect, it } from 'vitest'
import { checkPath, pathTo } from './path'

const root = '/member/orders'

it.each([
  [pathTo`${root}/getDetails/${'5/../cancel/7?a#b'}`, '/member/orders/getDetails/5%2F..%2Fcancel%2F7%3Fa%23b'],
  [pathTo`/portal/${'PP/PE'}/${12}/list`, '/portal/PP%2FPE/12/list'],
])('values stay in their place: %s', (path, expected) => expect(path).toBe(expected))

describe('a path', () => {
  it.each([
    '../../cancel/7', '..', '..\\cancel', '%2e%2E/cancel', '.%2e', '..%2fcancel', '..%5Ccancel', '.\t./cancel', '%2e%0a%2e', '..;/cancel', '\0',
  ])('can\'t lead elsewhere by %j', id => expect(() => checkPath(`https://a.cn${root}/${id}`)).toThrow('链接有误'))

  it.each(['H5.5..6', '..7', 'PP%2FPE', '%E4%B8%AD%E6%96%87', '100%25', '%252e%252e', '.5', '5?from=../a'])('may hold %s', id =>
    expect(() => checkPath(`https://a.cn${root}/${id}`)).not.toThrow())
})
