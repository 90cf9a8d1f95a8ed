import { expect, it } from 'vitest';
import { Monetary } from '@/model/Monetary';
import { inBackground, run } from '@/ui/testing/startUi';
import { launchClient } from '../testing/launchClient';

const DAY_SECONDS = 86_400;
const READ = '/user/profile/capital';

it('reads again until that has succeeded, after ever longer pauses, and when the day changes', async () => {
  const { controls, userId } = await launchClient({ account: { coin: 5000 } });
  await run(1);
  controls.failPath(READ);
  controls.dropSocket(userId);
  controls.setAccount(userId, { coin: 7000 });
  await run(3);
  const tries = [controls.requests(READ).length];
  for (const seconds of [8, 24]) {
    await run(seconds);
    tries.push(controls.requests(READ).length);
  }
  const [first = 0, second = 0, third = 0] = tries;
  expect(second - first).toBeGreaterThan(0);
  expect(third - second).toBeLessThan(4);
  controls.restore();
  await run(60);
  expect(Monetary.Ins.coin).toBe(7000);

  const dots = () => controls.requests('/index/redPoint').length;
  const before = dots();
  await run(120);
  expect(dots()).toBe(before);
  await inBackground(DAY_SECONDS);
  await run(2);
  expect(dots()).toBeGreaterThan(before);
});
