/*
 * Puts one text at a time into a holder of 200 by 60 and compares what textDefects reports with
 * the row's expectation. Each row gives a title, the text's graphic, the holder's extra components
 * and a fragment of each expected defect.
 */
import { afterEach, expect, it } from 'vitest';
import { type Fitting, Label, Mask, node, RichText, use } from '@/engine';
import { clearScene, mount } from '@/engine/testing/stage';
import { LanguageData } from '@/framework/language/LanguageData';
import { textDefects } from './inspect';

afterEach(clearScene);

const LONG_WORD = 'Congratulations';
const LONG = 'Roll a six to bring a piece out of its yard';

// Whose words they are decides some rows. "Won by Maximiliana the Magnificent" begins with the
// phrase "Won by" from the language data, so its overflow counts; the bare name matches no phrase
// and may be cut. Likewise a break within "Hippopotamuses" is forgiven, since that text is no
// entry of the language data.
it.each<[string, Fitting, Fitting[], string[]]>([
  ['a rich text that fits', use(RichText, { string: '<b>Six</b>', maxWidth: 200 }), [], []],
  ['a rich text that wraps too often', use(RichText, { string: LONG, maxWidth: 200 }), [], ['does not fit its box']],
  ['a rich text that is too wide', use(RichText, { string: LONG }), [], ['does not fit its box']],
  ['a rich text behind a window', use(RichText, { string: LONG }), [use(Mask)], []],
  ['a label at its smallest', use(Label, { overflow: 'shrink', string: LONG }), [], ['does not fit its box']],
  [
    'a label with a name in it',
    use(Label, { overflow: 'shrink', string: 'Won by Maximiliana the Magnificent' }),
    [],
    ['does not fit its box'],
  ],
  ['a long name', use(Label, { overflow: 'shrink', string: 'Maximiliana <b>the</b> 1st' }), [], []],
  ['small print', use(Label, { fontSize: 20, string: 'x2' }), [], ['is too small to read']],
  ['a small word in a text', use(RichText, { string: 'Six <size=18>x2</size>' }), [], ['is too small to read']],
  [
    'a label with a word that is too long',
    use(Label, { overflow: 'grow', string: LONG_WORD }),
    [],
    ['is broken within'],
  ],
  ['a long word of a player', use(Label, { overflow: 'grow', string: 'Hippopotamuses' }), [], []],
  ['a key', use(Label, { string: 'exit_stay' }), [], ['is a raw language key']],
  ['a place left open', use(Label, { string: 'Won {0}' }), [], ['has an unfilled place']],
])('judges %s', (_, text, onHolder, defects) => {
  // Must be set before the check, which looks up the game's own phrases and whole lines here.
  LanguageData.json = { congratulations: LONG_WORD, guide_six: LONG, champion: 'Won by {0}' };
  mount(node('Holder', { w: 200, h: 60, with: onHolder }, node('Text', { w: 100, h: 30, with: [text] })));
  // The lengths must match too, so an empty list demands no defect at all.
  expect(textDefects()).toEqual(defects.map((defect) => expect.stringContaining(defect)));
});
