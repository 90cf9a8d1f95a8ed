/** Makes the game's page ask early for files that every launch needs, but would learn of only one step at a time. */
import type { HtmlTagDescriptor, Plugin } from 'vite';
import { filesIn } from '../assets/files.ts';

/** Nothing can be drawn without these, so they come with the first script. */
const AT_ONCE = [/^code\/title-/, /^code\/baloo-2-latin-\d/, /^bundles\/\w+\/index\.json$/];
/** These come while the engine starts, when the line would be idle. */
const MEANWHILE = [
  /\/(config-config|startup-title|kit-kit)\./,
  /^remote\/skins\/index\./,
  /^code\/(hall|game)-/,
  /\/hall-home\./,
];

function linkTo(file: string): Record<string, string> {
  const link = { href: `./${file}`, crossorigin: '' };
  if (file.endsWith('.js')) return { rel: 'modulepreload', ...link };
  return { rel: 'preload', as: file.endsWith('.woff2') ? 'font' : 'fetch', ...link };
}

/**
 * Runs in the page. Images are only fetched into the cache: the game reads them as blobs, and in Chromium that fails
 * or hangs on a preloaded file that is still arriving.
 */
function askMeanwhile(links: Record<string, string>[], images: string[]): void {
  for (const attributes of links) {
    const link = document.createElement('link');
    for (const [name, value] of Object.entries(attributes)) link.setAttribute(name, value);
    document.head.append(link);
  }
  for (const image of images) {
    fetch(image, { priority: 'low' })
      .then((response) => response.blob())
      .catch(() => {});
  }
}

function tagsFor(files: string[]): HtmlTagDescriptor[] {
  const matching = (patterns: RegExp[]) => patterns.flatMap((pattern) => files.filter((file) => pattern.test(file)));
  const later = matching(MEANWHILE);
  const images = later.filter((file) => file.endsWith('.webp'));
  const links = later
    .filter((file) => !images.includes(file))
    .map((file) => ({ fetchpriority: 'low', ...linkTo(file) }));
  const children = `(${askMeanwhile})(${JSON.stringify(links)}, ${JSON.stringify(images)});`;
  return [
    ...matching(AT_ONCE).map((file) => ({ tag: 'link', attrs: linkTo(file), injectTo: 'head' as const })),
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
