/*
 * Lays out the rank pack screen and the page that shows one pack, and exports the typed base
 * classes that their code extends. The page adds its own cloth, trim, dan picture and flag to the
 * reward area, badge, price and close buttons of the shared pack layout.
 */
import { BlockInput } from '@/engine';
import type { SpecialPack } from '@/net/api/shop';
import { COLORS, group, label, picture, prefab, use } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { PackPager } from '../packs/PackPager';
import { PACK_PAGE, pageClose, priceButton, REWARDS_Y, rewardArea, valueBadge } from '../packs/packPage.layout';
import { packScreen } from '../packs/packPager.layout';

/**
 * The cloth takes the tint of the pack's dan at run time. The trim is a separate picture, so it
 * keeps its own colours.
 */
const page = prefab(
  'ShopGiftDanPage',
  PACK_PAGE,
  picture('bgSpr', { src: 'ui/gui/shop/texture/giftDan/cloth', ...PACK_PAGE, with: [use(BlockInput)] }),
  picture('Trim', { src: 'ui/gui/shop/texture/giftDan/trim', ...PACK_PAGE }),
  picture('danSpr', { y: 246, size: 136, motion: 'bob' }),
  picture('flagSpr', { y: 156, w: 400, h: 84, fit: 'stretch' }),
  label('titleTxt', { y: 158, w: 232, size: 38, outline: 'night' }),
  label('Once', { text: 'translate_167', y: 104, w: 480, size: 24, color: COLORS.gold, outline: 'night' }),
  group('rewardPanel', { y: REWARDS_Y }, ...rewardArea()),
  valueBadge(),
  priceButton(),
  pageClose(),
);

export class RelatedShopGiftDan extends bindingOf(packScreen('ShopGiftDan', 260), PackPager<undefined>) {}
export class RelatedShopGiftDanPage extends bindingOf(page)<{ data: SpecialPack }> {}
