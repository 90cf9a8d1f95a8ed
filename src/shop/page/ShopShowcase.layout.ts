/*
 * Lays out one section of the shop page and types what fills it. The root stacks the sign, the
 * offer ribbon and a three-column grid, and its height follows them as cards are added to
 * `content`. The ribbon starts inactive.
 */
import { Layout, Sprite } from '@/engine';
import type { ReplyOf } from '@/net/api/Api';
import type { Id } from '@/net/api/common';
import { COLORS, grid, kitPicture, label, picture, prefab, use } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { offerRibbon } from '../offer/offerRibbon.layout';

export interface ShowcaseParams {
  title: 'LuckyBag' | 'Gold' | 'Diamond';
  /** Rows of the product table. */
  goods?: Id[];
  /**
   * Null while the server's list is still awaited: the bag cards are built without it and filled
   * by a later `updateItemInfo`.
   */
  data?: ReplyOf<'/lottery/queryLuckyBag'> | null;
}

const layout = prefab(
  'ShopShowcase',
  {
    w: 680,
    with: [
      use(Sprite, { picture: kitPicture('plate-32'), color: COLORS.well, alpha: 0.45 }),
      use(Layout, { type: 'vertical', resize: 'container', paddingTop: 10, paddingBottom: 20, spacingY: 12 }),
    ],
  },
  picture(
    'Sign',
    { src: 'ui/gui/shop/texture/page/sign', w: 640, h: 72 },
    label('titleTxt', { y: 3, w: 300, size: 38, color: COLORS.cream, outline: 'night' }),
  ),
  offerRibbon({ w: 640, active: false }),
  grid('content', { columns: 3, gap: 14, turns: 'self' }),
);

export class RelatedShopShowcase extends bindingOf(layout)<ShowcaseParams> {}
