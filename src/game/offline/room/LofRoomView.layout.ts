import { BlockInput, Sprite } from '@/engine';
import {
  backdrop,
  button,
  COLORS,
  column,
  dimmer,
  embed,
  FULL_SCREEN,
  group,
  iconButton,
  kitPicture,
  label,
  MARGIN,
  picture,
  prefab,
  use,
  well,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { LofBoardViewReflex } from '../board/LofBoardViewReflex';
import { LofPlayerViewReflex } from '../seats/LofPlayerViewReflex';
import { topBar } from '../topBar.layout';

const ITEM = { w: 292, h: 80, size: 28 };

const menu = column(
  'foldPanel',
  {
    x: -166,
    y: -40,
    w: 340,
    anchor_y: 1,
    padding: MARGIN,
    with: [use(Sprite, { picture: kitPicture('panel') }), use(BlockInput)],
  },
  well(
    'Variation',
    { w: ITEM.w, h: 92 },
    label('Caption', { text: 'lable_variation', size: 20, color: COLORS.mist, w: 260, y: 24 }),
    label('variationTxt', { size: 34, color: COLORS.gold, w: 260, y: -14 }),
  ),
  button('rulesBtn', { ...ITEM, tone: 'blue', glyph: 'help', text: 'btn_rules' }),
  button('settingBtn', { ...ITEM, tone: 'blue', glyph: 'settings', text: 'offline_settings' }),
  button('quitBtn', { ...ITEM, tone: 'red', glyph: 'exit', text: 'btn_quit' }),
);

const layout = prefab(
  'LofRoomView',
  FULL_SCREEN,
  backdrop(),
  picture('roomBgSpr', { fit: 'cover', pin: 'fill' }),
  group('BoardHolder', {}, embed('boardNode', LofBoardViewReflex)),
  group('PlayersHolder', {}, embed('playersNode', LofPlayerViewReflex)),
  group('foldBackdrop', { pin: 'fill', active: false }, dimmer('Dimmer', 0.45)),
  topBar(
    84,
    iconButton('foldBtn', 'menu', { x: -303 }),
    group('foldMenu', { active: false }, menu, iconButton('warnBtn', 'close', { x: 4, y: -48 })),
  ),
);

export class RelatedLofRoomView extends bindingOf(layout) {}
