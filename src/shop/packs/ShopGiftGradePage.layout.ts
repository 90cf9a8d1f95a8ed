/*
 * Lays out one page of the level pack pager and types the parameters that the page is filled from.
 * Its middle holds two alternatives: a heap of gold with its amount, and the empty reward areas
 * for the other packs.
 */
import { BlockInput } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import type { ProductView } from '@/model/EnumLocator';
import { PRODUCTS } from '@/model/tables/shipped';
import type { SpecialPack } from '@/net/api/shop';
import { COLORS, group, label, picture, prefab, rays, use } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { WELCOME_PACK } from './levelPacks';
import { PACK_PAGE, pageClose, priceButton, REWARDS_Y, rewardArea, valueBadge } from './packPage.layout';

export interface PackPageParams {
  data: SpecialPack;
  productView: ProductView;
  /** True when left out. */
  showCloseButton?: boolean;
}

/**
 * The heap starts visible and the reward areas start hidden, so a page that is given no rewards
 * shows the gold. The amount comes from the shipped product table and falls back to 0 without an
 * entry.
 */
const layout = prefab(
  'ShopGiftGradePage',
  PACK_PAGE,
  picture('bgSpr', { ...PACK_PAGE, with: [use(BlockInput)] }),
  label('titleTxt', { y: 128, w: 400, size: 42, outline: 'night' }),
  group(
    'rewardPanel',
    { y: REWARDS_Y },
    group(
      'welcomeGold',
      {},
      rays('Rays', { size: 380 }),
      picture('Heap', { src: 'ui/gui/common/texture/icon/new-gold-3', y: 34, size: 230, motion: 'bob' }),
      label('Amount', {
        y: -98,
        size: 60,
        color: COLORS.gold,
        outline: 'night',
        string: Utils.Tool.indent(PRODUCTS[WELCOME_PACK]?.amount ?? 0),
      }),
    ),
    ...rewardArea(),
  ),
  valueBadge(),
  priceButton(),
  pageClose(),
);

export class RelatedShopGiftGradePage extends bindingOf(layout)<PackPageParams> {}
