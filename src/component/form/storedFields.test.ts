import { expect, it } from 'vitest'
import { storedFields } from './storedFields'

const stored = { price: '7', quantity: 20, s_name: '广东', city_name: '东莞', area_name: '莞城' }
const moved = { s_name: '江苏', city_name: '苏州', area_name: '虎丘' }

it.each<[string, Partial<typeof stored>, Partial<typeof stored>, Partial<typeof stored>]>([
  ['each has changed another field', { price: '8' }, { quantity: 5 }, { price: '8', quantity: 5 }],
  ['both have changed the same', { price: '8' }, { price: '9' }, { price: '8' }],
  ['only the stored place has moved', { price: '8' }, moved, { price: '8', ...moved }],
  ['the person has picked a district of the old place', { area_name: '茶山' }, moved, { area_name: '茶山' }],
])('joins a form and its stored record where %s', (_, mine, theirs, joined) => {
  const fields = { ...stored }
  const { take } = storedFields(fields)
  Object.assign(fields, mine)
  expect(take({ ...stored, ...theirs })).toBe(true)
  expect(take({ ...stored, ...theirs })).toBe(false)
  expect(fields).toEqual({ ...stored, ...joined })
})
