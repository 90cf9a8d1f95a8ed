import { prefab } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { PackPager } from './PackPager';
import { packPager, packScreen } from './packPager.layout';

/** Small enough to stand above the goods of the quick top-up. */
const EMBEDDED_SCALE = 0.8;

const innerLayout = prefab('ShopGiftGradeInner', {}, packPager({ scale: EMBEDDED_SCALE }));

export class RelatedShopGiftGrade extends bindingOf(packScreen('ShopGiftGrade', 220), PackPager<undefined>) {}

export class RelatedShopGiftGradeInner extends bindingOf(innerLayout, PackPager<undefined>) {}
