import { mkdtempSync, readFileSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { parseEnv } from 'node:util'
import { afterEach, expect, it, vi } from 'vitest'
import { checkSettings, faultsIn } from './release-settings'

const example = readFileSync('.env.example', 'utf8')
const names = Object.keys(parseEnv(example))
const mayStayEmpty = ['VITE_CHAT_DOMAIN', 'VITE_PAYMENT_DESK', 'VITE_WEB_MAP_KEY']
const filled = Object.fromEntries(names.filter(name => !mayStayEmpty.includes(name)).map(name => [name, 'given-0123456789']))

it.each([
  [{}, []],
  [{ VITE_TRADING_ACCOUNT: undefined, VITE_PAYEE: '' }, ['VITE_PAYEE is missing', 'VITE_TRADING_ACCOUNT is missing']],
  [{ VITE_GATEWAY: 'https://api.example.com' }, ['VITE_GATEWAY is still the example\'s']],
  [{ VITE_AES_IV: '0123456789abcde', VITE_AES_ID_KEY: '0123456789abcdef0' }, ['VITE_AES_ID_KEY has 17 characters instead of 16', 'VITE_AES_IV has 15 characters instead of 16']],
])('with %j instead, a release lacks %j', (changed, faults) => expect(faultsIn({ ...filled, ...changed }, example)).toEqual(faults))

const root = process.cwd()
afterEach(() => {
  process.chdir(root)
  vi.unstubAllEnvs()
})

it('takes nothing from the local service\'s settings; the environment counts', () => {
  // The test runner has put those in the environment.
  for (const name of names) vi.stubEnv(name, undefined)
  process.chdir(mkdtempSync(join(tmpdir(), 'release-')))
  writeFileSync('.env.example', example)
  writeFileSync('.env', readFileSync(join(root, '.env')))
  const { VITE_PAYEE, VITE_AES_IV, ...others } = filled
  writeFileSync('.env.release', [...Object.entries(others).map(([name, value]) => `${name}=${value}`), 'VITE_AES_IV=\'16#with\\$and#hash\''].join('\n'))
  expect(checkSettings).toThrow(/them\.\nVITE_PAYEE is missing$/)
  vi.stubEnv('VITE_PAYEE', VITE_PAYEE)
  checkSettings()
  expect(process.env.VITE_PAYMENT_DESK).toBe('')
})
