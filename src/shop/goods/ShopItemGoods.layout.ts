/*
 * Lays out the card of one gold or diamond pack and types what it must be given. The whole card is
 * a single tap area, so the price slab is no button of its own. The purple background, the bonus
 * line and the tip start hidden, and ShopItemGoodsReflex switches them on.
 */
import type { ProductView } from '@/model/EnumLocator';
import type { Id } from '@/net/api/common';
import { COLORS, group, kitPicture, label, picture, plate, prefab, slab, TONES, tapArea } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

export interface GoodsParams {
  /** A gold or diamond row of the product table. */
  good: Id;
  /**
   * Copied to ModelLocator.curProductView on a tap, just before the purchase starts.
   */
  productView: ProductView;
}

/**
 * Size of the tap area and of both backgrounds. Three columns take 3 × 204 = 612 units, gaps not
 * counted.
 */
export const GOODS_CARD = { w: 204, h: 264 };
/** What a `scrollArea` needs to hold the cards. */
export const GOODS_SHELF = { columns: 3, content: 'content', turns: 'children' } as const;

const layout = prefab(
  'ShopItemGoods',
  GOODS_CARD,
  tapArea(
    'buyBtn',
    GOODS_CARD,
    picture('goodsBgOrg', { src: 'ui/gui/shop/texture/goods-bg-orange', ...GOODS_CARD }),
    picture('goodsBgPurple', { src: 'ui/gui/shop/texture/goods-bg-purple', ...GOODS_CARD, active: false }),
    picture('iconSpr', { y: 62, size: 140 }),
    label('goldTxt', { y: -36, w: 180, size: 36 }),
    slab('Price', { tone: 'green', y: -89, w: 180, h: 60 }, label('priceTxt', { y: 2, w: 164, outline: 'green' })),
    group(
      'freeBg',
      { y: 0, active: false },
      plate('Plate', { radius: 16, w: 196, h: 36, color: TONES.red.base }),
      label('Free', { x: -54, w: 78, size: 22, text: 'shop_bonus_free', color: COLORS.gold }),
      picture('Coin', { src: kitPicture('coin'), x: -2, size: 26 }),
      label('goldfreeTxt', { x: 51, w: 78, size: 26 }),
    ),
    picture(
      'tipBg',
      { x: -54, y: 108, w: 104, h: 42, fit: 'stretch', active: false },
      label('tipTxt', { x: -5, y: 1, w: 78, size: 23, outline: 'night' }),
    ),
  ),
);

export class RelatedShopItemGoods extends bindingOf(layout)<GoodsParams> {}
