/*
 * Drives the feature guides through a signed-in client and checks what the player would see and
 * what is stored. Each test gets a new session with one chest granted and no guide controller left
 * from the test before. Actions go through `after`, which lets the client run on before anything
 * is read, and `state` then gathers status, overlay and stored mark into one value to hold against
 * UNDER_WAY, IDLE or DONE. Most tests follow the chest guide; the last ones cover the guides for
 * passes and leaderboards.
 */
import { chest } from '@standins/server/core/rewards';
import { beforeEach, describe, expect, it, onTestFinished } from 'vitest';
import { DESIGN_SIZE, Layers, Mask, screen } from '@/engine';
import { centreOf } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameStatus } from '@/model/EnumLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { hearNotices } from '@/net/testing/spies';
import { type Session, startSignedIn } from '@/startup/testing/launchClient';
import { PopupSystem } from '../queues/PopupSystem';
import { findNode, isVisible, openScreens, pressBack, run, tap, tapOn, textOf } from '../testing/startUi';
import { GuideGroupPasses, GuideGroupRank, GuideGroupRMChest } from './featureGuides';
import { GuideController } from './GuideController';

/**
 * A point away from the guide's targets, for remarks that a tap anywhere moves on.
 */
const CORNER = { x: 20, y: 20 };

/**
 * The status is looked up by its name, so a failed comparison reads 'Guiding' and not a number. A
 * mark that was never stored counts as '0'.
 */
const state = () => ({
  status: GameStatus[Apps.gameStatusProxy.GameStatus],
  isGuiding: GuideController.Ins.isGuiding,
  overlay: isVisible('GuideView'),
  mark: veltro.storage.get('GuideRMChest', '0'),
});
const UNDER_WAY = { status: 'Guiding', isGuiding: true, overlay: true, mark: '0' };
const IDLE = { status: 'Gaming', isGuiding: false, overlay: false, mark: '0' };
/**
 * Differs from IDLE only in the mark: both give the game back, but only a guide that was finished
 * or skipped is recorded.
 */
const DONE = { ...IDLE, mark: '1' };

/**
 * The action's own promise is not awaited. What it sets off has to show within the 0.4 that the
 * client runs on.
 */
async function after(action: () => unknown): Promise<void> {
  action();
  await run(0.4);
}

const tapThrough = (name: string) => after(() => tap(findNode(name)));
/**
 * True where the mask takes the touch, false inside a hole. Without a Mask the result is
 * undefined, which matches neither expectation.
 */
const isDimmed = (name: string) =>
  findNode('mask')
    .getComponent(Mask)
    ?.admitsTouch(centreOf(findNode(name)));

let session: Session;

/** The screen starts the guide as soon as it has a locked chest to show. */
const startChestGuide = () => veltro.gui.open(UIID.RankMatchChest);
const unlocks = () => session.controls.requests('/chest/unlockChest').length;

/**
 * Leaves the guide at the first of its remarks, with the unlock request already sent.
 */
async function reachInformation(): Promise<void> {
  await after(startChestGuide);
  await tapThrough('unlockBtn');
}

// The controller is a singleton, so its instance is cleared or one test's guide would reach into
// the next. The chest has to be granted before a test opens the chest screen, as the guide starts
// from it.
beforeEach(async () => {
  session = await startSignedIn();
  session.controls.grant(session.userId, chest(1));
  Reflect.set(GuideController, 'instance', undefined);
});

