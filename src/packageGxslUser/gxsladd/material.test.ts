import { expect, it } from 'vitest'
import type { MaterialRecord } from '../api/library'
import { blank, fieldsOf, recordOf } from './material'

it('a stored material goes back whole, with what only the server knows and without what only the form does', () => {
  const stored = { ...recordOf(blank()), id: 7, modelName: 'G30', materialBehaviors: ['阻燃'], auditor: '周' } as MaterialRecord
  const form = Object.assign(blank(), fieldsOf(stored))
  form.cltx = ['耐热']
  form.stepIndex = 2
  // Left there by a login, and by the page that takes certificates.
  Object.assign(form, { isLogin: true, addVerify: true })
  expect(recordOf(form)).toEqual({ ...stored, materialBehaviors: ['耐热'] })
})
