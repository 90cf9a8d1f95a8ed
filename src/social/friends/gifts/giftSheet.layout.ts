/** The picker of gifts and the dialog of a seat: one bubble, with the same cells. */
import { BlockInput } from '@/engine';
import { bindText } from '@/framework/vm/VMLabel';
import type { GiftConfigItem } from '@/net/api/friends';
import {
  COLORS,
  checkMark,
  dimmer,
  fullScreen,
  group,
  iconButton,
  kitPicture,
  label,
  picture,
  plate,
  prefab,
  row,
  scrollArea,
  TONES,
  tapArea,
  tappable,
  toggleable,
  use,
  well,
} from '@/ui/kit';
import { bindingOf, popUpOf } from '@/ui/view/bindingOf';
import type { GiftPopUpParams, GiftSeats } from './giftParams';

/**
 * The upper bar and the scroll area are placed by fixed offsets from the middle of this sheet. At
 * a height of 356 its edges lie at 178 and -178, and the list reaches from 107 down to -165.
 */
const SHEET = { w: 520, h: 356 };
/**
 * Four cells of 118 and three gaps of 6 fill the list's width of 490 exactly. Two rows with a gap
 * take 270 of its 272. A change here has to be matched there.
 */
const CELL = { w: 118, h: 132 };
/**
 * Shared by the arrow and the rim of the bubble, so the two look like one piece.
 */
const RIM = TONES.pink.light;

/**
 * The two cells differ in the name of their root. The child names are the same, so one helper can
 * fill either, and the tap handlers look for `giftItemBtn` in both.
 */
const giftCell = (name: string) =>
  prefab(
    name,
    CELL,
    plate(
      'giftItemBtn',
      { ...CELL, radius: 16, color: TONES.violet.lip, with: tappable({}) },
      picture('iconSpr', { y: 26, size: 74 }),
      label('titleTxt', { y: -21, w: CELL.w - 6, size: 21, color: COLORS.mist }),
      row(
        'valueLay',
        { y: -47, gap: 3 },
        picture('coinSpr', { size: 26 }),
        label('valueTxt', { size: 21, color: COLORS.gold }),
      ),
    ),
  );

/**
 * Holds the diamond balance, the switch for closing after a gift, and the close button. The
 * balance label is bound to the money model and needs no code in the dialogs.
 */
const upperBar = group(
  'UpperBar',
  { y: 140 },
  row(
    'layout',
    { x: -246, anchor_x: 0, turns: 'self' },
    well(
      'goldZone',
      { w: 130, h: 40, radius: 16, alpha: 1 },
      picture('Icon', { src: kitPicture('diamond'), x: -44, size: 40 }),
      label('goldTxt', { x: 18, w: 80, size: 24, with: [bindText('MONEY.str_diamond')] }),
    ),
    group(
      'changeTog',
      { w: 290, h: 48, turns: 'children', with: toggleable({ zoomScale: 0.98 }) },
      checkMark('togBg', { x: -124, scale: 0.7 }),
      label('Caption', {
        text: 'close_after_giving_gifts',
        x: 22,
        w: 242,
        h: 48,
        size: 21,
        lineHeight: 22,
        align: 'left',
      }),
    ),
  ),
  iconButton('closeBtn', 'close', { tone: 'pink', x: 224, w: 48, h: 48, turns: 'self' }),
);

/** Takes the taps beside the bubble. */
const aroundSheet = tapArea('closeBgBtn', { pin: 'fill', feedback: 'none', zoomScale: 1 });

/** The arrow points to the left until it is turned. */
const giftSheet = group(
  'giftMc',
  {},
  group('arrowMc', {}, picture('Tip', { src: kitPicture('pointer'), angle: -90, color: RIM })),
  plate(
    'giftBg',
    { ...SHEET, radius: 32, color: COLORS.night, with: [use(BlockInput)] },
    picture('Rim', { src: kitPicture('rim-32'), fit: 'stretch', color: RIM, pin: 'fill' }),
    upperBar,
    scrollArea('scrollView', { y: -29, w: 490, h: 272, columns: 4, gap: 6, content: 'content', turns: 'children' }),
  ),
);

/**
 * What both cells need. Each adds the parameters of its own way of sending.
 */
interface GiftCellParams {
  item: GiftConfigItem;
}

/**
 * The tap area comes before the sheet, so the bubble lies over it. The plate blocks input, which
 * keeps a tap between the cells from closing the dialog.
 */
export class RelatedGiftDialog extends bindingOf(fullScreen('GiftDialog', aroundSheet, giftSheet))<GiftSeats> {}

/**
 * `pitch` is left out because the dialog uses it to place itself; a cell needs the seat numbers
 * and the receiver.
 */
export class RelatedGiftItem extends bindingOf(giftCell('GiftItem'))<GiftCellParams & Omit<GiftSeats, 'pitch'>> {}

/** Makes the bubble as wide as a dialog, so that its arrow can reach a seat's corner. */
const ZOOM = 1.3;

/**
 * From back to front: the dimmer, the area that closes on a tap, and the bubble. The zoom turns
 * the width of 520 into 676. Since the bubble sits inside `zoom`, a world position must be
 * converted to that group's space before the bubble is placed by it.
 */
const layout = fullScreen('GiftPopUp', dimmer('bg', 0.4), aroundSheet, group('zoom', { scale: ZOOM }, giftSheet));

/**
 * `giftMc` is named as the moving part, which leaves the dimmer and the tap area outside it.
 */
export class RelatedGiftPopUp extends popUpOf(layout, 'giftMc')<GiftPopUpParams> {}

/**
 * `gameInfo` stays optional, as in the picker: a gift sent from a player's card has no seats to
 * fly between.
 */
export interface GiftPopUpItemParams extends GiftCellParams, Pick<GiftPopUpParams, 'gameInfo' | 'fromId'> {
  /**
   * The picker's `targetInfo` under the shorter name that the seat dialog's cell uses too.
   */
  info: GiftPopUpParams['targetInfo'];
}

export class RelatedGiftPopUpItem extends bindingOf(giftCell('GiftPopUpItem'))<GiftPopUpItemParams> {}
