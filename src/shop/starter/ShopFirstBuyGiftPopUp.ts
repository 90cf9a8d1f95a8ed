/*
 * Runs the starter pack pop-up. The price is shown at once from the fixed product id, while the
 * rewards wait for the server's list. The listed pack is kept in a field that the buy button reads
 * at the moment of the tap, so a tap before the reply, or when the pack is not listed, buys
 * nothing.
 */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { Routing } from '@/net/api/Routing';
import type { SpecialPack } from '@/net/api/shop';
import { ask } from '@/net/http/ask';
import { NativeUtils } from '@/platform/NativeUtils';
import { featureRewards } from '../packs/packContents';
import { showPrice } from '../payment/showPrice';
import { RelatedShopFirstBuyGiftPopUp } from './ShopFirstBuyGift.layout';
import { ShopFirstBuyGiftPopUpMediator } from './ShopFirstBuyGiftPopUpMediator';
import { buyStarterPack, STARTER_PACK } from './starterPack';

const { General } = NativeUtils;

/** Shows and sells the starter pack, as the server lists it now. */
export class ShopFirstBuyGiftPopUp extends RelatedShopFirstBuyGiftPopUp {
  override comesFilled = true;
  private pack?: SpecialPack;

  override initUI(): void {
    this.register(ShopFirstBuyGiftPopUpMediator);
    showPrice(this.priceTxt, STARTER_PACK);
  }

  override async reload(): Promise<void> {
    const packs = await Apps.httpProxy.listSpecialPacks().catch(() => undefined);
    // A failed request leaves everything as it was, and the pop-up may have been closed while the
    // reply was on its way.
    if (!packs || !this.isValid) return;
    const pack = packs.find(({ productId }) => productId === STARTER_PACK);
    // Comes before the assignment below, because it tests the old value: a reload while a pack is
    // already held does not fill the rewards again.
    if (pack && !this.pack) featureRewards(this, pack.reward);
    this.rewardPanel.active = pack !== undefined;
    this.pack = pack;
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      buyBtn: () => buyStarterPack(this.pack),
      closeBtn: this.close,
      inviteBtn: () => veltro.gui.open(UIID.H5FriendInvite),
      // The phone is asked first whether the app is installed, and openAndroidApp is handed over
      // as the callback.
      appBtn: () => General.checkAndroidAppInstalled(General.openAndroidApp),
      storeBtn: General.openInGooglePlay,
    });
  }

  close(): void {
    veltro.gui.remove(UIID.ShopFirstBuyGiftPopUp);
  }

  exchangeActivityCode(activityCode: string) {
    return ask(Routing.apis.ActivityCode, { test: 'tt', activityCode });
  }
}
