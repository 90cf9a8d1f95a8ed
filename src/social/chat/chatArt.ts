/** The art source reads these addresses too, so this file imports nothing. */
export type ChatPicture =
  | `bubble-${'own' | 'other'}`
  | `card-${'vip' | 'private' | 'race' | 'play'}`
  | `mode-${'classic' | 'blitz'}`
  | ('wallpaper' | 'seat' | 'report' | 'hello' | 'hosts' | 'duel');

export const chatPicture = (name: ChatPicture): string => `ui/gui/chat/texture/${name}`;

export const VIP_PICTURE = 'ui/gui/common/texture/props/icon-prop-vip';

/** From one column of the wallpaper's doodles to the next. */
export const DOODLE_PITCH = 120;

export const CARD_WIDTH = 376;
export const CARD_HEIGHTS = { vip: 308, private: 308, race: 250, play: 236 };
