/*
 * Puts a launched client on bad lines and checks what the player sees and how the connection
 * recovers. Trouble comes in two forms: an unreachable network brings the banner and later the
 * offer of a restart, while a server gone silent in a match brings the blinking notice and then
 * the reconnect dialog. Times are in seconds, and many lie just before or after a limit set in
 * those screens, so a limit changed there needs its numbers changed here.
 */
import { expect, test, vi } from 'vitest';
import { clock, director } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { netChannel } from '@/net/netChannel';
import { transports } from '@/net/transports';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import {
  openScreen,
  openScreens,
  pressBack,
  run,
  runUntil,
  tap,
  tapOn,
  textOf,
  textsOf,
  toasts,
} from '@/ui/testing/startUi';
import { isShown, launchClient, startSignedIn, watchRestarts } from '../testing/launchClient';

test('a quiet hall logs in once and beats every 3 s; a dropped socket is back in 1.5 s', async () => {
  const { controls, userId } = await launchClient();
  await run(15);
  expect(controls.messages(MsgId.Login).map(({ record }) => record)).toEqual([{ userId }]);
  const beats = controls.messages(MsgId.HeartBeat).map(({ time }) => time);
  // Fifteen seconds hold about five beats. Four leaves room for a first one that comes late.
  expect(beats.length).toBeGreaterThanOrEqual(4);
  // The slice drops the first beat, so index points at the one before. A precision of -2 allows a
  // gap to be off by less than 50 ms.
  for (const [index, time] of beats.slice(1).entries()) expect(time - (beats[index] ?? 0)).toBeCloseTo(3000, -2);
  expect(isShown(UIID.NetInvalidTips)).toBe(false);

  controls.dropSocket(userId);
  await run(1);
  expect(textOf('NetInvalidTip')).toBe('Unstable network, reconnecting...');
  await run(1);
  expect([isShown(UIID.NetInvalidTips), toasts()]).toEqual([false, ['Reconnected successfully']]);
  // The new socket has to log in again, so a second login is the mark of a reconnection.
  expect(controls.messages(MsgId.Login)).toHaveLength(2);
});

test('without the server the one way on is a restart, which is offered every 30 s', async () => {
  const { network } = await startSignedIn();
  const restart = watchRestarts();
  network.setReachable(false);
  // The banner offers the restart after 30 s: at 29 s it must stand alone, and two seconds later
  // the offer is open.
  await run(29);
  expect(openScreens()).toEqual(['NetInvalidTips']);
  await run(2);
  // Without a back key, a tap beside it declines.
  tap({ x: 360, y: 200 });
  await run(0.5);
  expect(openScreens()).toEqual(['NetInvalidTips']);
  // Declining removes the dialog, and its onRemoved starts the patience of 30 s anew.
  await run(31);
  expect(textsOf('answers')).toEqual(['Restart']);
  await tapOn('acceptBtn');
  expect(restart).toHaveBeenCalledOnce();
});

test('the restart is no longer asked for once the server is back', async () => {
  const { network } = await startSignedIn();
  network.setReachable(false);
  await runUntil(() => isShown(UIID.GeneralDialog), 32);
  network.setReachable(true);
  await run(2);
  // The banner takes its own offer with it as it is destroyed, so neither is left.
  expect(openScreens()).toEqual([]);
});

test.each([UIID.LofRoom, UIID.GeneralDialog])('the restart is offered only after screen %i has closed', async (id) => {
  const { network } = await startSignedIn();
  veltro.gui.request(id);
  network.setReachable(false);
  // The first check, at about 30 s, finds a screen that goes first and waits another 30 s. Closing
  // that screen does not bring the offer forward: it comes with the second check, at about 60 s.
  await run(32);
  expect([openScreens(), textsOf().includes('Restart')]).toEqual([[UIID[id], 'NetInvalidTips'], false]);
  veltro.gui.remove(id);
  await run(30);
  expect(textsOf('answers')).toEqual(['Restart']);
});

