/*
 * Lays out the chat banner as one row: a face or its substitute glyph, two lines of words, a
 * button and a closing cross. The panel starts at opacity 0, so nothing is seen until the view
 * built on this layout fades it in.
 */
import { BlockInput, Mask } from '@/engine';
import type { ChatPopup } from '@/model/records/popupMessages';
import { EMOJI_PICTURES } from '@/ui/chat/chatMarkup';
import { button, COLORS, glyph, group, label, notice, prefab, richText, tapArea, use } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

const SIZE = { w: 688, h: 136 };
/**
 * Centred on x -42, the words reach from -210 to 126. The button's left edge is 202 - 66 = 136, so
 * widening them by more than ten units on that side makes the two overlap.
 */
const WORDS = { w: 336, h: 124 };

const layout = prefab(
  'PopupMsgChat',
  SIZE,
  notice(
    'panel',
    { ...SIZE, opacity: 0, turns: 'children', with: [use(BlockInput)] },
    glyph('noAvatar', 'chat', { x: -274, size: 72, color: COLORS.mist }),
    group('avaMc', { x: -274, scale: 0.86 }),
    group(
      'TxtLayout',
      { ...WORDS, x: -42, turns: 'children', with: [use(Mask)] },
      label('nickTxt', { y: 24, w: WORDS.w, h: 62, size: 24, lineHeight: 29, align: 'left', color: COLORS.gold }),
      richText('messageRtx', {
        x: -WORDS.w / 2,
        y: -32,
        anchor_x: 0,
        size: 25,
        lineHeight: 36,
        align: 'left',
        maxWidth: WORDS.w,
        maxLines: 1,
        pictures: EMOJI_PICTURES,
      }),
    ),
    button('viewBtn', { x: 202, w: 132, h: 68, text: 'translate_174', caption: 'viewTxt' }),
    tapArea('closeBtn', { x: 306, w: 60, h: 72 }, glyph('Cross', 'close', { size: 34, color: COLORS.mist })),
  ),
);

export class RelatedPopupMsgChat extends bindingOf(layout)<ChatPopup> {}
