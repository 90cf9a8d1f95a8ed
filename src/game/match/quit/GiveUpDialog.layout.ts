/*
 * Describes the give-up dialog as data and turns that into a typed base class, on which a subclass
 * can reach the named parts as fields.
 */
import { answerAt, button, COLORS, dialog, kitPicture, picture, plate, richText } from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { QuitArt } from './quitArt';

export interface GiveUpParams {
  /** The gold that quitting costs at the moment. */
  lost?: number;
  game: { getGiveUpLostCoin(): number };
}

/**
 * Goes to the frame and to both `answerAt` calls, so a change here moves the buttons along with
 * it.
 */
const HEIGHT = 690;

const layout = dialog(
  'GiveUpDialog',
  { h: HEIGHT, title: 'translate_231', tone: 'red', footer: true },
  picture('Gold', { src: QuitArt.flyingGold, y: 160, motion: 'bob' }),
  plate(
    'Warning',
    { y: -66, w: 580, h: 210, color: COLORS.night },
    richText('contentRtx', { size: 30, align: 'center', maxWidth: 540, pictures: { coin: kitPicture('coin') } }),
  ),
  button('cancelBtn', { ...answerAt(-1, HEIGHT), tone: 'red', caption: 'cancelTxt', greyWhenDisabled: true }),
  button('confirmBtn', { ...answerAt(1, HEIGHT), text: 'translate_232', caption: 'confirmTxt' }),
);

export class RelatedGiveUpDialog extends popUpOf(layout)<GiveUpParams> {}
