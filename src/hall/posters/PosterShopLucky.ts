/*
 * Leads from the poster to the shop's lucky bags or to the community.
 */
import { ExternalLinks, GoodsType } from '@/model/EnumLocator';
import { visitCommunity } from '@/ui/hall/community';
import { showShopPage } from '@/ui/hall/wayfinding';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { RelatedPosterShopLucky } from './PosterShopLucky.layout';

/** Advertises the shop's lucky bags. */
export class PosterShopLucky extends RelatedPosterShopLucky {
  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      goBtn: this.goToShop,
      joinBtn: () => visitCommunity(ExternalLinks.Join),
    });
  }

  private goToShop(): void {
    // Clears the queue first, so that no waiting pop-up follows the player into the shop.
    PopupSystem.Ins.clearPopup();
    showShopPage(GoodsType.ShopLucky);
  }
}
