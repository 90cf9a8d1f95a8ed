/*
 * Runs the simulated phone, partly alone and partly under the whole client with a scripted person.
 * The tests cover archives that try to leave their directory, purchases with each ending and a
 * lost acknowledgement, and the way advertisements and shares report back.
 */
import { strToU8, zipSync } from 'fflate';
import { expect, test, vi } from 'vitest';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Monetary } from '@/model/Monetary';
import { NativeUtils } from '@/platform/NativeUtils';
import { launchClient, relaunch, startSignedIn } from '@/startup/testing/launchClient';
import { run } from '@/ui/testing/startUi';
import { testPhone } from './testing/testPhone';

const GOLD = 'ae.mallcoin.10000';

test.each(['../out.txt', 'a/../../out.txt', '/out.txt', '..\\out.txt'])(
  'an archive with "%s" is not unpacked',
  (entry) => {
    const { files } = testPhone();
    files.write('/data/p.zip', zipSync({ 'in.txt': strToU8('in'), [entry]: strToU8('out') }));
    // The harmless "in.txt" must be missing too: the directory does not exist at all afterwards.
    expect([files.unzip('/data/p.zip', '/data/update'), files.exists('/data/update')]).toEqual([false, false]);
  },
);

test('a purchase pays only when completed, and one that the server missed is delivered at the next start', async () => {
  const phone = testPhone();
  const { controls } = await launchClient({ phone, account: { coin: 1000 } });
  for (const choice of ['cancel', 'fail', 'complete'] as const) {
    // Only the completed purchase loses its acknowledgement, and only once, so the delivery after
    // the relaunch can succeed.
    if (choice === 'complete') controls.failPath('/googlepay/orderAcknowledge', { network: 'cut', times: 1 });
    phone.person.choice = choice;
    Apps.paymentProxy.pay(GOLD);
    await run(0.5);
  }
  // No coins yet, even for the completed purchase, and one cancelled order each for "cancel" and
  // "fail".
  expect([Monetary.Ins.coin, controls.requests('/googlepay/cancelGoogleOrder').length]).toEqual([1000, 2]);
  await relaunch();
  await run(2);
  // The 1000 coins at the start plus 10,000 bought. It is a lower bound, so other coins gained on
  // the way do no harm.
  expect(Monetary.Ins.coin).toBeGreaterThanOrEqual(11_000);
});

// Each row holds the choice, the result codes expected from the advertisement, and whether the
// share succeeds. Closing early gives no code at all.
test.each([
  ['complete', [0], true],
  ['fail', [-1], false],
  ['cancel', [], false],
] as const)('"%s" ends an advertisement and a share', async (choice, codes, shared) => {
  const phone = testPhone();
  await startSignedIn({ phone });
  phone.person.choice = choice;
  const [onResult, onShare, resume] = [vi.fn(), vi.fn(), vi.spyOn(veltro.audio, 'resumeAll')];
  NativeUtils.General.showGoogleRewardedAdById('unit', ({ code }) => onResult(code));
  NativeUtils.General.shareTextWithCallback('Join me', onShare);
  await run(0.1);
  expect([onResult.mock.calls.flat(), onShare.mock.calls[0]?.[0]]).toEqual([codes, shared]);
  // However the advertisement ends, the sound resumes exactly once and no waiting notice stays
  // open.
  expect([resume.mock.calls.length, veltro.gui.notify.waitOpened]).toEqual([1, false]);
});
