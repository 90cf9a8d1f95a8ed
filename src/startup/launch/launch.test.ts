import { expect, test } from 'vitest';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { launchClient, startSignedIn } from '../testing/launchClient';

test.each([launchClient, startSignedIn, launchClient])('%o signs in with its socket', async (start) => {
  const { userId, controls } = await start({ account: { coin: 4321 } });
  expect([ModelLocator.userId, Monetary.Ins.coin, controls.onlineUsers()]).toEqual([userId, 4321, [userId]]);
});
