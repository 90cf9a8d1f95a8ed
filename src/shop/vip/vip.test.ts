import { experience } from '@standins/server/core/rewards';
import { describe, expect, it, vi } from 'vitest';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { PromptRed } from '@/model/redDots/PromptRed';
import { UIID } from '@/model/UIID';
import type { VipDetail } from '@/net/api/shop';
import {
  findNode,
  isVisible,
  openScreen,
  openScreens,
  pressBack,
  run,
  startUi,
  tapOn,
  textOf,
  textsOf,
  toasts,
  viewOf,
} from '@/ui/testing/startUi';
import { vipRecord } from '../shop.fixture';
import { buyWith, startShop, takeRewards } from '../testing/startShop';
import { VIPBuyView } from './VIPBuyView';

const NO_MEMBER = 'You are not a VIP Knight yet';
const DISCOUNT = { productId: '1001', price: 3.99 };

async function openWith(changes: Partial<VipDetail>) {
  const session = await startShop();
  await openScreen(UIID.BuyVIP, vipRecord(changes));
  return session;
}

/**
 * Replaces one answer of vipInfo and has the view reload, so the screen must already be open.
 */
async function reloadWith(changes: Partial<VipDetail>): Promise<void> {
  vi.spyOn(Apps.httpProxy, 'vipInfo').mockResolvedValueOnce(vipRecord(changes));
  await viewOf(VIPBuyView).reload();
}

describe('the membership screen', () => {
  it('turns a buyer into a member, who claims the daily reward once', async () => {
    // Starts without coins, so that the sum at the end consists of rewards alone.
    const { controls } = await startShop({ account: { coin: 0 } });
    await openScreen(UIID.BuyVIP);
    expect([textOf('memberTxt'), textOf('discountBtn')]).toEqual([NO_MEMBER, '3.99 USD / 30 DAYS 9.99 USD']);
    await buyWith('discountBtn');
    await run(0.5);
    expect([textOf('memberTxt'), textOf('buyBtn'), isVisible('countdown'), isVisible('drawer')]).toEqual([
      'Days left: 30',
      '9.99 USD 30 days',
      false,
      false,
    ]);
    const { vipRedPoint } = PromptRed.Ins.RedPoint;
    expect([ModelLocator.user.extraInfo.vipType, ModelLocator.curProductView, vipRedPoint.remainTimes]).toEqual([
      1,
      'VIPBuyView',
      1,
    ]);

    // The second tap must not claim again. The coins are the 30,000 of the first-purchase gift
    // plus the 3,000 of one daily reward.
    await tapOn('dailyBtn');
    await takeRewards();
    await tapOn('dailyBtn');
    expect([Monetary.Ins.coin, vipRedPoint.remainTimes]).toEqual([33_000, 0]);
    expect(controls.requests('/vip/receiveDailyRewards')).toHaveLength(1);
  });

  // Days are rounded up: 90,000 seconds are a little over one day and read 2, while exactly 86,400
  // read 1. Below a day a clock takes over, and a negative rest means no member even with vipType
  // 1.
  it.each([
    [90_000, 'Days left: 2'],
    [86_400, 'Days left: 1'],
    [3600, '01:00:00 left'],
    [-5, NO_MEMBER],
  ])('shows %i seconds as "%s", and asks nothing', async (leftSeconds, words) => {
    const { controls } = await openWith({ vipType: 1, leftSeconds });
    expect([textOf('memberTxt'), controls.requests('/vip/detail')]).toEqual([words, []]);
  });

  it('counts the last day down, unless it is renewed', async () => {
    await openWith({ vipType: 1, leftSeconds: 2 });
    await run(1);
    expect(textOf('memberTxt')).toBe('00:00:01 left');
    await run(1);
    expect(textOf('memberTxt')).toBe(NO_MEMBER);
    // Two renewals in a row: 200,000 seconds are 2.3 days and read 3. Had the countdown from 100
    // gone on, its clock would replace those words within the next two seconds.
    await reloadWith({ vipType: 1, leftSeconds: 100 });
    await reloadWith({ vipType: 1, leftSeconds: 200_000 });
    await run(2);
    expect(textOf('memberTxt')).toBe('Days left: 3');
  });

  it("asks for the record when a task's link opens it", async () => {
    await startShop();
    // The link passes a page instead of a record, so the price can appear only after the screen
    // has asked for one.
    veltro.gui.request(UIID.BuyVIP, { page: 1, pageSub: 0 });
    await run(0.5);
    expect(textOf('discountTxt')).toBe('3.99');
  });

  it('counts the discount down, also past a record without its seconds, and then asks again', async () => {
    await openWith({ ...DISCOUNT, discountVipRemainSec: 4 });
    // A zero here must not stop or restart the running countdown: of the first 4 seconds, 2 are
    // left after run(2).
    await reloadWith({ ...DISCOUNT, discountVipRemainSec: 0 });
    await run(2);
    expect(textOf('timeTxt')).toBe('00:00:02');
    // Has to be in place before the last two seconds pass, because the end of the countdown
    // triggers the request that it answers.
    vi.spyOn(Apps.httpProxy, 'vipInfo').mockResolvedValueOnce(vipRecord());
    await run(2);
    expect(['buyBtn', 'discountBtn', 'countdown'].map((name) => isVisible(name))).toEqual([true, false, false]);
  });

  it("shows every price in the store's currency as soon as it is quoted", async () => {
    await openWith(DISCOUNT);
    // Amounts come in millionths of the currency, so 4,490,000 reads 4.49. The quotes are keyed by
    // product id, 1000 for the normal price and 1001 for the discount.
    const euros = (amountMicros: number) => ({ amountMicros, currencyCode: 'EUR', price: '' });
    Apps.paymentProxy.shopProductInfoUpdate({ 1000: euros(10_990_000), 1001: euros(4_490_000) });
    await run(1);
    expect(textOf('discountBtn')).toBe('4.49 EUR / 30 DAYS 10.99 EUR');
  });

  it('counts the waiting rewards, and after a refusal shows what the server says', async () => {
    // The record promises three rewards, but the server refuses the claim. Its answer wins: the
    // count goes and the button is disabled.
    await openWith({ availableDays: 3 });
    expect(textOf('dailyBtn')).toBe('Daily rewards(3)');
    await tapOn('dailyBtn');
    expect([textOf('dailyBtn'), toasts()]).toEqual(['Daily rewards', ['This reward is for VIP members.']]);
    expect(viewOf(VIPBuyView).dailyBtn.interactable).toBe(false);
  });

  it('slides the drawer in once by itself, and then as its buttons say', async () => {
    await openWith({ firstPurchase: true });
    const place = () => [findNode('drawer').y, isVisible('upBtn'), isVisible('tray')];
    await run(0.4);
    // The reload in each round shows that a new record does not slide the drawer again: it stays
    // down at -295. The second round brings it back with downBtn, which therefore works both ways.
    for (const back of ['upBtn', 'downBtn']) {
      await tapOn('downBtn', 0.6);
      await reloadWith({ firstPurchase: true });
      await run(0.6);
      expect(place()).toEqual([-295, true, false]);
      await tapOn(back, 0.6);
      expect(place()).toEqual([0, false, true]);
    }
  });
});

