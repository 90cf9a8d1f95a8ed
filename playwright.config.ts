import { defineConfig } from '@playwright/test';
import { launchOptions } from './tools/dev/chromium';

export default defineConfig({
  testDir: 'e2e',
  projects: [
    { name: 'stories', testMatch: 'gallery.journey.ts' },
    { name: 'journeys', testMatch: '*.journey.ts', testIgnore: ['gallery.journey.ts', 'everyScreen.journey.ts'] },
    { name: 'census', testMatch: 'everyScreen.journey.ts', dependencies: ['stories'] },
  ],
  outputDir: 'build/journeys',
  fullyParallel: true,
  forbidOnly: true,
  workers: '50%',
  // Journeys run on real time. One that passes only at its second try is reported as flaky.
  retries: process.env.CI ? 1 : 0,
  timeout: 180_000,
  expect: { timeout: 30_000 },
  reporter: 'list',
  use: { launchOptions: launchOptions(), viewport: { width: 360, height: 640 }, screenshot: 'only-on-failure' },
});
