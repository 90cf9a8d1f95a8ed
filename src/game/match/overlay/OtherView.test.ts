/*
 * Plays scripted throws and moves at a table and checks whether the lucky flash appears. It
 * belongs to the local player, in seat 0 here: their six, their capture and their way home set it
 * off, while a third six in a row or a rival's luck does not.
 */
import { describe, expect, it } from 'vitest';
import { isVisible, run } from '@/ui/testing/startUi';
import type { ScriptedMatch } from '../testing/ScriptedMatch';
import { hearSounds, scriptedTable } from '../testing/scriptedTable';

describe('the overlay', () => {
  it.each([
    ["the player's six", [6], 0, true],
    ["the player's third six", [6, 6, 6], 0, false],
    ["a rival's six", [6], 2, false],
  ])('flashes for a moment, or not at all, on %s', async (_, dice, sitNo, surprised) => {
    const match = await scriptedTable({ entranceId: 10006 });
    const sounds = hearSounds();
    await match.throws(dice, sitNo);
    expect([isVisible('surprisedMc'), sounds().includes('audios/ludo_chance')]).toEqual([surprised, surprised]);
    await run(1.2);
    expect(isVisible('surprisedMc')).toBe(false);
  });

  // In the capture rows the piece that moves is the captured one, and the last argument is the
  // seat that hit it.
  it.each([
    ['a capture in the player’s turn', 0, (match: ScriptedMatch) => match.move(301, [2, 13], 'BE_HITTED', 0), true],
    ['a capture in a rival’s', 2, (match: ScriptedMatch) => match.move(101, [0, 13], 'BE_HITTED', 2), false],
    ['the player’s way home', 0, (match: ScriptedMatch) => match.move(102, [0, -6]), true],
  ])('on %s', async (_, turn, happen, surprised) => {
    const match = await scriptedTable({ entranceId: 10006, pieces: { 101: [0, 5], 102: [0, -4], 301: [0, 6] } });
    await match.status('CHOSSE_CHESS_START', turn);
    await happen(match);
    expect(isVisible('surprisedMc')).toBe(surprised);
  });
});
