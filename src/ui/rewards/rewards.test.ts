/*
 * Runs the reward screens, claims and cells in a started interface, and judges them by open
 * screens, visible text and node state. Time moves only as far as `run` takes it in most cases, so
 * the short waits pick out moments within an animation. Before each test the interface starts
 * again with 5000 gold and 300 diamonds, and the expected counters follow from those balances.
 * Matches and the collectibles screen are opened as plain screens.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { input, Skeleton } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { ResManager } from '@/ui/res/ResManager';
import { PopupSystem } from '../queues/PopupSystem';
import { usePlainScreens } from '../testing/plainScreens';
import {
  drag,
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  paramsOf,
  pressBack,
  run,
  showView,
  startUi,
  tap,
  tapOn,
  textOf,
  textsOf,
} from '../testing/startUi';
import { claim } from './claim';
import { RewardPopUp1 } from './others/RewardPopUp1';
import { RewardPUItemReflex } from './RewardPUItemReflex';
import { type RewardRecord, RewardType } from './RewardType';
import { DICE_SKIN, diamonds, gold, ONE_OF_EACH, VIP_WEEK } from './rewards.fixture';
import { showRewards } from './showRewards';

const MIDDLE = { x: 360, y: 680 };
const counters = () => [textOf('goldTxt'), textOf('diamondTxt')];
/**
 * What the collectibles screen was opened with, which shows the rewards that reached it.
 */
const collectibles = () => paramsOf(UIID.CollectNewProp);

beforeEach(async () => {
  await startUi();
  usePlainScreens(UIID.CollectNewProp, UIID.Ludo);
  Object.assign(Monetary.Ins, { coin: 5000, diamond: 300 });
});

describe('the reward pop-up', () => {
  it('sends its gold and diamonds into the counters, then the next reward, then its collectibles', async () => {
    PopupSystem.Ins.open(UIID.RewardPopUp, { rewards: [gold('1000'), diamonds(50), DICE_SKIN] });
    PopupSystem.Ins.open(UIID.RewardPopUp, { rewards: [VIP_WEEK] });
    await run(0.3);
    expect(textsOf('contentSingle')).toEqual(['1000', '50', '1']);
    tap(MIDDLE);
    await run(0.3);
    // The balance already includes the reward, so the counters drop back by it first: 5000 - 1000
    // and 300 - 50. The second pop-up is up while they climb.
    expect([counters(), textsOf('contentSingle')]).toEqual([['4000', '250'], ['7 days']]);
    await run(1.1);
    expect([counters(), findNodes('goldObj'), findNode('gold').scale]).toEqual([
      ['5000', '300'],
      [],
      expect.closeTo(1, 1),
    ]);
    await run(0.5);
    tap(MIDDLE);
    await run(0.1);
    // The dice skin from the first pop-up has waited for the second to close. The VIP days are not
    // a collectible and do not join it.
    expect([openScreens(), collectibles()]).toEqual([['CollectNewProp'], [DICE_SKIN]]);
  });

  it('shows six or more in a grid, in order, which a drag scrolls and a tap closes', async () => {
    // Nine kinds twice and a chest make 19 rewards, enough to scroll. The chest has no amount, so
    // that the last label can be checked for being blank.
    await openScreen(UIID.RewardPopUp, {
      rewards: [...ONE_OF_EACH, ...ONE_OF_EACH, { rewardType: RewardType.Chest, subId: 1 }],
    });
    await run(0.3);
    expect(textsOf('contentMost').slice(0, 9)).toEqual(['25K', '50', '1', '7 days', '120', '1', '2h', '1', '5']);
    expect(findNodes('labelTxt').map(textOf).at(-1)).toBe('');
    // The drag begins on the same spot as the tap below, so the two differ by movement alone.
    drag(MIDDLE, { x: 0, y: 120 }, { rest: 0.3 });
    await run(0.5);
    expect(openScreens()).toEqual(['RewardPopUp']);
    tap(MIDDLE);
    expect(openScreens()).toEqual([]);
    await run();
    // The list holds gold and diamonds, so closing it leads on to the fly-in.
    expect(openScreens()).toEqual(['RewardEffectPopUp']);
  });

  it('runs its close chain on the back key, but not when a feature removes it', async () => {
    const backFunc = vi.fn();
    await openScreen(UIID.RewardPopUp, { rewards: [DICE_SKIN], backFunc });
    // This removal must not call `backFunc`; the single call counted at the end belongs to the
    // back key.
    veltro.gui.remove(UIID.RewardPopUp);
    await openScreen(UIID.RewardPopUp, { rewards: [DICE_SKIN], backFunc });
    expect(openScreens()).toEqual(['RewardPopUp']);
    await pressBack();
    expect([backFunc.mock.calls.length, collectibles()]).toEqual([1, [DICE_SKIN]]);
  });

  it('counts up to a balance without the rewards that have yet to be shown', async () => {
    PopupSystem.Ins.open(UIID.RewardPopUp, { rewards: [gold(1000)] });
    PopupSystem.Ins.open(UIID.RewardPopUp, { rewards: [gold(500)] });
    await run(0.3);
    tap(MIDDLE);
    await run(0.3);
    // Both rewards are in the 5000 already, so the count starts at 5000 - 1000 - 500 = 3500. It
    // stops at 4500, as the second pop-up still has its 500 to show.
    expect(textOf('goldTxt')).toBe('3500');
    await run(1.1);
    expect(textOf('goldTxt')).toBe('4500');
  });

  it('keeps its collectibles when an earlier fly-in is still running', async () => {
    // This fly-in is still in progress when the pop-up closes with gold of its own, so two would
    // overlap.
    await openScreen(UIID.RewardEffectPopUp, { goldNum: 1, diamondNum: 0 });
    await openScreen(UIID.RewardPopUp, { rewards: [gold(5), DICE_SKIN] });
    await pressBack();
    expect(collectibles()).toEqual([DICE_SKIN]);
  });

  it.each([
    ['test', true],
    ['production', false],
  ] as const)('in "%s" has development keys: %s', async (environment, flies) => {
    // The environment is read through a getter, so each case can replace it for itself.
    vi.spyOn(veltro.config.game, 'environment', 'get').mockReturnValue(environment);
    await openScreen(UIID.RewardPopUp, { rewards: [] });
    // The pop-up is opened empty, so a fly-in can come from the key and not from a reward.
    input.keyDown('2');
    expect(veltro.gui.has(UIID.RewardEffectPopUp)).toBe(flies);
  });
});

