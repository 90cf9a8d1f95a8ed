/*
 * Sends a scripted table messages that name things the board cannot draw, and compares the drawn
 * board before and after.
 */
import { expect, it } from 'vitest';
import { MsgId } from '@/model/wire/ludo';
import { drawnBoard } from './testing/matchScreen';
import type { ScriptedMatch } from './testing/ScriptedMatch';
import { scriptedTable } from './testing/scriptedTable';

// The first two rows also put 101 on cell 7, which exists. It must stay on 4, so one bad entry
// discards the whole message.
it.each<[string, (match: ScriptedMatch) => Promise<void>]>([
  ['a piece of no camp', (match) => match.check({ 101: [0, 7], 7: [0, 3] })],
  ['a cell beyond the board', (match) => match.check({ 101: [0, 7], 102: [0, 99] })],
  ['a move off the board', (match) => match.move(101, [0, 99])],
  ['a die of seven', (match) => match.throws([7])],
  ['a card on no cell', (match) => match.say(MsgId.CardEventDataNotify, { cardData: { card: [{ gridIndex: 99 }] } })],
])('a message with %s leaves the board as it was', async (_, send) => {
  const match = await scriptedTable({ entranceId: 12001, pieces: { 101: [0, 4] } });
  const before = drawnBoard();
  await send(match);
  await match.wait(2);
  expect(drawnBoard()).toEqual(before);
});
