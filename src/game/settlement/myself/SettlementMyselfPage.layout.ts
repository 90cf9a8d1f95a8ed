/*
 * Builds the node tree of a result's first page and turns it into a base class with typed fields.
 * `pageFrame` supplies the crest, ribbon and paper, and this code fills the paper from top to
 * bottom with prizes, rank, four goals and the buttons. Texts, flags and visibility that depend on
 * the match are left open for `SettlementMyselfPageReflex`, which reaches the nodes by the names
 * given here, so renaming one breaks that class.
 */
import {
  type Children,
  COLORS,
  column,
  group,
  iconButton,
  kitPicture,
  label,
  paragraph,
  picture,
  plate,
  prefab,
  progressBar,
  row,
  TONES,
  type Tone,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { danIcons, danPoints, starSlots } from '../look/dan';
import { FOOTER, HEAD, PAGE, pageFrame, ROW, timedButton } from '../look/frame';
import { settlePicture } from '../look/settlementArt';
import type { PageParams } from '../outcome';
import { summaryCard } from './summaryCard.layout';

/**
 * The goals begin 84 + 104 + 118 = 306 below the top and take 4 × 84 + 3 × 8 = 360. That leaves
 * 184, and the paper stops 178 above the bottom, so a fifth goal needs a taller page.
 */
const HEIGHT = 850;
const PRIZE_HEIGHT = 104;
/**
 * The page also narrows `autoNode` to this when rank points are shown: 300 + 144 + 144 = 588 fits
 * the row's 612, and 300 + 300 + 144 would not.
 */
export const SMALL_PRIZE_WIDTH = 144;
const BAR_WIDTH = 500;

const smallPrize = <Name extends string, Amount extends string>(name: Name, amount: Amount, src: string) =>
  plate(
    name,
    { w: SMALL_PRIZE_WIDTH, h: PRIZE_HEIGHT },
    picture('Icon', { src, size: 52, y: 20 }),
    label(amount, { size: 30, color: COLORS.ink, y: -26, w: 124 }),
  );

/**
 * Spans -206 to 54, and the figures at the right of a goal begin at 58, so widening either makes
 * them overlap. Without `text` the page has to write it, as it does for `levelTxt`.
 */
const caption = <Name extends string>(name: Name, text?: string) =>
  label(name, { text, size: 26, color: COLORS.ink, align: 'left', x: -76, y: 20, w: 260 });

/** A goal: its picture and caption, then how far along the player is. */
const goal = <Name extends string, Bar extends string, Inner extends Children>(
  name: Name,
  bar: Bar,
  tone: Tone,
  ...children: Inner
) =>
  group(
    name,
    { w: ROW.w, h: 84, turns: 'children' },
    ...children,
    label(`${bar}Txt` as const, { size: 24, color: COLORS.softInk, align: 'right', x: 174, y: 20, w: 232 }),
    progressBar(bar, { w: BAR_WIDTH, h: 26, x: 42, y: -16, tone, onPaper: true }),
  );

/**
 * The three career flags come without `src`, because their picture depends on the stage reached
 * and is loaded at run time.
 */
const flag = <Name extends string>(name: Name, src?: string) => picture(name, { src, size: 80, x: -260 });

/**
 * A goal names its figures after its bar, so `progressExp` also yields `progressExpTxt`.
 */
const layout = prefab(
  'SettlementMyselfPage',
  PAGE,
  pageFrame(
    HEIGHT,
    row(
      'rewards',
      { h: PRIZE_HEIGHT, pin: { top: HEAD }, turns: 'self' },
      plate(
        'goldNode',
        { w: 300, h: PRIZE_HEIGHT, color: COLORS.cream, turns: 'children' },
        picture('goldIconSpr', { src: kitPicture('coin'), size: 76, x: -100, motion: 'sway' }),
        label('goldTxt', { font: 'ludoyellow', size: 56, x: 40, w: 196 }),
      ),
      smallPrize('expNode', 'expChangeTxt', 'ui/gui/common/texture/props/icon-prop-exp'),
      plate(
        'autoNode',
        { w: 300, h: PRIZE_HEIGHT, active: false },
        paragraph('AutoNote', {
          text: 'trust_note_content',
          size: 22,
          lineHeight: 22,
          pin: { top: 6, right: 6, bottom: 10, left: 6 },
        }),
      ),
      smallPrize('rankPointNode', 'rankPointTxt', settlePicture('star')),
    ),
    plate(
      'danInfo',
      { w: ROW.w, h: 88, pin: { top: HEAD + PRIZE_HEIGHT + 14 }, turns: 'children' },
      danIcons(96, { x: -250 }),
      label('danTxt', { size: 34, color: COLORS.ink, align: 'left', x: -68, w: 252 }),
      starSlots('starSlots', 44, 70),
      ...danPoints(44, { x: 70 }),
    ),
    column(
      'goals',
      { gap: 8, anchor_y: 1, y: HEIGHT / 2 - HEAD - PRIZE_HEIGHT - 118 },
      goal('NodeLevel', 'progressExp', 'blue', flag('Badge', settlePicture('level')), caption('levelTxt')),
      goal(
        'NodeTotalEarning',
        'progressEarning',
        'yellow',
        flag('totalEarningSpr'),
        caption('Caption', 'translate_406'),
      ),
      goal('NodeKillCount', 'progressKillCount', 'red', flag('killCountSpr'), caption('killCountTxt', 'translate_407')),
      goal('NodeWinGames', 'progressWinGames', 'green', flag('winGamesSpr'), caption('winGamesTxt', 'translate_408')),
    ),
    group(
      'Bottom',
      FOOTER,
      iconButton('shareBtn', 'share', { tone: 'blue', w: 92, h: 92, x: -260, turns: 'self' }),
      plate(
        'shareBubble',
        { w: 140, h: 48, x: -306, y: 76, anchor_x: 0, color: TONES.blue.base, turns: 'self' },
        row('shareLayout', { x: 70, turns: 'self' }, label('rewardTxt', { size: 24 })),
      ),
      timedButton('nextBtn', { text: 'translate_405', word: 'nextTxt', count: 'timeTxt', w: 360 }),
    ),
  ),
  summaryCard,
);

export class RelatedSettlementMyselfPage extends bindingOf(layout)<PageParams> {}