describe('the chest guide', () => {
  it('lets only the tap in its hole through, and follows a target that moves', async () => {
    await after(startChestGuide);
    expect([isDimmed('unlockBtn'), isDimmed('backBtn'), isVisible('skipBtn')]).toEqual([false, true, false]);
    await tapThrough('backBtn');
    await pressBack();
    expect([state(), openScreens(), unlocks()]).toEqual([UNDER_WAY, ['RankMatchChest'], 0]);

    // The hole is located from the node's present bounds, so the moved button must still be free
    // to tap.
    await after(() => findNode('unlockBtn').setPosition(0, 300));
    expect(isDimmed('unlockBtn')).toBe(false);
    await tapThrough('unlockBtn');
    expect([state(), unlocks(), textOf('guiderHLTxt')]).toEqual([UNDER_WAY, 1, expect.stringContaining('conditions')]);
  });

  // The guide's data is read before the language changes; otherwise it might first be made in
  // Spanish and the test would prove nothing.
  it('speaks the language that the player has chosen since it was made', async () => {
    const { guideDataRMChest } = GuideController.Ins;
    await veltro.language.setLanguage('es');
    await after(startChestGuide);
    expect([guideDataRMChest.Finished, textOf('guiderHLTxt')]).toEqual([false, expect.stringContaining('cofre')]);
  });

  it('waits in the wings with its screen', async () => {
    await after(startChestGuide);
    const screen = findNode('RankMatchChest');
    await after(() => Object.assign(screen, { layer: Layers.WINGS }));
    expect(isVisible('GuideView')).toBe(false);
    await after(() => Object.assign(screen, { layer: Layers.Inherited }));
    expect(isVisible('GuideView')).toBe(true);
  });

  // Three taps pass the three remarks. The second lands on forceBtn, yet only moves the guide on:
  // no screen opens. The queued pop-up appears once the third tap has ended the guide.
  it('holds pop-ups through its three remarks, presses nothing, and is never shown again', async () => {
    await reachInformation();
    PopupSystem.Ins.open(UIID.SignPopUp);
    await after(() => tap(CORNER));
    expect(textOf('guiderHLTxt')).toContain('diamonds');
    await tapThrough('forceBtn');
    expect([state(), openScreens()]).toEqual([UNDER_WAY, ['RankMatchChest']]);
    await after(() => tap(CORNER));
    expect([openScreens(), isVisible('speedUp')]).toEqual([['RankMatchChest', 'SignPopUp'], false]);

    // Even with its trigger set, a guide that is marked as done must not start again.
    await after(() => veltro.gui.remove(UIID.SignPopUp));
    await after(() => GuideController.Ins.checkGuideRMChest(GuideGroupRMChest.ClickUnlock, true));
    expect(state()).toEqual(DONE);
  });

  it('is done at once when skipped', async () => {
    await reachInformation();
    await tapOn('skipBtn');
    expect(state()).toEqual(DONE);
  });

  // The first call leaves out the trigger, so it must start nothing. The one IDLE check covers
  // both that call and the wait behind the pop-up.
  it('starts only by its trigger, and only after the queued pop-ups', async () => {
    await after(() => GuideController.Ins.checkGuideRMChest(GuideGroupRMChest.GuideTaskInfo));
    PopupSystem.Ins.open(UIID.SignPopUp);
    await after(startChestGuide);
    expect(state()).toEqual(IDLE);
    await after(() => veltro.gui.remove(UIID.SignPopUp));
    expect(state()).toEqual(UNDER_WAY);
  });

  // The tap's place is taken before the mishap, since the button may be gone afterwards. The mark
  // stays '0', unlike after a skip.
  it.each<[string, () => void]>([
    ['its screen closes', () => veltro.gui.remove(UIID.RankMatchChest)],
    ['the unlock request fails', () => session.controls.failPath('/chest/unlockChest')],
    ['a target is missing', () => Object.assign(findNode('GuideUnlockTimeNode'), { name: 'Gone' })],
  ])('hands the game back, unmarked, when %s', async (_, mishap) => {
    await after(startChestGuide);
    const place = centreOf(findNode('unlockBtn'));
    mishap();
    await after(() => tap(place));
    expect(state()).toEqual(IDLE);
  });
});

it('the other guides do not hold the game when their screens are not there', async () => {
  await after(() => GuideController.Ins.checkGuidePasses(GuideGroupPasses.PassesGuide, true));
  await after(() => GuideController.Ins.checkGuideRank2(GuideGroupRank.RankGuide, true));
  expect([state(), GuideController.Ins.checkRankHasGuided()]).toEqual([IDLE, false]);
});

// Two boxes are clear of each other when their centres lie further apart than half their summed
// heights: for heights of 100 and 200, more than 150. The screen's size is shared, so it is put
// back even if the test fails.
it.each([
  ['short', DESIGN_SIZE],
  ['tall', { width: 390, height: 844 }],
])("the leaderboards' guide never hides what it points at, on a %s screen", async (_, size) => {
  screen.resize(size);
  onTestFinished(() => screen.resize(DESIGN_SIZE));
  await after(() => veltro.gui.open(UIID.Rank));
  await after(() => GuideController.Ins.checkGuideRank2(GuideGroupRank.RankBillionaire, true));
  const [board, bubble] = [findNode('rankBillionaireBtn'), findNode('layoutGuiderH')];
  expect(Math.abs(centreOf(board).y - centreOf(bubble).y)).toBeGreaterThan((board.h + bubble.h) / 2);
});

// The check is not awaited, because the pop-up that holds the announcement back is removed only
// further down. Listening starts before the check, so an early notice would be counted too.
it("the leaderboards' guide is announced once, when nothing covers the hall", async () => {
  veltro.gui.open(UIID.Hall);
  await after(() => veltro.gui.open(UIID.SignPopUp));
  const notices = hearNotices();
  const announced = () => notices.filter(([name]) => name === Notices.Home.APP_HOME_RANKUNLOCKANI).length;
  void GuideController.Ins.CheckTriggerRankGuide(GuideGroupRank.RankBillionaire, true);
  await run(2);
  expect(announced()).toBe(0);
  veltro.gui.remove(UIID.SignPopUp);
  await run(3);
  expect(announced()).toBe(1);
});
