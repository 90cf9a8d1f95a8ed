/*
 * Drives the home page in a running hall with taps, keys, notices and passing time, against
 * scripted server answers. Each test signs in through enter, which puts blanks in place of the
 * screens behind the controls, and then checks what is shown, opened or paid. Time moves on
 * through run and its relatives, so the seconds given there are part of what is tested.
 */
import { describe, expect, it, vi } from 'vitest';
import { EditBox, input, ScrollView } from '@/engine';
import { centreOf } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingMode } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { General } from '@/platform/bridge/General';
import { loseAnswer } from '@/rewards/shared/serving.fixture';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import {
  findNode,
  isVisible,
  openScreen,
  openScreens,
  paramsOf,
  run,
  runUntil,
  tap,
  tapOn,
  textOf,
  toasts,
  viewOf,
} from '@/ui/testing/startUi';
import { enterHall } from '../testing/enterHall';
import { onDeveloperKey } from './developerKey';
import { HomePageReflex } from './HomePageReflex';

/**
 * Order matters here: the ranked search test takes the first seven keys as the blocked ways to
 * play, so raceBtn has to stay behind them.
 */
const DESTINATIONS = {
  quickBtn: UIID.Schema,
  bleedBtn: UIID.Schema,
  crushBtn: UIID.CrushSpouseView,
  vipRoomBtn: UIID.VIP,
  privacyBtn: UIID.PrivacyCreateDialog,
  robotBtn: UIID.RobotMatch,
  offlineBtn: UIID.LofMatch,
  raceBtn: UIID.RaceRoomList,
  vipBtn: UIID.BuyVIP,
  rankBtn: UIID.Rank,
  chestBtn: UIID.RankMatchChest,
  signBtn: UIID.SignPopUp,
  taskBtn: UIID.TaskView,
  giftGradeBtn: UIID.ShopGiftGrade,
  luckySevenBtn: UIID.DiceGameView,
  watchAdBtn: UIID.WatchAdView,
  inviteBtn: UIID.H5FriendInvite,
  levelBtn: UIID.LevelRewardPreview,
  settingBtn: UIID.Setting,
  onLineChestBtn: UIID.OnLineReward,
};

async function enter(level: number) {
  const session = await enterHall({ account: { level } });
  usePlainScreens(...Object.values(DESTINATIONS));
  return session;
}

/** Taps a control, and closes and gives whatever that opened. */
async function opens(control: string): Promise<UIID | undefined> {
  // The last three cards lie at the far end of the row, so it is scrolled there before they are
  // tapped, and back to the start for the rest.
  const scroll = findNode('cardScroll').getComponent(ScrollView);
  scroll?.scrollToPercentHorizontal(['robotBtn', 'raceBtn', 'offlineBtn'].includes(control) ? 1 : 0);
  await tapOn(control);
  // Undefined means that the tap opened nothing over the hall, which the tests of locks and
  // refusals rely on.
  const opened = veltro.gui.shown.find((id) => id !== UIID.Hall);
  if (opened) veltro.gui.remove(opened);
  await run();
  return opened;
}

