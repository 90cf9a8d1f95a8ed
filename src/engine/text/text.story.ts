/*
 * Builds two gallery scenes once, when the module loads, and the stories at the end only pass them
 * to the stage. The first shows one sentence in several scripts and directions, the second shows
 * labels in boxes above two sheets of markup. Positions come from list indexes, so adding or
 * reordering entries moves what follows.
 */
import type { Stories } from '@tools/gallery/story';
import {
  COLORS,
  group,
  kitPicture,
  type LabelOptions,
  label,
  plate,
  richText,
  slab,
  TONES,
  type Tone,
  well,
} from '@/ui/kit';
import { escapeMarkup } from './markup';

const GREETINGS: ReadonlyArray<[Tone, string]> = [
  ['green', 'Omar won 1,400 coins! 🎲'],
  ['orange', 'فاز Omar بـ 1,400 عملة!'],
  ['blue', 'Omar ने 1,400 सिक्के जीते, हार्दिक बधाई'],
  ['pink', 'واہ! Omar نے 1,400 سکے جیتے ہیں'],
  ['red', 'Omar memenangkan 1.400 koin!'],
  ['violet', 'Omar ১,৪০০ কয়েন জিতেছেন, শুভেচ্ছা'],
  ['yellow', '¡Omar ganó 1400 monedas!'],
  ['slate', 'Ça y est, Omar a gagné 1 400 pièces'],
];

/**
 * Rows are 140 apart and 120 high, which leaves gaps of 20: the eight greetings run from y 490
 * down to -490.
 */
const languages = group(
  'Languages',
  {},
  ...GREETINGS.map(([tone, string], index) =>
    slab(
      tone,
      { tone, w: 672, h: 120, y: 490 - index * 140 },
      label('Greeting', { string, size: 40, w: 620, y: 4, outline: tone }),
    ),
  ),
);

const RULE = 'Roll a six to bring a piece out of its yard';
/**
 * Even indexes go to the left column and odd ones to the right, so index 5 lands at x 174, y 222.
 * A size given here replaces the common 36.
 */
const BOXES: readonly LabelOptions[] = [
  { string: 'Quick Play', w: 290, h: 90 },
  { string: RULE, w: 290, h: 90 },
  { string: 'Race of champions', w: 290 },
  { string: 'Alexandria the Unbeatable', w: 290, overflow: 'clamp' },
  { string: 'Top left', w: 290, h: 90, align: 'left', verticalAlign: 'top', weight: 'regular' },
  { string: '$9.99', w: 290, h: 90, align: 'right', verticalAlign: 'bottom', strike: true },
  { string: '+1,400 x4', font: 'ludoyellow', size: 56 },
  { string: '-500', font: 'ludored', size: 56 },
];

/**
 * The numeric key becomes the string "7", which is what the tag's src is looked up by.
 */
const coin = { 7: kitPicture('coin') };
/**
 * The text goes in unescaped, so markup within it would take effect.
 */
const gain = (text: string) => `<color=${TONES.green.base}><b>${text}</b></color>`;
const MARKUP = [
  `${escapeMarkup('<Mira & Co>')} won <img src='7'/> ${gain('1,400')} in <size=40><color=#FFFFFF><outline color=${TONES.orange.lip} width=4><b>Gold Rush</b></outline></color></size><br/>Was <s>$9.99</s>, now free`,
  `فاز <b>Big Omar</b> بـ ${gain('500')} <img src='7'/> في مباراة اليوم، فهل تستطيع أن تتفوق عليه في الجولة القادمة؟`,
];

const fitting = group(
  'Fitting',
  {},
  ...BOXES.map((options, index) =>
    well(
      'Box',
      { w: 324, h: 120, x: index % 2 ? 174 : -174, y: 510 - Math.floor(index / 2) * 144 },
      label('Text', { size: 36, ...options }),
    ),
  ),
  ...MARKUP.map((string, index) =>
    plate(
      'Paper',
      { w: 672, h: 210, y: -135 - index * 234, color: COLORS.paper },
      richText('Markup', {
        string,
        size: 32,
        lineHeight: 46,
        maxWidth: 610,
        color: COLORS.ink,
        weight: 'regular',
        align: index ? 'right' : 'left',
        pictures: coin,
      }),
    ),
  ),
);

export default {
  languages: (stage) => stage.show(languages),
  fitting: (stage) => stage.show(fitting),
} satisfies Stories;
