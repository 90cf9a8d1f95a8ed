/*
 * Lays out a row of the invitation list: a place for the portrait, the nickname and an invite
 * button. The button has two faces in one tap area, of which `invitedTog` starts hidden.
 */
import { cardOf, DIALOG_ROW } from '@/social/friends/rows/playerRow.layout';
import { COLORS, group, label, plate, prefab, slab, TONES, tapArea } from '@/ui/kit';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';

const FACE = { w: 156, h: 76 };
/**
 * Leaves 10 units free on either side, so a word has 136 of the button's 156.
 */
const WORD = { w: FACE.w - 20, size: 28 };

const layout = prefab(
  'RoomInviteItem',
  DIALOG_ROW,
  plate(
    'vip-within-bg',
    cardOf(DIALOG_ROW),
    group('avaMc', { x: -232, scale: 0.7, turns: 'self' }),
    label('nickTxt', { x: -36, w: 280, size: 30, align: 'left', color: COLORS.ink, turns: 'self' }),
  ),
  tapArea(
    'inviteBtn',
    { ...FACE, x: 194, turns: 'self' },
    slab(
      'inviteTog',
      { ...FACE, tone: 'green' },
      label('Word', { text: 'room_friend_invite', ...WORD, y: 4, outline: 'green' }),
    ),
    plate(
      'invitedTog',
      { ...FACE, color: TONES.green.light, alpha: 0.28, active: false },
      label('Word', { text: 'room_friend_invited', ...WORD, color: TONES.green.lip }),
    ),
  ),
);

/**
 * Gives the row's class typed access to the nodes named above.
 */
export class RelatedRoomInviteItem extends itemOf(layout) {}
