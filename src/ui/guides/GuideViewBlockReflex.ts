import { FULL_SCREEN, prefab, tapArea } from '../kit';
import { bindingOf } from '../view/bindingOf';

const layout = prefab(
  'GuideViewBlock',
  FULL_SCREEN,
  tapArea('Block', { pin: 'fill', zoomScale: 1, feedback: 'ripple' }),
);

export class RelatedGuideViewBlock extends bindingOf(layout) {}

/** Swallows every touch while the tutorial plays its moves. */
export class GuideViewBlockReflex extends RelatedGuideViewBlock {}
