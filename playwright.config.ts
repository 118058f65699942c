import { existsSync } from 'node:fs'
import { defineConfig, devices } from '@playwright/test'

const ownBrowser = [process.env.CHROMIUM, '/usr/bin/chromium', '/usr/bin/google-chrome'].find(
  (path) => path && existsSync(path),
)

/** A customer's journeys through the exported application, at the size of a phone. */
export default defineConfig({
  testDir: 'e2e',
  // Runs with builds of their own can go on side by side.
  outputDir: `${process.env.RYX_WEB_FOLDER || 'dist/web'}-results`,
  fullyParallel: true,
  workers: 4,
  // A busy machine can be too slow for one step. What passes only at the second try is named by `npm test`.
  retries: process.env.PLAYWRIGHT_JSON_OUTPUT_NAME ? 1 : 0,
  forbidOnly: Boolean(process.env.CI),
  reporter: [['list'], ...(process.env.PLAYWRIGHT_JSON_OUTPUT_NAME ? [['json'] as ['json']] : [])],
  use: {
    ...devices['Pixel 7'],
    locale: 'cs-CZ',
    timezoneId: 'Europe/Prague',
    testIdAttribute: 'data-testid',
    trace: 'retain-on-failure',
    launchOptions: {
      executablePath: ownBrowser,
      args: [
        '--disable-quic',
        '--no-first-run',
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-sync',
      ],
    },
  },
})
