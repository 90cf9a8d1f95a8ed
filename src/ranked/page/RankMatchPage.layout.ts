/*
 * Builds the node tree of the ranked page and turns it into the class that the page's logic
 * extends. Small builders make the parts that repeat (caps, statistics, streak columns), and the
 * constants tie together parts that must line up. Much of what depends on the player starts hidden
 * or with a default, and the page fills it in by node name. The match button holds two faces, one
 * for idle and one for searching, and which of them is active tells the page what a tap means.
 */
import { settlePicture } from '@/game/settlement/look/settlementArt';
import {
  COLORS,
  column,
  fullScreen,
  group,
  kitPicture,
  label,
  picture,
  plate,
  rays,
  row,
  slab,
  TONES,
  tapArea,
  well,
} from '@/ui/kit';
import { CAPS } from '@/ui/ranks/ladder';
import { STREAK_BONUSES } from '@/ui/ranks/streaks';
import { bindingOf } from '@/ui/view/bindingOf';
import { DEFAULT_EMBLEM, rankedPicture } from '../look/rankedArt';
import { scenery } from '../look/shared';
import { HEADER_HEIGHT, header } from './pageHeader.layout';

/**
 * Heights of the number within the emblem. The page picks one for each record it shows, since a
 * legend's number sits high and a dan's sits low.
 */
export const NUMBER_Y = { dan: -95, legend: 78 };
/** The hall's menu, and above it the hours, the match button and the statistics. */
const FOOT = 440;
/**
 * Shared by the tap area and its slab, so that the whole painted button takes the tap.
 */
const MATCH_BUTTON = { w: 420, h: 124 };
const STATISTIC = { w: 216, h: 96 };
/**
 * One tile's width and 12 more from the middle, 228 in all, which brings the bubble above the
 * third tile, the win streak.
 */
const STREAK_X = STATISTIC.w + 12;

/** The caps stand on an arch over the emblem. */
function cap<Index extends 0 | 1 | 2 | 3 | 4>(index: Index) {
  // With five caps this runs from -2 to 2. Index 0 lands at x -156, y -40, turned by 24; index 2
  // stays at the top of the arch, upright; index 4 mirrors index 0.
  const fromMiddle = index - (CAPS - 1) / 2;
  return picture(
    `cap${index}`,
    { src: settlePicture('cap-slot'), size: 72, x: 78 * fromMiddle, y: -10 * fromMiddle ** 2, angle: -12 * fromMiddle },
    picture(`capSub${index}`, { src: settlePicture('cap'), size: 76, active: false }),
  );
}

/**
 * The number is a child of the emblem, so it moves along with the emblem's motion. The default
 * emblem stands there until the page has a record to picture.
 */
const standing = group(
  'Standing',
  { y: -22 },
  rays('Rays', { size: 640, color: COLORS.gold, alpha: 0.4 }),
  picture(
    'Podium',
    { src: rankedPicture('podium'), y: -196 },
    label('danNameTxt', { y: -18, w: 300, size: 38, color: COLORS.gold, outline: 'night' }),
  ),
  tapArea(
    'danSpr',
    { src: DEFAULT_EMBLEM, w: 380, h: 380, zoomScale: 0.97, motion: 'bob' },
    label('danTxt', { outline: 'night', size: 72, y: NUMBER_Y.dan, w: 200 }),
  ),
  group('layoutCap', { y: 204 }, cap(0), cap(1), cap(2), cap(3), cap(4)),
);

const extraInfo = well(
  'extraInfo',
  { x: -270, y: -110, w: 140, h: 116, turns: 'self' },
  row(
    'layoutExtra',
    { y: 24, gap: 4, turns: 'self' },
    picture('Icon', { src: rankedPicture('bonus'), size: 52 }),
    label('extraTxt', { size: 36, color: COLORS.gold }),
  ),
  label('Caption', {
    text: 'ranked_season_bonus',
    y: -28,
    w: 128,
    h: 48,
    size: 21,
    lineHeight: 21,
    color: COLORS.mist,
  }),
);

/**
 * The type parameters keep the literal names, so that the binding offers fields such as
 * totalGameTxt by their own names.
 */
function statistic<Index extends 1 | 2 | 3, Value extends string>(
  index: Index,
  value: Value,
  src: string,
  text: string,
) {
  // The icon reaches from -97 to -39 and the value from -36 to 100, inside a half width of 108.
  // Widening either one makes them overlap.
  return well(
    `layoutData${index}`,
    { ...STATISTIC, turns: 'children' },
    picture('Icon', { src, x: -68, size: 58 }),
    label(value, { x: 32, y: 16, w: 136, size: 38, outline: 'night' }),
    label('Caption', { text, x: 32, y: -24, w: 140, size: 21, color: COLORS.mist }),
  );
}

/**
 * Wins and bonus are finished words and go in as string; text is for language keys.
 */
