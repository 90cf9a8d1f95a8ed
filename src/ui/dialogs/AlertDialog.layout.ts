import {
  banner,
  dialogPanel,
  FULL_SCREEN,
  group,
  headingY,
  kitPicture,
  label,
  paragraph,
  picture,
  prefab,
  row,
  slab,
} from '../kit';
import { bindingOf } from '../view/bindingOf';
import { PromptDialog } from './PromptDialog';
import { answerRow, promptDimmer } from './prompt.layout';

const HEIGHT = 660;
const CARD = { y: -40, w: 400, h: 210, active: false };

const layout = prefab(
  'AlertDialog',
  FULL_SCREEN,
  promptDimmer(),
  dialogPanel(
    'hall-setting-bg',
    { h: HEIGHT, footer: true },
    paragraph('msgTxt', { y: 164, h: 150, size: 32 }),
    slab(
      'roomBg',
      { ...CARD, tone: 'blue' },
      label('roomTypeTxt', { y: 58, w: 360, size: 44, outline: 'blue' }),
      label('playerNumTxt', { y: 8, w: 360, outline: 'blue' }),
      row(
        'goldLayer',
        { y: -50, gap: 8 },
        picture('icon', { src: kitPicture('coin'), size: 48 }),
        label('goldTxt', { size: 38, outline: 'blue' }),
      ),
    ),
    slab(
      'roomBgCrush',
      { ...CARD, tone: 'pink' },
      label('roomTypeCrushTxt', { y: 34, w: 360, size: 52, outline: 'pink' }),
      label('playerNumCrushTxt', { y: -30, w: 360, size: 32, outline: 'pink' }),
    ),
    answerRow(HEIGHT),
    group('titleLayer', { y: headingY(HEIGHT), active: false }, banner('titleBg', { caption: 'titleTxt' })),
  ),
);

export class RelatedAlertDialog extends bindingOf(layout, PromptDialog<[]>) {}
