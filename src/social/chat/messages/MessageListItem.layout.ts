/*
 * Builds the node tree of a conversation row for any width and binds it, at the standard width, as
 * the base of the row class. Positions are measured from the row's centre, so the parts at the
 * edges move with `w`. The function is exported so that another row can use the same tree under
 * its own name.
 */
import { Mask } from '@/engine';
import { EMOJI_PICTURES } from '@/ui/chat/chatMarkup';
import {
  COLORS,
  group,
  iconButton,
  label,
  picture,
  plate,
  prefab,
  redDot,
  richText,
  row,
  tapArea,
  use,
} from '@/ui/kit';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import { chatPicture, VIP_PICTURE } from '../chatArt';

export const ROW = { w: 672, h: 124 };

/** A conversation in a list that is `w` wide. */
export function conversationRow(name: string, w = ROW.w) {
  // At the standard 672 the edges are -336 and 336 and the words are 442 wide. The mask is centred
  // at -336 + 136 + 221 = 21, so it begins at -200, level with the name, and ends at 242. The
  // unread dot begins at 259, clear of the text.
  const size = { w, h: ROW.h };
  const [left, right] = [-w / 2, w / 2];
  const words = { w: w - 230, h: 44 };
  // The gold plate, the hosts' picture, the dot and the back button start inactive;
  // `MessageListItem2.Refresh` switches them by the data.
  return prefab(
    name,
    size,
    group(
      'Item',
      { ...size, turns: 'children' },
      tapArea(
        'bg',
        { ...size, zoomScale: 1 },
        plate('Plain', { ...size, radius: 32 }),
        plate('bgGold', { ...size, radius: 32, color: COLORS.cream, active: false }),
      ),
      group('avaMc', { x: left + 68, scale: 0.86 }),
      picture('crushAvatar', { src: chatPicture('hosts'), x: left + 68, size: 96, active: false }),
      picture('stateSpr', { x: left + 102, y: -32, size: 28 }),
      row(
        'layoutInfo',
        { x: left + 136, y: 22, h: 44, gap: 6, anchor_x: 0 },
        label('nickTxt', { size: 30, color: COLORS.ink }),
        picture('vipIcon', { src: VIP_PICTURE, size: 36 }),
        group('rankIconRect', { w: 40, h: 40 }, picture('rankIconSpr', { size: 40 })),
      ),
      group(
        'contentMask',
        { ...words, x: left + 136 + words.w / 2, y: -24, turns: 'children', with: [use(Mask)] },
        richText('messageRtx', {
          x: -words.w / 2,
          anchor_x: 0,
          size: 25,
          lineHeight: 34,
          align: 'left',
          color: COLORS.softInk,
          maxWidth: words.w,
          maxLines: 1,
          pictures: EMOJI_PICTURES,
        }),
      ),
      redDot('redPoint', { x: right - 50, w: 54, h: 54, caption: 'redTxt', type: { w: 38, size: 24 }, active: false }),
      iconButton('backBtn', 'back', { x: right - 54, tone: 'pink', active: false, turns: 'flip' }),
    ),
  );
}

export class RelatedMessageListItem2 extends itemOf(conversationRow('MessageListItem2')) {}
