/*
 * Checks the hub as a player meets it, with a signed-in client and a server whose replies can be
 * replaced, failed or delayed. Each reply is arranged before the screen that asks for it is
 * opened. The tests then look at three things: which cards and seats are there, whether the
 * waiting sign shows, and how many requests went out.
 */
import { expect, it } from 'vitest';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { startSignedIn } from '@/startup/testing/launchClient';
import { AvatarViewReflex } from '@/ui/avatar/AvatarViewReflex';
import { GuideGroupRank } from '@/ui/guides/featureGuides';
import { GuideController } from '@/ui/guides/GuideController';
import {
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  run,
  showView,
  tapOn,
  textOf,
  viewOf,
} from '@/ui/testing/startUi';
import { answer, isWaiting, seatNames } from '../boards.fixture';
import { RankBestSeatReflex } from '../seats/RankBestSeatReflex';
import { Rank } from './Rank';

/**
 * A taken seat, which the test below spreads and changes in `userId` and `haveData` only.
 */
const SEAT = {
  isDetails: false,
  haveData: true,
  userId: '7',
  nickName: 'Ana',
  presetAvatar: 106001,
  avatarUrl: '',
  avatarBoxId: 0,
};
const MULTI = '/leaderboard/multiGlobalRanks';
/**
 * In the order of the column, so a comparison checks the cards' places as well as their presence.
 */
const cards = () => viewOf(Rank).content.children.map(({ name }) => name);

it('seats three on each of four cards, Rising Star first, and draws them at once when opened again', async () => {
  const { controls } = await startSignedIn();
  await openScreen(UIID.Rank);
  expect(cards()).toEqual(['RankRookie', 'RankRankMatch', 'RankRich', 'RankCharm']);
  expect(textOf('RankRich/rankBillionaireBtn/Title')).toBe('Billionaire');
  // Only two boards are named in the request, yet the answer fills four cards: the hub shows what
  // comes back, not what it asked for. Period -1 is the last one.
  const asked = { leaderboardIds: ['rank', 'rookie'], period: -1, size: 3 };
  expect(controls.requests(MULTI).map(({ body }) => body)).toEqual([asked]);

  await tapOn('closeBtn');
  // The fresh answer is held back for two seconds, so the 12 avatars, three on each of four cards,
  // can only come from the kept one.
  controls.failPath(MULTI, { delayMs: 2000 });
  await openScreen(UIID.Rank);
  expect([findNodes('AvatarView').length, isWaiting()]).toEqual([12, false]);
  await run(2);
  // The late answer has now been applied to cards that were already filled. One child in each seat
  // means that the avatars were not stacked on top of the old ones.
  expect(findNodes('Seat').map(({ children }) => children.length)).toEqual(Array(12).fill(1));
  await tapOn('AvatarView');
  expect(openScreens()).toEqual(['Rank', 'PlayerInfoNew']);
});

it('skips unknown boards, leaves seats empty, and cuts names between emoji', async () => {
  const session = await startSignedIn();
  const named = (nickname: string) => ({ userId: 7, attr: { nickname } });
  // `constructor` is a name that every plain object inherits, so it tests the check for own keys.
  // Player 8 has no `attr` and leaves the seat empty, and with the three seats of `rich` that
  // makes four without an avatar.
  answer(session, MULTI, [
    { leaderboardId: 'constructor' },
    { leaderboardId: 'rank', leaderboards: [named('abcdefghijk'), { userId: 8 }, named('123456789🎲')] },
    { leaderboardId: 'rich' },
  ]);
  await openScreen(UIID.Rank);
  expect(cards()).toEqual(['RankRankMatch', 'RankRich']);
  // Names are cut to ten units. Eleven letters lose the last one; nine digits and an emoji, which
  // takes two units, make eleven as well, and there the whole emoji goes because half of it would
  // be a broken character.
  expect(seatNames('content')).toEqual(['abcdefghij', '', '123456789', '', '', '']);
  expect(['noAvatar', 'nameBg', 'AvatarView'].map((name) => findNodes(name).length)).toEqual([4, 2, 2]);
});

it('a seat can be given to another player, or emptied', async () => {
  await startSignedIn();
  const seat = await showView(RankBestSeatReflex, SEAT);
  const avatars = () => seat.node.getComponentsInChildren(AvatarViewReflex).map(({ cfg }) => cfg.userId);
  // The same seat is filled, emptied and filled again, so an avatar left over from an earlier step
  // would show up in the list.
  for (const [userId, haveData] of [
    ['8', true],
    ['8', false],
    ['9', true],
  ] as const) {
    seat.updateInfo({ ...SEAT, userId, haveData });
    await run(0.1);
    expect([avatars(), isVisible('noAvatar')]).toEqual([haveData ? [userId] : [], !haveData]);
  }
});

it('stays empty and silent after a failure, and stops waiting also when it is closed meanwhile', async () => {
  const { controls } = await startSignedIn();
  controls.failPath('*');
  await openScreen(UIID.Rank);
  // A single request shows that the first load and `reload` do not each send their own when
  // nothing is kept.
  expect([cards(), isWaiting(), controls.requests(MULTI).length]).toEqual([[], false, 1]);

  await tapOn('closeBtn');
  // The failure before left nothing to draw, so this opening has to wait. The hub is removed while
  // its request is still under way, and the waiting sign must go all the same.
  controls.failPath('*', { delayMs: 1000 });
  await openScreen(UIID.Rank);
  expect(isWaiting()).toBe(true);
  veltro.gui.remove(UIID.Rank);
  await run(2);
  expect([isWaiting(), controls.requests(MULTI).length]).toEqual([false, 2]);
});

it("hides the last winner's overlay at a tap", async () => {
  await startSignedIn();
  await openScreen(UIID.Rank);
  expect(isVisible('lastWinner')).toBe(false);
  // Nothing on the hub opens the overlay, so the test does it directly.
  viewOf(Rank).lastWinner.active = true;
  await run();
  await tapOn('lWCloseBtn');
  expect([isVisible('lastWinner'), openScreens()]).toEqual([false, ['Rank']]);
});

it('is explained by both groups of its guide, which end on the info panel', async () => {
  await startSignedIn();
  await openScreen(UIID.Rank);
  GuideController.Ins.checkGuideRank2(GuideGroupRank.RankBillionaire, true);
  await run(0.4);
  await tapOn('simulation1Btn', 1);
  expect(textOf('titleTxt')).toBe('Billionaire');

  GuideController.Ins.checkGuideRank2(GuideGroupRank.RankGuide);
  await run(0.4);
  // Four steps make up this group, and the last one leaves the info panel open with the guide
  // gone.
  for (let step = 0; step < 4; step++) await tapOn('simulation1Btn');
  expect([isVisible('RankInfoView'), isVisible('GuideView')]).toEqual([true, false]);
  expect(GuideController.Ins.checkRankHasGuided()).toBe(true);
});