it.each([
  [UIID.SignPopUp, ['SignPopUp', 'RewardPopUp']],
  [UIID.LevelReward, ['LevelReward']],
])('a claim while screen %i holds the queue leaves %o', async (holder, shown) => {
  usePlainScreens(holder);
  PopupSystem.Ins.open<UIID>(holder);
  await run();
  // The empty claim goes first to show that it opens nothing and takes no place in the queue.
  for (const rewards of [[], [gold(5)]]) showRewards(rewards);
  await run(0.3);
  expect(openScreens()).toEqual(shown);
  // Both cases end alike: with the holder gone, the one real reward is on screen, whether it was
  // shown over the holder or had to wait.
  veltro.gui.remove(holder);
  await run(0.3);
  expect([openScreens(), textsOf('contentSingle')]).toEqual([['RewardPopUp'], ['5']]);
});

it('the rewards of an answer that two claims share show once, after what leads up to them', async () => {
  const afterwards = vi.fn();
  const leadUp = vi.fn();
  // Both claims get the same promise and so the very same answer, as when two callers share a
  // request.
  const answer = Promise.resolve({ rewards: [gold(5)] });
  const screen = { isValid: true };
  await Promise.all([claim(answer, screen, { leadUp }), claim(answer, screen, { afterwards })]);
  // The claim with `leadUp` holds the rewards back, so nothing is open yet, while the other claim
  // has already gone on to its `afterwards`.
  expect([openScreens(), afterwards.mock.calls.length]).toEqual([[], 1]);
  // The lead-up is handed a function to call when it has finished, and the rewards appear after
  // that.
  leadUp.mock.lastCall?.[0]();
  await run(0.3);
  tap(MIDDLE);
  await run(2);
  // One tap has to be enough. A second showing of the same rewards would still be open here.
  expect(openScreens()).toEqual([]);
});

it('the rewards of a claim that a match has overtaken wait for the hall, also through the next match', async () => {
  usePlainScreens(UIID.Schema);
  await openScreen(UIID.Ludo);
  // The screen that made the claim is no longer valid when the answer comes.
  await claim(Promise.resolve([gold(5)]), { isValid: false });
  for (const next of [UIID.Schema, UIID.Ludo] as const) {
    ResManager.Ins.clear();
    await openScreen(next);
    await run(0.5);
    // `UIID[next]` turns the id back into its name. The rewards must stay away from both screens.
    expect(openScreens()).toEqual([UIID[next]]);
  }
  veltro.gui.remove(UIID.Ludo);
  await run(0.5);
  expect([openScreens(), textsOf('contentSingle')]).toEqual([['RewardPopUp'], ['5']]);
});

