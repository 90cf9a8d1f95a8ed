/*
 * Builds the parts of the waiting screen: a shade, the host's portrait on ripples, a heading with
 * dots below it, and the cancel button. The button starts inactive because an invitation cannot be
 * taken back in its first seconds; the view shows it later. Each call makes a fresh set of parts.
 */
import { Label } from '@/engine';
import type { CrushAnchor } from '@/net/api/chat';
import { DotsTextAni } from '@/ui/buttons/DotsTextAni';
import { button, dimmer, fullScreen, group, label, link, skeleton, use } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { RIPPLES } from '../look/hostArt';
import { grandPortrait } from '../look/lounge.layout';

/** The wait for a host's answer, over whatever screen invited her. */
export const connecting = () =>
  [
    dimmer('Shade', 0.93),
    group(
      'Portrait',
      { y: 200, scale: 0.8 },
      skeleton('Ripples', { src: RIPPLES, animation: 'idle' }),
      ...grandPortrait('matchingImgSpr', 'matchingDefaultAvatar'),
    ),
    label('Connecting', { text: 'translate_570', y: -130, w: 600, size: 48, outline: 'pink' }),
    label('matchingTxt', {
      string: '.',
      y: -176,
      size: 72,
      outline: 'pink',
      with: [use(DotsTextAni, { txt: link('matchingTxt', Label) })],
    }),
    button('matchingCloseBtn', { tone: 'red', text: 'translate_546', y: -340, w: 380, active: false }),
  ] as const;

/**
 * The parts are returned as a constant tuple, so their exact types survive the spread into
 * fullScreen.
 */
export class RelatedCrushMatching extends bindingOf(fullScreen('CrushMatching', ...connecting()))<CrushAnchor> {}
