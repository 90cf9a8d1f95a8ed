/*
 * Shows that text without a language key is translated by matching its words against the phrases,
 * and measured in each language asked for.
 */
import { expect, it } from 'vitest';
import { Label, node, use } from '@/engine';
import { mount } from '@/engine/testing/stage';
import { startUi } from '@/ui/testing/startUi';
import { defectsInLanguages } from './furtherLanguages';

it('puts what code has written into each language, and finds where it no longer fits', async () => {
  await startUi();
  const written = ['Entry: 500', '2 Players', 'Day 3', 'Omar', 'Friend requests: 1'];
  const texts = written.map((string) =>
    mount(node('Text', { w: 220, h: 20, with: [use(Label, { string, overflow: 'shrink', wrap: false })] })),
  );
  // Only the Spanish friend requests outgrow the 220 by 20 box; the French texts all fit.
  expect(await defectsInLanguages(['fr', 'es'])).toEqual([
    expect.stringMatching(/^in "es", "Solicitudes de amistad: 1" does not fit its box/),
  ]);
  // The labels keep the last language's words, and a name that is no phrase, such as Omar, stays
  // as it is.
  expect(texts.map((text) => text.getComponent(Label)?.string)).toEqual([
    'Entrada: 500',
    '2 jugadores',
    'Día 3',
    'Omar',
    'Solicitudes de amistad: 1',
  ]);
});
