/*
 * Draws the setup screen that both ways of playing offline share: cards for the boards, buttons
 * for the number of seats, and a slot for each camp. Cards and count buttons hold an On and an Off
 * look side by side, and SetupView switches between them. Names built from enum values, such as
 * variation-2 or slot-0, are how SetupView finds the nodes again.
 */
import {
  backdrop,
  button,
  COLORS,
  dialogPanel,
  footerY,
  fullScreen,
  glyph,
  group,
  iconButton,
  label,
  picture,
  plate,
  row,
  slab,
  tapArea,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { balanceZones } from '@/ui/widgets/balances.layout';
import { BoardPicture } from '../../board/boardArt';
import { NestQuadrant } from '../../rules/geometry';
import { CAMPS, type CampIndex } from '../../rules/LudoDefine';
import { colorOfCamp2, ofCamp } from '../../rules/LudoHelper';
import { offlinePicture } from '../offlineArt';
import { topBar } from '../topBar.layout';
import { VARIATIONS, type Variation } from '../variations';

/**
 * The panel's height also places the start button, through footerY, so the two move together.
 */
const HEIGHT = 1060;
const SLOT = { w: 280, h: 176 };
const START = { text: 'room_create_start', w: 380, h: 100, size: 42, y: footerY(HEIGHT), greyWhenDisabled: true };

/**
 * Room for two cards of 280 with a gap of 12. SetupView divides the same width when more boards
 * are offered.
 */
export const CONTENT_WIDTH = 572;
export const CARD_GAP = 12;
/**
 * The position in this list becomes the PlayMode value in the button's name: 2P is count-0, which
 * is Single2. A new order would tie the labels to the wrong modes.
 */
const PLAYER_COUNTS = ['2P', '3P', '4P'];

/**
 * Both looks contain a node called Content, which SetupView scales when the choice changes. They
 * are pinned to fill the card, whose width SetupView sets anew.
 */
function variationCard({ mode, text, icon, tone }: Variation) {
  const content = (type: Parameters<typeof label>[1]) =>
    group(
      'Content',
      {},
      picture('Icon', { src: offlinePicture(icon), size: 84, y: 27 }),
      label('Name', { text, w: 126, h: 60, size: 26, lineHeight: 26, y: -46, ...type }),
    );
  return tapArea(
    `variation-${mode}`,
    { w: 280, h: 170 },
    plate('Off', { pin: 'fill', radius: 32 }, content({ color: COLORS.softInk, w: 150 })),
    slab('On', { tone, h: 170, pin: 'fill' }, content({ outline: tone })),
  );
}

const countButton = (string: string, playMode: number) =>
  tapArea(
    `count-${playMode}`,
    { w: 182, h: 76 },
    plate('Off', { w: 182, h: 76 }, label('Name', { string, size: 34, color: COLORS.softInk })),
    slab(
      'On',
      { tone: 'violet', w: 182, h: 76 },
      glyph('Tick', 'check', { size: 34, x: -42, y: 4 }),
      label('Name', { string, size: 34, outline: 'violet', x: 14, y: 4 }),
    ),
  );

/** Each seat lies in the corner that its colour has on the board. */
function seatSlot(camp: CampIndex) {
  // The coloured slot lies inside the hollow plate. Hiding the slot of an absent seat therefore
  // uncovers the grey pawn beneath it.
  const tone = colorOfCamp2(camp);
  // With signs of 1 and -1 the centres lie 292 apart across and 188 apart down, which leaves 12
  // between slots of 280 by 176.
  const [signX, signY] = ofCamp(NestQuadrant, camp);
  return plate(
    `Hollow-${camp}`,
    { ...SLOT, radius: 32, x: signX * 146, y: signY * 94 },
    picture('Absent', { src: BoardPicture.pawn(camp), size: 96, grey: true, alpha: 0.25 }),
    slab(
      `slot-${camp}`,
      { ...SLOT, tone },
      picture('Player', { src: BoardPicture.pawn(camp), size: 92, y: 28 }),
      picture('Robot', { src: offlinePicture('robot'), size: 92, y: 30, active: false }),
      label('Name', { size: 30, outline: tone, w: 240, y: -44 }),
      tapArea('changeBtn', { ...SLOT, active: false }, glyph('Swap', 'refresh', { x: 100, y: 50 })),
    ),
  );
}

const caption = (name: string, text: string, y: number) =>
  label(name, { text, y, w: CONTENT_WIDTH, size: 26, color: COLORS.ink });

/** Both setup screens are this one, under their own name and title. */
export const setupLayout = (name: string, title?: string) =>
  fullScreen(
    name,
    backdrop(),
    topBar(100, group('balances', { x: -110 }, ...balanceZones()), iconButton('closeBtn', 'close', { x: 303 })),
    dialogPanel(
      'panel',
      { h: HEIGHT, y: -56, title, footer: true },
      caption('VariationCaption', 'room_create_mode_selection2', 428),
      row('variations', { y: 312, h: 170, gap: CARD_GAP, turns: 'self' }, ...VARIATIONS.map(variationCard)),
      caption('SeatsCaption', 'translate_75', 178),
      row('counts', { y: 108, h: 76, gap: 13, turns: 'self' }, ...PLAYER_COUNTS.map(countButton)),
      group('seats', { y: -146 }, ...CAMPS.map(seatSlot)),
      button('startBtn', START),
      button('start2Btn', { ...START, active: false }),
    ),
  );

/**
 * The fields are typed from one sample of the layout. Each screen then puts its own layout in the
 * static field, built by the same function and so with the same nodes.
 */
export class RelatedSetupView extends bindingOf(setupLayout('SetupView')) {}
