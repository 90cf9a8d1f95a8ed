/** The addresses of what only the online match shows. The art source reads them too, so this file imports nothing. */

const TEXTURE = 'ui/gui/ludoNew/texture';

export const MatchPicture = {
  menu: 'ui/gui/hall/texture/menu-bg',
  menuRight: 'ui/gui/hall/texture/menu-bg-right',
  /** Sliced, with its tail at the top left. */
  prizeBubble: `${TEXTURE}/prize-bubble`,
  trophy: `${TEXTURE}/trophy`,
  microphone: `${TEXTURE}/microphone`,
  microphoneOff: `${TEXTURE}/microphone-off`,
  cards: `${TEXTURE}/cards`,
  robot: `${TEXTURE}/robot`,
  searchGlass: `${TEXTURE}/search-glass`,
  placeBadge: `${TEXTURE}/place-badge`,
  /** White, to be tinted in the colour of the seat whose turn it is. */
  turnGlow: `${TEXTURE}/turn-glow`,
  luckyGlow: `${TEXTURE}/lucky-glow`,
} as const;

/** "state01" enters, "state02" flares, "state03" leaves; each has a "Mirror-" twin. */
export const RATE_FLAME = 'ui/gui/ludoNew/spine/rate-flame';

export const MENU_SIZE = { w: 420, h: 400 };
