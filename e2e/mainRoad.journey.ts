/*
 * Plays a newcomer's three matches in a row from a table of rounds, then checks the arrival in the
 * hall. All the plans are handed to the server before the game opens, in the order in which the
 * loop later plays them. The balance on screen is compared with the server's account at each
 * stage.
 */
import type { MatchPlan } from '@standins/server/match/plan';
import { QUICK_WIN } from '@standins/server/testing/plans';
import { Utils } from '@/framework/utils/Utils';
import { expect, test } from './support/journey';
import { MatchPlayer } from './support/MatchPlayer';

const ROUNDS: { plan: MatchPlan; change: string; wayOn: string }[] = [
  { plan: QUICK_WIN, change: '+500', wayOn: 'opponentBtn' },
  { plan: { ...QUICK_WIN, first: 2, pieces: { 301: [2, -5] } }, change: '-500', wayOn: 'opponentBtn' },
  { plan: { ...QUICK_WIN, seats: [0, 1, 2, 3] }, change: '+1000', wayOn: 'homeBtn' },
];

test('a new guest plays the three newcomer matches and arrives in the hall', async ({ game, server }) => {
  test.slow();
  const { controls } = server;
  await controls.setSearchTime(0);
  for (const { plan } of ROUNDS) await controls.planMatch({ ...plan, turnSeconds: 180 });
  await game.goto('/?user=newcomer');
  await game.tap('playBtn');
  await game.expectOpen('Ludo');
  const player = new MatchPlayer(game, await game.page.evaluate(() => ludo.model.userId));

  // Reads the counter and the account together on each poll, since either may still be changing. A
  // mismatch comes back as a sentence, so a failed test names both values.
  async function expectServersBalance(counter: string): Promise<void> {
    const gap = async () => {
      const [shown, { coin }] = await Promise.all([game.find(counter), controls.account(player.userId)]);
      return shown?.text === Utils.Tool.indent(coin) ? 'none' : `${shown?.text} shown for ${coin}`;
    };
    await expect.poll(gap).toBe('none');
  }

  for (const { plan, change, wayOn } of ROUNDS) {
    await expectServersBalance('gridTop/goldTxt');
    // Only when seat 0 begins does the player have to act. In the second round seat 2 begins and
    // the match ends in a loss of 500 without a tap.
    if (plan.first === 0) {
      await player.throwDie();
      await expectServersBalance('gridTop/goldTxt');
      await player.tapPiece(101);
    }
    await game.expectOpen('RewardPopUp');
    await expectServersBalance('gridTop/goldTxt');
    await game.expectText('goldNode/goldTxt', change);
    await game.tap('blackBgBtn');
    await game.tap('nextBtn');
    await game.tap(`SettlementNewerPage/${wayOn}`);
    await game.expectClosed('SettlementDialog');
  }

  await game.expectOpen('Hall');
  await game.expectClosed('Ludo');
  await expectServersBalance('HallView2/goldTxt');
});
