import { defineConfig } from '@playwright/test';
import { launchOptions } from './tools/dev/chromium';

export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.journey.ts',
  outputDir: 'build/journeys',
  fullyParallel: true,
  forbidOnly: true,
  workers: '50%',
  timeout: 180_000,
  expect: { timeout: 30_000 },
  reporter: 'list',
  use: { launchOptions: launchOptions(), viewport: { width: 360, height: 640 }, screenshot: 'only-on-failure' },
});
