/*
 * Plays both relief dialogs through a signed-in client, from the offer to the gold in the account.
 * The general relief is tested for its daily limit, its advertisement and a refusal. The Gold Rush
 * relief is tested for claiming exactly once, for trying again after a failure and for closing on
 * a refusal. Time passes through `run`, so the seconds given there are part of what is tested.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { hearEvents } from '@/net/testing/spies';
import { RewardedAdCode } from '@/platform/bridge/protocol';
import { StartablePhone } from '@/platform/testing/ScriptedPhone';
import { startSignedIn } from '@/startup/testing/launchClient';
import { findNode, openScreen, openScreens, pressBack, run, tapOn, textOf, toasts } from '@/ui/testing/startUi';

afterEach(() => StartablePhone.remove());

/**
 * Triggers the check for relief and returns the screens that it opened. The list is read before
 * the reward pop-up is removed, so the caller still sees that pop-up in the result but has only
 * the relief left to tap.
 */
async function offerRelief(): Promise<string[]> {
  Monetary.Ins.almsVerification();
  await run(0.5);
  const shown = openScreens();
  if (veltro.gui.has(UIID.RewardPopUp)) veltro.gui.remove(UIID.RewardPopUp);
  return shown;
}

describe('the general relief', () => {
  it('is paid three times a day, once for each offer, and then gives way to the quick top-up', async () => {
    const { controls, userId } = await startSignedIn();
    const goBroke = async () => {
      controls.setAccount(userId, { coin: 120 });
      await run(0.1);
    };
    // A new account has enough gold, so nothing is offered.
    expect(await offerRelief()).toEqual([]);
    for (const left of [2, 1, 0]) {
      await goBroke();
      expect(await offerRelief()).toEqual(['AlmsPopUp', 'RewardPopUp']);
      expect(textOf('goldTxt')).toBe('500');
      await tapOn('getBtn', 0.5);
      // The dialog has already claimed on opening, and OK claims again. The repeat must not pay
      // twice: 120 + 500 = 620, with no second reward pop-up and one relief fewer left.
      expect([openScreens(), Monetary.Ins.coin, Apps.httpProxy.activity?.alms?.almsCoinTimes]).toEqual([[], 620, left]);
    }
    await goBroke();
    expect(await offerRelief()).toEqual(['ShopQuick']);
  });

  it('pays again for an advertisement, but not for one that fails', async () => {
    const phone = new StartablePhone();
    await startSignedIn({ phone, account: { coin: 0 } });
    const okUsable = () => findNode('getBtn').uiButton?.interactable;
    await offerRelief();
    await tapOn('getAdBtn');
    // OK is disabled while the advertisement is under way, and comes back when it fails.
    expect(okUsable()).toBe(false);
    phone.emit('cbGoogleRewardVideoAd', { code: RewardedAdCode.LoadFailed });
    await run(0.3);
    // The 500 is from the claim on opening; the failed advertisement adds nothing.
    expect([okUsable(), toasts(), Monetary.Ins.coin]).toEqual([true, ['Play failed'], 500]);

    await tapOn('getAdBtn');
    phone.emit('cbGoogleRewardVideoAd', { code: RewardedAdCode.Rewarded });
    await run(0.5);
    // The second 500 is for the advertisement, and this claim closes the dialog by itself.
    expect([openScreens(), Monetary.Ins.coin]).toEqual([['RewardPopUp'], 1000]);
  });

  it('that is refused stays open with its amount, and says why once the player asks for it', async () => {
    await startSignedIn();
    await openScreen(UIID.AlmsPopUp);
    // The claim on opening has been refused by now, but it is asked quietly, so no toast may
    // appear.
    expect(toasts()).toEqual([]);
    await tapOn('getBtn', 0.5);
    const why = ['You still have enough gold to play.'];
    expect([openScreens(), textOf('goldTxt'), toasts()]).toEqual([['AlmsPopUp'], '500', why]);
    await tapOn('getAdBtn', 0.5);
    expect([openScreens(), findNode('getBtn').uiButton?.interactable]).toEqual([['AlmsPopUp'], true]);
  });
});

describe('the Gold Rush relief', () => {
  // Each way starts with 4 seconds left on the countdown. The taps and the back key pass no time
  // themselves, so the wait for the answer begins at once.
  it.each([
    ['the countdown', () => run(4)],
    ['the button', () => tapOn('getBtn', 0)],
    ['the close button', () => tapOn('closeBtn', 0)],
    ['the back key', () => pressBack(0)],
  ])('is claimed once by %s, however slow the answer', async (_, claim) => {
    const { controls } = await startSignedIn({ account: { coin: 0 } });
    const updates = hearEvents(GameEvent.GoldRushAlmsUpdate);
    await openScreen(UIID.AlmsGoldRushPopup, { receiveTimes: 2, totalReceiveTimes: 3 });
    await run(1);
    expect([textOf('r2Txt'), textOf('getBtn')]).toEqual(['1/3', 'Claim (4)']);
    // Longer than the 4 seconds left, so a countdown that went on running after a tap would send a
    // second claim before the first answer.
    controls.failPath('/userCapital/goldRushAlmsRec', { delayMs: 4400 });
    await claim();
    await run(6);
    const claims = controls.requests().filter(({ path }) => path === '/userCapital/goldRushAlmsRec');
    expect([claims.length, updates.length, Monetary.Ins.coin, openScreens()]).toEqual([1, 1, 500, ['RewardPopUp']]);
  });

  it.each([
    ['no answer came', { network: 'cut' }],
    ['the server broke down', { code: 500, message: 'Server error' }],
  ] as const)('is claimed again when %s', async (_, fault) => {
    const { controls } = await startSignedIn({ account: { coin: 0 } });
    // Only the first request fails, so the second try can succeed.
    controls.failPath('/userCapital/goldRushAlmsRec', { ...fault, times: 1 });
    await openScreen(UIID.AlmsGoldRushPopup, { receiveTimes: 2, totalReceiveTimes: 3 });
    await tapOn('getBtn', 2);
    expect([Monetary.Ins.coin, openScreens()]).toEqual([0, ['AlmsGoldRushPopup']]);
    // The countdown starts again from 5 after the failure, and this run is long enough for it to
    // reach zero and claim without a tap.
    await run(5);
    expect([Monetary.Ins.coin, openScreens()]).toEqual([500, ['RewardPopUp']]);
  });

  it('closes without a reward when it is refused', async () => {
    await startSignedIn();
    const updates = hearEvents(GameEvent.GoldRushAlmsUpdate);
    // Opened without counts, so the dialog falls back to 3 a day with none left.
    await openScreen(UIID.AlmsGoldRushPopup);
    expect(textOf('r2Txt')).toBe('0/3');
    await tapOn('getBtn', 0.5);
    // A refusal is an answer too, so the dialog closes instead of trying again, and no update is
    // sent.
    expect([updates, openScreens()]).toEqual([[], []]);
  });
});
