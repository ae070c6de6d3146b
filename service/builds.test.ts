import { mkdirSync, mkdtempSync, utimesSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, it } from 'vitest'
import { isOutdated } from './builds'

it('calls a build outdated when it is missing, or when a source has changed since', () => {
  const folder = mkdtempSync(join(tmpdir(), 'builds-'))
  const put = (name: string, changed: number) => {
    writeFileSync(join(folder, name), '')
    utimesSync(join(folder, name), changed, changed)
  }
  const build = { script: '', made: join(folder, 'index.html'), from: [join(folder, 'src')] }
  mkdirSync(join(folder, 'src/pages'), { recursive: true })
  put('src/pages/a.vue', 1000)
  expect(isOutdated(build)).toBe(true)
  put('index.html', 2000)
  put('src/a.test.ts', 3000)
  expect(isOutdated(build)).toBe(false)
  put('src/pages/b.vue', 3000)
  expect(isOutdated(build)).toBe(true)
})
