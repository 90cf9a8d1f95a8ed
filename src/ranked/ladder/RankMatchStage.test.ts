/*
 * Tests the ladder screen through the running client: where the player's marker stands, how many
 * steps count as reached, and which dan's rewards are in the middle of the panel. Further cases
 * cover slow frames, folding in mid-movement, a season's end, failed requests and pictures, and a
 * quick reopening. Places are compared as world positions, so the checks hold wherever the scroll
 * has come to rest.
 */
import { expect, it, vi } from 'vitest';
import { ScrollView } from '@/engine';
import { device, FRAME } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { startSignedIn } from '@/startup/testing/launchClient';
import { rankOf } from '@/ui/ranks/ladder';
import { ResCtrl } from '@/ui/res/ResCtrl';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  run,
  tapOn,
  textOf,
  toasts,
  viewOf,
} from '@/ui/testing/startUi';
import { brokenTexts, enterRankedPage } from '../ranked.fixture';
import { RankMatchStage } from './RankMatchStage';

const offsetOf = (name: string, within: string) => findNode(name).worldPosition.y - findNode(within).worldPosition.y;
/**
 * The node's middle has to lie more than 50 inside the upper or lower edge. One that only peeks in
 * does not count.
 */
const isInView = (name: string) => Math.abs(offsetOf(name, 'scrollView')) < findNode('scrollView').h / 2 - 50;

/** The dan whose rewards are in the middle of the panel. */
function middleDan() {
  // A row counts if its middle is within 1 of the container's. The result is undefined when no row
  // is there, as between two rows or before they have loaded.
  const { y } = findNode('rewardContainer').worldPosition;
  return viewOf(RankMatchStage).drawer.itemList.find(({ node }) => Math.abs(node.worldPosition.y - y) < 1)?.params.dan;
}

// Each of the first five dans has five steps, and sub-rank 5 is the lowest. Dan 3 with sub-rank 3
// gives 2 * 5 + 3 = 13 reached, and dan 5 with sub-rank 2 gives 20 + 4 = 24. Dan 6 adds no step,
// so it stays at 25, and 9 with 77 is shown just like it. With 0 and 0 there is no marker, and the
// rewards rest at dan 1.
it.each([
  [1, 5, { reached: 1, marked: true, middle: 1 }],
  [1, 1, { reached: 5, marked: true, middle: 1 }],
  [3, 3, { reached: 13, marked: true, middle: 3 }],
  [5, 2, { reached: 24, marked: true, middle: 5 }],
  [6, 1, { reached: 25, marked: true, middle: 6 }],
  [9, 77, { reached: 25, marked: true, middle: 6 }],
  [0, 0, { reached: 0, marked: false, middle: 1 }],
])('dan %i, sub-rank %i is shown as %j', async (curLevelMax, curLevelMin, look) => {
  await startSignedIn();
  await openScreen(UIID.RankMatchStage, { curLevelMax, curLevelMin });
  await run(0.5);
  const marked = isVisible('AvatarView') && isInView('cur');
  expect({ reached: findNodes('itemReached').length, marked, middle: middleDan() }).toEqual(look);
  expect([isVisible('selfBg'), brokenTexts()]).toEqual([look.marked, []]);
  if (!marked) expect(offsetOf('content/itemNotReached', 'scrollView')).toBeGreaterThan(2000);
});

it('finds the place of a player whose phone takes a quarter of a second for each frame', async () => {
  await startSignedIn();
  // The second that follows then has only four frames, so the scroll has to find its place in very
  // few updates.
  device.frame = 0.25;
  await openScreen(UIID.RankMatchStage, { curLevelMax: 2, curLevelMin: 5 });
  await run(1);
  device.frame = FRAME;
  expect(isInView('cur')).toBe(true);
});

it('opens from the emblem, and unfolds all rewards with the own dan marked, unless folded again in time', async () => {
  await enterRankedPage({ account: { rank: rankOf(2, 3, 1) } });
  await tapOn('danSpr', 1);
  // The next tap comes 0.1 seconds later, while the panel is still unfolding. It has to end
  // folded, with no rim left lit by the first tap.
  await tapOn('btnAllReward', 0.1);
  await tapOn('btnAllReward');
  expect([textOf('btnAllReward'), isVisible('select'), middleDan()]).toEqual(['All rewards', false, 2]);

  await tapOn('btnAllReward');
  const marked = findNodes('RMStageRewardItem').map((row) => isVisible('select', row));
  // The six rows run from the highest dan down, so dan 2 is the fifth.
  expect([textOf('btnAllReward'), marked]).toEqual(['Close', [false, false, false, false, true, false]]);
  expect(textOf(findNode('select').parent ?? '')).toBe('Silver 8000 20 1');
});

it("follows a season's end beneath its result, where the player has scrolled", async () => {
  const { controls } = await enterRankedPage({ account: { rank: rankOf(3, 3, 1) } });
  await tapOn('danSpr', 1);
  const scroll = findNode('RankMatchStage/scrollView').getOrAddComponent(ScrollView);
  scroll.scrollToOffset({ y: 500 });
  controls.endSeason();
  await run(2);
  expect(openScreens()).toEqual(['Hall', 'RankMatchStage', 'RankMatchSettleSeason']);
  await tapOn('goodBtn');
  // Six steps reached is dan 2 with sub-rank 5, since 5 + 1 = 6. The unchanged 500 shows that the
  // ladder is redrawn without scrolling back to the marker.
  expect([findNodes('itemReached').length, middleDan(), scroll.offset.y]).toEqual([6, 2, 500]);
});

it.each([true, false])(
  "a task that leads here shows the player's own place, if the server answers: %s",
  async (answers) => {
    const { controls } = await startSignedIn({ account: { rank: rankOf(3, 3, 1) } });
    if (!answers) controls.failPath('*');
    // No rank is passed here, so the screen has to get it from the account. Whether the requests
    // fail at first or not, the end has to be the same: 13 steps, which is dan 3 with sub-rank 3.
    veltro.gui.request(UIID.RankMatchStage);
    await run(1);
    controls.restore();
    void veltro.gui.reload();
    await run(1);
    expect([findNodes('itemReached').length, isInView('cur'), middleDan()]).toEqual([13, true, 3]);
  },
);

it('closes with a word when its pictures cannot be had', async () => {
  await startSignedIn();
  // Only the next call gives false. The screen then has to close by itself and leave one toast.
  vi.spyOn(ResCtrl.Ins, 'loadDir').mockResolvedValueOnce(false);
  await openScreen(UIID.RankMatchStage, { curLevelMax: 1, curLevelMin: 5 });
  expect([openScreens(), toasts().length]).toEqual([[], 1]);
});

it('has its rewards when it is reopened while they are on their way', async () => {
  const { controls } = await startSignedIn();
  // The rewards take a second, so the first screen is gone before they arrive. The second one
  // still has to end with six rows, one for each dan.
  controls.failPath('/rank/seasonRewardConfig', { delayMs: 1000 });
  await openScreen(UIID.RankMatchStage, { curLevelMax: 1, curLevelMin: 5 });
  veltro.gui.remove(UIID.RankMatchStage);
  await openScreen(UIID.RankMatchStage, { curLevelMax: 1, curLevelMin: 5 });
  await run(1);
  expect(findNodes('RMStageRewardItem')).toHaveLength(6);
});
