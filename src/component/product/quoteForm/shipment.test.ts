import { expect, it } from 'vitest'
import { firstError } from '@/utils/checkHelpers'
import { noGrade } from './grade'
import { formShipment, noShipment, type Shipment, shipmentCells, shipmentChecks, shipmentRecord } from './shipment'

const half = '此品名数量不得低于0.5吨，必须小于1000吨'
const tenth = '此品名数量不得低于0.1吨，必须小于1000吨'
it.each<[string, number, Partial<Shipment>]>([
  ['', 36, { quantity: '0.1' }],
  ['', 36, { quantity: '1000' }],
  [tenth, 36, { quantity: '1000.01' }],
  [tenth, 36, { quantity: '.' }],
  [half, 35, { quantity: '0.4' }],
  ['', 35, { quantity: '0.5' }],
  ['供应量不能为空', 35, { quantity: '' }],
  ['每柜装运重量不能为空', 36, { shipmentType: 1, containerWeight: '', quantity: '' }],
  ['最低交易量不能为空', 36, { quantity: '5', minimumTradingVolume: '' }],
  ['供应量必须大于最低交易量', 36, { quantity: '5', minimumTradingVolume: '10' }],
  ['', 36, { quantity: '5', minimumTradingVolume: '5' }],
])('says "%s" of trade name %i with %o', (text, pm_id, own) => {
  expect(firstError(shipmentChecks({ ...noGrade(), pm_id, ...noShipment(), ...own }))).toBe(text)
})

it('containers make up the quantity, exactly', () => {
  const form = { ...noShipment(), shipmentType: 1, containerSize: 1 }
  const cell = (key: string) => shipmentCells.find(cell => cell.key === key)!
  cell('containerWeight').set!('26.4', form)
  cell('containerQuantity').set!(3, form)
  const stored = { shipmentType: 1, quantity: 79.2, standardContainers: 20, containerQuantity: 3, containerWeight: '26.4' }
  expect(shipmentRecord(form)).toEqual(stored)
  expect(formShipment(stored)).toEqual(form)
  // Some stores answer in texts.
  expect(formShipment({ ...stored, shipmentType: '1' as never })).toEqual(form)

  cell('containerWeight').set!('', form)
  expect(form.quantity).toBe('')
})
