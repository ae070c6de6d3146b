import { expect, it } from 'vitest'
import { pages, subPackages } from './pages.json'

const sources = import.meta.glob<string>(['./**/*.{ts,vue}', '../service/**/*.ts', '!**/*.test.ts'], { query: '?raw', import: 'default', eager: true })

it('knows every page that a tap, a menu or a message of the local service leads to', () => {
  const known = new Set([...pages.map(({ path }) => path), ...subPackages.flatMap(({ root, pages }) => pages.map(({ path }) => `${root}/${path}`))])
  const links = Object.entries(sources).flatMap(([file, text]) => {
    const calls = text.matchAll(/(?:openPage|replacePage)\(\s*'\/?([^'?]+)/g)
    const addresses = file.startsWith('../service') ? text.matchAll(/['`]\/?((?:pages|package\w+)\/\w+\/[\w-]+)/g) : []
    return [...calls, ...addresses].map(([, route]) => `${route} in ${file}`)
  })
  expect(links.length).toBeGreaterThan(200)
  expect(links.filter(link => !known.has(link.split(' ')[0]!))).toEqual([])
})
