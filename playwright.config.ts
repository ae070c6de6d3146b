import { defineConfig } from '@playwright/test'
import { findBrowser } from './scripts/prepare.mjs'

// The servers' days, wherever the tests run.
const timezoneId = process.env.TZ = 'Asia/Shanghai'

export default defineConfig({
  testDir: 'test',
  testMatch: '*.spec.ts',
  fullyParallel: true,
  // The phone's tests take the longest and run one after another: begun last, they would hold up the end.
  projects: [{ name: 'phone', testMatch: 'phone.spec.ts' }, { name: 'web', testIgnore: 'phone.spec.ts' }],
  // A busy machine takes its time.
  timeout: 60_000,
  expect: { timeout: 15_000 },
  retries: process.env.CI ? 1 : 0,
  workers: '100%',
  reporter: 'line',
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'zh-CN',
    timezoneId,
    launchOptions: { executablePath: findBrowser() },
  },
})
