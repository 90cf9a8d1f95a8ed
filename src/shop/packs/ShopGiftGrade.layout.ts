import { dimmer, fullScreen, prefab, rays } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { PackPager } from './PackPager';
import { packPager } from './packPager.layout';

/** Small enough to stand above the goods of the quick top-up. */
const EMBEDDED_SCALE = 0.8;

const screenLayout = fullScreen(
  'ShopGiftGrade',
  dimmer('Dimmer', 0.85),
  rays('light', { y: 220, size: 980, alpha: 0.5, active: false }),
  packPager({ scale: 1.06 }),
);

const innerLayout = prefab('ShopGiftGradeInner', {}, packPager({ scale: EMBEDDED_SCALE }));

export class RelatedShopGiftGrade extends bindingOf(screenLayout, PackPager<undefined>) {}

export class RelatedShopGiftGradeInner extends bindingOf(innerLayout, PackPager<undefined>) {}
