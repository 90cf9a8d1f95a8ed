import { button, dialogPanel, dimmer, FULL_SCREEN, footerY, prefab, tapArea } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { hallPicture } from '../hallArt';
import { groupLink, posterArt, posterLines } from './poster.layout';

const HEIGHT = 920;

const layout = prefab(
  'PosterShopLucky',
  FULL_SCREEN,
  dimmer(),
  dialogPanel(
    'panel',
    { h: HEIGHT, title: 'translate_493', close: 'closeBtn', footer: true },
    posterArt('Picture', { art: 'lucky', tone: 'violet', ribbon: 'translate_494', panelHeight: HEIGHT }),
    posterLines(-28, 'translate_53', 'translate_495', 'translate_496'),
    groupLink(-248),
    button('goBtn', { text: 'translate_497', y: footerY(HEIGHT), w: 340, motion: 'pulse' }),
    tapArea('giftBtn', { src: hallPicture('entry-online'), x: 244, y: footerY(HEIGHT), active: false }),
  ),
);

export class RelatedPosterShopLucky extends bindingOf(layout) {}
