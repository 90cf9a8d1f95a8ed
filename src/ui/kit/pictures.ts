/** The addresses of the kit's pictures. The art sources read this too. */
import type { Tone } from './palette';

/** White symbols, and the drawing that each is taken from. */
export const GLYPHS = {
  back: 'left-fill',
  book: 'book-6-fill',
  chat: 'chat-3-fill',
  check: 'check-fill',
  clock: 'time-fill',
  close: 'close-fill',
  copy: 'copy-2-fill',
  down: 'down-fill',
  emoji: 'emoji-fill',
  exit: 'exit-fill',
  forward: 'right-fill',
  friends: 'group-2-fill',
  'friend-add': 'user-add-2-fill',
  help: 'question-fill',
  home: 'home-4-fill',
  info: 'information-fill',
  lock: 'lock-fill',
  menu: 'menu-fill',
  minus: 'minimize-fill',
  music: 'music-2-fill',
  play: 'play-fill',
  plus: 'add-fill',
  refresh: 'refresh-2-fill',
  send: 'send-plane-fill',
  settings: 'settings-3-fill',
  share: 'share-2-fill',
  sound: 'volume-fill',
  'sound-off': 'volume-mute-fill',
  user: 'user-3-fill',
  globe: 'earth-fill',
  trash: 'delete-2-fill',
  video: 'video-fill',
} as const;

export type Glyph = keyof typeof GLYPHS;
/** From small and flat to large and deep. */
export type SlabKind = 'chip' | 'slab' | 'card';
export type PlateRadius = 0 | 8 | 12 | 16 | 24 | 32 | 40;

export type KitPicture =
  | `${SlabKind | 'bar'}-${Tone}`
  | `plate-${PlateRadius}`
  | `rim-${16 | 24 | 32}`
  | `glyph-${Glyph}`
  | ('panel' | 'disc' | 'ring' | 'dot' | 'knob' | 'pointer' | 'spinner' | 'sparkle' | 'halo' | 'rays' | 'shade')
  | ('night' | 'lozenge' | 'coin' | 'diamond' | 'empty');

export const kitPicture = (name: KitPicture): string => `internal/kit/${name}`;
