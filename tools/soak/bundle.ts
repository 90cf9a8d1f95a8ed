import { readdirSync } from 'node:fs';
import { bundleForNode } from '../build/bundleForNode';

/** As deep as `src/engine/testing`, which finds the built assets from where it lies. */
export const BUNDLE = `build/soak/${process.pid}`;

/** Bundled, the game starts at once and runs much faster than through the test runner's module loader. */
export async function bundleTrials(): Promise<void> {
  const trials = readdirSync(import.meta.dirname).filter((file) => file.endsWith('.test.ts'));
  await bundleForNode(
    BUNDLE,
    trials.map((file) => `${import.meta.dirname}/${file}`),
  );
}
