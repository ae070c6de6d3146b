import { expect, it, vi } from 'vitest'
import { blank, fieldsOf, recordOf } from './batch'

vi.mock('@dcloudio/uni-app', () => ({ onLoad: () => {}, onShow: () => {} }))

it.each([
  ['https://files.example/coa.png', 'https://files.example/coa.png'],
  ['vell-image/dzl/coa.png', undefined],
  ['1', undefined],
  [null, undefined],
])('a batch with the certificate %j is saved with %j', (cert, sent) => {
  const stored = { ...recordOf(blank()), cert } as Parameters<typeof fieldsOf>[0]
  expect(recordOf(Object.assign(blank(), fieldsOf(stored))).cert).toBe(sent)
})
