import { defineConfig } from '@playwright/test'
import { findBrowser } from './scripts/prepare.mjs'

const port = Number(process.env.PORT) || 5190

export default defineConfig({
  testDir: 'test',
  testMatch: '*.spec.ts',
  fullyParallel: true,
  retries: process.env.CI ? 1 : 0,
  workers: '100%',
  reporter: 'line',
  use: {
    baseURL: `http://127.0.0.1:${port}`,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'zh-CN',
    launchOptions: { executablePath: findBrowser() },
  },
  webServer: { command: 'npm run --silent serve', env: { PORT: String(port) }, url: `http://127.0.0.1:${port}`, reuseExistingServer: !process.env.CI },
})
