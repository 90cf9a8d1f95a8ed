/*
 * Builds the one prefab behind the rows of the friend list. The faces for the request title, the
 * count, a friend, a request and the unfold bar lie in the same container, and the row script
 * turns on the one it needs. The `player` group stands apart from the two plates, because friends
 * and requests share it.
 */
import { COLORS, glyph, group, iconButton, kitPicture, label, picture, plate, prefab, tapArea, well } from '@/ui/kit';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import { actionAt, cardOf, friendButtons, PAGE_ROW, playerLooks } from '../rows/playerRow.layout';

const CARD = cardOf(PAGE_ROW);
const LINE = { w: 420, size: 24 };
const LINE_X = (CARD.w - LINE.w) / 2 - 12;

const layout = prefab(
  'FriendListItem',
  PAGE_ROW,
  group(
    'container',
    {},
    group(
      'itemRequestTitle',
      { turns: 'children' },
      label('Title', { ...LINE, x: -LINE_X, text: 'friend_pending_request', align: 'left', color: COLORS.gold }),
      tapArea(
        'reqFoldBtn',
        { x: 286, w: 72, h: 72 },
        picture('Disc', { src: kitPicture('disc'), size: 34, color: COLORS.gold }),
        glyph('Arrow', 'down', { size: 32, color: COLORS.ink }),
      ),
    ),
    group('itemLine', { turns: 'children' }, label('numTxt', { ...LINE, x: LINE_X, align: 'right' })),
    plate('itemFriend', { ...CARD, color: COLORS.paper, turns: 'children' }, ...friendButtons()),
    plate(
      'itemRequest',
      { ...CARD, color: COLORS.cream, turns: 'children' },
      iconButton('noBtn', 'close', { tone: 'red', ...actionAt(PAGE_ROW, 1) }),
      iconButton('okBtn', 'check', { tone: 'green', ...actionAt(PAGE_ROW, 0) }),
    ),
    group('player', { turns: 'children' }, ...playerLooks(PAGE_ROW, 270)),
    tapArea(
      'itemMoreReq',
      { w: CARD.w, h: 70, zoomScale: 0.98, turns: 'children' },
      well('Well', { w: CARD.w, h: 60, alpha: 0.55 }),
      label('moreReqTxt', { w: 520, size: 26, color: COLORS.gold }),
      glyph('Arrow', 'down', { x: 286, size: 36, color: COLORS.gold }),
    ),
  ),
);

export class RelatedFriendListItem extends itemOf(layout) {}
