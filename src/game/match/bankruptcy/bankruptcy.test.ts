/*
 * Checks the charge dialog and the wait dialog on a scripted network, without a match behind them.
 * Each test starts with three packs on sale and a known battle and user. What counts is mostly
 * which screens are left open and which refusals went out over the socket, since a refusal must be
 * sent once when the player gives up and not at all after a purchase.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import type { SpecialPack } from '@/net/api/shop';
import { scriptedNet } from '@/net/testing/scriptedNet';
import { PaymentProxy } from '@/shop/payment/PaymentProxy';
import {
  findNodes,
  inBackground,
  isVisible,
  openScreen,
  openScreens,
  pressBack,
  run,
  startUi,
  tapOn,
  textOf,
  toasts,
} from '@/ui/testing/startUi';

const PACKS = '/pay/listSpecialPacksV2';

let net: ReturnType<typeof scriptedNet>;

const onSale = (...ids: string[]) => ({ specProducts: ids.map((productId) => ({ productId }) as SpecialPack) });
const refusals = () => net.socket.sent(MsgId.RefuseReplenish);
const goBankrupt = (configId = 61001) => openScreen(UIID.LudoBankruptChargeDialog, { configId });
/**
 * Pages and dots are counted together because the pager must keep one dot for each page.
 */
const pagesAndDots = () => [findNodes('ShopGiftGradePage').length, findNodes('pageLabel/taskSwitch').length];

beforeEach(async () => {
  await startUi();
  net = scriptedNet();
  net.http.reply(PACKS, { levelSpecPacks: onSale('3000', '3001', '3002') });
  Apps.facade.registerProxy(new PaymentProxy());
  ModelLocator.battleId = 'b1';
  ModelLocator.user.userId = '7';
});

describe('the charge dialog', () => {
  // The 28.5 s pass while the question covers the dialog, and the caption must have gone on to
  // '(1s)'. The question is then opened again, so that the time runs out beneath it: both screens
  // have to close, with one refusal between them.
  it('counts on behind the question, and refuses once when its 30 s are over', async () => {
    await goBankrupt();
    expect([textOf('bankruptCDTxt'), findNodes('ShopItemGoods').length]).toEqual(['(30s)', 3]);
    await tapOn('giveupBtn');
    await run(28.5);
    await tapOn('btnLookAt');
    expect([textOf('bankruptCDTxt'), refusals()]).toEqual(['(1s)', []]);
    await tapOn('giveupBtn');
    await run(3);
    expect([openScreens(), refusals()]).toEqual([[], [{ battleId: 'b1', userId: '7' }]]);
  });

  // The 60 s in the background are twice the time allowed, yet only the one second after the
  // return is taken off: 30 becomes 29.
  it('does not give up for a player who is away in the store', async () => {
    await goBankrupt();
    await inBackground(60);
    await run(1);
    expect([textOf('bankruptCDTxt'), refusals()]).toEqual(['(29s)', []]);
  });

  // Both cases end without packs, but only an empty answer is told to the player; a failed request
  // is not. The script runs before the dialog opens, so it replaces the reply set up for all
  // tests.
  it.each([
    ['fails', () => net.http.drop(PACKS), false],
    ['finds none', () => net.http.reply(PACKS, {}), true],
  ])('keeps the gold, the countdown and the way out when the request for packs %s', async (_, script, saysSo) => {
    script();
    await goBankrupt();
    await run(1);
    expect([isVisible('pageView'), findNodes('ShopItemGoods').length, textOf('bankruptCDTxt')]).toEqual([
      false,
      3,
      '(29s)',
    ]);
    expect(toasts().includes('There are currently no packs available')).toBe(saysSo);
    await tapOn('giveupBtn');
    await tapOn('btnExit');
    expect([openScreens(), refusals().length]).toEqual([[], 1]);
  });

  it('answers the back key with the question, and stays when that is waved away', async () => {
    await goBankrupt();
    await pressBack();
    expect(openScreens()).toEqual(['LudoBankruptChargeDialog', 'LudoBankruptDialog']);
    await pressBack();
    expect([openScreens(), refusals()]).toEqual([['LudoBankruptChargeDialog'], []]);
  });

  it('drops the page of a bought pack, and closes after the last without refusing', async () => {
    await goBankrupt();
    expect([pagesAndDots(), isVisible('closeBtn')]).toEqual([[3, 3], false]);
    // The notice carries what is still on sale, not what was bought: 3001 is missing, so its page
    // goes and two stay.
    Apps.facade.sendNotification(Notices.Home.APP_HOME_SHOPGIFTGRADEBUYSUC, onSale('3000', '3002'));
    expect(pagesAndDots()).toEqual([2, 2]);
    Apps.facade.sendNotification(Notices.Home.APP_HOME_SHOPGIFTGRADEBUYSUC, undefined);
    // Longer than the countdown, to show that it ended with the dialog and sends no late refusal.
    await run(31);
    expect([openScreens(), refusals()]).toEqual([[], []]);
  });

  it('has no countdown at a table that recommends no gold', async () => {
    await goBankrupt(10001);
    await run(31);
    expect([isVisible('ShopItemGoods'), pagesAndDots(), refusals()]).toEqual([false, [3, 3], []]);
  });
});

describe('the wait dialog', () => {
  it.each([
    ['after 30 s', 29, false],
    ['as soon as the player is ruined too', 4, true],
  ])('closes %s', async (_, seconds, ruinedThen) => {
    let ruined = false;
    await openScreen(UIID.LudoBankruptWaitDialog, { playerView: { isSelfBankrupt: () => ruined } });
    await run(seconds);
    // After 29 s the caption reads '(1s)', after 4 s it reads '(26s)'. One more second closes the
    // dialog in both cases, by the end of the count or by the viewer's ruin.
    expect(textOf('waitSecTxt')).toBe(`(${30 - seconds}s)`);
    ruined = ruinedThen;
    await run(1);
    expect(openScreens()).toEqual([]);
  });
});
