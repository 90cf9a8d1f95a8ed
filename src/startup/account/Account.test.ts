import { gold } from '@standins/server/core/rewards';
import { expect, test } from 'vitest';
import { run } from '@/engine/testing/stage';
import { Monetary } from '@/model/Monetary';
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
