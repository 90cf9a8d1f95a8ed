/** How the code is cut into files, and which of them the page asks for at once. */
import type { HtmlTagDescriptor, Plugin } from 'vite';

/**
 * A file holds the modules that match, and whatever they import that no earlier file holds. So a file needs only those
 * before it, and the road to the hall is a handful of requests. What matches nothing is cut screen by screen.
 */
const CHUNKS = {
  // The dice are here for the test handle, which would otherwise make a page wait for the whole game.
  core: /src\/(startup\/launch\/Main|engine\/browser\/startInBrowser|game\/offline\/server\/dice)\.ts$/,
  webgl: /src\/engine\/render\/WebGlPainter\.ts$/,
  title: /src\/(startup\/(loading|login|connection|update\/store)\/|ui\/dialogs\/(CommonPrompt|GeneralDialog))/,
  hall: /src\/hall\/(shell\/|home\/|legacy\/|widgets\/|marquee\/|guides\/GuideController)/,
  game: /src\/game\//,
  modes: /src\/hall\/(modes|guides|recommend)\//,
  shop: /src\/shop\//,
};
const FOR_TESTS = /\.(story|fixture)\.ts$|\/testing\//;

export const chunkGroups = Object.entries(CHUNKS).map(([name, modules]) => ({
  name,
  test: (id: string) => modules.test(id.replaceAll('\\', '/')) && !FOR_TESTS.test(id),
}));

/** What every launch needs, but would learn of only once the first script has run. */
const EARLY_FILES: [file: RegExp, attrs: HtmlTagDescriptor['attrs']][] = [
  [/\/(webgl|title)-.{8}\.js$/, { rel: 'modulepreload' }],
  [/\/baloo-2-latin-\d+-.*\.woff2$/, { rel: 'preload', as: 'font' }],
  [/^bundles\//, { rel: 'preload', as: 'fetch' }],
];
const INDEXES = ['bundles/resources/index.json', 'bundles/res/index.json'];

export const earlyFiles: Plugin = {
  name: 'early-files',
  apply: 'build',
  transformIndexHtml(_html, { bundle = {}, path }) {
    if (path !== '/index.html') return [];
    return EARLY_FILES.flatMap(([pattern, attrs]) =>
      [...Object.keys(bundle), ...INDEXES]
        .filter((file) => pattern.test(file))
        .map((file) => ({ tag: 'link', attrs: { ...attrs, crossorigin: true, href: `./${file}` }, injectTo: 'head' })),
    );
  },
};
