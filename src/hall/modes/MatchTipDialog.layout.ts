/*
 * Lays out the dialog with its title, picture, message and two answer buttons, and derives from
 * that tree the binding class on which the dialog's logic is built.
 */
import { answerAt, banner, button, dialog, group, headingY, paragraph, picture } from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { schemaPicture } from './modeArt';

/**
 * Shared by the frame, the heading and both answers, so that a new height moves them together.
 */
const HEIGHT = 620;

const layout = dialog(
  'MatchTipDialog',
  { veil: 'layer', h: HEIGHT, footer: true },
  group('titleLayer', { y: headingY(HEIGHT) }, banner('titleBg', { text: 'translate_351', caption: 'titleTxt' })),
  picture('Picture', { src: schemaPicture('no-match'), y: 136, motion: 'sway' }),
  paragraph('msgTxt', { text: 'translate_352', y: -56, h: 150, size: 32 }),
  button('rejectBtn', { tone: 'blue', text: 'translate_353', caption: 'rejectTxt', ...answerAt(-1, HEIGHT) }),
  button('acceptBtn', { text: 'translate_354', caption: 'accpetTxt', ...answerAt(1, HEIGHT) }),
);

export class RelatedMatchTipDialog extends popUpOf(layout) {}
