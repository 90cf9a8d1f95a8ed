import { startStandIn } from '@standins/server';
import { expect, onTestFinished, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { MsgId } from '@/model/wire/ludo';
import { CatchUp } from '@/startup/account/catchUp';
import { startUi, step, toasts } from '@/ui/testing/startUi';
import { NetMessageController } from './dispatch/NetMessageController';
import { netChannel } from './netChannel';
import { netConfig } from './netConfig';
import { netPorts } from './netPorts';
import { HttpProxy } from './proxies/HttpProxy';
import { RedProxy } from './proxies/RedProxy';
import { pretendScreens } from './testing/spies';

/** Lets frames and real traffic go on until the answer is truthy. */
function playUntil(answer: () => unknown): Promise<unknown> {
  const afterSomeFrames = () => {
    // Each poll plays one step of 0.05 first; the 20 ms pause before the next poll leaves the
    // event loop free for socket traffic.
    step(0.05);
    return answer();
  };
  return vi.waitUntil(afterSomeFrames, { timeout: 20_000, interval: 20 });
}

test('with fetch and a real socket the client signs in, reconnects after a drop, and hears a push', async () => {
  const standIn = await startStandIn({ testControls: true });
  onTestFinished(standIn.close);
  vi.stubGlobal('WebSocket', WebSocket);
  await startUi();
  pretendScreens();
  Apps.facade.registerProxy(new HttpProxy());
  Apps.facade.registerProxy(new RedProxy());

  veltro.http.server = standIn.apiUrl;
  veltro.http.addHeader('Content-Type', 'application/json');
  veltro.http.addHeader('X-DEVICE-IDFA', 'a-phone');
  const { res } = await veltro.http.postAsync('/authz/login/guestLogin', { account: '', password: '' });
  veltro.http.addHeader('X-Token', String(res?.data?.token));
  ModelLocator.userId = String(res?.data?.userId);

  netConfig.webSocketAddress.test = { ip: standIn.socketUrl, port: '' };
  netPorts.account = { reconnect: () => netChannel.gameConnect(), refused() {}, catchUp: new CatchUp() };
  veltro.message.on(GameEvent.GameServerConnected, () => netChannel.sendLogin());
  NetMessageController.Ins.listenTo(netChannel.gameCreate());
  netChannel.gameConnect();
  await playUntil(() => ModelLocator.isConnectedServer);

  standIn.server.sockets.drop();
  // `isConnectedServer` was already true before the drop, so waiting on it again could end at
  // once; the toast is awaited instead.
  await playUntil(() => toasts().includes('Reconnected successfully'));

  standIn.controls.push(ModelLocator.userId, MsgId.CapitalChangeNotify, { currentCoin: 12345 });
  await playUntil(() => Monetary.Ins.coin);
  // The pushed 12345 is shown in thousands, with one decimal.
  expect(Monetary.Ins.money.str_coin).toBe('12.3K');
  expect(await Apps.httpProxy.activityQuery()).toHaveProperty('alms');
});
