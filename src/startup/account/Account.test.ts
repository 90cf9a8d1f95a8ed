import { GOLD_RUSH_TICKET, gold, item } from '@standins/server/core/rewards';
import { expect, test, vi } from 'vitest';
import { clock } from '@/engine';
import { run } from '@/engine/testing/stage';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { isVip } from '@/model/player/isVip';
import { ProductType } from '@/model/tables/rows';
import { MsgId } from '@/model/wire/ludo';
import { TOURNAMENT_TICKET } from '@/net/api/tournament';
import { NativeUtils } from '@/platform/NativeUtils';
import { launchClient, startSignedIn } from '../testing/launchClient';
import { refreshCapital } from './catchUp';

test('gold and items that came while the socket was down show once it is back', async () => {
  const { controls, network, userId } = await startSignedIn({ account: { coin: 500 } });
  network.setReachable(false);
  // Granted while the line is down, so no push can bring it; the client has to ask after its next
  // login.
  controls.grant(userId, gold(1000), item(GOLD_RUSH_TICKET), item(TOURNAMENT_TICKET, 2));
  await run(1);
  network.setReachable(true);
  await run(3);
  const { coin, raceOpenTicket } = Monetary.Ins;
  expect([coin, await Monetary.Ins.hasProp(String(GOLD_RUSH_TICKET)), raceOpenTicket]).toEqual([1500, 1, 2]);
});

test('gold and items that came between the first answers and the socket login show', async () => {
  await startSignedIn({
    account: { coin: 500 },
    prepare({ server, controls }) {
      // The grant is made at the moment the server hears the login, too late for the first
      // answers. Messages without a known `userId` are passed over.
      server.sockets.heard.on((_cmd, login) => {
        const account = 'userId' in login && server.accounts.find(String(login.userId));
        if (account) controls.grant(account.userId, gold(1000), item(GOLD_RUSH_TICKET));
      });
    },
  });
  await run(1);
  expect([Monetary.Ins.coin, await Monetary.Ins.hasProp(String(GOLD_RUSH_TICKET))]).toEqual([1500, 1]);
});

test('a membership begins and ends here, wherever it was bought', async () => {
  const { controls, userId } = await startSignedIn();
  const vipUntil = clock.now() + 60_000;
  controls.setAccount(userId, { vipUntil });
  // Changing the account alone tells the client nothing; this push does.
  controls.push(userId, MsgId.RewardReceivedMsgNotify, { productType: ProductType.Vip, skin: 1 });
  await run(1);
  expect(isVip()).toBe(true);
  // With the second before, 62 seconds have passed, beyond the 60 of the membership. Nothing is
  // pushed for its end.
  await run(61);
  expect(isVip()).toBe(false);
});

test('gold that comes while an older answer is on its way stays', async () => {
  const { controls, userId } = await startSignedIn({ account: { coin: 500 } });
  // The answer is held back for 500 ms and the grant comes after 100, so the answer is out of date
  // when it lands. Its 5 diamonds show whether any part of it was taken.
  controls.failPath('/user/profile/capital', { code: 200, data: { coin: 500, diamond: 5 }, delayMs: 500 });
  void refreshCapital();
  await run(0.1);
  controls.grant(userId, gold(1000));
  await run(1);
  expect([Monetary.Ins.coin, Monetary.Ins.diamond]).toEqual([1500, 50]);
});

test('a socket login that is lost is sent again, and one that is answered is not', async () => {
  const { controls } = await startSignedIn();
  controls.silence();
  controls.dropSocket();
  await run(3);
  controls.restore();
  // Long enough for the ten seconds of patience in `login` to run out and for a new line to log
  // in. Another login after the answered one would raise the count above 2.
  await run(25);
  expect([ModelLocator.isConnectedServer, controls.messages(MsgId.Login).length]).toEqual([true, 2]);
});

test('under the hall a line that dies in silence soon gives way to a new one, and so does one that loses its login', async () => {
  const { controls } = await launchClient();
  const isConnected: boolean[] = [];
  // The functions are called detached from `controls`, so they must not rely on `this`.
  for (const happens of [controls.silence, controls.restore]) {
    happens();
    await run(14);
    isConnected.push(ModelLocator.isConnectedServer);
  }
  expect(isConnected).toEqual([false, true]);
});

test('balances that were asked for one player do not reach the next', async () => {
  await startSignedIn({ account: { coin: 777 } });
  const capital = Apps.httpProxy.capital();
  await run(0.5);
  // Only the next call gets the first player's balances, a second late; the new player's own
  // request goes through as usual.
  vi.spyOn(Apps.httpProxy, 'capital').mockReturnValueOnce(clock.wait(1000).then(() => capital));
  void refreshCapital();
  Apps.loginProxy.logout();
  void Apps.loginProxy.guestLogin();
  await run(0.5);
  // Read after half a second, before the late answer lands; the next `run` goes past it.
  const own = Monetary.Ins.coin;
  await run(1);
  expect([own === 777, Monetary.Ins.coin]).toEqual([false, own]);
});

test('of a reply that lacks some balances, those that came are taken', async () => {
  const { controls } = await startSignedIn({ account: { coin: 777, diamond: 7, level: 4 } });
  // A coin of 0 is a balance like any other and must be taken, while the absent diamond and level
  // keep their 7 and 4.
  controls.failPath('/user/profile/capital', { code: 200, data: { coin: 0 } });
  void refreshCapital();
  await run(0.5);
  expect([Monetary.Ins.coin, Monetary.Ins.diamond, ModelLocator.user.level]).toEqual([0, 7, 4]);
});

test('the store is asked for unfinished purchases once after each login of the socket', async () => {
  // Spied on before the sign-in, so that the first login counts too; the later 2 is the total of
  // both logins.
  const ask = vi.spyOn(NativeUtils.General, 'googleQueryPurchases');
  const { controls } = await startSignedIn();
  expect(ask).toHaveBeenCalledTimes(1);
  controls.dropSocket();
  await run(3);
  expect(ask).toHaveBeenCalledTimes(2);
});
