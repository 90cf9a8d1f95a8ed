/*
 * Opens the guide against scripted server replies, taps its rows and checks which screens are then
 * open and with what parameters. Each test begins with empty replies and overrides those it needs
 * before opening the guide. The ways are module-level records, so a red point or a hidden way set
 * by one test stays set in the next until a reply names it again.
 */
import { beforeEach, expect, it } from 'vitest';
import { input } from '@/engine';
import { centreOf } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { GameMatchingMode, GameMatchingType, GoodsType, HallPageType } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import type { ScriptedHttp } from '@/net/testing/ScriptedHttp';
import { scriptedNet } from '@/net/testing/scriptedNet';
import { tips } from '../dialogs/tips';
import { openMatch } from '../match/openMatch';
import { usePlainScreens } from '../testing/plainScreens';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  paramsOf,
  run,
  startUi,
  tapOn,
  textOf,
  toasts,
} from '../testing/startUi';
import { Earning } from './ways';

const RED_POINTS = '/index/getCapitalRedPoint';
const rows = () => findNodes('tipTxt').map(textOf);
/**
 * Goes by position in the list, so the row number depends on the sorting by red points.
 */
const go = (row: number) => tapOn(findNode('gotoBtn', findNodes('GetItem')[row]));
let http: ScriptedHttp;

beforeEach(async () => {
  await startUi();
  // Empty answers change nothing: the guide is filled, and the ways keep the state they already
  // had.
  http = scriptedNet({ connected: false }).http.reply('/pay/listSpecialPacksV2', {}).reply(RED_POINTS, {});
  usePlainScreens(UIID.Schema, UIID.Ludo, UIID.ShopQuick, UIID.RankMatchChest, UIID.EventPopUp);
});

it('leads from the chest screen to Blitz', async () => {
  for (const id of [UIID.EventPopUp, UIID.RankMatchChest]) veltro.gui.request(id);
  await openScreen(UIID.GoldGet, Earning.Chest, tips.getPopCommonEffect());
  expect([textOf('titleTxt'), rows()]).toEqual(['Get Chests', ['Quick Play - Blitz', 'Daily Rewards']]);
  await go(0);
  // Neither the guide, the chest screen nor the pop-up beneath it remains once the tables open.
  expect(openScreens()).toEqual(['Schema']);
  expect(paramsOf(UIID.Schema)).toEqual({ type: GameMatchingType.Ordinary, mode: GameMatchingMode.QUICK });
});

it.each([
  [true, ['SignPopUp']],
  [false, []],
])('leads to the daily sign-in if it is available (%s), and ends the wait', async (available, screens) => {
  usePlainScreens(UIID.SignPopUp);
  const month = { todayCanSignIn: true, totalDay: 3, accumulateDay: 2, accumulateRewardList: [], rewardList: [] };
  if (available) http.reply('/sign/getSignInfo', month);
  else http.refuse('/sign/getSignInfo', 500);
  // The tap removes the guide itself, so after a refused request no screen is left, and the
  // waiting sign must be gone in both cases.
  await openScreen(UIID.GoldGet, Earning.Chest);
  await go(1);
  expect([openScreens(), veltro.gui.notify.waitOpened]).toEqual([screens, false]);
});

it('does not open the daily sign-in over a match that has begun meanwhile', async () => {
  // Holds the request unanswered, which leaves time for the match to open between the tap and the
  // reply.
  const answers = http.hold('/sign/getSignInfo');
  await openScreen(UIID.GoldGet, Earning.Chest);
  await go(1);
  openMatch({});
  // This reply would allow the sign-in, so only the match that has begun can be what keeps it
  // closed.
  answers[0]?.({ todayCanSignIn: true, totalDay: 3, accumulateDay: 2, accumulateRewardList: [], rewardList: [] });
  await run(0.5);
  expect(openScreens()).toEqual(['Ludo']);
});

