/*
 * Lays out the pop-up that closes the tutorial: a character over a panel with two rewards, three
 * ways in, and a line of terms with a checkbox. The layout is turned into a base class whose
 * fields carry the node names, and the pop-up class wires its taps and toggles through them.
 * Renaming a node therefore means changing that class too.
 */
import { guideSpine } from '@/ui/guides/guideArt';
import {
  button,
  COLORS,
  checkbox,
  column,
  dialogPanel,
  dimmer,
  fullScreen,
  group,
  label,
  picture,
  rays,
  row,
  skeleton,
  slab,
  TONES,
  type Tone,
  tappable,
} from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';

/**
 * Shared with the pop-up class, which shrinks the terms row to this width when a translation runs
 * longer. Here it also places that row: its left edge is at 32 - 470 / 2 = -203, and with
 * `anchor_x: 0` it grows only to the right.
 */
export const TERMS_WIDTH = 470;

const HEIGHT = 860;
const WAY_IN = { w: 520, h: 92, greyWhenDisabled: true };
const SMALL_PRINT = { size: 24, color: COLORS.softInk };

const logo = (provider: string) => `ui/gui/login/texture/${provider}`;
/**
 * Both cards and their children bear the same names, so a lookup by name alone cannot tell them
 * apart.
 */
const reward = (heap: string, tone: Tone, string: string) =>
  slab(
    'Reward',
    { tone, w: 220, h: 190 },
    picture('Heap', { src: `ui/gui/common/texture/icon/${heap}`, size: 132, y: 28, motion: 'bob' }),
    label('Amount', { string, y: -54, w: 190, size: 36, outline: tone }),
  );
/**
 * The blue stands after the spread of `SMALL_PRINT` and so replaces its soft ink; `tappable` makes
 * the label answer taps.
 */
const page = <Name extends string>(name: Name, text: string) =>
  label(name, { ...SMALL_PRINT, text, color: TONES.blue.base, with: tappable({}) });

const layout = fullScreen(
  'GuideTutorialFinishPopUp',
  dimmer(),
  rays('Light', { y: 380, size: 760 }),
  skeleton('Quilla', { src: guideSpine('quilla'), animation: 'idle', y: 424, scale: 1.2 }),
  dialogPanel(
    'panel',
    { y: -140, h: HEIGHT, title: 'translate_271', close: 'closeBtn' },
    row(
      'layoutReward1',
      { y: 244, gap: 28 },
      reward('new-gold-4', 'yellow', '+5,000'),
      reward('new-diamond-2', 'blue', '+20'),
    ),
    label('Caption', { text: 'translate_74', y: 100, w: 560, h: 76, size: 30, color: COLORS.ink }),
    column(
      'loginMc',
      { y: -102, gap: 16 },
      button('facebookBtn', { ...WAY_IN, tone: 'blue', text: 'btn_connect_with_fb', icon: logo('facebook') }),
      button('appleBtn', { ...WAY_IN, tone: 'slate', text: 'btn_connect_with_apple', icon: logo('apple') }),
      button('playBtn', { ...WAY_IN, text: 'btn_play', glyph: 'play', size: 42 }),
    ),
    group(
      'articleMc',
      { y: -336 },
      checkbox('agreeTog', { x: -242, checked: true, turns: 'self' }),
      label('termsIntro', {
        ...SMALL_PRINT,
        text: 'terms_privacy_1',
        x: 32,
        y: 18,
        w: TERMS_WIDTH,
        align: 'left',
        turns: 'self',
      }),
      row(
        'termsAndPrivacy',
        { x: 32 - TERMS_WIDTH / 2, y: -16, anchor_x: 0, h: 48, gap: 6, turns: 'self' },
        page('termsBtn', 'terms_privacy_terms'),
        label('Between', { ...SMALL_PRINT, text: 'terms_privacy_2' }),
        page('privacyBtn', 'terms_privacy_privacy'),
      ),
    ),
  ),
);

export class RelatedGuideTutorialFinishPopUp extends popUpOf(layout) {}
