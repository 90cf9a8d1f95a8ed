import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ExternalLinks, GoodsType, HallPageType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { mirror } from '@/ui/kit';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { popIn } from '@/ui/view/popUpMotion';
import { visitCommunity } from '../community';
import { RelatedPosterShopLucky } from './PosterShopLucky.layout';

/** Advertises the shop's lucky bags. */
export class PosterShopLucky extends RelatedPosterShopLucky {
  override initUI(): void {
    mirror(veltro.language.current, this.closeBtn, ...this.joinBtn.node.children);
    popIn(this);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      goBtn: this.goToShop,
      closeBtn: this.close,
      joinBtn: () => visitCommunity(ExternalLinks.Join),
    });
  }

  private goToShop(): void {
    PopupSystem.Ins.clearPopup();
    this.close();
    const change = { page: ModelLocator.ShopPageIndex, pageEnum: HallPageType.Shop, type: GoodsType.ShopLucky };
    Apps.facade.sendNotification(Notices.Hall.APP_HALL_FOOTING_CHANGE, change);
  }

  private close(): void {
    veltro.gui.remove(UIID.PosterShopLucky);
  }
}
