import { BlockInput } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import type { ProductView } from '@/model/EnumLocator';
import { PRODUCTS } from '@/model/tables/shipped';
import type { SpecialPack } from '@/net/api/shop';
import { button, COLORS, group, iconButton, label, picture, prefab, rays, row, use } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { WELCOME_PACK } from './levelPacks';

export interface PackPageParams {
  data: SpecialPack;
  productView: ProductView;
  /** True when left out. */
  showCloseButton?: boolean;
}

export const PACK_PAGE = { w: 640, h: 640 };
export const REWARD_AREA = { w: 576, gap: 16 };

const layout = prefab(
  'ShopGiftGradePage',
  PACK_PAGE,
  picture('bgSpr', { ...PACK_PAGE, with: [use(BlockInput)] }),
  label('titleTxt', { y: 128, w: 400, size: 42, outline: 'night' }),
  group(
    'rewardPanel',
    { y: -58 },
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
    row('contentSingle', { gap: REWARD_AREA.gap, active: false }),
    group('content', { active: false }),
  ),
  picture(
    'discountBadge',
    { src: 'ui/gui/shop/texture/value-burst', x: -246, y: 222, size: 140, angle: 12, motion: 'pulse' },
    label('discountTxt', { y: 2, w: 96, size: 44, outline: 'red' }),
  ),
  button('buyBtn', { y: -256, w: 320, h: 88, size: 38, caption: 'priceTxt' }),
  iconButton('closeBtn', 'close', { x: 282, y: 222 }),
);

export class RelatedShopGiftGradePage extends bindingOf(layout)<PackPageParams> {}