it('lists red points first, and leaves out what the server hides', async () => {
  // Facebook stands first in the table but loses its red point and drops to the end. Friends is
  // left out by hideGuide, and the others keep both their red points and their table order.
  http.reply(RED_POINTS, {
    adItem: { remain: true },
    facebookItem: { remain: false },
    friendItem: { hideGuide: true },
  });
  await openScreen(UIID.GoldGet);
  expect(rows()).toEqual([
    'Shop',
    'Rewards Box',
    'Activate VIP',
    'Daily Tasks',
    'Online Chest',
    'Log in with Facebook',
  ]);
});

it('during a match offers only what does not leave it', async () => {
  // The open Ludo screen is what marks a match, and it leaves only the ways with isShowGame.
  veltro.gui.request(UIID.Ludo);
  await openScreen(UIID.GoldGet, Earning.Diamond);
  expect(rows()).toEqual(['Shop', 'Rewards Box', 'Activate VIP']);
  // The shop opens as ShopQuick on top of the match, where outside one it would be a page of the
  // hall.
  await go(0);
  expect([openScreens(), paramsOf(UIID.ShopQuick)]).toEqual([['Ludo', 'ShopQuick'], GoodsType.Diamond]);
});

it.each([
  ['Shop', { pageEnum: HallPageType.Shop, type: GoodsType.Gold }],
  ['Gold from friends', { pageEnum: HallPageType.Friend, pageSub: -1 }],
])('outside a match, "%s" closes everything and opens its page of the hall', async (name, page) => {
  usePlainScreens(UIID.Hall);
  veltro.gui.request(UIID.Schema);
  // Friends needs an entry here to reappear, because the earlier reply that hid it still holds in
  // the shared records.
  http.reply(RED_POINTS, {
    rechargeItem: { remain: true },
    friendItem: { remain: true },
    adItem: { hideGuide: true },
    vipItem: { hideGuide: true },
    dailyTaskItem: { hideGuide: true },
  });
  await openScreen(UIID.GoldGet);
  await go(rows().indexOf(name));
  expect([openScreens(), paramsOf(UIID.Hall)]).toEqual([['Hall'], expect.objectContaining(page)]);
});

it('toasts a refusal, and ignores a reply that comes after it has closed', async () => {
  http.refuse(RED_POINTS, 500, 'Busy');
  const packs = http.hold('/pay/listSpecialPacksV2');
  await openScreen(UIID.GoldGet);
  await run(1);
  // The two areas are independent: the refused list has ended its wait without rows, while the
  // promotions, whose reply is held, still show their spinner.
  expect([toasts(), rows(), isVisible('waitingMc'), isVisible('waiting2Mc')]).toEqual([['Busy'], [], false, true]);
  await tapOn('closeBtn');
  // The reply now reaches a destroyed screen, which has to stop at its isValid check.
  packs[0]?.({});
  await run();
  expect(openScreens()).toEqual([]);
});

it('says that it opened without an answer, and fills when it reads again', async () => {
  http.drop(RED_POINTS);
  await openScreen(UIID.GoldGet, Earning.Chest);
  expect([toasts().length, rows()]).toEqual([1, []]);
  http.reply(RED_POINTS, {});
  // Reading twice must still give two rows, not four, since a row already shown for a way is
  // reused.
  for (let times = 0; times < 2; times++) await veltro.gui.reload();
  await run();
  expect(rows()).toEqual(['Quick Play - Blitz', 'Daily Rewards']);
});

it('keeps the button that a finger is on while another row goes', async () => {
  usePlainScreens(UIID.WatchAdView);
  // Only the advert has a red point, so its row comes first and is the one under the finger.
  http.reply(RED_POINTS, { adItem: { remain: true }, facebookItem: {}, vipItem: {} });
  await openScreen(UIID.GoldGet, Earning.Diamond);
  const button = findNode('gotoBtn', findNodes('GetItem')[0]);
  input.pointerDown(centreOf(button));
  // Without an entry for the advert, its red point and first place stay; only the VIP row is
  // destroyed.
  http.reply(RED_POINTS, { vipItem: { hideGuide: true } });
  await veltro.gui.reload();
  await run();
  expect(rows()).not.toContain('Activate VIP');
  // The press counts as a tap only if the button that received it survived the reload.
  input.pointerUp(centreOf(button));
  await run(0.5);
  expect(openScreens()).toEqual(['WatchAdView']);
});
