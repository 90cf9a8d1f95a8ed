/*
 * Lays out the bracket by mirroring one corner into four. Each corner is a pair of signs that
 * multiply the same distances from the centre, so moving a constant moves the seats and their
 * lines together. The lines are listed before the cup and the seats, which therefore lie on top of
 * them.
 */
import { COLORS, embed, group, label, picture, plate, prefab, rays, TONES } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { hollow } from '../look/arena.layout';
import { racePicture } from '../look/raceArt';

/** From the centre, for the top right corner. */
const PAIR = { x: 280, y: 140, apart: 68 };
/**
 * Where the lines of a pair's two seats meet, between the pair at 280 and the final seat at 116.
 */
const FORK_X = 206;
const FINAL_X = 116;
/**
 * `wire` adds it to both sides, so a length of 0 still gives a visible line, and lines that meet
 * overlap at the corner instead of leaving a notch.
 */
const THICK = 6;

/**
 * The three pictures share one spot, and only the empty seat starts out visible.
 */
const seat = (name: string, empty: string) =>
  prefab(
    name,
    { w: 124, h: 124 },
    picture('unseatNode', { src: racePicture(empty) }),
    picture('seatNode', { src: racePicture('seat-taken'), active: false }),
    picture('failedNode', { src: racePicture('seat-lost'), active: false }),
  );

export class RelatedRaceSeatJuniorHead extends bindingOf(seat('RaceSeatJuniorHead', 'seat-group')) {}
export class RelatedRaceSeatFinalHead extends bindingOf(seat('RaceSeatFinalHead', 'seat-final')) {}

/**
 * Side -1 is left and 1 is right; level 1 is up and -1 is down.
 */
type Corner = readonly [side: -1 | 1, level: -1 | 1];

/** Of the groups, in their order. */
const CORNERS = [
  [-1, 1],
  [1, 1],
  [-1, -1],
  [1, -1],
] as const satisfies Corner[];
/**
 * The order ties seat numbers to places: seats 1 and 2 are top left, 3 and 4 top right, 5 and 6
 * bottom left, 7 and 8 bottom right.
 */
const [FIRST, SECOND, THIRD, FOURTH] = CORNERS;

const wire = (x: number, y: number, w: number, h: number) =>
  plate('Line', { radius: 0, color: TONES.yellow.base, x, y, w: w + THICK, h: h + THICK });

/**
 * For the top right corner, arms at heights 208 and 72 run from 280 in to 206, an upright of 136
 * joins them there, and one line at 140 goes on to the middle, passing under the final seat.
 */
const lines = ([side, level]: Corner) => {
  const y = level * PAIR.y;
  // Takes distances from the centre, smaller first, or the width turns negative. On the left, 206
  // to 280 becomes a line centred on -243 and 74 long before the thickness.
  const across = (from: number, to: number, at: number) => wire((side * (from + to)) / 2, at, to - from, 0);
  return group(
    'Lines',
    {},
    across(FORK_X, PAIR.x, y + PAIR.apart),
    across(FORK_X, PAIR.x, y - PAIR.apart),
    wire(side * FORK_X, y, 0, 2 * PAIR.apart),
    across(0, FORK_X, y),
  );
};

const pair = <Upper extends string, Lower extends string>(upper: Upper, lower: Lower, [side, level]: Corner) =>
  group(
    'Pair',
    { x: side * PAIR.x, y: level * PAIR.y },
    embed(upper, RelatedRaceSeatJuniorHead, { y: PAIR.apart, scale: 0.82 }),
    embed(lower, RelatedRaceSeatJuniorHead, { y: -PAIR.apart, scale: 0.82 }),
    picture('Versus', { src: racePicture('versus'), size: 48 }),
  );

/**
 * The name goes on the outer side of the seat, above it in the top row and below it in the bottom
 * row, and is hidden at first.
 */
const finalist = <Seat extends string, Name extends string>(seat: Seat, name: Name, [side, level]: Corner) =>
  group(
    'Finalist',
    { x: side * FINAL_X, y: level * PAIR.y },
    embed(seat, RelatedRaceSeatFinalHead),
    label(name, { y: level * 86, w: 164, size: 26, color: COLORS.gold, outline: 'night', active: false }),
  );

/** Four pairs at the sides, a line from each to its seat in the final, and from those to the cup in the middle. */
export const bracket = (y: number) =>
  hollow(
    'Bracket',
    { y, w: 696, h: 552, radius: 40, alpha: 0.4 },
    rays('Rays', { size: 340, color: COLORS.gold, alpha: 0.5 }),
    ...CORNERS.map(lines),
    wire(0, 0, 0, 2 * PAIR.y),
    picture('Cup', { src: racePicture('cup'), size: 180, motion: 'pulse' }),
    pair('seatNode1', 'seatNode2', FIRST),
    pair('seatNode3', 'seatNode4', SECOND),
    pair('seatNode5', 'seatNode6', THIRD),
    pair('seatNode7', 'seatNode8', FOURTH),
    finalist('finalSeatNode1', 'finalName1Txt', FIRST),
    finalist('finalSeatNode2', 'finalName2Txt', SECOND),
    finalist('finalSeatNode3', 'finalName3Txt', THIRD),
    finalist('finalSeatNode4', 'finalName4Txt', FOURTH),
  );
