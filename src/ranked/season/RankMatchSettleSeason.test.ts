import { gold } from '@standins/server/core/rewards';
import { expect, it } from 'vitest';
import { PopupType } from '@/model/records/popupMessages';
import { MsgId } from '@/model/wire/ludo';
import { startSignedIn } from '@/startup/testing/launchClient';
import { rankOf } from '@/ui/ranks/ladder';
import { findNodes, openScreens, run, tapOn, textOf, viewOf } from '@/ui/testing/startUi';
import { brokenTexts, enterRankedPage, pictureOf } from '../ranked.fixture';
import { RankMatchSettleSeason } from './RankMatchSettleSeason';

it("the season's end shows its result once, over a page that has begun the next", async () => {
  const { controls, userId } = await enterRankedPage({ account: { rank: rankOf(3, 2, 4), coin: 1000 } });
  await run(30);
  controls.endSeason();
  await run(1.5);
  expect(['danNameTxt', 'danTxt', 'contentSingle'].map(textOf)).toEqual(['Gold', '2', '18K 30 1']);
  await tapOn('goodBtn');
  // The 1000 coins held before and the 18,000 paid make the 19K.
  expect(['danNameTxt', 'danTxt', 'extraTxt', 'goldTxt'].map(textOf)).toEqual(['Silver', '5', '3', '19K']);
  expect(textOf('timeTxt')).toMatch(/^6D 23:59:5\d$/);

  // A reconnection would bring the result back if the server did not know that it had been seen.
  controls.dropSocket(userId);
  await run(5);
  expect(openScreens()).toEqual(['Hall']);
});

// The last column counts the cells in the row and in the grid: four rewards stay in the row, five
// go to the grid. The last two contents are malformed. An unreadable rank gives the default emblem
// without a number, and of its four rewards one is drawn. A rank beyond the ladder, 99, gives the
// highest emblem, and rewards that are no list count as none.
it.each([
  [{ rankCode: 6, currentPoints: 42, rewards: Array(5).fill(gold(1)) }, 'rm-dan-6', '42', [0, 5]],
  [{ rankCode: 2, subRank: 4, rewards: Array(4).fill(gold(1)) }, 'rm-dan-2', '4', [4, 0]],
  [{ rankCode: 2, subRank: 4 }, 'rm-dan-2', '4', [0, 0]],
  [
    { rankCode: 'high', subRank: {}, rewards: [null, 7, {}, { rewardType: 1, reward: 'x' }] },
    'rm-dan-default',
    '',
    [1, 0],
  ],
  [{ rankCode: 99, rewards: 'none' }, 'rm-dan-6', '0', [0, 0]],
])('the push %j shows %s with "%s"', async (content, emblem, number, cells) => {
  const { controls, userId } = await startSignedIn();
  // It is told again at each sign-in, until the player has seen it.
  for (const _signIn of [1, 2])
    controls.push(userId, MsgId.PopupMsgNotify, {
      popupType: PopupType.SeasonSettlement,
      content: JSON.stringify(content),
    });
  await run(0.5);
  const { danSpr, danTxt } = viewOf(RankMatchSettleSeason);
  const counts = ['contentSingle', 'contentMost'].map((list) => findNodes(`${list}/RewardPUItem`).length);
  expect([pictureOf(danSpr), danTxt.string, counts, brokenTexts()]).toEqual([emblem, number, cells, []]);
  // One tap has to empty the screen, although the result was pushed twice.
  await tapOn('closeBtn');
  expect(openScreens()).toEqual([]);
});