describe('the fly-in', () => {
  // With 1 the collectibles are next in line; with 2 another pop-up still stands between them and
  // the fly-in.
  it.each([1, 2])('of the first of %i rewards brings no collectibles up over a match', async (count) => {
    for (const rewards of [[gold(100), DICE_SKIN], [VIP_WEEK]].slice(0, count))
      PopupSystem.Ins.open(UIID.RewardPopUp, { rewards });
    await run(0.3);
    tap(MIDDLE);
    await run(0.3);
    // The match starts while the fly-in is under way, which is when a late step could still open
    // the collectibles.
    ResManager.Ins.clear();
    await openScreen(UIID.Ludo);
    await run(0.5);
    expect(openScreens()).not.toContain('CollectNewProp');
  });

  it('that is removed early does not cut a newer one short', async () => {
    await openScreen(UIID.RewardEffectPopUp, { goldNum: 100, diamondNum: 0 });
    // Far enough in that the first fly-in has steps pending when it is removed. If one of them
    // survived, it would close the second within the time that follows.
    await run(0.7);
    veltro.gui.remove(UIID.RewardEffectPopUp);
    await openScreen(UIID.RewardEffectPopUp, { goldNum: 100, diamondNum: 0 });
    await run(1.2);
    expect(openScreens()).toEqual(['RewardEffectPopUp']);
  });

  it('of diamonds alone sounds as diamonds, and starts at 0 when the balance lags', async () => {
    const playEffect = vi.spyOn(veltro.audio, 'playEffect');
    await openScreen(UIID.RewardEffectPopUp, { goldNum: 0, diamondNum: 500 });
    // 300 - 500 would be below zero, so the diamond counter starts at 0. Gold is not part of the
    // reward and keeps its 5000.
    expect([counters(), findNodes('goldObj').length, findNodes('diamondObj').length]).toEqual([['5000', '0'], 0, 20]);
    await run(1);
    // One sound opens the fly-in and one follows for each of the 20 diamonds; no gold sound may be
    // among them.
    expect(playEffect.mock.calls.flat()).toEqual([
      'audios/hall/get_diamond_show',
      ...Array(20).fill('audios/hall/get_diamond_fly'),
    ]);
  });
});

describe('the reward item', () => {
  // The pictures are listed as icon, background and fragment mark. The third row takes its icon
  // from a dice skin with another id, and the last two have ids without a picture, which fall back
  // to a common icon and background.
  it.each<[RewardRecord, string[]]>([
    [gold(5), ['icon-gold', 'rewardBg_5']],
    [{ rewardType: RewardType.Chest, subId: 2 }, ['icon-prop-chest-2', 'rewardBg_4']],
    [{ rewardType: RewardType.DiceFragment, subId: 107001 }, ['icon-prop-103004', 'rewardBg_4', 'rm-skin-3']],
    [{ rewardType: RewardType.DiceFragment, subId: 0 }, ['icon_upload', 'rewardBg_5']],
    [{ rewardType: RewardType.Prop, subId: 999 }, ['icon_upload', 'rewardBg_5']],
  ])('draws %o with %o', async (record, pictures) => {
    const { iconSpr, bgSpr, fragSpr } = await showView(RewardPUItemReflex, record);
    // A sprite without a frame adds nothing to the list, so a missing name means that nothing was
    // drawn there.
    expect(
      [iconSpr, bgSpr, fragSpr].flatMap(({ spriteFrame }) => spriteFrame?.address.split('/').at(-1) ?? []),
    ).toEqual(pictures);
  });

  it('tells its amount in type that can be read, however small it is', async () => {
    const { labelTxt } = await showView(RewardPUItemReflex, { ...gold('1000'), scale: 0.5 });
    await run(0.3);
    // Font size times world scale is the size on screen. If the cell's 0.5 is the only scaling,
    // the font must be 48 to come out at 24.
    expect(labelTxt.actualFontSize * labelTxt.node.worldMatrix.a).toBeCloseTo(24);
  });

  it('can be small and bare, and loops an animated prop', async () => {
    const record = { rewardType: RewardType.Frame, subId: 102006, reward: 1 };
    const item = await showView(RewardPUItemReflex, { ...record, scale: 0.5, hideBg: true, showTxt: 0 });
    await run(0.3);
    // The still icon is hidden here because the skeleton, checked below, takes its place.
    expect([item.node.w, item.container.scale, isVisible('bgSpr'), isVisible('iconSpr'), textsOf()]).toEqual([
      64,
      0.5,
      false,
      false,
      [],
    ]);
    expect(item.iconSpine.getComponent(Skeleton)).toMatchObject({ animation: 'animation', playing: true });
  });
});

it('the paged pop-up reveals fourteen cells over three pages, then drags within its bounds', async () => {
  const popUp = await showView(RewardPopUp1, { rewards: Array.from({ length: 14 }, (_, index) => gold(index + 1)) });
  // Six cells are out after 0.7 seconds, and the slide to the second page then lasts until 1.2, so
  // the seventh is still to come.
  await run(1);
  expect([textsOf('content').length, popUp.canTouch]).toEqual([6, false]);
  await run(2);
  // The reveal takes 0.1 + 14 × 0.1 + 2 × 0.5 = 2.5 seconds, so it is over by now. Seven rows of
  // 300 in a window of 900 leave 600 to either side of the middle.
  expect([textsOf('content').length, popUp.content.y]).toEqual([14, 600]);
  // Far more than the 1200 there is to travel, so the content has to stop at the other limit.
  drag(MIDDLE, { x: 0, y: -1500 });
  expect(popUp.content.y).toBe(-600);
});

it('the rewards dialog writes amounts in full, and goes by its close button', async () => {
  await openScreen(UIID.RewardsDialog, [
    gold(25000),
    DICE_SKIN,
    { rewardType: RewardType.Prop, subId: 101003, reward: 3 },
  ]);
  // Three rewards are one more than a row takes, hence the grid's width of 600. Gold reads "25000"
  // here, where the pop-up shortens it to "25K".
  expect([textsOf('rewards'), findNode('rewards').w]).toEqual([['25000', '1', '3h'], 600]);
  await tapOn('closeBtn');
  expect(openScreens()).toEqual([]);
});
