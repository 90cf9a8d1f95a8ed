/*
 * Checks language switching from the call to what labels, pictures and text lookups then show.
 * Asset loading is replaced by a mock that answers from `packs` after each pack's delay, so a test
 * can make a load slow, absent or, later, successful. Most steps go through `choose`, which starts
 * its switches together and then lets time run.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock, JsonAsset, Label, node, Skeleton, Sprite, typeface, use } from '@/engine';
import { mount, run, takeFaults } from '@/engine/testing/stage';
import { freshServices } from '../testing/services';
import { veltro } from '../veltro';
import { LanguageData } from './LanguageData';
import { LanguageLabel } from './LanguageLabel';
import { LanguageSpine } from './LanguageSpine';
import { LanguageSprite } from './LanguageSprite';

/** Each pack with its loading time in milliseconds. A language without one fails to load. */
let packs: Record<string, { ms: number; ok: string }>;

beforeEach(() => {
  freshServices();
  packs = { en: { ms: 0, ok: 'OK' }, fr: { ms: 200, ok: "D'accord" }, ar: { ms: 50, ok: 'حسنا' } };
  // Texts are asked for by a path such as "language/json/fr", whose last two characters pick the
  // pack. A code without a pack yields null, which the switch takes as missing texts.
  vi.spyOn(veltro.res, 'loadAsync').mockImplementation((async (path: string) => {
    const pack = packs[path.slice(-2)];
    await clock.wait(pack?.ms ?? 0);
    return pack ? new JsonAsset({ ok: pack.ok, blank: '' }) : null;
  }) as typeof veltro.res.loadAsync);
});
afterEach(() => vi.restoreAllMocks());

async function choose(...codes: string[]): Promise<boolean[]> {
  // The switches all start before any is awaited, so several codes overlap. The 0.3 outlasts the
  // slowest pack, which takes 200 ms.
  const switches = codes.map((code) => veltro.language.setLanguage(code));
  await run(0.3);
  return Promise.all(switches);
}

const inForce = () => [veltro.language.current, LanguageData.getLangByID('ok'), typeface.rightToLeft];

test('a switch rewrites labels, those that were out of the scene when they return, and never a disabled one', async () => {
  const labels = [1, 2, 3].map(() =>
    mount(node('label', { with: [use(Label), use(LanguageLabel, { dataID: 'ok' })] })),
  );
  const [shown, pooled, disabled] = labels;
  await choose('EN');
  // Out of the scene, this label is not reached by the switch to "fr". It still counts as shown in
  // "en", and that difference makes it refresh when it is enabled again.
  pooled?.removeFromParent();
  // This one stays in the scene, so the switch does reach it, but `language()` shows nothing while
  // the component is disabled.
  Object.assign(disabled?.getComponent(LanguageLabel) ?? {}, { enabled: false });
  await choose('fr');
  pooled?.setParent(shown ?? null);
  expect(labels.map((label) => label.getComponent(Label)?.string)).toEqual(["D'accord", "D'accord", 'OK']);
});

test('pictures and animations with words come from the folder of the language in force', async () => {
  const sign = mount(node('sign', { with: [use(Sprite), use(LanguageSprite, { dataID: 'sale' })] }));
  const cheer = mount(node('cheer', { with: [use(Skeleton), use(LanguageSpine, { dataID: 'win' })] }));
  await choose('en');
  await choose('ar');
  takeFaults();
  expect(sign.getComponent(Sprite)?.picture).toBe('language/texture/ar/sale');
  expect(cheer.getComponent(Skeleton)?.source).toBe('language/spine/ar/win');
});

test('the language in force is refused within the call', async () => {
  const done = vi.fn();
  await choose('en');
  // Not awaited on purpose: with nothing to load, `setLanguage` reaches `done` before its first
  // suspension, so the call is already recorded on the next line.
  void veltro.language.setLanguage('en', done);
  expect(done.mock.calls).toEqual([[false]]);
});

test('a pack that fails leaves the language as it was, and can be tried again', async () => {
  await choose('en');
  // "ur" is a supported code without a pack here. An unsupported code would be replaced by the
  // default language and test something else.
  expect(await choose('ur')).toEqual([false]);
  expect(inForce()).toEqual(['en', 'OK', false]);
  packs.ur = { ms: 0, ok: 'ٹھیک' };
  expect(await choose('ur')).toEqual([true]);
  expect(inForce()).toEqual(['ur', 'ٹھیک', true]);
});

test('the first switch completes without its texts, and can be tried again', async () => {
  // No language is chosen beforehand, because with one in force the missing pack would make this
  // switch fail. Asking for "es" again then gets past the check for the current language only
  // because `textsMissing` is set.
  expect(await choose('es')).toEqual([true]);
  expect(inForce()).toEqual(['es', 'ok', false]);
  packs.es = { ms: 0, ok: 'Vale' };
  await choose('es');
  expect(inForce()).toEqual(['es', 'Vale', false]);
});

test.each([
  { asked: ['fr', 'ar'], ends: ['ar', 'حسنا', true] },
  { asked: ['ar', 'fr'], ends: ['fr', "D'accord", false] },
  { asked: ['ar', 'en'], ends: ['en', 'OK', false] },
])('of the overlapping switches $asked, the last one counts', async ({ asked, ends }) => {
  await choose('en');
  // With "fr" then "ar", the later switch finishes first, at 50 ms, and the "fr" pack is dropped
  // when it arrives at 200 ms. With "ar" then "en", the second call loads nothing, yet it still
  // takes a new turn number and so cancels "ar".
  const [first] = await choose(...asked);
  expect(first).toBe(false);
  expect(inForce()).toEqual(ends);
});

test('a text comes from the pack, else from the table, else it is the key', async () => {
  // `getLangByID` can be passed without its class because it names `LanguageData` and does not use
  // `this`.
  const texts = () => ['blank', 'role_level_up', 'constructor'].map(LanguageData.getLangByID);
  await choose('en');
  expect(texts()).toEqual(['blank', 'Upgrade', 'constructor']);
  // A row found in the table ends the lookup even if it lacks the language in force, so
  // "role_level_up" does not come back as its key.
  await choose('ar');
  expect(texts()).toEqual(['blank', '', 'constructor']);
});
