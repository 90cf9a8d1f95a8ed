/*
 * Lays out the weekly boards' screen: a header with the podium and its scores, a bar with clock
 * and tabs, and two lists that share one place. Each list has its own empty-state text and its own
 * bar for the player at the bottom. The global list starts in view with its tab checked, while the
 * friends list starts aside. Order matters among the panel's children, as later ones are drawn
 * over earlier ones.
 */
import { Widget } from '@/engine';
import {
  ACROSS,
  backdrop,
  button,
  COLORS,
  embed,
  emptyState,
  fullScreen,
  glyph,
  group,
  iconButton,
  label,
  MARGIN,
  picture,
  plate,
  TONES,
  tab,
  tabBar,
  use,
} from '@/ui/kit';
import { virtualList } from '@/ui/lists/builders';
import type { ItemPrefab } from '@/ui/lists/itemSource';
import { bindingOf } from '@/ui/view/bindingOf';
import { ABOVE_HEADER, boardPicture, HEADER, PODIUM_SEATS, STEP_BELOW_SEAT } from '../boardArt';
import { RankItem, RankItemT } from '../rows/rows';
import { ROW } from '../rows/rows.layout';

export interface RankViewParams {
  /** A task's link names none, and leads to Rising Star. */
  leaderboardId?: string;
}

/** Where the list of the other tab waits, off the screen. */
export const ASIDE = 1000;
/**
 * The clock's text starts as the unknown form and keeps it until something writes another.
 */
export const CLOCK = { unknown: '--:--:--', over: '-:-:-' };

const BAR_HEIGHT = 104;
/**
 * A row of 112 and 28 to spare make 140, the strip that the lists leave free at the bottom.
 */
const FOOT_HEIGHT = ROW.h + 28;
const LISTS = { w: 720, h: 696, pin: { top: HEADER.h + BAR_HEIGHT, bottom: 0 } };

/**
 * The height is the parent's half, which puts the line on its upper edge: 104 / 2 = 52 for the bar
 * and 140 / 2 = 70 for the foot.
 */
const edge = (y: number) => plate('Edge', { radius: 0, y, h: 4, pin: ACROSS, color: TONES.yellow.base });

/** On the face of a step of the podium. */
function score<Place extends 1 | 2 | 3>(place: Place, { x, y }: { x: number; y: number }) {
  // All three groups are called Score; the place in the names of the picture and the label is what
  // tells them apart.
  return group(
    'Score',
    { x, y: y - STEP_BELOW_SEAT - 38 },
    picture(`score${place}TypeSpr` as const, { x: -56, size: 40 }),
    label(`score${place}Txt` as const, { w: 112, size: 28, outline: 'night' }),
  );
}

/**
 * The header's picture is higher than the header itself by the part that reaches above it.
 */
const PAINTED = HEADER.h + ABOVE_HEADER;

/**
 * The anchor puts the origin in the middle of the header proper, not of the whole picture. Were
 * the header 400 high with 100 more painted above, it would be 200 / 500 = 0.4. Children can
 * therefore count from the header's middle, and the podium stands on its lower edge at -HEADER.h /
 * 2.
 */
const header = picture(
  'titleBgSpr',
  { w: HEADER.w, h: PAINTED, anchor_y: HEADER.h / 2 / PAINTED, fit: 'stretch', pin: { ...ACROSS, top: -ABOVE_HEADER } },
  picture('Podium', { src: boardPicture('podium'), anchor_y: 0, y: -HEADER.h / 2 }),
  group('bestSeatNodes', {}, ...PODIUM_SEATS.map((place) => group('Seat', place))),
  score(1, PODIUM_SEATS[0]),
  score(2, PODIUM_SEATS[1]),
  score(3, PODIUM_SEATS[2]),
  group('GuideNodeLastWeek', { y: -52, w: 680, h: 372 }),
);

/**
 * The checked tab has to agree with the list that starts at x 0, here the global one.
 */
const thisWeek = plate(
  'ThisWeek',
  { radius: 0, color: COLORS.well, w: 720, h: BAR_HEIGHT, pin: { ...ACROSS, top: HEADER.h }, turns: 'children' },
  edge(BAR_HEIGHT / 2),
  label('thisWeekTxt', { x: -240, y: 19, w: 200, size: 26, align: 'left', color: COLORS.gold }),
  glyph('Clock', 'clock', { x: -326, y: -20, size: 28, color: COLORS.mist }),
  label('clockTxt', { string: CLOCK.unknown, x: -222, y: -20, w: 164, align: 'left' }),
  iconButton('info2Btn', 'help', { x: -96, y: -2, w: 60, h: 60, tone: 'blue' }),
  tabBar(
    'ToggleGroup',
    { x: 148, y: -2 },
    tab('toggle1', { text: 'rank_friends', w: 188 }),
    tab('toggle2', { text: 'rank_global', w: 188, checked: true }),
  ),
);

/**
 * Raised by half the foot's height, 70, so that the text is centred in the space above the foot.
 */
const empty = <Name extends string>(name: Name) =>
  emptyState(name, { text: 'rank_nobody', y: FOOT_HEIGHT / 2, active: false, type: { outline: 'night' } });

/**
 * The bottom pin ends the list above the foot, so its rows do not run beneath the player's own
 * bar. The starting height is 696 - 140 = 556.
 */
const list = <Name extends string>(name: Name, item: ItemPrefab) =>
  virtualList(name, {
    item,
    w: 720,
    h: LISTS.h - FOOT_HEIGHT,
    gap: 10,
    padding: 16,
    pin: { top: 0, bottom: FOOT_HEIGHT },
  });

/**
 * Stands outside both lists, so it stays put when they change places, and before them, so that
 * their own bars are drawn over it.
 */
const foot = group(
  'Foot',
  { w: 720, h: FOOT_HEIGHT, pin: { ...ACROSS, bottom: 0 } },
  plate('Ground', { radius: 0, color: COLORS.well, pin: 'glassBelow' }),
  edge(FOOT_HEIGHT / 2),
);
/**
 * A bar 112 high that starts 12 above the bottom ends at 124, which leaves 16 of the foot's 140
 * above it.
 */
const OWN_BAR = { with: [use(Widget, { bottom: 12 })] };

const layout = fullScreen(
  'RankView',
  backdrop(),
  group(
    'Panel',
    { pin: 'fill' },
    header,
    group(
      'Title',
      { pin: { top: 52 } },
      label('titleTxt', { w: 380, size: 50, outline: 'night' }),
      label('titleLastWeekTxt', { y: -46, w: 320, size: 24, color: COLORS.cream, outline: 'night' }),
    ),
    foot,
    group(
      'rankFriends',
      { ...LISTS, x: ASIDE },
      list('scrollView', RankItem),
      empty('noFriendScores'),
      embed('rankItemSelf', RankItem, OWN_BAR),
    ),
    group(
      'rankGlobal',
      LISTS,
      list('scrollViewT', RankItemT),
      empty('noScores'),
      embed('rankItemSelfT', RankItemT, OWN_BAR),
    ),
    thisWeek,
    group('GuideNodeThisWeek', { w: 704, h: 360, pin: { top: HEADER.h } }),
    button('infoBtn', {
      text: 'rank_info',
      tone: 'blue',
      w: 128,
      h: 66,
      pin: { top: MARGIN, left: MARGIN },
      turns: 'self',
    }),
    iconButton('closeBtn', 'close', { pin: { top: MARGIN, right: MARGIN }, turns: 'self' }),
  ),
  group('infoNode', { pin: 'fill' }),
);

export class RelatedRankView extends bindingOf(layout)<RankViewParams> {}