describe('the controls', () => {
  it('each lead to their screen', async () => {
    await enter(5);
    for (const [control, id] of Object.entries(DESTINATIONS)) expect(await opens(control), control).toBe(id);
  });

  it('refuse every way to play but tournaments during a ranked search', async () => {
    await enter(5);
    ModelLocator.isRankMatching = true;
    for (const card of Object.keys(DESTINATIONS).slice(0, 7)) expect(await opens(card), card).toBeUndefined();
    expect(toasts()).toContain('Matching in progress');
    expect(await opens('raceBtn')).toBe(UIID.RaceRoomList);
  });

  it('are locked by level, and unlock as soon as it is reached', async () => {
    const { controls, userId } = await enter(2);
    // Array elements are evaluated in order, so the toast and the label are read after the tap.
    expect([await opens('bleedBtn'), toasts().at(-1), textOf('bleedLock')]).toEqual([
      undefined,
      'Unlocks at LV.5',
      'Lv.5',
    ]);
    // The tap is reported even though the level refuses the screen.
    const report = vi.spyOn(General, 'analytics');
    expect([await opens('rankBtn'), toasts().at(-1)]).toEqual([undefined, 'Leaderboard unlocks at level 3']);
    expect(report.mock.calls.map(([, name]) => name)).toContain('home_leadborad');
    // No notice is needed for the lock: lateUpdate compares the level anew, so it goes soon after
    // the account changes from 2 to 5.
    controls.setAccount(userId, { level: 5 });
    await run(0.1);
    await tapOn('bleedBtn');
    expect([isVisible('bleedLock'), paramsOf(UIID.Schema)]).toEqual([false, { mode: GameMatchingMode.GOLD_RUSH }]);
  });

  it('darken under a finger, all but a locked Gold Rush', async () => {
    await enter(4);
    // Gives the shade while the finger is down and after it is lifted. At level 4 Gold Rush, which
    // needs 5, gives false twice, and Quick Play gives true, then false.
    const darkens = (card: string) => {
      const node = findNode(card);
      input.pointerDown(centreOf(node));
      const pressed = node.child('btnMask')?.active;
      input.pointerUp(centreOf(node));
      return [pressed, node.child('btnMask')?.active];
    };
    expect([darkens('bleedBtn'), darkens('quickBtn')]).toEqual([
      [false, false],
      [true, false],
    ]);
  });

  it('forget a last match of Gold Rush, and no other, on Quick Play', async () => {
    await enter(5);
    for (const [mode, kept] of [
      [GameMatchingMode.GOLD_RUSH, ''],
      [GameMatchingMode.MAGIC, '5'],
    ] as const) {
      // Both rounds share one storage, so the mode is written anew before each tap.
      veltro.storage.set('LastGameMode', mode);
      await opens('quickBtn');
      expect(veltro.storage.get('LastGameMode')).toBe(kept);
    }
  });

  it('end the wait when the sign-in cannot be read', async () => {
    const { controls } = await enter(1);
    controls.failPath('/sign/getSignInfo');
    expect([await opens('signBtn'), veltro.gui.notify.waitOpened]).toEqual([undefined, false]);
  });

  it('do not bring the sign-in up over the room that the player is in by then', async () => {
    const { controls } = await enter(1);
    usePlainScreens(UIID.RoomView);
    // The failure comes a second after the tap, by when the room is open. The two seconds run
    // below carry the test past it.
    controls.failPath('/sign/getSignInfo', { delayMs: 1000 });
    await tapOn('signBtn', 0.1);
    await openScreen(UIID.RoomView, { roomId: '12345', entranceId: '40001' });
    await run(2);
    expect(openScreens()).toEqual(['Hall', 'RoomView']);
  });
});

describe('the online chest', () => {
  // Sends the notice that HomePageMediator hands to the chest, so no request is needed to set the
  // clock.
  const refresh = (taskCode: string, realtimeTaskRemainSeconds: number) => {
    const record = { taskCode, realtimeTaskRemainSeconds, realtimeSeconds: 0, taskConfigs: [] };
    Apps.facade.sendNotification(Notices.Home.APP_HOME_REFRESHONLINE, record);
  };

  it('counts down, but is ready only when the server says so', async () => {
    await enter(1);
    refresh('first', 3661);
    // 3661 seconds are 01:01:01, but the clock starts one lower because the second under way
    // counts as spent.
    expect(textOf('onLineClock')).toBe('01:01:00');
    refresh('first', 3);
    // The count from 3 has run out and the clock is hidden, yet the tap still opens the reward
    // screen instead of claiming, as no record has said that the chest is ready.
    await run(3);
    expect([isVisible('onLineClock'), await opens('onLineChestBtn')]).toEqual([false, UIID.OnLineReward]);
    refresh('', 0);
    expect(isVisible('onlineChestNd')).toBe(false);
  });

  it('can be tried again after a failure, pays once for a double tap, and starts the next stage', async () => {
    const { controls, userId } = await enter(1);
    controls.addOnlineTime(userId, 298);
    await runUntil(() => isVisible('onlineChestRedPoint'), 3);
    // Fails one request only, so the second attempt below gets a real answer.
    controls.failPath('/task/finishOnlineRealtime', { code: 500, message: 'Busy', times: 1 });
    await tapOn('onLineChestBtn');
    expect([isVisible('onlineChestRedPoint'), toasts()]).toEqual([true, ['Busy']]);
    // This tap is not awaited, so the next one follows while the claim is still under way. One
    // reward and one payment must come of both.
    tap(findNode('onLineChestBtn'));
    await tapOn('onLineChestBtn');
    expect([openScreens(), Monetary.Ins.coin]).toEqual([['Hall', 'RewardPopUp'], 5300]);
    // The next stage starts just under ten minutes. The last digit is left open because some
    // seconds may have gone by.
    expect(textOf('onLineClock')).toMatch(/^00:09:5\d$/);
  });

  it('goes on with the next stage when it was opened and only the answer was lost', async () => {
    const { controls, userId } = await enter(1);
    controls.addOnlineTime(userId, 298);
    await runUntil(() => isVisible('onlineChestRedPoint'), 3);
    // The claim counts on the server but its answer never arrives, so the page can learn of the
    // next stage only by reading the task again.
    loseAnswer('/task/finishOnlineRealtime');
    await tapOn('onLineChestBtn', 0.5);
    expect([isVisible('onlineChestRedPoint'), textOf('onLineClock')]).toEqual([
      false,
      expect.stringMatching(/^00:09:/),
    ]);
  });
});

