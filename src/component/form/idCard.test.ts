import { expect, it } from 'vitest'
import { cardValidity } from './idCard'

it.each([
  ['20180305', '20380305', '2018-03-05', '2038-03-05'],
  ['20180305', '长期', '2018-03-05', '2099-01-01'],
  ['20180305', '永久', '2018-03-05', '2099-01-01'],
  ['2018.03.05', '', '2018.03.05', '2099-01-01'],
  [undefined, undefined, '', '2099-01-01'],
])('reads the validity %s to %s as %s to %s', (start_date, end_date, start, end) => {
  expect(cardValidity({ start_date, end_date }, '2099-01-01')).toEqual({ start, end })
})
