/*
 * Lays out the full-screen egg over a dimmed shop, and types the parameters that its opener
 * passes. The tap area fills the screen without any zoom or feedback of its own.
 */
import { dimmer, fullScreen, group, skeleton, tapArea } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

export interface EggParams {
  animation: string;
  /** Runs when the egg has broken. */
  callback?: () => void;
}

const layout = fullScreen(
  'ShopLuckyBagEffect',
  dimmer('Dimmer', 0.85),
  tapArea('bgBtn', { pin: 'fill', zoomScale: 1, feedback: 'none' }),
  group('panel', {}, skeleton('eggSpine', { src: 'ui/gui/shop/spine/egg', scale: 1.3 })),
);

export class RelatedShopLuckyBagEffect extends bindingOf(layout)<EggParams> {}
