import { readFileSync, readdirSync } from 'node:fs'
import { createServer } from 'node:http'
import { fileURLToPath } from 'node:url'
import type { Plugin } from 'vite'
import { defineConfig } from 'vitest/config'

const tests = ['src', 'service', 'scripts'].flatMap(folder => readdirSync(folder, { recursive: true, encoding: 'utf8' })
  .filter(file => file.endsWith('.test.ts')).map(file => `${folder}/${file.replace(/\\/g, '/')}`))

/** Whoever puts something in place of modules or globals, or measures his process, needs it for himself. The others share one, which takes a fifth of the time. */
const isAlone = (file: string) => /\bvi\b|fakeUni|globalThis|process\./.test(readFileSync(file, 'utf8'))

/** The test runner would open a port for pages that nobody opens, always the same. */
const noSocket: Plugin = {
  name: 'no-socket',
  configResolved({ server }) {
    server.hmr = { server: createServer() }
  },
}

export default defineConfig({
  resolve: { alias: { '@': fileURLToPath(new URL('./src', import.meta.url)) } },
  plugins: [noSocket],
  test: {
    testTimeout: 30_000,
    hookTimeout: 30_000,
    poolOptions: { threads: { isolate: false } },
    projects: [
      { extends: true, test: { name: 'alone', include: tests.filter(isAlone) } },
      { extends: true, test: { name: 'together', include: tests.filter(file => !isAlone(file)), pool: 'threads' } },
    ],
  },
})
