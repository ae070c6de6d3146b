import { expect, it, vi } from 'vitest'
import { installFakeUni } from '../../../../test/fakeUni'
import { settlementCell } from './settlement'

it.each([
  [2, 1, 1],
  [1, 1, 2],
  [1, 2, 2],
])('with the bank account at state %i the choice %i leaves %i', async (homeTradeBankVerify, chosen, left) => {
  const fake = installFakeUni()
  fake.answers.request = ({ success }) => success({ data: { code: 200, data: { homeTradeBankVerify } } })
  fake.answers.showModal = () => ({ confirm: true })
  const form = { ptype: 2 }
  await settlementCell.set!(chosen, form)
  expect(form.ptype).toBe(left)
  expect(fake.calls('showModal')).toHaveLength(chosen === left ? 0 : 1)
  vi.unstubAllGlobals()
})
