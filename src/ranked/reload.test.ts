import { chest } from '@standins/server/core/rewards';
import { expect, it } from 'vitest';
import { UIID } from '@/model/UIID';
import { startSignedIn } from '@/startup/testing/launchClient';
import { findNodes, openScreen, run, textsOf } from '@/ui/testing/startUi';
import { rowsIn } from './boards/boards.fixture';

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
  controls.grant(userId, chest(1));
  controls.failPath(path);
  await open();
  await run(0.5);
  expect(isFilled()).toBe(false);

  controls.restore();
  controls.dropSocket(userId);
  await run(5);
  expect(isFilled()).toBe(true);
});
