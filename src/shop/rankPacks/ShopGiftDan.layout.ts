import { BlockInput } from '@/engine';
import type { SpecialPack } from '@/net/api/shop';
import { COLORS, dimmer, fullScreen, group, label, picture, prefab, rays, use } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { PackPager } from '../packs/PackPager';
import { PACK_PAGE, pageClose, priceButton, REWARDS_Y, rewardArea, valueBadge } from '../packs/packPage.layout';
import { packPager } from '../packs/packPager.layout';

const screen = fullScreen(
  'ShopGiftDan',
  dimmer('Dimmer', 0.85),
  rays('light', { y: 260, size: 980, alpha: 0.5, active: false }),
  packPager({ scale: 1.06 }),
);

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

export class RelatedShopGiftDan extends bindingOf(screen, PackPager<undefined>) {}
export class RelatedShopGiftDanPage extends bindingOf(page)<{ data: SpecialPack }> {}
