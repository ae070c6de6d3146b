// Brings in what a fresh clone lacks: the packages and, for tests, a browser.
import { spawnSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'
import { delimiter, join } from 'node:path'

export function run(command, args, options = {}) {
  const { status } = spawnSync(command, args, { stdio: 'inherit', shell: process.platform === 'win32', ...options })
  return status === 0
}

export function installPackages() {
  const installed = 'node_modules/.package-lock.json'
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync('package-lock.json').mtimeMs) return
  if (!run('npm', ['ci', '--no-audit', '--no-fund'])) process.exit(1)
}

function onPath(names) {
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    for (const name of names) if (existsSync(join(folder, name))) return join(folder, name)
  }
}

/** A Chromium to test with: the one set in CHROMIUM, one on the PATH, or a new one. The headless shell is by far the lightest. */
export async function findBrowser() {
  const found = () => process.env.CHROMIUM ?? onPath(['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'])
  if (found()) return found()
  const { chromium } = await import('@playwright/test')
  if (existsSync(chromium.executablePath())) return chromium.executablePath()
  console.log('No browser found, installing one …')
  if (process.getuid?.() === 0 && onPath(['apt-get'])) {
    run('apt-get', ['update', '-qq'])
    run('apt-get', ['install', '-y', '-qq', 'chromium-headless-shell', 'fonts-noto-cjk'], { stdio: ['ignore', 'ignore', 'inherit'] })
  }
  if (found()) return found()
  if (run('npx', ['playwright', 'install', 'chromium'])) return chromium.executablePath()
  console.error('Install Chromium, or set CHROMIUM to its path.')
  process.exit(1)
}
