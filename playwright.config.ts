import { availableParallelism } from 'node:os';
import { defineConfig } from '@playwright/test';
import { launchOptions } from './tools/dev/chromium';

export default defineConfig({
  testDir: 'e2e',
  projects: [
    // The stories are many and short, so they fill the gaps that the journeys leave at their end.
    { name: 'journeys', testMatch: '*.journey.ts', testIgnore: ['gallery.journey.ts', 'everyScreen.journey.ts'] },
    { name: 'stories', testMatch: 'gallery.journey.ts' },
    { name: 'census', testMatch: 'everyScreen.journey.ts', dependencies: ['stories'] },
  ],
  outputDir: 'build/journeys',
  fullyParallel: true,
  forbidOnly: true,
  // A journey waits for its game half of the time.
  workers: availableParallelism(),
  timeout: 180_000,
  expect: { timeout: 30_000 },
  reporter: 'list',
  use: { launchOptions: launchOptions(), viewport: { width: 360, height: 640 }, screenshot: 'only-on-failure' },
});
