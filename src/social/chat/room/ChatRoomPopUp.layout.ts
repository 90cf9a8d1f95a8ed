/*
 * Builds the pop-up's node tree and turns it into the base class that the screen extends. LOOK
 * describes the room once: roomFitting puts the room component and its links on the chatRoom2
 * group, and roomParts makes the list, the input bar and the emoji panel inside it.
 */
import { BlockInput, Widget } from '@/engine';
import { dimmer, embed, fullScreen, group, iconButton, picture, slab, use } from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { chatPicture } from '../chatArt';
import { ChatRoomCrusher } from '../headers/ChatRoomCrusher';
import { ChatRoomUser } from '../headers/ChatRoomUser';
import { POP_UP_BODIES } from '../items/items.layout';
import type { ChatRoomPopUpParams } from '../openConversation';
import { ChatItemComponent2 } from './ChatItemComponent';
import { ChatRoom2 } from './ChatRoom';
import { type RoomLook, roomFitting, roomParts } from './room.layout';

const PANEL = { w: 620, h: 1060 };
/**
 * Works out at x 280 and y 520. The back button mirrors it at x -280.
 */
const CORNER = { x: PANEL.w / 2 - 30, y: PANEL.h / 2 - 10 };

/**
 * At 580 wide, the list leaves 20 free on either side of the 620 panel.
 */
const LOOK: RoomLook = {
  room: ChatRoom2,
  row: ChatItemComponent2,
  bodies: POP_UP_BODIES,
  w: 580,
  top: 54,
  bottom: 28,
  wall: { color: '#43123F', alpha: 1 },
  composer: { sendsOnReturn: false, locksSendBtn: true },
};

/**
 * Both headers share this place and start hidden.
 */
const header = { w: LOOK.w, h: 176, active: false, with: [use(Widget, { top: LOOK.top })] };

const layout = fullScreen(
  'ChatRoomPopUp',
  dimmer(),
  slab(
    'panel',
    { ...PANEL, tone: 'pink', with: [use(BlockInput)] },
    group(
      'chatRoom2',
      { ...PANEL, with: [roomFitting(LOOK)] },
      embed('chatRoomUser', ChatRoomUser, header, { leadsBack: false }),
      embed('chatRoomCrusher', ChatRoomCrusher, header, { leadsBack: false, playText: 'translate_597' }),
      ...roomParts(LOOK),
    ),
    picture('Crest', { src: chatPicture('hosts'), y: CORNER.y + 12, motion: 'sway' }),
    iconButton('backBtn', 'back', { ...CORNER, x: -CORNER.x }),
    iconButton('closeBtn', 'close', CORNER),
  ),
);

export class RelatedChatRoomPopUp extends popUpOf(layout)<ChatRoomPopUpParams> {}
