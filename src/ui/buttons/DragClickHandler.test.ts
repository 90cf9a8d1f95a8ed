/*
 * Checks which gestures the recognizer reports for scripted touches. A manual clock stands in for
 * real time, and each callback appends a word to `heard`, so both the choice and the order of
 * reports are compared.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock } from '@/engine/clock';
import { ManualClock } from '@/engine/testing/ManualClock';
import { DragClickHandler } from './DragClickHandler';

let time: ManualClock;
let heard: string[];
let handler: DragClickHandler<{ x: number; y: number }>;
const card = { x: 0, y: 0 };
const at = (x: number) => ({ location: { x, y: 0 } });

function tap(x: number) {
  handler.handleTouchBegin(card, at(x));
  handler.handleTouchEnd(card, at(x));
}

beforeEach(() => {
  time = new ManualClock();
  clock.source = time;
  heard = [];
  handler = new DragClickHandler()
    .setNodeClick(() => heard.push('click'))
    .setNodeDoubleClick(() => heard.push('double'))
    .setNodeLongPress(() => heard.push('long'))
    .setNodeLongPressEnd(() => heard.push('long end'))
    .setMoveCallback((right) => heard.push(right ? 'right' : 'left'))
    .setNodeMoveEnd(() => heard.push('drop'));
});

// The default limits are 200 ms and 50 units. At 80 units the second tap settles the first as
// single; at 250 ms the first one's timer has already done so.
test.each([
  { gap: 150, distance: 30, expected: ['double'] },
  { gap: 150, distance: 80, expected: ['click', 'click'] },
  { gap: 250, distance: 0, expected: ['click', 'click'] },
])('two taps $gap ms and $distance units apart give $expected', ({ gap, distance, expected }) => {
  tap(0);
  time.advance(gap);
  tap(distance);
  // Lets the last click's delay run out, as a single click is reported only then.
  time.advance(1000);
  expect(heard).toEqual(expected);
});

test('a held touch is a long press and no click, and keeps other nodes out', () => {
  handler.handleTouchBegin(card, at(0));
  expect(handler.handleTouchBegin({ x: 0, y: 0 }, at(0))).toBe(false);
  time.advance(600);
  handler.handleTouchEnd(card, at(0));
  time.advance(1000);
  expect(heard).toEqual(['long', 'long end']);
});

// The move to 10 only starts the drag (100 against a squared threshold of 40). 30 reports right,
// 32 is under the 5 unit step, and 20 reports left.
test.each([
  { isForbiddenMove: false, expected: ['right', 'left', 'drop'] },
  { isForbiddenMove: true, expected: ['click'] },
])('a wandering touch with isForbiddenMove $isForbiddenMove gives $expected', ({ isForbiddenMove, expected }) => {
  handler.setConfig({ isForbiddenMove }).handleTouchBegin(card, at(0));
  for (const x of [10, 30, 32, 20]) handler.handleTouchMove(card, at(x));
  handler.handleTouchEnd(card, at(20));
  time.advance(1000);
  expect(heard).toEqual(expected);
});
