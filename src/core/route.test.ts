import { beforeEach, expect, it } from 'vitest'
import { installFakeUni } from '../../test/fakeUni'
import { openPage, replacePage } from './route'

let fake: ReturnType<typeof installFakeUni>
beforeEach(() => {
  fake = installFakeUni()
  fake.routes.push({ path: '/packageUser/setting/index', meta: {} })
})

it('says that a page is still missing, and opens those that are there', () => {
  openPage('packageDzl/dzsy/dzsy', { id: 1 })
  replacePage('packageDzl/dzsy/dzsy')
  expect(fake.toasts()).toEqual(['功能即将开放', '功能即将开放'])

  openPage('packageUser/setting/index', { name: 'PC&ABS 30%' })
  expect(fake.calls('navigateTo').map(({ url }) => url)).toEqual(['/packageUser/setting/index?name=PC%26ABS%2030%25'])
  expect(fake.toasts()).toHaveLength(2)
})
