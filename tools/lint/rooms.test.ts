/*
 * Feeds one-line sources to `faultsOf` under made-up paths, since the path decides which rules
 * apply. The first table holds what must be refused and why, the second what comes close to a
 * fault and must pass.
 */
import { expect, it } from 'vitest';
import { faultsOf } from './rooms';

it.each([
  ['src/ui/a.ts', "import { b } from '@/hall/b';", 'rooms before it'],
  ['src/ui/kit/a.ts', "import {\n  b,\n} from '../../hall/b';", 'rooms before it'],
  ['src/net/a.ts', "export * from '@/ui/b';", 'rooms before it'],
  ['src/net/a.ts', "const b = await import('@/ui/b');", 'rooms before it'],
  ['src/ui/a.ts', "import type { B } from '@/hall/b';", 'rooms before it'],
  ['src/ui/a.ts', "type A = import('@/hall/b').B;", 'rooms before it'],
  ['src/ui/a.ts', "declare module '@/hall/b' {}", 'rooms before it'],
  ['src/hall/a.ts', "import '@standins/server';", 'outside it'],
  ['src/game/rules/a.ts', "import { clock } from '@/engine';", 'stand alone'],
  ['src/hall/a.ts', 'const now = Date.now();', "engine's clock"],
  ['src/hall/a.ts', 'setTimeout(close, 100);', "engine's clock"],
  ['src/hall/a.ts', "label('Words', { string: 'Well done!' })", 'English'],
  ['src/hall/a.ts', "button('okBtn', { text: 'Play now' })", 'English'],
  ['src/hall/a.ts', 'this.waitTxt.string = `Please wait`;', 'English'],
  ['src/hall/a.ts', "veltro.gui.toast('Logged in');", 'English'],
])('refuses in %s: %s', (file, source, reason) => {
  // Exactly one fault: a source that broke a second rule as well would fail here.
  expect(faultsOf(file, source)).toEqual([expect.stringContaining(reason)]);
});

// `model` comes before `ui`, `hall` and `shop` share a level, the dot before `setTimeout` marks it
// as the clock's own, and a test file is passed over before its imports are read.
it.each([
  ['src/ui/a.ts', "declare module '@/model/b' {}"],
  ['src/hall/a.ts', "import { b } from '@/shop/b';"],
  ['src/hall/a.ts', 'clock.setTimeout(close, 100);'],
  ['src/ui/a.test.ts', "import '@standins/server';"],
])('allows in %s: %s', (file, source) => {
  expect(faultsOf(file, source)).toEqual([]);
});
