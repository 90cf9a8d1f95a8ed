/*
 * Runs `spareFaults` on a small game held in memory, to which each case adds modules or a list.
 * Both directions are covered: an idle module that is not listed, and a listed one that is not
 * idle.
 */
import { expect, it } from 'vitest';
import { spareFaults } from './spare';

const CODE = 'export const a = 1;';
/**
 * The launch script reaches `engine/a` through the index, and the prefabs reach `View` by a lazy
 * import. `View` names `b` for its type alone, which does not make `b` run.
 */
const GAME = {
  'src/startup/launch.ts': "import '@/engine';",
  'src/engine/index.ts': "export * from './a';",
  'src/engine/a.ts': CODE,
  'src/hall/prefabs.ts': "export default { 'ui/a': () => import('./View') };",
  'src/hall/View.ts': "import type { B } from './b';\n\nexport class View {}",
};

it.each([
  ['a module that only its test and a type need', { 'src/hall/b.ts': CODE, 'src/hall/b.test.ts': "import './b';" }],
  ['one that only such a module needs', { 'src/hall/b.ts': `import './c';\n${CODE}`, 'src/hall/c.ts': CODE }],
])('wants %s to be listed', (_, idle) => {
  const modules = ['hall/b', 'hall/c'].filter((module) => `src/${module}.ts` in idle);
  const faults = modules.map((module) => expect.stringContaining(`src/${module}.ts: the game never runs it`));
  // Unlisted, each idle module is a fault; listed, none is.
  expect([spareFaults({ ...GAME, ...idle }, []), spareFaults({ ...GAME, ...idle }, modules)]).toEqual([faults, []]);
});

it('asks nothing of a module that holds only types', () => {
  const types = "import type { B } from './b';\n\ndeclare module '@/model/b' {\n  interface A extends B {}\n}";
  expect(spareFaults({ ...GAME, 'src/hall/payloads.ts': types }, [])).toEqual([]);
});

it('refuses a listed module that the game uses by now, or that has gone', () => {
  const faults = ['engine/a', 'hall/View', 'gone'].map((module) => expect.stringContaining(`src/${module}.ts is gone`));
  expect(spareFaults(GAME, ['engine/a', 'hall/View', 'gone'])).toEqual(faults);
});
