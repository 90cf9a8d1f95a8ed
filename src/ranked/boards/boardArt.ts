/** The addresses and measures of the leaderboards' art. The art sources read this too, so it imports nothing. */

export const CARD_PICTURES = {
  rich: 'rank-ludo-billionaire',
  charm: 'rank-ludo-luxury',
  rookie: 'rank-ludo-rookie',
  rank: 'rank-ludo-rankMatch',
} as const;

export type BoardId = keyof typeof CARD_PICTURES;

type BoardPicture =
  | (typeof CARD_PICTURES)[BoardId]
  | `rank-${'bg' | 'icon'}-${BoardId}`
  | `${'medal-' | 'rank-rule-top'}${number}`
  | ('hall-of-fame' | 'podium' | 'empty-seat' | 'ribbon' | 'prizes' | 'cup');

export const boardPicture = (name: BoardPicture): string => `ui/gui/rank/texture/${name}`;

export const BoardSpine = { climb: 'ui/gui/rank/spine/climb', streamers: 'ui/gui/rank/spine/streamers' } as const;
export const CLIMB_SOUND = 'audios/rank/climb';

export const CARD = { w: 672, h: 256 };
export const HEADER = { w: 720, h: 480 };
export const HUB_HEADER = { w: 720, h: 170 };
/** How much further up the headers are painted: behind a phone's notch. */
export const ABOVE_HEADER = 120;
export const PRIZES = { w: 584, h: 112 };

/** The places 1, 2 and 3, from the centre of a card and of a board's header. */
export const CARD_SEATS = [
  { x: 86, y: -18 },
  { x: -68, y: -28 },
  { x: 240, y: -28 },
] as const;
export const PODIUM_SEATS = [
  { x: 0, y: 20 },
  { x: -222, y: -8 },
  { x: 222, y: -26 },
] as const;
/** From the middle of a big seat down to its step of the podium. */
export const STEP_BELOW_SEAT = 102;
