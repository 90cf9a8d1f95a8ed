import { clock, Layout } from '@/engine';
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

const CARD_SCALE = 0.75;

/** Reminds a bankrupt player of the bonus on the gold packs, before it runs out. */
export class shopNoticePopUpReflex extends RelatedShopNoticePopUp {
  override initUI(): void {
    this.content.getOrAddComponent(Layout).affectedByScale = true;
    for (const good of TableUtils.Query.keysResults('ShopList', [{ type: GoodsType.Gold }])) {
      const params = { good, productView: ProductView.ShopNoticePopUp };
      addView(this.content, ShopItemGoodsReflex, params).node.scale = CARD_SCALE;
    }
  }

  /** It goes with the offer. */
  override lateUpdate(): void {
    showOffer(this);
    if (!ModelLocator.isOpenFree) this.close();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { closeBtn: this.putOff, goBtn: () => showShopPage(GoodsType.Gold) });
  }

  close(): void {
    veltro.gui.remove(UIID.shopNoticePopUp);
  }

  private putOff(): void {
    veltro.storage.set(LAST_REMINDER, JSON.stringify(clock.now()));
    this.close();
  }
}
