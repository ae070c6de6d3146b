// Brings in what a fresh clone lacks: the packages and, for tests, a browser.
import { spawn } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'
import { createServer } from 'node:net'
import { delimiter, join } from 'node:path'

const start = (command, args, options) => spawn(command, args, { shell: process.platform === 'win32', ...options })

/** Runs a command in sight; true when it succeeds. */
export const run = (command, args, options) => new Promise((done) => {
  start(command, args, { stdio: 'inherit', ...options }).on('error', () => done(false)).on('close', code => done(code === 0))
})

/** Runs a script of the project beside others, and tells in one piece how it went. */
export const runBeside = script => new Promise((done) => {
  const began = Date.now()
  const child = start('npm', ['run', '--silent', script], { stdio: ['ignore', 'pipe', 'pipe'] })
  const output = []
  for (const stream of [child.stdout, child.stderr]) stream.on('data', data => output.push(data))
  child.on('close', (code) => {
    const time = `${Math.round((Date.now() - began) / 1000)} s`
    console.log(code === 0 ? `✓ ${script}, ${time}` : `\n✗ ${script}, ${time}\n${Buffer.concat(output)}`)
    done(code === 0)
  })
})

/** The port, or any that is free; fails where another program has taken it. */
export const freePort = (port = 0, host = '127.0.0.1') => new Promise((done, fail) => {
  const server = createServer().on('error', fail).listen(port, host, () => {
    const { port } = server.address()
    server.close(() => done(port))
  })
})

export async function installPackages() {
  const installed = 'node_modules/.package-lock.json'
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync('package-lock.json').mtimeMs) return
  if (!await run('npm', ['ci', '--no-audit', '--no-fund'])) process.exit(1)
}

const onPath = names => (process.env.PATH ?? '').split(delimiter).flatMap(folder => names.map(name => join(folder, name))).find(existsSync)
const shell = ['chromium-headless-shell']

/** The browser to test with: the one set in CHROMIUM or one on the PATH; else the test runner's own. The headless shell is twice as quick as any other. */
export const findBrowser = () => process.env.CHROMIUM ?? onPath(shell) ?? onPath(['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'])

export async function installBrowser() {
  if (process.env.CHROMIUM || onPath(shell)) return true
  if (process.getuid?.() === 0 && onPath(['apt-get'])) {
    const quiet = { stdio: ['ignore', 'ignore', 'inherit'] }
    await run('apt-get', ['update', '-qq'], quiet)
    await run('apt-get', ['install', '-y', '-qq', ...shell, 'fonts-noto-cjk'], quiet)
  }
  if (findBrowser() || await run('npx', ['playwright', 'install', '--only-shell', 'chromium'])) return true
  console.error('Install Chromium, or set CHROMIUM to its path.')
  return false
}
