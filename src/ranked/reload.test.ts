/*
 * Checks that screens catch up with the server without being opened again: after a load that
 * failed, and after a week, a season, the language, a name or the chests have changed. The tests
 * change the server through `controls`, let time pass with `run`, and read the result from the
 * nodes on screen.
 */
import { chest } from '@standins/server/core/rewards';
import { describe, expect, it } from 'vitest';
import { UIID } from '@/model/UIID';
import { startSignedIn } from '@/startup/testing/launchClient';
import { rankOf } from '@/ui/ranks/ladder';
import { findNodes, openScreen, run, tapOn, textOf, textsOf, typeInto, viewOf } from '@/ui/testing/startUi';
import { linesIn, openBoard, rowsIn, seatNames } from './boards/boards.fixture';
import { RankMatchStage } from './ladder/RankMatchStage';
import { enterRankedPage } from './ranked.fixture';

// Each row holds a name for the title, the path that fails, the way to open the screen, and the
// test for its being filled. `as const` keeps the rows as tuples, so that each column has its own
// type.
it.each([
  [
    'chests',
    '/chest/listUserChests',
    () => openScreen(UIID.RankMatchChest),
    () => textsOf('scrollView').includes('x1'),
  ],
  [
    "ladder's rewards",
    '/rank/seasonRewardConfig',
    () => openScreen(UIID.RankMatchStage, { curLevelMax: 1, curLevelMin: 5 }),
    () => findNodes('RMStageRewardItem').length === 6,
  ],
  ['season', '/leaderboard/globalRanks', () => openScreen(UIID.RankMatchRank), () => rowsIn('scrollView').length > 0],
  [
    'board',
    '/leaderboard/globalRanks',
    () => openScreen(UIID.RankView, { leaderboardId: 'rookie' }),
    () => rowsIn('scrollViewT').length > 0,
  ],
  ['hub', '/leaderboard/multiGlobalRanks', () => openScreen(UIID.Rank), () => findNodes('AvatarView').length === 12],
] as const)('the %s that did not come are there after a new connection', async (_, path, open, isFilled) => {
  const { controls, userId } = await startSignedIn();
  // Only the row of the chests needs this. Without a chest its list would stay empty even after a
  // good answer.
  controls.grant(userId, chest(1));
  controls.failPath(path);
  await open();
  await run(0.5);
  // Proves that the failure reached the screen, without which the last check would say nothing
  // about recovery.
  expect(isFilled()).toBe(false);

  // Comes before the drop, so that what the new connection asks for is answered.
  controls.restore();
  controls.dropSocket(userId);
  await run(5);
  expect(isFilled()).toBe(true);
});

describe('an open screen follows', () => {
  it('the end of a week', async () => {
    const { controls } = await startSignedIn();
    await openBoard('rookie');
    const lastWinners = seatNames('RankView');
    controls.endWeek();
    await run(1);
    // Read before the board is closed. The same board opened afresh is then the measure for what
    // the open one showed.
    const shown = [seatNames('RankView'), linesIn('scrollViewT')];
    await tapOn('RankView/Panel/closeBtn');
    await tapOn('rankRookieBtn', 1);
    expect(shown).toEqual([seatNames('RankView'), linesIn('scrollViewT')]);
    // Rules out that the open board and the fresh one agree only because both still show the old
    // week.
    expect(shown[0]).not.toEqual(lastWinners);
  });

  it('the end of a season', async () => {
    const { controls } = await enterRankedPage({ account: { rank: rankOf(3, 3, 1) } });
    await tapOn('danSpr', 1);
    controls.endSeason();
    await run(1);
    // The screen has stayed open since the tap, so these levels must have reached it there.
    expect(viewOf(RankMatchStage)).toMatchObject({ curLevelMax: 2, curLevelMin: 5 });
  });

  it('another language', async () => {
    await enterRankedPage();
    const isEnglish = () => textsOf('RankMatchPage').join().includes('Free Matches');
    // Without this the last check would pass on a page that never had the English words.
    expect(isEnglish()).toBe(true);
    await openScreen(UIID.LanguageView);
    await tapOn(findNodes('LanguageItem').find((row) => textOf(row) === 'Español') ?? expect.unreachable());
    await tapOn('sureBtn', 1);
    expect(isEnglish()).toBe(false);
  });

  it('a new name', async () => {
    const { userId } = await enterRankedPage();
    await openScreen(UIID.PlayerInfoNew, { viewedUserId: Number(userId) });
    for (const button of ['editBtn', 'nickEditBtn']) await tapOn(button);
    typeInto('nickIpt', 'Zora');
    await tapOn('confirmBtn', 0.5);
    expect(textsOf('RankMatchPage')).toContain('Zora');
  });

  it('a chest that comes', async () => {
    const { controls, userId } = await startSignedIn();
    await openScreen(UIID.RankMatchChest);
    // Comes after the opening, so the list must take it in without being asked for again.
    controls.grant(userId, chest(1));
    await run(1);
    expect(textsOf('scrollView')).toContain('x1');
  });
});
