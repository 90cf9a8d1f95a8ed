import { clock, Layout } from '@/engine';
import { TimeUtil } from '@/framework/time/TimeUtil';
import { veltro } from '@/framework/veltro';
import { hasOffer, LAST_REMINDER, offerSecondsLeft } from '@/model/bankruptcyOffer';
import { GoodsType, ProductView } from '@/model/EnumLocator';
import { TableUtils } from '@/model/tables/TableUtils';
import { UIID } from '@/model/UIID';
import { showShopPage } from '@/ui/hall/wayfinding';
import { addView } from '@/ui/view/addView';
import { Countdown } from '@/ui/view/Countdown';
import { ShopItemGoodsReflex } from '../goods/ShopItemGoodsReflex';
import { ShopNoticeMediator } from './ShopNoticeMediator';
import { RelatedShopNoticePopUp } from './shopNoticePopUp.layout';

const CARD_SCALE = 0.75;

/** Reminds a bankrupt player of the bonus on the gold packs, before it runs out. */
export class shopNoticePopUpReflex extends RelatedShopNoticePopUp {
  private readonly countdown = new Countdown(this, { tick: (seconds) => this.showTime(seconds) });

  override initUI(): void {
    this.register(ShopNoticeMediator);
    if (hasOffer()) this.showOffer();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { closeBtn: this.putOff, goBtn: () => showShopPage(GoodsType.Gold) });
  }

  close(): void {
    veltro.gui.remove(UIID.shopNoticePopUp);
  }

  private showOffer(): void {
    this.content.getOrAddComponent(Layout).affectedByScale = true;
    for (const good of TableUtils.Query.keysResults('ShopList', [{ type: GoodsType.Gold }])) {
      const params = { good, isOpenFree: true, productView: ProductView.ShopNoticePopUp };
      addView(this.content, ShopItemGoodsReflex, params).node.scale = CARD_SCALE;
    }
    this.countdown.start(offerSecondsLeft());
  }

  private showTime(seconds: number): void {
    this.timeTxt.string = TimeUtil.FormatTimeToHHMMSS(seconds);
  }

  private putOff(): void {
    veltro.storage.set(LAST_REMINDER, JSON.stringify(clock.now()));
    this.close();
  }
}
