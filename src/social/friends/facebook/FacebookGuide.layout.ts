/*
 * Sets the offer to connect Facebook in a titled dialog over a dimmed screen. Binding the layout
 * to FacebookOffer gives the resulting class the sign-in flow along with the typed nodes.
 */
import { dialogPanel, dimmer, fullScreen, iconButton, tapArea } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { FacebookOffer } from './FacebookOffer';
import { facebookOffer, OFFER_HEIGHT } from './facebookOffer.layout';

const layout = fullScreen(
  'FacebookGuide',
  dimmer(),
  tapArea('blackBgBtn', { pin: 'fill', feedback: 'none', zoomScale: 1 }),
  dialogPanel(
    'panel',
    { h: OFFER_HEIGHT + 90, title: 'translate_153', tone: 'blue' },
    facebookOffer({ y: -20 }),
    iconButton('closeBtn', 'close', { x: 296, pin: { top: -21 }, turns: 'self' }),
  ),
);

export abstract class RelatedFacebookGuide extends bindingOf(layout, FacebookOffer) {}