// Going back closes the offer like the two buttons, but calls neither callback.
it.each([
  { answer: () => tapOn('acceptBtn'), heard: ['ok'] },
  { answer: () => tapOn('rejectBtn'), heard: ['cancel'] },
  { answer: () => pressBack(), heard: [] },
])('the offer closes and answers $heard', async ({ answer, heard }) => {
  await startUi();
  const calls: string[] = [];
  await openScreen(UIID.ActivateVIPDialog, { okFunc: () => calls.push('ok'), cancelFunc: () => calls.push('cancel') });
  await answer();
  expect([calls, openScreens()]).toEqual([heard, []]);
});

it('level 5 brings three days of membership, and says so after the level', async () => {
  const { controls, userId } = await startShop({ account: { level: 4 } });
  controls.grant(userId, experience(100));
  await run(1);
  // The congratulation waits behind the level's own screen, which has to go before it can show.
  veltro.gui.remove(UIID.LevelReward);
  await run(0.5);
  expect(textsOf('LevelUpVIPDialog')).toContain('3 days');
  await tapOn('closeBtn');
  await openScreen(UIID.BuyVIP);
  expect([openScreens(), textOf('memberTxt')]).toEqual([['BuyVIP'], 'Days left: 3']);
});

it('the welcome congratulates, and shows what a member gets', async () => {
  await startUi();
  await openScreen(UIID.VIPPay);
  // The words come from the terms in membership: 30 days of MEMBERSHIP and 3000 gold of
  // DAILY_REWARD. Other texts may stand beside them.
  expect(textsOf('VIPPayView')).toEqual(expect.arrayContaining(['Congratulations', '30 days', '3000']));
  await tapOn('sureBtn');
  expect(openScreens()).toEqual([]);
});