test('what needs the server offers a retry, which waits until the connection is back', async () => {
  const { network } = await startSignedIn();
  network.setReachable(false);
  await run(1);
  // The check does more than answer: when there is no connection it also leads to the question
  // that is read below.
  expect(netChannel.checkGameConnected()).toBe(false);
  await run(0.3);
  expect(textsOf('answers')).toEqual(['Cancel', 'Retry']);
  await tapOn('acceptBtn');
  expect(veltro.gui.notify.waitOpened).toBe(true);
  network.setReachable(true);
  await runUntil(() => ModelLocator.isConnectedServer, 3);
  expect([veltro.gui.notify.waitOpened, openScreens()]).toEqual([false, []]);
});

test('the first connection of a player who has tapped "Retry" ends the wait too', async () => {
  const { controls } = await startSignedIn();
  Apps.loginProxy.logout();
  controls.silence();
  // The login is not awaited, because "Retry" has to be tapped while the first connection is still
  // being made.
  void Apps.loginProxy.guestLogin().then(() => Apps.loginProxy.logged());
  await run(1);
  expect(netChannel.checkGameConnected()).toBe(false);
  await run(0.3);
  await tapOn('acceptBtn', 1);
  controls.restore();
  await runUntil(() => ModelLocator.isConnectedServer, 12);
  expect(veltro.gui.notify.waitOpened).toBe(false);
});

test("the last player's socket, which a dead line keeps from closing, is nothing to the next one", async () => {
  await startSignedIn();
  const { socket } = transports;
  // Every socket opened from here on reports its closing a second late, as on a dead line.
  transports.socket = (url, events) =>
    socket(url, { ...events, close: (event) => void clock.setTimeout(() => events.close(event), 1000) });
  // The present socket was opened before the wrapper was in place. Closing it has the client open
  // another, whose closing is delayed.
  netChannel.gameClose();
  await run(3);
  const opened: UIID[] = [];
  veltro.gui.calls.on('open', (id) => opened.push(id));
  Apps.loginProxy.logout();
  void Apps.loginProxy.guestLogin().then(() => Apps.loginProxy.logged());
  // Half a second is enough for the next player to connect, and too short for the old socket's
  // close event, which is due after one second.
  await run(0.5);
  expect(ModelLocator.isConnectedServer).toBe(true);
  // By now the late event has arrived. Had it been taken for the new player's line, a screen such
  // as the banner would have opened.
  await run(3);
  expect(opened).toEqual([]);
});

test('the back key reaches the screen under the banner', async () => {
  const { network } = await startSignedIn();
  await openScreen(UIID.LanguageView);
  network.setReachable(false);
  await run(1);
  await pressBack(0.1);
  // The language screen has closed and the banner is still there, so the key passed the topmost
  // screen by.
  expect(openScreens()).toEqual(['NetInvalidTips']);
});

test('a silent match blinks, then asks again and again, until the server answers', async () => {
  const { controls, userId } = await startSignedIn({ account: { coin: 50_000 } });
  Apps.loginProxy.reqNoNewerMatching(12001);
  // A prompt means that the server is waiting for this player's move, so the match is under way
  // before the silence begins.
  await runUntil(() => controls.match(userId)?.prompt);
  controls.silence();
  await run(4.5);
  expect([isShown(UIID.NetOffDialog), ModelLocator.netOff]).toEqual([true, true]);
  await runUntil(() => isShown(UIID.ReconnectDialog), 6);
  await run(5);
  // The spy is set just before the tap, so that earlier connections do not count as the retry's.
  const connect = vi.spyOn(transports, 'socket');
  await tapOn('retryBtn', 9);
  expect(connect).toHaveBeenCalled();
  expect(isShown(UIID.ReconnectDialog)).toBe(false);
  // The dialog stays closed for the 9 s after the retry, and comes back soon after because the
  // silence has lasted.
  await run(1.5);
  expect(textsOf('ReconnectDialog')).toEqual(['Network connection failure', 'Exit', 'Retry', 'Network']);
  const ended = vi.fn();
  director.once('end', ended);
  await tapOn('exitBtn');
  expect(ended).toHaveBeenCalledOnce();

  controls.restore();
  await runUntil(() => !veltro.gui.has(UIID.NetOffDialog) && !veltro.gui.has(UIID.ReconnectDialog), 7);
  // The flag is cleared as NetOffDialog is destroyed, so it must be false once that dialog has
  // gone.
  expect(ModelLocator.netOff).toBe(false);
});

