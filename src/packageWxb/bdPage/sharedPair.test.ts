import { expect, test } from 'vitest'
import { sharedPair } from './sharedPair'

test.each([
  ['[123,"456"]', [123, '456']],
  ['[7]', [7]],
  ['%5B123%2C456%5D', [123, 456]],
  ['[]', undefined],
  ['[1,2,3]', undefined],
  ['[1,{"id":2}]', undefined],
  ['["../x",2]', undefined],
  ['[1,', undefined],
  [undefined, undefined],
])('%s', (data, ids) => expect(sharedPair(data)).toEqual(ids))
