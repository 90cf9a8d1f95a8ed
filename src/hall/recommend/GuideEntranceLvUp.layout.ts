/*
 * Describes the dialog that sets two tables side by side, and the parameters it is opened with.
 * The smaller plate stands for the table just played, the larger yellow slab for the higher one.
 * The names given to labels and buttons become the fields that the view fills and wires, so
 * renaming one here means renaming it there as well.
 */
import type { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import { answerAt, button, COLORS, dialog, label, paragraph, picture, plate, rays, slab } from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { paidButton } from '@/ui/widgets/price';
import { guidePlayPicture } from './recommendArt';

/** 1 is the table just played, 2 the higher one. */
export interface EntranceLvUpParams {
  entranceId1: number | string;
  fee1: number;
  reward1: number;
  /**
   * The button that accepts the offer passes this id on as the table to search at.
   */
  entranceId2: number | string;
  fee2: number;
  reward2: number;
  gameType: GameMatchingType;
  gameMode: GameMatchingMode;
  gamePeople: number;
}

/**
 * Shared by the dialog and by answerAt for both buttons, so that their placing follows a change of
 * height.
 */
const HEIGHT = 760;
/**
 * The size selects the picture file: heap(2) ends in new-gold-2 and heap(6) in new-gold-6.
 */
const heap = (size: number) => `ui/gui/common/texture/icon/new-gold-${size}`;

const layout = dialog(
  'GuideEntranceLvUp',
  { h: HEIGHT, title: 'translate_282', caption: 'titleTxt', close: 'closeBtn', footer: true },
  paragraph('Message', { text: 'translate_283', y: 236, h: 116 }),
  label('Caption', { text: 'translate_284', y: 144, w: 400, size: 34, color: COLORS.softInk }),
  plate(
    'layoutFee1',
    { x: -190, y: -66, w: 190, h: 220, turns: 'self' },
    picture('Heap', { src: heap(2), size: 140, y: 28 }),
    label('fee1Txt', { y: -70, w: 170, size: 36, color: COLORS.softInk }),
  ),
  slab(
    'layoutFee2',
    { tone: 'yellow', x: 150, y: -48, w: 260, h: 290, turns: 'self' },
    rays('Light', { y: 40, size: 250, color: COLORS.white }),
    picture('Heap', { src: heap(6), size: 190, y: 40, motion: 'bob' }),
    label('fee2Txt', { y: -86, w: 230, size: 54, outline: 'yellow' }),
    picture('tip_entrance_lv_up', {
      src: guidePlayPicture('level-up'),
      x: 110,
      y: 130,
      motion: 'sway',
      turns: 'self',
    }),
  ),
  picture('arrow_entrance_lv_up', { src: guidePlayPicture('arrow'), x: -38, y: -56, turns: 'about' }),
  button('notBtn', { tone: 'blue', text: 'translate_353', ...answerAt(-1, HEIGHT) }),
  paidButton('goBtn', { text: 'translate_303', amount: 'priceTxt', ...answerAt(1, HEIGHT) }),
);

export class RelatedGuideEntranceLvUp extends popUpOf(layout)<EntranceLvUpParams> {}
