/*
 * Builds the production site in memory once, then checks what came out of it. The build runs in
 * the hook and leaves its chunks and assets in a shared variable, which both tests only read. One
 * test looks at which modules, pages and strings ended up in the bundle, the other at how the
 * page's HTML names its images.
 */
import { build, type Rolldown } from 'vite';
import { beforeAll, expect, test } from 'vitest';
import { PROJECT_ROOT } from '../assets/files';

const FOR_DEVELOPERS = /^(standins|tools|e2e)\/|\/testing\/|\.(story|fixture|test)\.ts$|\/developerKey\.ts$/;

let output: Rolldown.RolldownOutput['output'];

beforeAll(async () => {
  const built = await build({ root: PROJECT_ROOT, mode: 'production', logLevel: 'error', build: { write: false } });
  ({ output } = built as Rolldown.RolldownOutput);
}, 300_000);

test('the build that ships holds no stand-in, gallery, test handle or developer key', () => {
  const chunks = output.filter((file) => file.type === 'chunk');
  // A module whose code was wholly dropped can still be listed with a rendered length of 0, so
  // only those that left code count.
  const sources = chunks
    .flatMap(({ modules }) => Object.entries(modules))
    .flatMap(([id, { renderedLength }]) => (renderedLength > 0 ? [id.slice(PROJECT_ROOT.length + 1)] : []));

  // Proves that the paths have the expected form; without it, the empty list below could pass by
  // matching nothing.
  expect(sources).toContain('src/hall/home/HomePageReflex.ts');
  expect(sources.filter((source) => FOR_DEVELOPERS.test(source))).toEqual([]);
  expect(output.map(({ fileName }) => fileName).filter((name) => name.endsWith('.html'))).toEqual(['index.html']);
  // Through this, a page could be pointed at another server.
  expect(chunks.filter(({ code }) => code.includes('ludoSettings')).map(({ name }) => name)).toEqual([]);
});

test("the page asks early for images, but not by preload links, which would fail the game's own reading of them", () => {
  const page = output.find(({ fileName }) => fileName === 'index.html');
  const html = page?.type === 'asset' ? String(page.source) : '';
  expect(html).toMatch(/kit-kit\.[^"]*\.webp"/);
  expect(html).not.toMatch(/href\W+[^"]*\.webp"/);
});
