/*
 * Checks the starter pack both in its pop-up and on its card, from the tap to the payment call or
 * the message to the phone. The cells helper collects the reward cells of the whole scene, so it
 * serves either of them.
 */
import { expect, it, vi } from 'vitest';
import { director } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ProductView } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { RewardPUItemReflex } from '@/ui/rewards/RewardPUItemReflex';
import { isVisible, openScreen, openScreens, showView, tapOn, textOf } from '@/ui/testing/startUi';
import { levelPack } from '../shop.fixture';
import { buyWith, startShop } from '../testing/startShop';
import { ShopFirstBuyGiftReflex } from './ShopFirstBuyGiftReflex';

const cells = () => director.scene.getComponentsInChildren(RewardPUItemReflex).map(({ params }) => params);

it('the pop-up sells the pack without naming itself, goes on delivery, and has nothing to sell afterwards', async () => {
  await startShop();
  // Set beforehand, so that the unchanged value below proves the purchase did not name the pop-up.
  ModelLocator.curProductView = ProductView.ShopPage;
  await openScreen(UIID.ShopFirstBuyGiftPopUp);
  expect(cells()).toMatchObject([{ subId: -1, scale: 1 }, { scale: 2.15 }, { subId: 101003, scale: 1 }]);
  await buyWith('buyBtn');
  expect([openScreens(), ModelLocator.curProductView]).toEqual([[], 'ShopPage']);

  // Spied on only after the first purchase, so any call recorded would come from the second
  // opening. The pack is no longer listed by then, which leaves no cells and nothing to pay for.
  const pay = vi.spyOn(Apps.paymentProxy, 'pay');
  await openScreen(UIID.ShopFirstBuyGiftPopUp);
  await tapOn('buyBtn');
  expect([cells(), pay.mock.calls]).toEqual([[], []]);
});

it("the pop-up's further buttons lead to the app, its store page and the invitation", async () => {
  const { phone } = await startShop();
  await openScreen(UIID.ShopFirstBuyGiftPopUp);
  const send = vi.spyOn(phone, 'send');
  // Stubbed once the pop-up is open, so that the invitation is recorded but not shown. The three
  // taps still send three messages: the app button sends two, and the invitation none.
  const open = vi.spyOn(veltro.gui, 'open').mockImplementation(() => {});
  for (const button of ['appBtn', 'storeBtn', 'inviteBtn']) await tapOn(button);
  expect(send.mock.calls.map(([call]) => call)).toEqual(['checkAppInstalled', 'openOrInstallApp', 'openInGooglePlay']);
  expect(open.mock.calls).toEqual([[UIID.H5FriendInvite]]);
});

it('the card shows four rewards in a grid, all of one size, and sells them', async () => {
  await startShop();
  // The stub ends the purchase at this call, so the product it was given is all that is checked.
  const pay = vi.spyOn(Apps.paymentProxy, 'pay').mockReturnValue(undefined);
  await showView(ShopFirstBuyGiftReflex, levelPack('3000', 4));
  await tapOn('buyBtn');
  expect([isVisible('content'), cells().map(({ scale }) => scale)]).toEqual([true, [1.4, 1.4, 1.4, 1.4]]);
  expect([textOf('priceTxt'), pay.mock.calls]).toEqual(['0.29 USD', [['ae.mall.starterpack']]]);
});
