import { readFileSync } from 'node:fs';
import { defineConfig, type Plugin } from 'vite';
import { chunkGroups } from './tools/build/chunks.ts';
import { codeList } from './tools/build/codeList.ts';
import { earlyFiles } from './tools/build/earlyFiles.ts';

const ASSETS = 'build/assets';
const GAME_PAGE = 'index.html';
const DEVELOPMENT_PAGES = ['phone.html', 'gallery.html'];
/** The builds of the game's page alone: the one that ships, and its twin with the test handle. */
const FOLDERS: Record<string, string> = { production: 'dist', bench: 'build/bench' };

/** The game's page and the simulated phone's show the same picture until the game has one. */
const splash: Plugin = {
  name: 'splash',
  transformIndexHtml: (html) => html.replace('<!-- splash -->', () => readFileSync('src/startup/splash.html', 'utf8')),
};

/** Gives every page `window.ludo`. It comes last, since a simulated phone must be in place before any game code. */
const testHandle: Plugin = {
  name: 'test-handle',
  transformIndexHtml: {
    order: 'pre',
    handler: () => [{ tag: 'script', attrs: { type: 'module', src: '/tools/handle/install.ts' }, injectTo: 'body' }],
  },
};

export default defineConfig(({ mode }) => {
  const ships = mode === 'production';
  return {
    base: './',
    appType: 'mpa',
    cacheDir: '.cache/vite',
    envPrefix: 'LUDO_',
    publicDir: ASSETS,
    resolve: { tsconfigPaths: true },
    plugins: [splash, earlyFiles(ASSETS), codeList, !ships && testHandle],
    server: { watch: { ignored: ['**/.cache/**', '**/.data/**', '**/dist/**', '**/build/!(assets)/**'] } },
    build: {
      outDir: FOLDERS[mode] ?? 'build/site',
      assetsDir: 'code',
      target: 'es2023',
      chunkSizeWarningLimit: 1000,
      reportCompressedSize: false,
      rolldownOptions: {
        input: mode in FOLDERS ? [GAME_PAGE] : [GAME_PAGE, ...DEVELOPMENT_PAGES],
        // Views and event handlers are found by their class's name.
        output: { keepNames: true, codeSplitting: { groups: chunkGroups } },
      },
    },
  };
});
