import { build, type Rolldown } from 'vite';
import { expect, test } from 'vitest';
import { PROJECT_ROOT } from '../assets/files';

const FOR_DEVELOPERS = /^(standins|tools|e2e)\/|\/testing\/|\.(story|fixture|test)\.ts$|\/developerKey\.ts$/;

test('the build that ships holds no stand-in, gallery, test handle or developer key', {
  timeout: 300_000,
}, async () => {
  const built = await build({ root: PROJECT_ROOT, mode: 'production', logLevel: 'error', build: { write: false } });
  const { output } = built as Rolldown.RolldownOutput;
  const chunks = output.filter((file) => file.type === 'chunk');
  const sources = chunks
    .flatMap(({ modules }) => Object.entries(modules))
    .flatMap(([id, { renderedLength }]) => (renderedLength > 0 ? [id.slice(PROJECT_ROOT.length + 1)] : []));

  expect(sources).toContain('src/hall/home/HomePageReflex.ts');
  expect(sources.filter((source) => FOR_DEVELOPERS.test(source))).toEqual([]);
  expect(output.map(({ fileName }) => fileName).filter((name) => name.endsWith('.html'))).toEqual(['index.html']);
  // Through this, a page could be pointed at another server.
  expect(chunks.filter(({ code }) => code.includes('ludoSettings')).map(({ name }) => name)).toEqual([]);
});
