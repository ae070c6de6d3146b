// Shared by the commands: runs programs, finds free ports, keeps two runs out of one folder, and installs the packages and the browser that a fresh clone lacks.
import { spawn } from 'node:child_process'
import { existsSync, mkdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs'
import { createServer, isIP } from 'node:net'
import { delimiter, join } from 'node:path'

const start = (command, args, options) => spawn(command, args, { shell: process.platform === 'win32', ...options })

/** Runs a command and shows its output; true when it succeeds. */
export const run = (command, args, options) => new Promise((done) => {
  start(command, args, { stdio: 'inherit', ...options }).on('error', () => done(false)).on('close', code => done(code === 0))
})

/** Runs an npm script while others run. Prints its result when it ends, and its output only if it failed; true when it succeeds. */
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

/** Rejects when the port can't be used, for instance because another program listens there. */
const tryPort = (port, host) => new Promise((done, fail) => {
  const server = createServer().on('error', fail).listen(port, host, () => server.close(done))
})

/** Gives the address for the local service, from PORT and HOST; ends the process with a message if it can't be used. */
export async function ownAddress() {
  const { PORT, HOST = '' } = process.env
  const port = Number(PORT) || 5180
  // Some shells set HOST to the machine's name: only an IP address counts.
  const hostname = isIP(HOST) ? HOST : '127.0.0.1'
  await tryPort(port, hostname).catch(({ code }) => {
    console.error(`${hostname}:${port} can't be used (${code}). Set PORT to another port, for instance ${port === 5180 ? 5181 : 5180}.`)
    process.exit(1)
  })
  return { port, hostname }
}

/** Gives a free port for a service that starts next. It lies below the ports that the system gives to outgoing connections: one of those could take it meanwhile. */
export async function freePort() {
  for (;;) {
    const port = 11_000 + Math.floor(Math.random() * 20_000)
    const isFree = await tryPort(port, '127.0.0.1').then(() => true, () => false)
    if (isFree) return port
  }
}

/** Ends the process with a message if another run uses this folder: they would delete each other's builds. Gives a function that frees the folder; the end of the process does it, too. */
export function claimFolder() {
  const mark = 'dist/.running'
  const other = existsSync(mark) && Number(readFileSync(mark, 'utf8'))
  if (other && isRunning(other)) {
    console.error(`Process ${other} builds or tests in this folder: wait for its end, or use a clone of your own. (If it is something else, delete ${mark}.)`)
    process.exit(1)
  }
  mkdirSync('dist', { recursive: true })
  writeFileSync(mark, String(process.pid))
  const release = () => rmSync(mark, { force: true })
  process.on('exit', release)
  return () => {
    process.off('exit', release)
    release()
  }
}

function isRunning(id) {
  try {
    return process.kill(id, 0)
  }
  catch ({ code }) {
    return code === 'EPERM'
  }
}

export async function installPackages() {
  const installed = 'node_modules/.package-lock.json'
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync('package-lock.json').mtimeMs) return
  // Without `--include=dev`, npm leaves out what the build needs when NODE_ENV is "production".
  if (!await run('npm', ['ci', '--include=dev', '--no-audit', '--no-fund'])) process.exit(1)
}

const onPath = names => (process.env.PATH ?? '').split(delimiter).flatMap(folder => names.map(name => join(folder, name))).find(existsSync)
const shell = ['chromium-headless-shell']

/** Gives the path of the browser to test with: that in CHROMIUM, or one on the PATH; undefined means the test runner's own. The headless shell comes first: it is twice as fast as the others. */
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
