import { readdirSync } from 'node:fs';
import { build } from 'vite';

/** As deep as `src/engine/testing`, which finds the built assets from where it lies. */
export const BUNDLE = `build/soak/${process.pid}`;

/** Bundled, the game starts at once and runs much faster than through the test runner's module loader. */
export async function bundleTrials(): Promise<void> {
  const trials = readdirSync(import.meta.dirname).filter((file) => file.endsWith('.test.ts'));
  await build({
    configFile: false,
    mode: 'test',
    logLevel: 'error',
    publicDir: false,
    resolve: { tsconfigPaths: true },
    build: {
      ssr: true,
      outDir: BUNDLE,
      sourcemap: true,
      rolldownOptions: {
        input: trials.map((file) => `${import.meta.dirname}/${file}`),
        output: { keepNames: true, chunkFileNames: '[name]-[hash].mjs' },
      },
    },
  });
}
