/*
 * Follows new items from the server's grant to the pop-ups that offer them one after another. The
 * tests cover the ways of closing a pop-up, what using an item changes, and what happens when a
 * match begins before or after an item is seen. Each step waits `TURN_SECONDS`, so that one pop-up
 * can go and the next come up.
 */
import { expect, it } from 'vitest';
import { veltro } from '@/framework/veltro';
import { enterHall } from '@/hall/testing/enterHall';
import { CollectType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { PromptRed } from '@/model/redDots/PromptRed';
import { UIID } from '@/model/UIID';
import { startSignedIn } from '@/startup/testing/launchClient';
import { ResManager } from '@/ui/res/ResManager';
import { queueCollectibles } from '@/ui/rewards/handOn';
import { RewardPUItemReflex } from '@/ui/rewards/RewardPUItemReflex';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import { isVisible, openScreen, openScreens, pressBack, run, runUntil, tap, tapOn, viewOf } from '@/ui/testing/startUi';
import { LAVA, RUBY, SAPPHIRE, SPROUT, WOOD } from '../collection.fixture';

const TURN_SECONDS = 0.7;
/**
 * Five rewards, one for each way of closing in the first test; a reward added here needs another
 * way there.
 */
const REWARDS = [
  { rewardType: CollectType.Frame, subId: SPROUT, reward: 1 },
  ...[RUBY, SAPPHIRE, LAVA, WOOD].map((subId) => ({ rewardType: CollectType.Dice, subId, reward: 1 })),
];

async function receiveRewards() {
  const session = await startSignedIn();
  queueCollectibles(session.controls.grant(session.userId, ...REWARDS));
  await run(TURN_SECONDS);
  return session;
}

it('offers each item in turn, however it is closed, and puts on the one that is used', async () => {
  const { controls, userId } = await receiveRewards();
  const ways = [
    () => tapOn('useBtn'),
    () => tapOn('cancelBtn'),
    () => tapOn('closeBtn'),
    pressBack,
    () => tap({ x: 20, y: 20 }),
  ];
  const offered = [];
  for (const close of ways) {
    offered.push(viewOf(RewardPUItemReflex).params.subId);
    await close();
    await run(TURN_SECONDS);
  }
  expect([offered, openScreens()]).toEqual([REWARDS.map(({ subId }) => subId), []]);
  expect([ModelLocator.user.frame, controls.account(userId).equipment]).toMatchObject([
    SPROUT,
    { frame: SPROUT, dice: 103000 },
  ]);
  // Using an item also acknowledges its red dot. The ruby was cancelled, so its dot stays lit.
  expect([SPROUT, RUBY].map((id) => PromptRed.Ins.getPropHaveRed(id))).toEqual([false, true]);
});

it('waits for its turn again if a match begins before it is seen, and so does the one that follows it', async () => {
  const { controls, userId } = await enterHall();
  const offered = () => (isVisible('CollectNewProp') ? viewOf(RewardPUItemReflex).params.subId : undefined);
  const seen: unknown[] = [];
  // Notes what is on offer during the match and again after it, so each call adds two entries to
  // `seen`.
  const beginMatch = async () => {
    veltro.gui.open(UIID.Ludo);
    await run(TURN_SECONDS);
    seen.push(offered());
    veltro.gui.remove(UIID.Ludo);
    await runUntil(offered);
    await run(TURN_SECONDS);
    seen.push(offered());
  };
  usePlainScreens(UIID.Ludo);
  queueCollectibles(controls.grant(userId, ...REWARDS.slice(0, 2)));
  await runUntil(() => openScreens().includes('CollectNewProp'));
  await beginMatch();
  // With no wait after the tap, the match begins before the ruby has come up.
  await tapOn('cancelBtn', 0);
  await beginMatch();
  expect(seen).toEqual([undefined, SPROUT, undefined, RUBY]);
});

it('stays until it has been read, also if a match begins', async () => {
  // By the time this returns the first item is on show, unlike in the test above, so the match
  // must leave it open.
  await receiveRewards();
  usePlainScreens(UIID.Ludo);
  ResManager.Ins.clear();
  await openScreen(UIID.Ludo);
  await run(TURN_SECONDS);
  expect(openScreens()).toEqual(['Ludo', 'CollectNewProp']);
});
