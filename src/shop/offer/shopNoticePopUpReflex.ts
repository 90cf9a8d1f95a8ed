/*
 * Shows the gold packs in a notice that lasts as long as the offer does. The cards are built once
 * at opening, while the countdown and the end of the offer are checked in every frame.
 */
import { clock } from '@/engine';
import { veltro } from '@/framework/veltro';
import { LAST_REMINDER } from '@/model/bankruptcyOffer';
import { GoodsType, ProductView } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { TableUtils } from '@/model/tables/TableUtils';
import { UIID } from '@/model/UIID';
import { showShopPage } from '@/ui/hall/wayfinding';
import { addView } from '@/ui/view/addView';
import { ShopItemGoodsReflex } from '../goods/ShopItemGoodsReflex';
import { RelatedShopNoticePopUp } from './shopNoticePopUp.layout';
import { showOffer } from './showOffer';

/** Reminds a bankrupt player of the bonus on the gold packs, before it runs out. */
export class shopNoticePopUpReflex extends RelatedShopNoticePopUp {
  override initUI(): void {
    for (const good of TableUtils.Query.keysResults('ShopList', [{ type: GoodsType.Gold }])) {
      addView(this.content, ShopItemGoodsReflex, { good, productView: ProductView.ShopNoticePopUp });
    }
  }

  /** It goes with the offer. */
  override lateUpdate(): void {
    showOffer(this);
    // Ends the notice without noting a reminder, unlike the player's own closing.
    if (!ModelLocator.isOpenFree) this.close();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { closeBtn: this.putOff, goBtn: () => showShopPage(GoodsType.Gold) });
  }

  close(): void {
    veltro.gui.remove(UIID.shopNoticePopUp);
  }

  /**
   * Only the close button comes through here. It stores the present time under LAST_REMINDER
   * before the view goes; `close` alone leaves that entry as it was.
   */
  private putOff(): void {
    veltro.storage.set(LAST_REMINDER, JSON.stringify(clock.now()));
    this.close();
  }
}
