/** Makes the game's page ask early for files that every launch needs, but would learn of only one step at a time. */
import type { HtmlTagDescriptor, Plugin } from 'vite';
import { filesIn } from '../assets/files.ts';

/** Nothing can be drawn without these, so they come with the first script. */
const AT_ONCE: [file: RegExp, attrs: HtmlTagDescriptor['attrs']][] = [
  [/^code\/(webgl|title)-/, { rel: 'modulepreload' }],
  [/^code\/baloo-2-latin-\d/, { rel: 'preload', as: 'font' }],
  [/^bundles\/\w+\/index\.json$/, { rel: 'preload', as: 'fetch' }],
];
/** These go into the browser's cache while the engine starts, when the line would be idle. */
const MEANWHILE = [/\/(config-config|startup-title|kit-kit)\./, /^code\/(hall|game)-/, /\/hall-home\./];

function tagsFor(files: string[]): HtmlTagDescriptor[] {
  const matching = (pattern: RegExp) => files.filter((file) => pattern.test(file)).map((file) => `./${file}`);
  const links = AT_ONCE.flatMap(([pattern, attrs]) =>
    matching(pattern).map((href) => ({ tag: 'link', attrs: { ...attrs, crossorigin: true, href } })),
  );
  const list = JSON.stringify(MEANWHILE.flatMap(matching));
  const children = `for (const file of ${list}) fetch(file, { priority: 'low' }).then((it) => it.blob()).catch(() => {});`;
  return [
    ...links.map((link) => ({ ...link, injectTo: 'head' as const })),
    { tag: 'script', attrs: { type: 'module' }, children, injectTo: 'body' },
  ];
}

export function earlyFiles(assetsFolder: string): Plugin {
  return {
    name: 'early-files',
    apply: 'build',
    transformIndexHtml: (_html, { bundle = {}, path }) =>
      path === '/index.html' ? tagsFor([...Object.keys(bundle), ...filesIn(assetsFolder, '')]) : [],
  };
}
