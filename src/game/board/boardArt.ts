/** The addresses of what both match screens show. The art sources read them too, so this file imports nothing. */

const SPINES = 'ui/gui/ludo/spine';

/** Each skeleton, with the animations that it holds. */
export const BoardSpine = {
  /** These two stand in while a player's own skins load. "default", "rise", "loop", "decline", "01" to "06" */
  basicDie: 'ui/gui/common/spine/props/dice-103000',
  /** The names that `pieceAnimation` gives. */
  basicPiece: 'ui/gui/common/spine/props/piece-105000',
  /** "animation" */
  safeShield: `${SPINES}/safe-shield`,
  /** "animation" */
  enterFinal: `${SPINES}/enter-final`,
  /** "start", "idle", "trigger" */
  obstacle: `${SPINES}/obstacle`,
  /** "red", "green", "yellow", "blue" */
  straightTeleport: `${SPINES}/straight-teleport`,
  /** "red", "green", "yellow", "blue" */
  turnTeleport: `${SPINES}/turn-teleport`,
  /** "diguang" */
  floorLight: `${SPINES}/floor-light`,
  /** "light_b" */
  halo: `${SPINES}/halo`,
  /** "animation" */
  bomb: `${SPINES}/bomb`,
  /** "animation" */
  smoke: `${SPINES}/smoke`,
  /** "animation": the light behind a die that waits to be thrown. */
  diceLight: `${SPINES}/dice-light`,
} as const;

const MAIN = 'ui/gui/ludo/texture/panel/main';

export const BoardPicture = {
  /** Lies under the board and never turns with it. */
  shadow: `${MAIN}/board-shadow`,
  nestLight: `${MAIN}/sp-nest-light`,
  /** Points down, at a die to throw or a piece to move. */
  pointer: `${MAIN}/pointer`,
  /** Sliced; `bubbleTail` hangs under it. */
  bubble: `${MAIN}/bubble`,
  bubbleTail: `${MAIN}/bubble-tail`,
  /** White, to be tinted and filled. */
  countdownRing: `${MAIN}/countdown-ring`,
  dieFace: (face: number) => `${MAIN}/touzi${face}`,
  dieBackground: (camp: number) => `${MAIN}/sp-dice-bg-0${camp}`,
  /** A large pawn, for setup and result screens. */
  pawn: (camp: number) => `${MAIN}/pawn-${camp}`,
} as const;

/** Board decorations: "standby" and "running"; the fireworks have "action". */
export const decorationSpine = (name: 'sp-cat' | 'sp-camel' | 'sp-turntable' | 'sp-fireworks') =>
  `ui/gui/common/texture/chessboard/spines/${name}`;

/** The side of a board's picture, frame included. */
export const BOARD_SIZE = 712;
/** A board's room covers the squattest screen, and is wider than others, so that a shaking board bares no edge. */
export const ROOM_SIZE = { w: 800, h: 1780 };