test("a line that dies on the player's own turn gives way to a new one, on which the turn is still to be played", async () => {
  const { controls, userId } = await startSignedIn({ account: { coin: 50_000 } });
  Apps.loginProxy.reqNoNewerMatching(12001);
  await runUntil(() => controls.match(userId)?.prompt);
  // Kept from before the line dies, to show at the end that the server still waits for the very
  // same move.
  const { prompt } = controls.match(userId) ?? {};
  controls.silence(userId);
  await runUntil(() => !ModelLocator.isConnectedServer, 4.5);
  controls.restore();
  await runUntil(() => ModelLocator.isConnectedServer, 2);
  expect([controls.match(userId)?.prompt, isShown(UIID.NetOffDialog)]).toEqual([prompt, false]);
});

test('a new line does not pay for the silence of the last one', async () => {
  const { network } = await launchClient();
  // On a line this slow the new connection's first answers take a while, which must not be added
  // to the silence before it.
  network.latencyMs = 1000;
  await run(20);
  // Set after the line has settled, the spy catches a close that the client itself asks for during
  // or after the outage.
  const close = vi.spyOn(netChannel, 'gameClose');
  network.setReachable(false);
  await run(7);
  network.setReachable(true);
  await runUntil(() => ModelLocator.isConnectedServer, 10);
  expect(close).not.toHaveBeenCalled();
});

test("a line that is only slow keeps the player's turn", async () => {
  const { controls, network, userId } = await startSignedIn({ account: { coin: 50_000 } });
  Apps.loginProxy.reqNoNewerMatching(12001);
  await runUntil(() => controls.match(userId)?.prompt);
  await run(1);
  // Answers that take 2.5 s are late enough to bring up the warning, but they do arrive and take
  // it away again.
  network.latencyMs = 2500;
  await runUntil(() => isShown(UIID.NetOffDialog), 5);
  await runUntil(() => !isShown(UIID.NetOffDialog), 5);
  await run(5);
  // A second login would mean that the client had given up the slow line for a new one.
  expect(controls.messages(MsgId.Login)).toHaveLength(1);
});

test("a match's warning of silence ends with whatever is heard first", async () => {
  const { controls, userId } = await startSignedIn({ account: { coin: 50_000 } });
  Apps.loginProxy.reqNoNewerMatching(12001);
  await runUntil(() => controls.match(userId)?.prompt);
  // The warning is opened by hand, without a real silence, so that what closes it can be tested
  // alone.
  await openScreen(UIID.NetOffDialog);
  // A change of coins has nothing to do with the match, yet it proves that the line is alive.
  controls.push(userId, MsgId.CapitalChangeNotify, { currentCoin: 1 });
  await run(0.1);
  expect(isShown(UIID.NetOffDialog)).toBe(false);
});

test("a match's warning of silence does not stay over the hall", async () => {
  await launchClient();
  // The test needs the match screen just to be opened and removed, so a plain one will do.
  usePlainScreens(UIID.Ludo);
  await openScreen(UIID.Ludo);
  await openScreen(UIID.NetOffDialog);
  // Removing the match has to take the warning along, and with it the netOff flag that blocks the
  // back key.
  veltro.gui.remove(UIID.Ludo);
  await run(0.1);
  expect([openScreens(), ModelLocator.netOff]).toEqual([['Hall'], false]);
});
