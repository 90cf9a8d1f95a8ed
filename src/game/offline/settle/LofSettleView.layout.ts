import {
  badge,
  button,
  COLORS,
  column,
  dialogPanel,
  dimmer,
  FULL_SCREEN,
  group,
  kitPicture,
  label,
  picture,
  plate,
  prefab,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { confetti, winCrest } from '../../settlement/look/frame';
import { medal } from '../../settlement/rows/rowParts';
import { offlinePicture } from '../offlineArt';
import type { SeatLook } from '../seats/seatLook';

export interface Standing extends SeatLook {
  nickName: string;
  /** Gold Rush: the money won, or lost. */
  compoundQuantity?: number;
}

/** First place first. */
export type LofSettleParams = Standing[] | { rank: Standing[]; compoundSharedRate: string };

/** With all four places shown. */
const HEIGHT = 780;
const ROW_HEIGHT = 104;
const ROW_GAP = 12;

export const panelHeight = (places: number) => HEIGHT - (4 - places) * (ROW_HEIGHT + ROW_GAP);

function place(index: number) {
  return plate(
    `place-${index}`,
    { w: 576, h: ROW_HEIGHT, color: index === 0 ? COLORS.cream : COLORS.lilac },
    medal('Rank', index + 1, { x: -240 }),
    group('Avatar', { x: -156, scale: 0.74 }),
    picture('Frame', { x: -156, size: 92 }),
    picture('Token', { src: kitPicture('disc'), x: -118, y: -22, size: 52 }, picture('Figure', { size: 44 })),
    label('Name', { size: 32, color: COLORS.ink, align: 'left', x: 2, w: 166 }),
    group(
      'Win',
      { x: 184, active: false },
      picture('Coin', { src: kitPicture('coin'), size: 40, x: -72 }),
      label('Amount', { size: 32, outline: 'night', align: 'left', x: 22, w: 136 }),
    ),
    badge('Bankruptcy', {
      text: 'translate_230',
      tone: 'red',
      w: 156,
      h: 36,
      x: 196,
      y: 40,
      type: { size: 20 },
      active: false,
    }),
  );
}

const layout = prefab(
  'LofSettleView',
  FULL_SCREEN,
  dimmer(),
  group(
    'body',
    { y: -110 },
    group('prize', { y: HEIGHT / 2 }, winCrest('Crest')),
    dialogPanel(
      'panel',
      { h: HEIGHT, title: 'label_winner', footer: true },
      label('cheer', { text: 'label_well_played', size: 30, color: COLORS.softInk, w: 540, h: 60, pin: { top: 74 } }),
      group(
        'rate',
        { h: 60, pin: { top: 74 }, active: false },
        picture('Bag', { src: offlinePicture('goldRush'), size: 56, x: -48 }),
        label('rateTxt', { font: 'ludoyellow', size: 44, align: 'left', x: -12 }),
      ),
      column('places', { y: 14, w: 576, gap: ROW_GAP }, ...[0, 1, 2, 3].map(place)),
      button(
        'leaveBtn',
        { tone: 'blue', w: 280, x: 150, pin: { bottom: 38 } },
        label('Word', { text: 'offline_leave', size: 34, outline: 'blue', w: 156, x: -42, y: 4 }),
        label('countdownTxt', { size: 28, color: COLORS.cream, outline: 'blue', w: 80, x: 82, y: 4 }),
      ),
      button('againBtn', { text: 'btn_again', w: 280, x: -150, pin: { bottom: 38 } }),
    ),
  ),
  confetti('Confetti'),
);

export class RelatedLofSettleView extends bindingOf(layout)<LofSettleParams> {}
