/*
 * Checks how the proxy of the dice game turns scripted HTTP answers into a score, a remembered
 * amount and a list of totals. Each run registers a new proxy, while localStore outlives it, so a
 * second run sees only what the first one saved. The stored amount is therefore removed before
 * each test.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { localStore } from '@/engine/localStore';
import { Apps } from '@/model/Apps';
import { scriptedNet } from '@/net/testing/scriptedNet';
import { startUi } from '@/ui/testing/startUi';
import { DiceBetType } from './DiceBetType';
import { DiceGameProxy } from './DiceGameProxy';

const PLAY = '/dice/game/play';

function newRun(): DiceGameProxy {
  Apps.facade.registerProxy(new DiceGameProxy());
  return Apps.diceGameProxy;
}

beforeEach(async () => {
  await startUi();
  localStore.removeItem(DiceGameProxy.BET_RECORD_KEY);
});

it.each([
  { verdict: { result: 1, guessBetType: DiceBetType.Seven }, told: [true, DiceBetType.Seven], score: 3000 },
  { verdict: { result: 1 }, told: [true, DiceBetType.Big], score: 2000 },
  { verdict: { result: 0 }, told: [false, DiceBetType.Big], score: -1000 },
])('a bet of 1000 with the verdict $verdict scores $score', async ({ verdict, told, score }) => {
  // A won 1000 scores 1 × 1000 × 3 on Seven and 1000 × 2 on Big. The first verdict names Seven
  // over the guess Big, and the verdict's own option counts.
  scriptedNet().http.reply(PLAY, verdict);
  const [game, callback] = [newRun(), vi.fn()];
  await game.diceGamePlay(1000, DiceBetType.Big, callback);
  expect([callback.mock.calls, game.getBetResultScore()]).toEqual([[told], score]);
});

it('remembers the last settled bet for the next run, and ignores a refused one', async () => {
  const { http } = scriptedNet();
  const [game, callback] = [newRun(), vi.fn()];
  expect(game.lastBetNum).toBe(500);
  http.reply(PLAY, { result: 0 });
  await game.diceGamePlay(2500, DiceBetType.Small, callback);
  http.refuse(PLAY, 409, 'Not enough gold.');
  // The refused 9000 leaves the last bet untouched, so 2500 is what gets saved.
  await game.diceGamePlay(9000, DiceBetType.Small, callback);
  game.saveLastBet();
  expect([callback.mock.calls.length, newRun().lastBetNum]).toEqual([1, 2500]);
});

it.each(['-500', '750.5', '1e9', 'junk'])('takes the smallest bet in place of a stored "%s"', (stored) => {
  localStore.setItem(DiceGameProxy.BET_RECORD_KEY, stored);
  expect(newRun().lastBetNum).toBe(500);
});

it('keeps the last eight totals, oldest first', () => {
  const game = newRun();
  // Nine totals go in, so the 2 falls out.
  for (let total = 2; total <= 10; total++) game.addBetRecord(total);
  expect(game.betRecord).toEqual([3, 4, 5, 6, 7, 8, 9, 10]);
});
