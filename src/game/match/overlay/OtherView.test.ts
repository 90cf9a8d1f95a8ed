import { describe, expect, it } from 'vitest';
import { isVisible, run } from '@/ui/testing/startUi';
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
});
