/*
 * Plays a ranked match between two windows, and takes a chest through its guide until it is
 * opened. Both players start with the same rank and reach the match page by the same helper. The
 * server's plan settles how the game goes, but not who sits where, so the journey asks for the
 * seats before it names a winner. In the chest journey the guide must be answered step by step
 * before the chest's own buttons are used.
 */
import { QUICK_WIN } from '@standins/server/testing/plans';
import { rankOf } from '@/ui/ranks/ladder';
import { RewardType } from '@/ui/rewards/RewardType';
import type { Game } from './support/Game';
import { expect, test } from './support/journey';
import { MatchPlayer } from './support/MatchPlayer';

/** By the task's link, and past the guide of the first visit. */
async function reachRankedPage(game: Game): Promise<void> {
  await game.tap('taskBtn');
  await game.drag('=Win matches', 0, -200);
  // `..` climbs from the task's words to their row, since other rows can have a button of the same
  // name.
  await game.tap('=Play ranked matches/../toCompleteBtn');
  await game.tap('RankMatchGuide/skipBtn');
  await game.expectText('freeMatchTxt', 'Free Matches: 3');
}

test('two windows meet in a ranked match, whose winner climbs into Silver', async ({ game, otherGame, server }) => {
  const account = { rank: rankOf(1, 1, 5), level: 20 };
  const [ana, bo] = await Promise.all([
    MatchPlayer.signIn(game, { account }),
    MatchPlayer.signIn(otherGame, { account, user: 'bo' }),
  ]);
  await server.controls.setSearchTime(600_000);
  await server.controls.planMatch({ ...QUICK_WIN, turnSeconds: 180 });
  await Promise.all([game, otherGame].map(reachRankedPage));
  for (const window of [game, otherGame]) await window.tap('matchBtn');
  await game.expectOpen('Ludo');

  // Either player may get seat 0, whose holder throws first and wins under this plan.
  const isAnaFirst = (await ana.truth())?.seats[0]?.userId === ana.userId;
  const [winner, loser] = isAnaFirst ? [ana, bo] : [bo, ana];
  await winner.throwDie();
  await winner.tapPiece(101);
  await loser.game.expectText('pointChangeTxt', 'Points -1');
  await winner.game.tap('blackBgBtn');
  await winner.game.expectText('SettlementRankMatch/danTxt', '5');
  for (const button of ['bgCloseBtn', 'nextBtn', 'againBtn', 'cancelBtn', 'RankMatchPage/danSpr'])
    await winner.game.tap(button);
  await winner.game.reach('cur/AvatarView');
});

test('a chest is unlocked under the guide, sped up and opened', async ({ game, server }) => {
  const userId = await game.signIn({ account: { level: 20 } });
  await server.controls.grant(userId, { rewardType: RewardType.Chest, subId: 1, reward: 1 });
  await game.tap('chestBtn');
  await game.expectText('guiderHLTxt', /treasure chest/);
  // The node must be there but covered: a missing one gives null, which does not match.
  expect(await game.find('backBtn')).toMatchObject({ reachable: false });
  await game.tap('simulation1Btn');
  for (const words of [/conditions/, /diamonds/, /fragments/]) {
    // Waits for the next words before tapping on, so that no step of the guide is skipped.
    await game.expectText('guiderHLTxt', words);
    await game.tap('simulation1Btn');
  }
  for (const button of ['forceBtn', 'speedAdBtn']) await game.tap(button);
  // Between 14:00 and 15:59 left, so that the clock may tick while the text is awaited.
  await game.expectText('unlockTimeTxt', /^00:1[45]:/);
  for (const button of ['forceBtn', 'forceNowBtn']) await game.tap(button);
  await expect.poll(() => game.find('openBtn')).toMatchObject({ enabled: true });
  for (const button of ['openBtn', 'blackBgBtn']) await game.tap(button);
  await game.expectText('RankMatchChest/scrollView', /^x0/);
  await game.reach('backBtn');
});
