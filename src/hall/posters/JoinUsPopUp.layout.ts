import { button, dialogPanel, dimmer, FULL_SCREEN, footerY, prefab, tapArea } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { hallPicture } from '../hallArt';
import { groupLink, posterArt, posterLines } from './poster.layout';

const HEIGHT = 920;

const layout = prefab(
  'JoinUsPopUp',
  FULL_SCREEN,
  dimmer(),
  dialogPanel(
    'panel',
    { h: HEIGHT, title: 'translate_93', close: 'closeBtn', footer: true },
    posterArt('Picture', { art: 'magic', tone: 'blue', ribbon: 'translate_94', panelHeight: HEIGHT }),
    posterLines(-28, 'translate_53', 'translate_54', 'translate_55'),
    groupLink(-248),
    button('gotoRankBtn', { text: 'translate_58', y: footerY(HEIGHT), w: 340, motion: 'pulse' }),
    tapArea('giftBtn', { src: hallPicture('entry-online'), x: 244, y: footerY(HEIGHT), active: false }),
  ),
);

export class RelatedJoinUsPopUp extends bindingOf(layout) {}
