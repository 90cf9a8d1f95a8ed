/*
 * Sets up the test run. Without isolation, test files in the same worker share module state, so
 * leftovers can reach the next file.
 */
import { defineConfig } from 'vitest/config';

export default defineConfig({
  cacheDir: '.cache/vitest',
  resolve: { tsconfigPaths: true },
  test: {
    include: ['{src,standins,tools,assets}/**/*.test.ts'],
    globalSetup: 'tools/assets/beforeTests.ts',
    isolate: false,
    setupFiles: 'tools/dev/beforeTestFile.ts',
    silent: 'passed-only',
    testTimeout: 60_000,
    hookTimeout: 60_000,
  },
});
