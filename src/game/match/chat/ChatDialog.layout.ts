/*
 * Builds the chat dialog: a bar along the lower edge for typing, a history panel that slides up
 * above it, and the row that shows one message in that history. The history group has the size of
 * the bar and is pinned to the same edge, so coordinates mean the same in both. Parts that depend
 * on the state of the chat start inactive or transparent, and the view turns them on. The measures
 * that the view needs for its own sums are exported.
 */
import { BlockInput, Layout, Mask, Sprite } from '@/engine';
import {
  ACROSS,
  button,
  COLORS,
  column,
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
  prefab,
  row,
  scrollArea,
  TONES,
  tapArea,
  use,
  well,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { ChatPicture } from './chatArt';
import type { ChatRecord } from './messages';
import { LONGEST_MESSAGE } from './phrases';

export const ROW_WIDTH = 660;
export const BUBBLE_PADDING = 16;
const BUBBLE_WIDTH = 380;
/**
 * Far enough down for the mask to hide the whole panel: its top edge then lies at -1200 - 44 + 350
 * = -894 from the mask's centre, and the mask ends at -400.
 */
export const FOLDED_Y = -1200;
const BAR = { w: 720, h: 196 };
/** Its lower corners are off the glass, also where a home indicator lies beneath it. */
const UNDER_BAR = 140;
const PANEL = { w: 696, h: 700 };
/** The line above the input, where the preview and the button that folds the history take turns. */
const UPPER_LINE = { x: -40, y: 50, w: 592, h: 62, zoomScale: 0.98 };

/**
 * The row starts transparent, and the view fades it in. The heights of fillingMc and buttonMc are
 * starting values too: the view sets them again once it knows how tall the text is.
 */
const item = prefab(
  'ChatItem',
  { w: ROW_WIDTH, opacity: 0, with: [use(Layout, { type: 'vertical', resize: 'container' })] },
  // These two rows have no height: what they hold hangs beside the bubble.
  group(
    'Avatar',
    { w: ROW_WIDTH },
    group(
      'avatarCont',
      { w: 76, y: -50, pin: { left: 33 } },
      group('avatarMc', { scale: 0.7 }),
      label('nickTxt', { y: -56, w: 132, size: 21, color: COLORS.softInk }),
    ),
  ),
  group('fillingMc', { h: 20 }),
  column(
    'chatCont',
    { w: BUBBLE_WIDTH, gap: 0, padding: BUBBLE_PADDING, with: [use(Sprite, { picture: kitPicture('plate-24') })] },
    group(
      'Arrow',
      { w: BUBBLE_WIDTH },
      picture('arrowMc', { src: ChatPicture.rowTail, w: 30, h: 28, y: -18, pin: { left: -26 } }),
      tapArea('warnBtn', { src: ChatPicture.report, w: 48, h: 48, x: BUBBLE_WIDTH / 2 + 44, y: -18 }),
    ),
    label('chatTxt', { w: BUBBLE_WIDTH - 44, overflow: 'grow', align: 'left', color: COLORS.ink }),
  ),
  group('buttonMc', { h: 1 }),
);

export class RelatedChatItem extends bindingOf(item)<ChatRecord> {}

/**
 * The free count and the price both start hidden; the view shows at most one of them beside the
 * caption.
 */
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

/**
 * BlockInput keeps taps on the bar from reaching the full-screen bgBtn behind it, which would
 * close the dialog. Rim reaches 4 units further than Body at the top and sides, which leaves a
 * light border.
 */
const bar = group(
  'chat-initial',
  { ...BAR, pin: { ...ACROSS, bottom: 0 }, with: [use(BlockInput)] },
  plate('Rim', { radius: 32, color: TONES.violet.light, pin: { top: -4, right: -4, bottom: -UNDER_BAR, left: -4 } }),
  plate('Body', { radius: 32, color: TONES.violet.lip, pin: { top: 0, right: 0, bottom: -UNDER_BAR, left: 0 } }),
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

/**
 * With UPPER_LINE in a group of the bar's size, unfoldBtn lands exactly on spreadBtn. The mask's
 * lower edge is at 502 - 400 = 102, just above the bar's top at 98, so the sliding panel does not
 * cross the input.
 */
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

/**
 * The order is the depth: bgBtn lies at the back and catches the taps that miss the bar and the
 * history, which comes last and so covers the bar.
 */
const layout = fullScreen(
  'ChatDialog',
  tapArea('bgBtn', { pin: 'fill', zoomScale: 1, feedback: 'none' }),
  bar,
  history,
);

export class RelatedChatDialog extends bindingOf(layout)<undefined> {}
