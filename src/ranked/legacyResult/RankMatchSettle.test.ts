/*
 * Checks the result screen through what a player would see. The replay is sampled as a list of
 * looks and compared with a written sequence, so both the order of the steps and the final rank
 * are covered. The other tests follow the buttons to the screens they open, and read the chests
 * and the new dan's rewards.
 */
import { expect, it } from 'vitest';
import { Sprite } from '@/engine';
import { UIID } from '@/model/UIID';
import { startSignedIn } from '@/startup/testing/launchClient';
import { rankOf } from '@/ui/ranks/ladder';
import { findNodes, isVisible, openScreen, openScreens, run, tapOn, textOf, viewOf } from '@/ui/testing/startUi';
import { enterRankedPage, pictureOf } from '../ranked.fixture';
import { RankMatchSettle } from './RankMatchSettle';
import { rankedResult } from './result.fixture';

/** Every look that the emblem, its number and its caps go through, as "dan number caps". */
async function watchReplay(): Promise<string> {
  const { danSpr, danTxt, caps } = viewOf(RankMatchSettle);
  const looks: string[] = [];
  // A hundred glances of 0.05 seconds cover 5 seconds, the opening pause included. The step is
  // well below the 0.3 seconds a cap takes to land, so no cap is missed.
  for (let glance = 0; glance < 100; glance++) {
    const shown = caps.children.filter(({ active }) => active).length;
    const look = `${pictureOf(danSpr)?.slice('rm-dan-'.length)} ${danTxt.string} ${shown}`;
    // Only a change is noted, so the sequence does not depend on how long a look lasts.
    if (look !== looks.at(-1)) looks.push(look);
    await run(0.05);
  }
  return looks.join(', ');
}

// In the climb to Legend, "5 1 0" is the emptied row with the new number already set, while the
// glow has yet to cover the old emblem. The fall from Legend likewise has "6 1 5" before "5 1 5".
it.each([
  [true, rankOf(3, 2, 3), rankOf(3, 1, 2), '3 2 3, 3 2 4, 3 2 5, 3 1 0, 3 1 1, 3 1 2'],
  [true, rankOf(5, 1, 4), rankOf(6, 1, 1), '5 1 4, 5 1 5, 5 1 0, 6 1 0'],
  [true, rankOf(6, 1, 7), rankOf(6, 1, 9), '6 7 0, 6 9 0'],
  [true, { ...rankOf(), rankCode: 0 }, rankOf(1, 5, 1), 'default  0, 1 5 1'],
  [false, rankOf(2, 3, 2), rankOf(2, 3, 1), '2 3 2, 2 3 1'],
  [false, rankOf(2, 3, 0), rankOf(2, 4, 4), '2 3 0, 2 4 5, 2 4 4'],
  [false, rankOf(6, 1, 1), rankOf(5, 1, 5), '6 1 0, 6 1 5, 5 1 5'],
])('won %s, from %j to %j, plays "%s"', async (won, from, to, replay) => {
  await startSignedIn();
  await openScreen(UIID.RankMatchSettle, rankedResult(won, from, to));
  const { titleTxt, bgPanelSpr } = viewOf(RankMatchSettle);
  expect([titleTxt.string, bgPanelSpr.grey, isVisible('layoutData1')]).toEqual([
    won ? 'You win' : 'You lose',
    !won,
    won,
  ]);
  expect(await watchReplay()).toBe(replay);
});

// Four chests are one too many for the single row, so they go to `contentMost`. Kind 99 is not in
// the configuration and gets no picture, which leaves three.
it('shows the chests of known kinds, each of which leads to the chests', async () => {
  await enterRankedPage();
  await openScreen(
    UIID.RankMatchSettle,
    rankedResult(true, rankOf(), rankOf(1, 5, 1), { chestRewards: [5, 99, 1, 1] }),
  );
  const pictures = findNodes('contentMost/ChestSettleItem/chestSpr').map((node) =>
    pictureOf(node.getOrAddComponent(Sprite)),
  );
  expect(pictures).toEqual(['rm-chest-5', 'rm-chest-1', 'rm-chest-1']);
  await tapOn(findNodes('unlockBtn')[1] ?? '');
  expect(openScreens()).toEqual(['Hall', 'RankMatchChest']);
});

// The two amounts lie on either side of the limit for playing again. The shop is opened from
// within `affordsRanked`, as `playAgain` does nothing more when that returns false.
it.each([
  [500, 'SystemRankMatching'],
  [499, 'ShopQuick'],
])("shows a new dan's rewards, and with %i gold plays again by %s", async (coin, screen) => {
  await enterRankedPage({ account: { coin } });
  await openScreen(UIID.RankMatchSettle, rankedResult(true, rankOf(1, 1, 5), rankOf(2, 5, 1), { chestRewards: [2] }));
  expect(textOf('rewardPanel2')).toBe('Season Reward Boost Silver 8000 20 1 UNLOCK');
  expect(textOf('againBtn')).toBe('Play again Free');
  await tapOn('againBtn');
  expect(openScreens()).toEqual(['Hall', screen]);
});
