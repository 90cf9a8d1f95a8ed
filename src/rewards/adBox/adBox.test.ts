/*
 * Plays the advertisement screen through in a started client, from the full run of six to the ways
 * it can fail. In each failure the count must stay where it was and the player must be told why,
 * once. Whether the button works again afterwards is checked as well, since it is switched off
 * while an advertisement runs.
 */
import { afterEach, expect, it } from 'vitest';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { RewardedAdCode } from '@/platform/bridge/protocol';
import { StartablePhone } from '@/platform/testing/ScriptedPhone';
import { startSignedIn } from '@/startup/testing/launchClient';
import { findNode, isVisible, openScreen, run, tapOn, textOf, toasts } from '@/ui/testing/startUi';
import { serve } from '../shared/serving.fixture';

const isUsable = () => findNode('adBtn').uiButton?.interactable;

// One test installs a scripted phone, which must not carry over into the others.
afterEach(() => StartablePhone.remove());

it('pays each of its six steps as it shows them, and is then grey', async () => {
  await startSignedIn();
  await openScreen(UIID.WatchAdView);
  for (let step = 1; step <= 6; step++) {
    await tapOn('adBtn', 0.6);
    // The popup must name the same reward as the cell of this step, which ties the table of steps
    // to what the server really pays.
    expect([textOf('labelTxt'), textOf('adTxt')]).toEqual([textOf(`Step${step}/Cell`), `${step}/6`]);
    // Closed before the next tap, so that labelTxt is read from a new popup in each round.
    veltro.gui.remove(UIID.RewardPopUp);
    await run(0.1);
  }
  expect([isUsable(), isVisible('adBtnGray')]).toEqual([false, true]);
});

it('counts nothing for an advertisement that fails, and runs its clock out', async () => {
  const phone = new StartablePhone();
  await startSignedIn({ phone });
  // Two seconds are enough to see the clock at 00:00:01 after the first and at dashes after the
  // second.
  serve('/task/listAdTask', { finishedAdTimes: 0, totalAdTimes: 6, leftSeconds: 2 });
  await openScreen(UIID.WatchAdView);
  await tapOn('adBtn', 1);
  expect([isUsable(), textOf('clockTxt')]).toEqual([false, '00:00:01']);
  // Until this answer comes the advertisement counts as running, which is why the button was off
  // above.
  phone.emit('cbGoogleRewardVideoAd', { code: RewardedAdCode.LoadFailed });
  await run(1);
  expect([isUsable(), toasts(), textOf('adTxt'), textOf('clockTxt')]).toEqual([
    true,
    ['Play failed'],
    '0/6',
    '--:--:--',
  ]);
});

it.each([
  [{ code: 409, message: 'Not now' }, 'Not now'],
  [{ network: 'cut' }, expect.stringContaining('unstable')],
] as const)('counts nothing and says why when its claim ends in %j', async (fault, words) => {
  const { controls } = await startSignedIn();
  await openScreen(UIID.WatchAdView);
  // The fault strikes once, after the advertisement has played, so the claim alone is lost.
  controls.failPath('/task/adNotify', { ...fault, times: 1 });
  await tapOn('adBtn', 0.6);
  expect([toasts(), textOf('adTxt'), isUsable()]).toEqual([[words], '0/6', true]);
});

it('says why its record could not be had, and plays nothing', async () => {
  const { controls } = await startSignedIn();
  controls.failPath('/task/listAdTask', { network: 'cut' });
  await openScreen(UIID.WatchAdView);
  await tapOn('adBtn', 0.6);
  // The empty list shows that the tap claimed nothing: without a record the screen has no
  // advertisement to give.
  expect([toasts(), controls.requests('/task/adNotify')]).toEqual([[expect.stringContaining('unstable')], []]);
});
