import { availableParallelism } from 'node:os'
import { defineConfig } from '@playwright/test'
import { kPhone } from './e2e/browser.ts'

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/globalSetup.ts',
  outputDir: '.cache/e2e',
  // Each is a browser, a sandbox and a test runner: with more of them they only wait for each other.
  workers: Math.max(1, Math.floor(availableParallelism() / 2)),
  fullyParallel: true,
  timeout: 120_000,
  // Enough for a busy machine.
  expect: { timeout: 30_000 },
  reporter: 'line',
  // A trace of each test would cost two thirds of the time again: `--trace on` records the one that fails.
  use: {
    ...kPhone,
    locale: 'en-US',
    timezoneId: 'America/Chicago',
    screenshot: 'only-on-failure',
    // A new one for each test would compile the app anew.
    reuseContext: true,
  },
})
