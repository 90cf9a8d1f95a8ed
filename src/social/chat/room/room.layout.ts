/*
 * Assembles a chat room from a RoomLook, so that differently sized rooms can share one structure.
 * roomFitting gives the component for the room's root, and roomParts the children that go under
 * it. The two belong together, because the component's links name nodes that roomParts creates.
 * The caller adds the two headers itself, under the names chatRoomUser and chatRoomCrusher.
 */
import { type ComponentClass, links, ScrollView, type Settings, Widget } from '@/engine';
import { button, type Children, emptyState, link, picture, use, well } from '@/ui/kit';
import { chatList } from '@/ui/lists/builders';
import { ListLayout } from '@/ui/lists/list-layout/ListLayout';
import { chatPicture, DOODLE_PITCH } from '../chatArt';
import { ChatRoomCrusher } from '../headers/ChatRoomCrusher';
import { ChatRoomUser } from '../headers/ChatRoomUser';
import type { BodyPrefabs } from './BodyPool';
import { ChatComposer } from './ChatComposer';
import { chatItem } from './ChatItem.layout';
import type { ChatItemComponent } from './ChatItemComponent';
import type { ChatRoom } from './ChatRoom';
import { BAR_HEIGHT, emojiPanel, inputBar } from './composer.layout';

/**
 * What may differ between one room and another.
 */
export interface RoomLook {
  room: ComponentClass<ChatRoom>;
  /**
   * The class put on each row, handed to chatItem to make the row's prefab.
   */
  row: ComponentClass<ChatItemComponent>;
  bodies: BodyPrefabs;
  /** The width of the list and of the bar, and the bar's distance from the room's foot. */
  w: number;
  bottom: number;
  /** Above the list while there is no header. */
  top: number;
  /**
   * Spread into the list area's well, as its colour and opacity.
   */
  wall: { color: string; alpha: number };
  /**
   * Goes to the composer with its links. Without it the component's own values stand.
   */
  composer?: Settings<ChatComposer>;
}

const GAP = 12;

/** What the root of a room carries. */
export const roomFitting = ({ room, row, bodies }: RoomLook) =>
  use(room, {
    chatRoomUser: link('chatRoomUser', ChatRoomUser),
    chatRoomCrusher: link('chatRoomCrusher', ChatRoomCrusher),
    ScrollView: link('ScrollView', ScrollView),
    ScrollWidget: link('ListArea', Widget),
    ListLayout: link('Content', ListLayout),
    ...links(['NewMsg', 'NoMsg']),
    EditTool: link('EditTool', ChatComposer),
    ChatItemPrefab: chatItem(row),
    bodyPrefabs: bodies,
  });

/** What lies under it, beside the two headers. */
export function roomParts({ w, top, bottom, wall, composer = {} }: RoomLook): Children {
  // Both the list area and the emoji tray end at this height, clear of the bar. A bottom of 28
  // gives 28 + 76 + 12 = 116.
  const aboveBar = bottom + BAR_HEIGHT + GAP;
  // The emoji panel comes last, to lie over the list and the bar: its full-size tap area has to
  // catch the taps that close it.
  return [
    well(
      'ListArea',
      { ...wall, w, radius: 32, pin: { top, bottom: aboveBar } },
      picture('Wallpaper', {
        src: chatPicture('wallpaper'),
        fit: 'tile',
        // Whole columns, so that the wall's side cuts no doodle.
        w: Math.round(w / DOODLE_PITCH) * DOODLE_PITCH,
        pin: { top: 0, bottom: 0 },
      }),
      emptyState('NoMsg', {
        src: chatPicture('hello'),
        text: 'translate_127',
        type: { outline: 'night', w: w - 80 },
        active: false,
      }),
      chatList('ScrollView', { w, h: 600, pin: { top: 4, bottom: 4 } }, { SpaceY: 2 }),
      button('NewMsg', {
        text: 'translate_126',
        glyph: 'down',
        tone: 'orange',
        w: 236,
        h: 64,
        active: false,
        pin: { bottom: 16 },
      }),
    ),
    inputBar(w, bottom, composer),
    emojiPanel(aboveBar),
  ];
}
