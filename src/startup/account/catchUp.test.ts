/*
 * Checks how the client reads its state again after a dropped socket, time in the background or a
 * failed read. Each test launches a client, makes chosen server paths fail or hang through the
 * controls, and lets time pass with run, which counts in seconds. The results are judged by the
 * number of requests, the toasts shown and the values that end up in the models.
 */
import { experience, item } from '@standins/server/core/rewards';
import { expect, it, onTestFinished, vi } from 'vitest';
import { clock } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GoodsType, HallPageType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { OnlineStatus } from '@/model/records/players';
import { UIID } from '@/model/UIID';
import { transports } from '@/net/transports';
import { FRIENDS_LIST, showFriendsPage, showShopPage, turnHall } from '@/ui/hall/wayfinding';
import { inBackground, run, tapOn, testClock, toasts } from '@/ui/testing/startUi';
import { arriveAt, launchClient, relaunch } from '../testing/launchClient';

const DAY_SECONDS = 86_400;
const READ = '/user/profile/capital';

it('reads again until that has succeeded, after ever longer pauses, and when the day changes', async () => {
  const { controls, userId } = await launchClient({ account: { coin: 5000 } });
  await run(1);
  // The path fails before the socket drops, so the read that follows the reconnection already
  // meets the failure.
  controls.failPath(READ);
  controls.dropSocket(userId);
  controls.setAccount(userId, { coin: 7000 });
  await run(3);
  const tries = [controls.requests(READ).length];
  // CatchUp doubles its pause from 2 s, so the retries follow after 2, 4, 8 and 16 s. The first 8
  // s must hold at least one, while a fixed pause of 2 s would put about twelve into the next 24
  // s, where fewer than four are allowed.
  for (const seconds of [8, 24]) {
    await run(seconds);
    tries.push(controls.requests(READ).length);
  }
  const [first = 0, second = 0, third = 0] = tries;
  expect(second - first).toBeGreaterThan(0);
  expect(third - second).toBeLessThan(4);
  controls.restore();
  // The pause is capped at 60 s, so a retry that is already scheduled falls due within this time.
  await run(60);
  expect(Monetary.Ins.coin).toBe(7000);

  // CatchUp.run asks for the red dots each time, so these requests show whether it has run. Two
  // quiet minutes must add none.
  const dots = () => controls.requests('/index/redPoint').length;
  const before = dots();
  await run(120);
  expect(dots()).toBe(before);
  // A full day raises the server's day number by one, whatever the hour at which the test began.
  await inBackground(DAY_SECONDS);
  await run(2);
  expect(dots()).toBeGreaterThan(before);
});

it.each<[string, () => unknown]>([
  ['the VIP lobby', () => veltro.gui.open(UIID.VIP)],
  ['the membership', () => veltro.gui.open(UIID.BuyVIP)],
  ['the online chest', () => veltro.gui.open(UIID.OnLineReward)],
  ['the creation of a tournament', () => veltro.gui.open(UIID.RaceRoomCreate)],
  ['the shop', () => showShopPage(GoodsType.Gold)],
  ['the collections', () => turnHall({ pageEnum: HallPageType.Collect })],
])('over %s neither storms a server that always fails, nor tells of it again and again', async (_, open) => {
  // The membership must not end during the test, since its end would set off a reading of its own.
  const { controls, userId } = await launchClient({ account: { coin: 5000, vipUntil: Number.MAX_SAFE_INTEGER } });
  await run(1);
  controls.failPath('*');
  open();
  controls.dropSocket(userId);
  await run(10);
  // The spy starts after the first ten seconds, so what the player is told at first does not
  // count, just its repetition.
  const told = vi.spyOn(veltro.gui.notify, 'toast');
  await inBackground(1);
  const before = controls.requests('/index/redPoint').length;
  await run(300);
  // With pauses that double from 2 s up to 60 s, about seven retries fit into this time. A fixed
  // pause of 2 s would give about 150.
  expect(controls.requests('/index/redPoint').length - before).toBeLessThan(9);
  expect(told.mock.calls).toEqual([]);
});

it('keeps what the server has pushed while an older answer was on its way', async () => {
  const { controls, network, userId } = await launchClient({ account: { leftAlone: true } });
  const [friendId, propId] = ['9000001', 107003];
  controls.makeFriends(userId, friendId);
  controls.setRobotPresence(friendId, OnlineStatus.InHall);
  showFriendsPage({ pageSub: FRIENDS_LIST });
  await run(2);
  // The server's answer is fixed first and handed over 2 s later, so whatever is pushed in between
  // is newer than the answer.
  transports.http = async (call) => {
    const answer = await network.http(call);
    await clock.wait(2000);
    return answer;
  };
  await inBackground(5);
  // Half a second lets the requests go out, yet stays well inside the 2 s for which their answers
  // are held back.
  await run(0.5);
  controls.setRobotPresence(friendId, OnlineStatus.Offline);
  controls.grant(userId, item(propId, 2), experience(10));
  await run(8);
  const { friends, props } = Apps.httpProxy;
  expect([friends?.friends[0]?.onlineStatus, props?.[propId]?.propNum, ModelLocator.user.experience]).toEqual([
    OnlineStatus.Offline,
    2,
    10,
  ]);
});

it('does not silence what a tap asks for meanwhile', async () => {
  const { controls, userId } = await launchClient();
  await run(1);
  // An answer that stalls keeps CatchUp.run waiting, for up to 20 s, so the tap below falls into a
  // run that is still silent.
  controls.failPath(READ, { network: 'stall' });
  controls.failPath('/task/queryRecord', { network: 'cut' });
  controls.dropSocket(userId);
  await run(5);
  expect(toasts()).toEqual([]);
  await tapOn('taskBtn', 1);
  // The touch is later than the start of the run, which ends isSilent, so the failed request
  // behind the button is reported.
  expect(toasts().length).toBe(1);
});

it('asks for nothing before the login, and so costs no stored sign-in', async () => {
  const { controls } = await launchClient();
  controls.failPath('/index/accountExist', { network: 'cut' });
  controls.failPath('/support/bizCfg/versionComparison', { network: 'stall' });
  await relaunch();
  // CatchUp.run returns at once while nobody is signed in, which these seconds put to the test.
  await run(5);
  controls.restore();
  await arriveAt(UIID.Hall);
});

it("knows the server's time again after the date was set", async () => {
  await launchClient();
  // The device's date jumps five hours ahead while testClock keeps the true time for comparison.
  const date = vi.spyOn(clock, 'now').mockImplementation(() => testClock.now() + 5 * 3_600_000);
  onTestFinished(() => date.mockRestore());
  await inBackground(3);
  await run(1);
  // The server's time is in seconds and testClock in milliseconds. A jump that was not made good
  // would show as a difference of 18,000.
  expect(Math.abs(Apps.httpProxy.serverTime - testClock.now() / 1000)).toBeLessThan(3);
});
