import { picture, prefab, skeleton } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { collectSkeleton } from '../looks';

export interface PropsViewConfig {
  id: number;
  /** From 1 on it has a ring. */
  quality?: number | string;
  /** The name of the item's looping animation. */
  animation?: string;
  lock?: boolean;
}

/** The picture reaches beyond the node, as far as an item's animation does. Hosts scale the node that holds it. */
const layout = prefab(
  'PropsView',
  { w: 100, h: 100 },
  skeleton('qualityMc', { src: collectSkeleton('quality'), active: false }),
  picture('iconSpr', { size: 140, active: false }),
  skeleton('aniSp', { active: false }),
);

export class RelatedPropsView extends bindingOf(layout)<PropsViewConfig> {}
