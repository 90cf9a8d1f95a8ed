import { build } from 'vite';

/**
 * Bundled, a program of many modules starts at once, and runs faster than through a loader that compiles each.
 * `noExternal` bundles its packages too.
 */
export async function bundleForNode(outDir: string, input: string[], noExternal?: true): Promise<void> {
  await build({
    configFile: false,
    mode: 'test',
    logLevel: 'error',
    publicDir: false,
    resolve: { tsconfigPaths: true },
    ssr: { noExternal },
    build: {
      ssr: true,
      outDir,
      sourcemap: true,
      rolldownOptions: { input, output: { keepNames: true, chunkFileNames: '[name]-[hash].mjs' } },
    },
  });
}
