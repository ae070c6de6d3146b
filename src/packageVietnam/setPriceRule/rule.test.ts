import { expect, it } from 'vitest'
import { ruleForm, ruleOf, usualRule } from './rule'

const ports = [{ id: 141, portName: '海防港' }, { id: 142, portName: '胡志明港' }]

it.each([
  ['none', null, { portId: 141 }, { taxRefund: 0.13, containerWeight: 28, exchangeRate: 7 }],
  ['zeros', { taxRefund: 0, towingFee: 0, portId: '142' }, { taxRefundPercent: 0, portId: 142 }, { taxRefund: 0, towingFee: 0, portId: 142 }],
  ['a port that is gone', { taxRefund: 0.07, portId: 9, portName: '胡志明港' }, { taxRefundPercent: 7, portId: 142 }, { taxRefund: 0.07 }],
  ['gaps', { taxRefund: null, schemeType: 0, exchangeRate: '7.12' }, { portName: '海防港' }, { taxRefund: 0.13, schemeType: 1, exchangeRate: 7.12 }],
])('takes up a stored rule: %s', (_, saved, shown, sent) => {
  const form = ruleForm(saved, ports)
  expect(form).toMatchObject(shown)
  expect(ruleOf({ ...usualRule(), ...form })).toMatchObject(sent)
})

it('has no port to send until the ports have come', () => expect(ruleForm({ portId: 142 }, [])).not.toHaveProperty('portId'))
