import { fullScreen, tapArea } from '../kit';
import { bindingOf } from '../view/bindingOf';

const layout = fullScreen('GuideViewBlock', tapArea('Block', { pin: 'fill', zoomScale: 1, feedback: 'ripple' }));

export class RelatedGuideViewBlock extends bindingOf(layout) {}

/** Swallows every touch while the tutorial plays its moves. */
export class GuideViewBlockReflex extends RelatedGuideViewBlock {}
