/*
 * Lays out the chat room for the social page. `LOOK` gathers the classes and measures that the
 * shared room parts are built from, and the two headers are embedded before those parts.
 */
import { Widget } from '@/engine';
import { COLORS, embed, prefab, use } from '@/ui/kit';
import { ChatRoomCrusher } from '../headers/ChatRoomCrusher';
import { ChatRoomUser } from '../headers/ChatRoomUser';
import { PAGE_BODIES } from '../items/items.layout';
import { ChatItemComponent } from './ChatItemComponent';
import { ChatRoom } from './ChatRoom';
import { type RoomLook, roomFitting, roomParts } from './room.layout';

const LOOK: RoomLook = {
  room: ChatRoom,
  row: ChatItemComponent,
  bodies: PAGE_BODIES,
  w: 688,
  top: 6,
  bottom: 32,
  wall: { color: COLORS.well, alpha: 0.55 },
};

/**
 * Both headers start hidden. The room turns one on when it knows what kind of partner it has, and
 * a public channel shows neither.
 */
const header = { w: LOOK.w, active: false, with: [use(Widget, { top: LOOK.top })] };

/** Fills whatever the social page puts it in. */
export const layout = prefab(
  'ChatRoom',
  { w: 720, h: 960, with: [use(Widget, { top: 0, right: 0, bottom: 0, left: 0 }), roomFitting(LOOK)] },
  embed('chatRoomUser', ChatRoomUser, header),
  embed('chatRoomCrusher', ChatRoomCrusher, header, { playText: 'translate_598' }),
  ...roomParts(LOOK),
);
