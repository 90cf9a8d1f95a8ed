import { BlockInput, Mask } from '@/engine';
import {
  button,
  COLORS,
  dialogPanel,
  emptyState,
  fullScreen,
  glyph,
  group,
  iconButton,
  inputField,
  kitPicture,
  label,
  picture,
  plate,
  row,
  scrollArea,
  TONES,
  tapArea,
  use,
  well,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { ROW_WIDTH } from './ChatItem.layout';
import { LONGEST_MESSAGE } from './phrases';

export const FOLDED_Y = -1200;
const BAR = { w: 720, h: 196 };
const PANEL = { w: 696, h: 700 };
/** The line above the input, where the preview and the button that folds the history take turns. */
const UPPER_LINE = { x: -40, y: 50, w: 592, h: 62, zoomScale: 0.98 };

const send = button(
  'sendBtn',
  { x: 248, y: -38, w: 176, h: 92, turns: 'self' },
  row(
    'BTN_SHOW',
    { y: 4, gap: 6 },
    label('Caption', { text: 'btn_send', w: 84, size: 30, outline: 'green' }),
    label('freeTxt', { size: 26, color: COLORS.gold, outline: 'green', active: false }),
    group(
      'costMc',
      { w: 56, active: false },
      picture('Coin', { src: kitPicture('coin'), size: 32, y: 14 }),
      label('priceTxt', { size: 24, outline: 'green', w: 56, y: -16 }),
    ),
  ),
);

const bar = group(
  'chat-initial',
  { ...BAR, pin: { bottom: 0 }, with: [use(BlockInput)] },
  plate('Rim', { radius: 32, color: TONES.violet.light, w: BAR.w + 8, h: BAR.h + 44, y: -18 }),
  plate('Body', { radius: 32, color: TONES.violet.lip, w: BAR.w, h: BAR.h + 40, y: -20 }),
  tapArea(
    'spreadBtn',
    { ...UPPER_LINE, turns: 'both' },
    well('Well', { pin: 'fill' }),
    glyph('Symbol', 'chat', { size: 34, x: -262, color: COLORS.mist }),
    label('spreadTxt', { w: 470, size: 26, align: 'left', overflow: 'clamp' }),
    glyph('Chevron', 'down', { size: 40, x: 264, angle: 180 }),
  ),
  iconButton('xxBtn', 'close', { x: 304, y: UPPER_LINE.y, turns: 'self' }),
  inputField('chatIpt', {
    x: -94,
    y: -36,
    w: 484,
    h: 84,
    placeholder: 'enter_message_here',
    maxLength: LONGEST_MESSAGE,
    turns: 'both',
  }),
  send,
);

const history = group(
  'chatMc',
  { ...BAR, pin: { bottom: 0 }, active: false, turns: 'children' },
  tapArea('unfoldBtn', { ...UPPER_LINE, active: false }, well('Well', { pin: 'fill' }), glyph('Chevron', 'down')),
  group(
    'ChatMask',
    { w: BAR.w, h: PANEL.h + 100, y: BAR.h / 2 + PANEL.h / 2 + 54, with: [use(Mask)] },
    group(
      'chatPanel',
      { y: FOLDED_Y },
      dialogPanel(
        'Panel',
        { ...PANEL, y: -44, title: 'title_chat', close: 'closeBtn' },
        emptyState('emptyTip', { text: 'match_chat_empty' }),
        scrollArea('scrollView', { w: ROW_WIDTH, h: 600, y: -18, gap: 4, content: 'content' }),
      ),
    ),
  ),
);

const layout = fullScreen(
  'ChatDialog',
  tapArea('bgBtn', { pin: 'fill', zoomScale: 1, feedback: 'none' }),
  bar,
  history,
);

export class RelatedChatDialog extends bindingOf(layout)<undefined> {}
