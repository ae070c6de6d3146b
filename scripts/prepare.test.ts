import { spawnSync } from 'node:child_process'
import { once } from 'node:events'
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs'
import { type AddressInfo, createServer } from 'node:net'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { expect, it } from 'vitest'
import { freePort } from './prepare.mjs'

/** What `npm start` says in a folder without packages, where it would have to install them first. */
function startIn(cwd: string, port: number) {
  const { status, stderr } = spawnSync(process.execPath, [resolve('scripts/start.mjs')], { cwd, env: { ...process.env, HOST: 'my-machine', PORT: String(port) }, encoding: 'utf8' })
  return `${status}: ${stderr}`
}
const folder = () => mkdtempSync(join(tmpdir(), 'start-'))

it('says before it builds that another program has its port', async () => {
  const other = createServer().listen(0, '127.0.0.1')
  await once(other, 'listening')
  const { port } = other.address() as AddressInfo
  expect(startIn(folder(), port)).toMatch(new RegExp(`^1: 127.0.0.1:${port} .*EADDRINUSE.* Set PORT`))
  other.close()
})

it('leaves the builds alone that another run needs', async () => {
  const cwd = folder()
  mkdirSync(join(cwd, 'dist'))
  writeFileSync(join(cwd, 'dist/.running'), String(process.pid))
  expect(startIn(cwd, await freePort())).toMatch(`1: Process ${process.pid} builds or tests in this folder`)
})
