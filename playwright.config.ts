import { defineConfig } from '@playwright/test';

// The members' time zone, for the browser and the local back end.
process.env.TZ = 'Africa/Johannesburg';

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: '100%',
  // Generous, so that journeys don't fail on a machine that is ten times slower.
  timeout: 300_000,
  expect: { timeout: 30_000 },
  forbidOnly: Boolean(process.env.CI),
  use: {
    // Else a misspelt button would fail only with the whole journey.
    actionTimeout: 30_000,
    viewport: { width: 390, height: 844 },
    screenshot: 'only-on-failure',
    // Pictures and copies of each page would take a third more processor time. `npm run journeys` records them.
    trace: { mode: 'retain-on-failure', screenshots: false, snapshots: false },
    launchOptions: {
      executablePath: process.env.BROWSER_PATH || undefined,
      args: ['--disable-background-networking'],
    },
  },
});
