/*
 * Lays out the screen of a running offline match and exports the class bound to it. The ground and
 * room picture come first, then the board, the seats, the dimmer and the top bar, so the fold-out
 * menu is drawn over the match. The menu and its dimmer start inactive and are switched by the
 * view.
 */
import { BlockInput, Sprite, TakesQuickTaps } from '@/engine';
import {
  backdrop,
  column,
  dimmer,
  embed,
  fullScreen,
  group,
  iconButton,
  kitPicture,
  MARGIN,
  picture,
  row,
  use,
  well,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { ROOM_SIZE } from '../../board/boardArt';
import { MENU_TILE, menuFact, menuTile } from '../../board/menu.layout';
import { LofBoardViewReflex } from '../board/LofBoardViewReflex';
import { LofPlayerViewReflex } from '../seats/LofPlayerViewReflex';
import { topBar } from '../topBar.layout';

/**
 * Width of the menu's contents: the facts and the quit tile span it, and the row of two tiles
 * takes as its gap whatever they leave over.
 */
const WIDTH = 368;

/**
 * The panel blocks input so that a tap between its tiles does not reach the dimmer, whose tap
 * closes the menu.
 */
const menu = column(
  'foldPanel',
  {
    x: -136,
    y: 36,
    w: WIDTH + 2 * MARGIN,
    anchor_y: 1,
    padding: MARGIN + 4,
    with: [use(Sprite, { picture: kitPicture('panel') }), use(BlockInput)],
  },
  well('facts', { w: WIDTH, h: 60, turns: 'children' }, ...menuFact('Caption', 'lable_variation', 'variationTxt')),
  row(
    'tiles',
    { h: MENU_TILE.h, gap: WIDTH - 2 * MENU_TILE.w, turns: 'self' },
    menuTile('rulesBtn', 'btn_rules', kitPicture('glyph-book'), 'blue'),
    menuTile('settingBtn', 'title_settings', kitPicture('glyph-settings'), 'blue'),
  ),
  menuTile('quitBtn', 'match_quit', kitPicture('glyph-exit'), 'red', { w: WIDTH }),
);

const layout = fullScreen(
  'LofRoomView',
  // Awaited controls come up over it, and nobody means the ground itself.
  group('Ground', { pin: 'fill', with: [use(TakesQuickTaps)] }, backdrop()),
  picture('roomBgSpr', { ...ROOM_SIZE, fit: 'cover' }),
  group('BoardHolder', { with: [use(TakesQuickTaps)] }, embed('boardNode', LofBoardViewReflex)),
  group('PlayersHolder', { with: [use(TakesQuickTaps)] }, embed('playersNode', LofPlayerViewReflex)),
  group('foldBackdrop', { pin: 'fill', active: false }, dimmer('Dimmer', 0.45)),
  topBar(
    84,
    iconButton('foldBtn', 'menu', { x: -303 }),
    group('foldMenu', { active: false, turns: 'children' }, menu, iconButton('warnBtn', 'close', { x: 114 })),
  ),
);

export class RelatedLofRoomView extends bindingOf(layout) {}
