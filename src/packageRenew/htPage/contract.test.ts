import { expect, it } from 'vitest'
import { contractText } from './contract'

it('fills the contract with names and dates as they are', () => {
  const text = '{partyA} 与 {partyB}：{sYear}/{sMonth}/{sDay} 至 {eYear}/{eMonth}/{eDay}，{nYear}-{nMonth}-{nDay} {other}'
  const param = { party: [{ name: '$& <b>{partyB}</b>' }, { name: '岚禾通' }], startDate: '2024-05-06T10:00:00', endDate: '2025-05-05' }
  expect(contractText(text, param, new Date(2024, 4, 6))).toBe('$& <b>{partyB}</b> 与 岚禾通：2024/05/06 至 2025/05/05，2024-05-06 {other}')
})
