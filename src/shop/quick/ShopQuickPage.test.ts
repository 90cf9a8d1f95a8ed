import { gold } from '@standins/server/core/rewards';
import { goods } from '@standins/server/shop/goods';
import { afterEach, expect, it } from 'vitest';
import { Apps } from '@/model/Apps';
import { GoodsType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { tableOf } from '@/model/tables/tableOf';
import { UIID } from '@/model/UIID';
import { StartablePhone } from '@/platform/testing/ScriptedPhone';
import { startSignedIn } from '@/startup/testing/launchClient';
import { findNodes, isVisible, openScreen, openScreens, run, tap, tapOn, textOf, textsOf } from '@/ui/testing/startUi';
import { tierOf } from '../goods/goodsTiers';

const amounts = () => findNodes('goldTxt').map(textOf);

afterEach(() => StartablePhone.remove());

it('switches between the currencies, keeps the chosen one, and closes at a tap beside it', async () => {
  await startSignedIn();
  await openScreen(UIID.ShopQuick, GoodsType.Diamond);
  const cards = findNodes('ShopItemGoods');
  expect(amounts()).toEqual(['100', '500', '1000', '2500', '5000', '10K']);
  // A tap on the chosen tab must neither switch it off nor rebuild the list: the cards found
  // before are still valid.
  await tapOn('diamondToggle');
  expect([cards.every((card) => card.isValid), isVisible('diamondToggle/On')]).toEqual([true, true]);
  await tapOn('goldToggle');
  expect([amounts()[0], isVisible('goldToggle/On'), isVisible('diamondToggle/On')]).toEqual(['10K', true, false]);
  // A point beside the panel, where the full-screen tap area takes the tap.
  tap({ x: 20, y: 1000 });
  await run(0.3);
  expect(openScreens()).toEqual([]);
});

it('shows a bankrupt player the bonus on gold alone, pays it once, and then takes the labels off', async () => {
  const phone = new StartablePhone();
  const { server, userId } = await startSignedIn({ phone, account: { coin: 500 } });
  ModelLocator.appChannel = 'wap';
  // Spending all 500 coins makes the player bankrupt, which is what brings the bonus.
  server.wallet.spend(server.accounts.get(userId), gold(500));
  await openScreen(UIID.ShopQuick, GoodsType.Diamond);
  expect(isVisible('tipBg')).toBe(false);
  await tapOn('goldToggle');
  expect(findNodes('tipTxt').map(textOf)).toEqual(['+50%', '+60%', '+100%', '+120%', '+160%', '+200%']);

  // From zero, the first pack brings 10,000 and the 50% bonus, 15,000 in all. The second brings
  // the bare 10,000, so 25,000.
  for (const balance of [15_000, 25_000]) {
    Apps.paymentProxy.pay('ae.mallcoin.10000');
    await run(0.3);
    const { pathname, search } = new URL(String(phone.sent('openWeb').at(-1)));
    // Posting the opened page's own address to the server stands for paying there.
    server.serve({ method: 'POST', url: pathname + search, headers: {} }, () => {});
    await run(0.3);
    expect([Monetary.Ins.coin, isVisible('tipBg'), isVisible('freeBg')]).toEqual([balance, false, false]);
  }
});

it('shows the level packs once they can be had, and those alone that are still on sale', async () => {
  const { controls, server, userId } = await startSignedIn();
  // Fails until `restore`, so the packs shown afterwards come from a later try, for which 4 s are
  // enough.
  controls.failPath('/pay/listSpecialPacksV2');
  await openScreen(UIID.ShopQuick, GoodsType.Gold);
  await run(0.5);
  expect(isVisible('ShopGiftGradePage')).toBe(false);
  controls.restore();
  await run(4);
  expect(textsOf('levelGift')).toContain('Starter Pack');
  // Delivers product 1 behind the client's back, and the open shop has to drop its pack by itself.
  server.use(goods).deliver(server.accounts.get(userId), '1', tableOf('ShopList')[1] ?? expect.unreachable());
  await run(1);
  expect(textsOf('levelGift')).not.toContain('Starter Pack');
});

it('puts each lower bound into its own tier', () => {
  // Zero has a tier of its own, 49,999 is still in tier 1 and 50,000 opens tier 2. Amounts below
  // zero or beyond the last tier have none.
  const tiers = [-1, 0, 1, 49_999, 50_000, 1_000_000, 9e9].map((amount) => tierOf(GoodsType.Gold, amount));
  expect(tiers).toEqual([undefined, 0, 1, 1, 2, 6, undefined]);
});
