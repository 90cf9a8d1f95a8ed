/*
 * Lays out the controls for writing a message: a bar with the message button, the text box, the
 * emoji button and the send button, and a separate emoji tray. The ChatComposer on the bar gets
 * its nodes through links that carry their names, so a renamed node needs its link renamed too.
 * Some of those names belong to the emoji panel, which the caller has to place in the same room.
 */
import { BlockInput, Button, EditBox, links, type Settings } from '@/engine';
import { EMOJI_IDS, emojiPicture, LONGEST_MESSAGE } from '@/ui/chat/chatMarkup';
import { button, COLORS, glyph, grid, group, iconButton, inputField, link, plate, tapArea, use, well } from '@/ui/kit';
import { ChatComposer } from './ChatComposer';

/**
 * The room's layout adds this to the bar's distance from the foot to find where the list ends.
 */
export const BAR_HEIGHT = 76;
const GAP = 8;
const [MESSAGE_WIDTH, SQUARE] = [128, 76];
/**
 * Five keys and four gaps take 488 of the tray's 548.
 */
const KEY = { size: 80, gap: 22, columns: 5 };

/** A row of controls, `w` wide and `bottom` above the room's foot. */
export function inputBar(w: number, bottom: number, settings: Settings<ChatComposer>) {
  // Whatever the three buttons and three gaps leave over: 276 for a bar of 580.
  const boxWidth = w - MESSAGE_WIDTH - 2 * SQUARE - 3 * GAP;
  const h = BAR_HEIGHT;
  // Positions count from the bar's middle, so at 580 this is x -226. The mask takes the same place
  // and covers the button exactly.
  const messagePlace = { x: (MESSAGE_WIDTH - w) / 2, w: MESSAGE_WIDTH, h };
  // The caller's settings come last and win over a link of the same name.
  const composer = use(ChatComposer, {
    EditBox: link('EditBox', EditBox),
    ...links(['SendBtn', 'MessageBtn', 'EmojBtn'], Button),
    ...links(['MessageBtnMask', 'EmojGroup', 'EmojLayout', 'EmojCloseBtn', 'EmojCloseMask']),
    ...settings,
  });
  return group(
    'EditTool',
    { w, h, pin: { bottom }, with: [composer] },
    button('MessageBtn', { ...messagePlace, text: 'translate_125', tone: 'blue', size: 24 }),
    well('MessageBtnMask', { ...messagePlace, alpha: 1, active: false }, glyph('Wait', 'clock', { motion: 'pulse' })),
    inputField('EditBox', {
      x: MESSAGE_WIDTH + GAP + (boxWidth - w) / 2,
      w: boxWidth,
      h,
      size: 26,
      placeholder: 'chat_enter_text',
      // An emoji may yet go behind the words.
      maxLength: LONGEST_MESSAGE - 1,
    }),
    iconButton('EmojBtn', 'emoji', {
      x: (w - SQUARE) / 2 - SQUARE - GAP,
      w: SQUARE,
      h,
      tone: 'yellow',
      greyWhenDisabled: true,
    }),
    iconButton('SendBtn', 'send', { x: (w - SQUARE) / 2, w: SQUARE, h, tone: 'green', greyWhenDisabled: true }),
  );
}

/** Opens above the bar. A tap anywhere else in the room closes it. */
export const emojiPanel = (bottom: number) =>
  group(
    'EmojGroup',
    { pin: 'fill', active: false },
    tapArea('EmojCloseMask', { pin: 'fill', zoomScale: 1, feedback: 'none' }),
    plate(
      'Tray',
      { w: 548, h: 348, radius: 32, color: COLORS.paper, pin: { bottom }, with: [use(BlockInput)] },
      grid(
        'EmojLayout',
        { y: -6, gap: KEY.gap, columns: KEY.columns },
        ...EMOJI_IDS.map((id) => tapArea(id, { w: KEY.size, h: KEY.size, src: emojiPicture(id), zoomScale: 0.85 })),
      ),
      iconButton('EmojCloseBtn', 'close', { x: 256, y: 186, w: 56, h: 56 }),
    ),
  );
