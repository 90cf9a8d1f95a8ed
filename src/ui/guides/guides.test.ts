import { beforeEach, describe, expect, it } from 'vitest';
import { Mask } from '@/engine';
import { centreOf } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameStatus } from '@/model/EnumLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { hearNotices } from '@/net/testing/spies';
import { PopupSystem } from '../queues/PopupSystem';
import { usePlainScreens } from '../testing/plainScreens';
import {
  findNode,
  isVisible,
  openScreens,
  pressBack,
  run,
  startUi,
  tap,
  tapOn,
  textOf,
  viewOf,
} from '../testing/startUi';
import { GuideGroupPasses, GuideGroupRank } from './featureGuides';
import { GuideController } from './GuideController';
import { goOnWithChestGuide, openSampleChest, SampleChest, startChestGuide } from './guides.fixture';

const CORNER = { x: 20, y: 20 };

const state = () => ({
  status: GameStatus[Apps.gameStatusProxy.GameStatus],
  isGuiding: GuideController.Ins.isGuiding,
  overlay: isVisible('GuideView'),
  mark: veltro.storage.get('GuideRMChest', '0'),
});
const UNDER_WAY = { status: 'Guiding', isGuiding: true, overlay: true, mark: '0' };
const IDLE = { status: 'Gaming', isGuiding: false, overlay: false, mark: '0' };
const DONE = { ...IDLE, mark: '1' };

async function after(action: () => unknown): Promise<void> {
  action();
  await run(0.1);
}

const tapThrough = (name: string) => after(() => tap(findNode(name)));
const isDimmed = (name: string) =>
  findNode('mask')
    .getComponent(Mask)
    ?.admitsTouch(centreOf(findNode(name)));

async function reachInformation(): Promise<void> {
  await after(startChestGuide);
  await tapThrough('unlockBtn');
  await after(goOnWithChestGuide);
}

beforeEach(async () => {
  await startUi();
  Reflect.set(GuideController, 'instance', undefined);
  veltro.storage.remove('GuideRMChest');
  usePlainScreens(UIID.SignPopUp);
  await openSampleChest();
  await run(0.1);
});

describe('the chest guide', () => {
  it('lets only the tap in its hole through, and follows a target that moves', async () => {
    await after(startChestGuide);
    expect([isDimmed('unlockBtn'), isDimmed('forceBtn'), isVisible('skipBtn')]).toEqual([false, true, false]);
    await tapThrough('forceBtn');
    await pressBack();
    expect([state(), viewOf(SampleChest).pressed]).toEqual([UNDER_WAY, []]);

    await after(() => findNode('unlockBtn').setPosition(0, 300));
    expect(isDimmed('unlockBtn')).toBe(false);
    await tapThrough('unlockBtn');
    expect([state(), viewOf(SampleChest).pressed]).toEqual([{ ...UNDER_WAY, overlay: false }, ['unlock']]);
  });

  it('holds pop-ups through its three remarks, presses nothing, and is never shown again', async () => {
    await reachInformation();
    PopupSystem.Ins.open(UIID.SignPopUp);
    await after(() => tap(CORNER));
    expect(textOf('guiderHLTxt')).toContain('diamonds');
    await tapThrough('forceBtn');
    expect([state(), openScreens()]).toEqual([UNDER_WAY, ['RankMatchChest']]);
    await after(() => tap(CORNER));
    expect([openScreens(), viewOf(SampleChest).pressed]).toEqual([['RankMatchChest', 'SignPopUp'], ['unlock']]);

    await after(() => veltro.gui.remove(UIID.SignPopUp));
    await after(startChestGuide);
    expect(state()).toEqual(DONE);
  });

  it('is done at once when skipped', async () => {
    await reachInformation();
    await tapOn('skipBtn');
    expect(state()).toEqual(DONE);
  });

  it('starts only by its trigger, and only after the queued pop-ups', async () => {
    await after(goOnWithChestGuide);
    PopupSystem.Ins.open(UIID.SignPopUp);
    await after(startChestGuide);
    expect(state()).toEqual(IDLE);
    await after(() => veltro.gui.remove(UIID.SignPopUp));
    expect(state()).toEqual(UNDER_WAY);
  });

  it.each<[string, () => void]>([
    ['its screen closes', () => veltro.gui.remove(UIID.RankMatchChest)],
    ['the unlock request fails', () => GuideController.Ins.abandonGuideRMChest()],
    [
      'a target is missing',
      () => {
        findNode('GuideUnlockTimeNode').destroy();
        goOnWithChestGuide();
      },
    ],
  ])('hands the game back, unmarked, when %s', async (_, mishap) => {
    await after(startChestGuide);
    await tapThrough('unlockBtn');
    await after(mishap);
    expect(state()).toEqual(IDLE);
  });
});

it('the other guides do not hold the game when their screens are not there', async () => {
  await after(() => GuideController.Ins.checkGuidePasses(GuideGroupPasses.PassesGuide, true));
  await after(() => GuideController.Ins.checkGuideRank2(GuideGroupRank.RankGuide, true));
  expect([state(), GuideController.Ins.checkRankHasGuided()]).toEqual([IDLE, false]);
});

it("the leaderboards' guide is announced once, when nothing covers the hall", async () => {
  usePlainScreens(UIID.Hall);
  veltro.gui.open(UIID.Hall);
  const notices = hearNotices();
  const announced = () => notices.filter(([name]) => name === Notices.Home.APP_HOME_RANKUNLOCKANI).length;
  void GuideController.Ins.CheckTriggerRankGuide(GuideGroupRank.RankBillionaire, true);
  await run(2);
  expect(announced()).toBe(0);
  veltro.gui.remove(UIID.RankMatchChest);
  await run(3);
  expect(announced()).toBe(1);
});
