/*
 * Feeds doorFaults made-up sources, as a map from path to text, and checks which imports it
 * refuses. Three features with one door each serve most cases.
 */
import { expect, it } from 'vitest';
import { doorFaults, type Sources } from './doors';

const DOORS = { game: ['door'], shop: ['door'], social: ['door'] };
/**
 * Empty files stand behind the listed doors, or each case would also report doors that do not
 * exist.
 */
const BEHIND_THEM = { 'src/game/door.ts': '', 'src/shop/door.ts': '', 'src/social/door.ts': '' };
const faultsWith = (sources: Sources) => doorFaults({ ...BEHIND_THEM, ...sources }, DOORS);
const enters = (feature: string) => `import { a } from '@/${feature}/door';`;

// The last row names a module called door, yet DOORS has no entry for hall, so it is refused as
// well.
it.each([
  "import { b } from '@/shop/inner';",
  "import type { B } from '@/shop/inner';",
  "import {\n  b,\n} from '../shop/inner';",
  "export * from '@/shop/inner';",
  "const b = await import('@/shop/inner');",
  "type B = import('@/shop/inner').B;",
  "import '@/hall/door';",
])('refuses a way in that is no door: %s', (source) => {
  expect(faultsWith({ 'src/game/a.ts': source })).toEqual([expect.stringContaining('does not list')]);
});

// Allowed in turn: a listed door, a module of the same feature, a target under ui, an importer
// under startup, and a story.
it.each([
  ['src/game/a.ts', enters('shop')],
  ['src/social/chat/a.ts', "import { b } from '../friends/inner';"],
  ['src/game/a.ts', "import { b } from '@/ui/hall/inner';"],
  ['src/startup/a.ts', "import { b } from '@/shop/inner';"],
  ['src/game/a.story.ts', "import { b } from '@/shop/inner';"],
])('allows in %s: %s', (file, source) => {
  expect(faultsWith({ [file]: source })).toEqual([]);
});

it('refuses features that import each other, also by way of a third', () => {
  // Game leads to shop and shop to social. A shortcut from game to social closes no ring; an
  // import back to game does.
  const oneWay = { 'src/game/a.ts': enters('shop'), 'src/shop/a.ts': enters('social') };
  expect(faultsWith({ ...oneWay, 'src/game/b.ts': enters('social') })).toEqual([]);
  expect(faultsWith({ ...oneWay, 'src/shop/b.ts': enters('game') })).toEqual([
    'features import each other: src/game/a.ts imports shop/door, and src/shop/b.ts imports game/door',
  ]);
  expect(faultsWith({ ...oneWay, 'src/social/a.ts': enters('game') })).toEqual([expect.stringContaining('each other')]);
});

it('refuses a door with nothing behind it', () => {
  // With no sources there are no imports to judge, so the missing src/shop/gone.ts is the sole
  // fault.
  expect(doorFaults({}, { shop: ['gone'] })).toEqual([expect.stringContaining('does not exist')]);
});
