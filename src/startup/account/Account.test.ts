import { gold } from '@standins/server/core/rewards';
import { expect, test } from 'vitest';
import { run } from '@/engine/testing/stage';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { MsgId } from '@/net/proto/ludo';
import { startSignedIn } from '../testing/launchClient';

test('gold that came while the socket was down shows once it is back', async () => {
  const { controls, network, userId } = await startSignedIn({ account: { coin: 500 } });
  network.setReachable(false);
  controls.grant(userId, gold(1000));
  await run(1);
  network.setReachable(true);
  await run(3);
  expect(Monetary.Ins.coin).toBe(1500);
});

test('a socket login that is lost is sent again, and one that is answered is not', async () => {
  const { controls } = await startSignedIn();
  controls.silence();
  controls.dropSocket();
  await run(3);
  controls.restore();
  await run(25);
  expect([ModelLocator.isConnectedServer, controls.messages(MsgId.Login).length]).toEqual([true, 2]);
});