it('points at Quick Play after twenty seconds without a touch', async () => {
  await enter(1);
  await run(15);
  // This touch starts the twenty seconds over: after 30 seconds in all only 15 count, and the 5.1
  // below bring them to 20.1.
  tap(findNode('hero'));
  await run(15);
  expect(isVisible('guideClick')).toBe(false);
  await run(5.1);
  expect(findNode('guideClick').worldPosition).toEqual(findNode('quickBtn').worldPosition);
  tap(findNode('hero'));
  expect(isVisible('guideClick')).toBe(false);
});

it('changes sides with the language, and back', async () => {
  await enter(1);
  // Waits until the hand is out, so that its place is compared too.
  await run(20);
  const names = [
    'guideClick',
    'goldZone',
    'settingBtn',
    'avatarMc',
    'expPrs',
    'rankNd',
    'watchAd',
    'luckySevenNd',
    'quickBtn',
    'crushBtn',
    'menuFriend',
  ];
  const places = () => names.map((name) => Math.round(centreOf(findNode(name)).x));
  const english = places();
  // The page is 720 wide, so a node centred at 100 in English must stand at 620 in Urdu. Going
  // back to English shows that nothing stays mirrored.
  for (const [language, expected] of [
    ['ur', english.map((x) => 720 - x)],
    ['en', english],
  ] as const) {
    await veltro.language.setLanguage(language);
    Apps.facade.sendNotification(Notices.Event.CHANGE_LANGUAGE);
    await run(1);
    expect(places()).toEqual(expected);
  }
});

it('follows the membership, and says what the ranked chests wait for', async () => {
  const { controls, userId } = await enter(1);
  expect([isVisible('labLock'), isVisible('vipMc')]).toEqual([true, false]);
  controls.setAccount(userId, { vipUntil: Number.MAX_SAFE_INTEGER });
  // Neither this request nor the chest check is awaited. The short run below lets both finish.
  void Apps.httpProxy.vipInfo(true);
  // With code 200, failPath replaces the answer instead of failing it, here with one chest of
  // status 0.
  controls.failPath('/chest/listUserChests', { code: 200, data: [[{ status: 0 }]] });
  void viewOf(HomePageReflex).checkChestState();
  await run(0.2);
  expect([isVisible('labLock'), isVisible('vipMc'), textOf('chestStateQipao')]).toEqual([
    false,
    true,
    'Ready to Unlock',
  ]);
});

it('leaves the keys to players, but for developers who ask for their controls', async () => {
  await enter(1);
  // The page listens for keys only when DEVELOPER_CONTROLS is on, so here the press must do
  // nothing.
  input.keyDown('o');
  await run(0.5);
  expect(isVisible('againBtn')).toBe(false);
});

it("answers the developer's key, but not while a text box has it", async () => {
  await enter(1);
  const pressO = async () => {
    // Calls the handler directly, because the page has not wired the key in this session.
    await onDeveloperKey(findNode('HomePage'), { key: 'o' });
    await run();
    return isVisible('againBtn');
  };
  await openScreen(UIID.InputDialog, {});
  viewOf(EditBox).focus();
  expect(await pressO()).toBe(false);
  veltro.gui.remove(UIID.InputDialog);
  expect(await pressO()).toBe(true);
});
