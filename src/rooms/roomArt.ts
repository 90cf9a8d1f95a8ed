/** The addresses of the rooms' art. The art sources read them too, so this file imports nothing. */

export const roomPicture = (name: string): string => `ui/gui/room/texture/${name}`;
export const commonPicture = (name: string): string => `ui/gui/common/texture/${name}`;

/** What tells the two kinds of room apart, on their screens and in the kick dialog. */
export const ROOM_LOOKS = {
  vip: { title: 'vip_room', tone: 'pink', titleBg: 'titleBg', panel: 'sliceBg5', icon: 'icon-room-chat' },
  private: {
    title: 'room_private_room',
    tone: 'green',
    titleBg: 'titleBg-green',
    panel: 'sliceBg5-green',
    icon: 'icon-room-private',
  },
} as const;

export type RoomLook = (typeof ROOM_LOOKS)[keyof typeof ROOM_LOOKS];