const streakColumn = ({ wins, bonus }: (typeof STREAK_BONUSES)[number]) =>
  plate(
    'Streak',
    { w: 128, h: 108, radius: 16 },
    picture('Flame', { src: rankedPicture('flame'), x: -28, y: 24, size: 42 }),
    label('Wins', { string: `x${wins}`, x: 22, y: 22, w: 60, size: 30, color: COLORS.ink }),
    picture('Cap', { src: settlePicture('cap'), x: -28, y: -26, size: 40 }),
    label('Bonus', { string: `+${bonus}`, x: 22, y: -26, w: 60, size: 30, color: TONES.orange.base }),
  );

/**
 * The tip is centred at 104 to stay on the screen, so its tail is shifted by the difference, 228 -
 * 104 = 124, to point at the bubble. The whole tip is a tap area because a tap on it closes it.
 */
const streakTip = tapArea(
  'extraWinStreakTip',
  { x: 104, y: 632, w: 464, h: 264, zoomScale: 1, active: false, turns: 'both' },
  picture('Tail', { src: kitPicture('pointer'), x: STREAK_X - 104, y: -138, color: COLORS.paper }),
  plate('Paper', { pin: 'fill', radius: 32, color: COLORS.paper }),
  label('Title', { text: 'translate_156', y: 94, w: 420, size: 26, color: COLORS.ink }),
  row('Table', { y: 10 }, ...STREAK_BONUSES.map(streakColumn)),
  label('Note', { text: 'translate_157', y: -86, w: 420, h: 56, size: 21, color: COLORS.softInk }),
);

/**
 * The outer group only holds the place. The page shows and hides the inner one, which starts
 * hidden because no bonus is known yet.
 */
const streakBubble = group(
  'extraWinStreakNode',
  { x: STREAK_X, y: 456, turns: 'self' },
  group(
    'extraWinStreak',
    { active: false },
    tapArea(
      'extraWinStreakBtn',
      { w: 136, h: 72 },
      group(
        'extraWinStreakImg',
        { turns: 'flip' },
        picture('Tail', { src: kitPicture('pointer'), x: -24, y: -32, color: TONES.orange.lip }),
        slab('Slab', { tone: 'orange', w: 136, h: 56 }),
      ),
      row(
        'layoutExtraWinS',
        { y: 2, gap: 6, turns: 'self' },
        picture('Cap', { src: settlePicture('cap'), size: 38 }),
        label('extraWinStreakTxt', { size: 30, outline: 'orange' }),
      ),
    ),
  ),
);

/**
 * One tap area serves both faces: the tap that starts a search also cancels it. The page reads
 * match.active to tell which is meant, so the two groups must not be active together.
 */
const matchButton = tapArea(
  'matchBtn',
  { ...MATCH_BUTTON, y: 242, feedback: 'vibrate' },
  slab('matchBg', { ...MATCH_BUTTON, tone: 'green' }),
  column(
    'match',
    { y: 5, gap: -6 },
    row(
      'layoutMatch',
      { h: 68, gap: 10, turns: 'self' },
      picture('fee', { src: kitPicture('coin'), size: 58 }),
      label('startTxt', { size: 48, outline: 'green' }),
    ),
    label('freeMatchTxt', { w: 380, size: 24, color: COLORS.cream, outline: 'green' }),
  ),
  group(
    'matching',
    { y: 4, active: false, turns: 'children' },
    picture('light', { src: kitPicture('halo'), fit: 'stretch', w: 460, h: 150, alpha: 0.3, blend: 'add' }),
    picture(
      'Disc',
      { src: kitPicture('disc'), x: -148, size: 84, color: TONES.green.lip },
      picture('wait', { src: kitPicture('spinner'), size: 68 }),
    ),
    label('Words', { text: 'translate_35', x: 46, w: 284, size: 34, outline: 'green' }),
  ),
);

/**
 * The standing fills what header and foot leave free; the page lowers its top further by the
 * height of the fringe. The chest host stays outside pagePanel and comes last, with the full
 * screen to itself.
 */
const layout = fullScreen(
  'RankMatchPage',
  scenery('rmBg', 'arena'),
  group(
    'pagePanel',
    { pin: 'fill' },
    group('standingArea', { w: 720, pin: { top: HEADER_HEIGHT, bottom: FOOT } }, standing, extraInfo),
    column('Top', { w: 720, anchor_y: 1, gap: 0, pin: { top: 0 } }, group('fringeMc'), header()),
    group(
      'Foot',
      { pin: { bottom: 0 } },
      row(
        'layoutData',
        { y: 372, turns: 'self' },
        statistic(1, 'totalGameTxt', rankedPicture('games'), 'ranked_games'),
        statistic(2, 'winRateTxt', rankedPicture('win-rate'), 'ranked_win_rate'),
        statistic(3, 'winStreakTxt', rankedPicture('flame'), 'ranked_win_streak'),
      ),
      matchButton,
      group('tipsLayer', { y: 152 }, label('timeOpenTxt', { w: 640, size: 22, color: COLORS.mist, active: false })),
      streakBubble,
      streakTip,
    ),
  ),
  group('chestHost', { pin: 'fill' }),
);

/**
 * Node names become the fields and tap keys that the page uses, so renaming a node above means
 * renaming it there too.
 */
export class RelatedRankMatchPage extends bindingOf(layout) {}
