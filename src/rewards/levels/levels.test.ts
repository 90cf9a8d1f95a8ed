/*
 * Tests how levels fall into bands, and then the level-up pop-up, the preview and the list cell on
 * running screens. The screen tests sign in first, open a screen, let time run and read the
 * visible nodes. Changes of level are made on the server or straight in the user model, and the
 * open screens have to follow them.
 */
import { describe, expect, it } from 'vitest';
import { mount } from '@/engine/testing/stage';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { startSignedIn } from '@/startup/testing/launchClient';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  paramsOf,
  pressBack,
  run,
  tapOn,
  textOf,
  textsOf,
} from '@/ui/testing/startUi';
import { bandsOf, tabLabelOf } from './bands';
import { LevelRewardItem } from './LevelRewardItem';

/**
 * Both ends count: span(1, 23, 2) has 22 / 2 + 1 = 12 numbers, from 1 to 23.
 */
const span = (from: number, to: number, step = 1) =>
  Array.from({ length: (to - from) / step + 1 }, (_, index) => from + index * step);
/**
 * Finds a row by its first text, and gives undefined when no such row is built. Finding one
 * therefore tells which band is shown.
 */
const rowOf = (level: number) => findNodes('LRPreviewItem').find((row) => textsOf(row)[0] === `Lv.${level}`);

// Level 1 is dropped each time. In the last case 3 to 21 make ten entries without a multiple of
// ten, so the bands stop there, 30 is never reached, and the one band has no label.
it.each([
  [span(1, 30), ['Lv.2-Lv.10', 'Lv.11-Lv.20', 'Lv.21-Lv.30']],
  [span(1, 13), ['Lv.2-Lv.10', undefined]],
  [[...span(1, 23, 2), 30], [undefined]],
])('puts the levels %j into bands', (levels, tabs) => {
  expect(bandsOf(Object.fromEntries(levels.map((level) => [level, []]))).map(tabLabelOf)).toEqual(tabs);
});

describe('the level-up pop-up', () => {
  it('shows what the preview promised, and then lets the gold fly in', async () => {
    const { controls, userId } = await startSignedIn();
    await openScreen(UIID.LevelRewardPreview);
    // The row's second text is the reward, kept to be compared with the pop-up after the grant has
    // raised the player from level 1 to 2.
    const promised = textsOf(rowOf(2) ?? expect.unreachable())[1];
    await tapOn('backBtn');
    controls.grant(userId, { rewardType: 3, subId: 0, reward: 40 });
    await run(0.8);
    expect([textOf('levels'), textsOf('contentSingle1')[0], textOf('unlockTxt')]).toEqual([
      '1 2',
      promised,
      'Unlocks at level 3',
    ]);
    await pressBack();
    expect(openScreens()).toEqual(['RewardEffectPopUp']);
  });

  it('lists many rewards from the right in Arabic', async () => {
    await startSignedIn({ language: 'ar' });
    const rewards = [10, 20, 30, 40, 50, 60].map((reward) => ({ rewardType: 1, reward }));
    await openScreen(UIID.LevelReward, { rewards });
    await run(0.5);
    const cells = findNodes('content1/RewardPUItem').map(({ worldPosition }) => worldPosition.x);
    // toSorted sorts a copy, so the order on screen is compared with a true descending one.
    expect(cells).toEqual(cells.toSorted((a, b) => b - a));
    expect(cells[0]).toBeGreaterThan(500);
  });

  it('shows its new item also when the coins of another reward are still flying', async () => {
    await startSignedIn();
    usePlainScreens(UIID.CollectNewProp);
    const skin = { rewardType: 300, subId: 103004, reward: 1 };
    // Gold and a skin together: the skin alone may reach the new-item screen, and that has to wait
    // for the coins opened next.
    await openScreen(UIID.LevelReward, { rewards: [{ rewardType: 1, reward: 100 }, skin] });
    await openScreen(UIID.RewardEffectPopUp, { goldNum: 5, diamondNum: 0 });
    await tapOn('closeBtn');
    await run(2);
    expect([openScreens(), paramsOf(UIID.CollectNewProp)]).toEqual([['CollectNewProp'], [skin]]);
  });

  it('scrolls many rewards, hides an absent unlock, and has no fly-in without money', async () => {
    await startSignedIn();
    await openScreen(UIID.LevelReward);
    // Without parameters the pop-up does not stay open.
    expect(openScreens()).toEqual([]);
    await openScreen(UIID.LevelReward, { rewards: Array(4).fill({ rewardType: 4, subId: 1 }) });
    // These rewards carry no amount, so the four cells show no text.
    expect([findNode('content1').children.length, textOf('content1'), isVisible('nextUnlock')]).toEqual([4, '', false]);
    await tapOn('closeBtn');
    expect(openScreens()).toEqual([]);
  });
});

it("opens the preview on the player's band, and scrolls to its end and to another's top", async () => {
  await startSignedIn({ account: { level: 13 } });
  await openScreen(UIID.LevelRewardPreview);
  // Level 13 is reached and has no dark cover; 14 is the first that has one.
  expect([13, 14].map((level) => isVisible('bgBlack', rowOf(level)))).toEqual([false, true]);
  await tapOn('moreBtn', 1.5);
  expect([Boolean(rowOf(20)), isVisible('more')]).toEqual([true, false]);
  // The first tab leads from the end of levels 11 to 20 to the top of 2 to 10, where the arrow has
  // to come back.
  await tapOn(findNodes('tabBtn')[0] ?? '', 0.6);
  expect([Boolean(rowOf(2)), isVisible('more')]).toEqual([true, true]);
});

it("follows the player's level into the next band, unless another is looked at", async () => {
  await startSignedIn({ account: { level: 10 } });
  await openScreen(UIID.LevelRewardPreview);
  ModelLocator.user.level = 20;
  await run(0.3);
  expect(Boolean(rowOf(11))).toBe(true);
  await tapOn(findNodes('tabBtn')[0] ?? '', 0.6);
  // Level 21 belongs to the third band, but the player has chosen the first by hand, so level 2
  // stays in view.
  ModelLocator.user.level = 21;
  await run(0.3);
  expect(Boolean(rowOf(2))).toBe(true);
});

it("words a list cell's amount, and hides that of a reward to come", async () => {
  await startSignedIn();
  const node = mount(LevelRewardItem);
  const cell = node.getOrAddComponent(LevelRewardItem);
  // One cell is used for all three, so each call also has to replace the text of the one before.
  // An amount of 0 leaves it empty.
  const shown = [
    [25_000, 1, 0],
    [2, 10, 101003],
    [0, 2, 0],
  ].map(([amount = 0, type = 0, id = 0]) => {
    cell.updateInfo(amount, type, id);
    return textOf(node);
  });
  cell.updateInfoNext(5, 2, 0);
  // Gives the icon time to load before its sprite frame is looked at.
  await run(0.1);
  expect([shown, textOf(node), cell.iconSpr.spriteFrame]).toEqual([['25K', '2h', ''], '', expect.anything()]);
});

it('has its bands from the right in Arabic, with the own one in sight', async () => {
  await startSignedIn({ language: 'ar', account: { level: 13 } });
  await openScreen(UIID.LevelRewardPreview);
  const tabs = findNodes('tabBtn').map(({ worldPosition }) => worldPosition.x);
  // More than two tabs are asked for, since a single one would pass as sorted in any direction.
  expect([tabs, tabs.length > 2]).toEqual([tabs.toSorted((a, b) => b - a), true]);
  expect(isVisible('selected')).toBe(true);
});
