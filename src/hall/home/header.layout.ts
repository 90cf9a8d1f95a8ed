/** The upper half of the home page: balances, the player, the marquee and the entries of the daily features. */
import type { Fitting } from '@/engine';
import type { VMPath } from '@/framework/vm/VM';
import { bindState } from '@/framework/vm/VMState';
import type { RedMarks } from '@/model/redDots/records';
import { hallPicture, hallSkeleton } from '@/ui/hall/hallArt';
import { playerCard, topBar } from '@/ui/hall/pageTop.layout';
import {
  type Children,
  COLORS,
  column,
  glyph,
  group,
  kitPicture,
  label,
  picture,
  plate,
  redDot,
  row,
  skeleton,
  tapArea,
  well,
} from '@/ui/kit';
import { lampTrack } from '@/ui/marquee/HorseRaceLamp.layout';

/**
 * Below this level the leaderboard icon is grey. The tap handler in homeControls reads that grey
 * rather than the level, so this one number settles both the look and the refusal.
 */
const LEADERBOARD_LEVEL = 3;
/**
 * The size of each entry's tap area, from which the row, the side column and the header's offsets
 * are reckoned.
 */
const ENTRY = { w: 106, h: 108 };
const ICON = { y: 14, size: 72 };
/** The longest name there, "LEADERBOARD", ends at the screen's margin. */
const LAST = { x: 272, caption: 128 };

/**
 * Starts hidden and is left to the state at the given path. The offset puts it at the upper right
 * of an entry, whose corner is at 53, 54.
 */
const dot = <Name extends string>(name: Name, path: VMPath) =>
  redDot(name, { x: 30, y: 44, active: false, with: [bindState(path)] });
/**
 * Accepts only names known to RedMarks, so a misspelt mark fails to compile instead of staying
 * dark.
 */
const markOf = (name: keyof RedMarks) => dot('Dot', `REDPOINT.${name}.remainTimes`);

/**
 * Shares the icon's height, so the two stay concentric when ICON.y changes.
 */
const socket = () => picture('Socket', { src: hallPicture('socket'), y: ICON.y });
const icon = <Name extends string>(name: Name, art: string, ...fittings: Fitting[]) =>
  picture(name, { src: hallPicture(`entry-${art}`), ...ICON, with: fittings });
/** A long name takes a second line, since smaller type cannot be read. */
const caption = (text: string, w = ENTRY.w + 4) =>
  label('Caption', { text, y: -42, w, h: 48, size: 21, lineHeight: 22, outline: 'night' });

/** An icon over its name, all of it one button. */
function entryButton<Name extends string, More extends Children>(name: Name, art: string, text: string, ...more: More) {
  // The extra parts come after the socket, icon and caption, so marks and locks follow the picture
  // they belong to.
  return tapArea(name, ENTRY, socket(), icon('Icon', art), caption(text), ...more);
}

/**
 * Three entries beside the player's card. Each has its own x instead of a place in a row: with a
 * width of 106 they cover 5 to 111, 111 to 217 and 219 to 325, so a wider entry would overlap its
 * neighbour's tap area. The chest's bubble is a sibling of its button, not a child, and so takes
 * its own taps. The constant tuple keeps every name in the type when header spreads it.
 */
const standings = (y: number) =>
  [
    group(
      'vipNd',
      { x: 58, y, turns: 'self' },
      entryButton(
        'vipBtn',
        'vip',
        'translate_91',
        picture('mask', { src: kitPicture('disc'), y: ICON.y, size: 80, color: COLORS.well, alpha: 0.3 }),
        plate(
          'labLock',
          { x: 28, y: -10, w: 32, h: 32, radius: 16, color: COLORS.well },
          glyph('Lock', 'lock', { size: 22 }),
        ),
        markOf('vipRedPoint'),
      ),
    ),
    group(
      'rankNd',
      { x: LAST.x, y, turns: 'self' },
      tapArea(
        'rankBtn',
        ENTRY,
        socket(),
        icon(
          'rankBtnSpr',
          'rank',
          bindState('USER.level', (level) => Number(level) < LEADERBOARD_LEVEL, 'grey'),
        ),
        caption('module_leadboard', LAST.caption),
      ),
    ),
    group(
      'chestNd',
      { x: 164, y, turns: 'self' },
      entryButton('chestBtn', 'chest', 'translate_355', markOf('chestRedPoint')),
      plate(
        'chestStateQipao',
        { y: -84, w: 200, h: 48, color: COLORS.paper, active: false },
        picture('Tail', { src: kitPicture('pointer'), y: 30, angle: 180, color: COLORS.paper }),
        label('chestStateTxt', { w: 180, size: 22, color: COLORS.ink }),
      ),
    ),
  ] as const;

