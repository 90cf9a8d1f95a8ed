import { Sprite, type Vec2 } from '@/engine';
import { COLORS, fullScreen, group, kitPicture, skeleton, tapArea, use } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

export interface GiftEffectParams {
  spineResPath: string;
  /** With it, the gift first flies from there to the middle. */
  startWorldPos?: Vec2;
  /** 0 plays "idle" during the flight. */
  effectType?: number;
  /** What plays when there is no flight. */
  spineAniName?: string;
}

const shade = use(Sprite, { picture: kitPicture('plate-0'), color: COLORS.shade });

const layout = fullScreen(
  'EffectPopUp',
  tapArea('bgBtn', { pin: 'glass', opacity: 170, feedback: 'none', zoomScale: 1, with: [shade] }),
  // The gifts are drawn for a seat; here they have the whole screen.
  group('panel', { scale: 2 }, skeleton('spine')),
);

export class RelatedEffectPopUp extends bindingOf(layout)<GiftEffectParams> {}