/**
 * Anchored at its left edge, so it grows to the right from -334. Five entries and four gaps take 5
 * × 106 + 4 × 4 = 546 and end at 212, just short of the side column, which begins at 272 - 53 =
 * 219; a sixth entry would run into it. dailyMatch is itself the tap area, with no group around
 * it, and starts hidden until PopUpChain has learnt whether there is a task.
 */
const dailyEntries = (y: number) =>
  row(
    'activityLeft',
    { x: -334, y, anchor_x: 0, h: ENTRY.h, gap: 4, turns: 'self' },
    group('watchAd', ENTRY, entryButton('watchAdBtn', 'ad', 'home_watch_ad', markOf('adRedPoint'))),
    group('invite', ENTRY, entryButton('inviteBtn', 'invite', 'translate_79')),
    group('signEntry', ENTRY, entryButton('signBtn', 'sign', 'module_sign_in', dot('signRed', 'RED.signRedPoint'))),
    group(
      'taskNode',
      ENTRY,
      entryButton('taskBtn', 'task', 'translate_381', dot('taskRed', 'REDPOINT.dailyTaskRedPoint.remainTimes')),
    ),
    tapArea(
      'dailyMatch',
      { ...ENTRY, active: false },
      socket(),
      icon('Icon', 'dice'),
      caption('translate_587'),
      markOf('dailyMatchTaskRedPoint'),
    ),
  );

/**
 * The anchor is the top edge, so the column hangs from the given height. The header passes -332 +
 * 54 = -278, level with the top of the daily row. Three entries and two gaps take 352 and reach
 * down to -630, well past the header's 388. The clock, the online chest's dot and the hint start
 * hidden and have no binding here, so other code must switch them.
 */
const sideEntries = (top: number) =>
  column(
    'activityRight',
    { x: LAST.x, y: top, anchor_y: 1, w: ENTRY.w, gap: 14, turns: 'self' },
    group(
      'onlineChestNd',
      ENTRY,
      entryButton(
        'onLineChestBtn',
        'online',
        'translate_138',
        well(
          'onLineClock',
          { y: 0, w: 96, h: 26, radius: 12, alpha: 0.9, active: false },
          label('onLineClockTxt', { w: 90, size: 21, color: COLORS.gold }),
        ),
        redDot('onlineChestRedPoint', { x: 30, y: 44, active: false }),
      ),
      skeleton('onLineGuide', {
        src: hallSkeleton('tap-hint'),
        animation: 'tap',
        x: 8,
        y: 34,
        scale: 0.55,
        active: false,
      }),
    ),
    group('luckySevenNd', ENTRY, entryButton('luckySevenBtn', 'lucky', 'translate_571')),
    group('giftGradeNd', ENTRY, entryButton('giftGradeBtn', 'packs', 'translate_185', markOf('levelPackRedPoint'))),
  );

/** Down to the foot of the row of entries. The column at the side hangs on below it. */
export const HEADER_HEIGHT = 388;

/** Its children are placed from its top edge. */
export const header = () =>
  group(
    'Header',
    { w: 720, h: HEADER_HEIGHT, anchor_y: 1 },
    topBar(-50),
    playerCard(-152),
    group('lampNode', { y: -244 }, lampTrack()),
    dailyEntries(-332),
    sideEntries(-332 + ENTRY.h / 2),
    ...standings(-156),
  );
