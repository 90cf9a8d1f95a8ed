/** The addresses of the ranked screens' art. The art sources read this too, so it imports nothing. */

type RankedPicture =
  | ('arena' | 'podium' | 'flame' | 'bonus' | 'games' | 'win-rate' | 'rules' | 'swords')
  | `guide-${1 | 2 | 3}`
  | ('heights' | 'step-reached' | 'step-ahead' | 'marker')
  | ('vault' | 'pedestal' | 'hourglass');

/** Not beneath "ui/gui/rankMatch": the ladder screen fetches that folder whole. */
export const rankedPicture = (name: RankedPicture): string => `ui/gui/ranked/texture/${name}`;

/** A backdrop covers the tallest screen, also while the arena breathes. */
export const BACKDROP = { w: 740, h: 1720 };
export const GUIDE_PAGE = { w: 600, h: 560 };

export const DEFAULT_EMBLEM = 'ui/gui/rankMatch/texture/rm-dan-default';
export const CHEST_SKELETON = 'ui/gui/rankMatch/spine/chest';
export const chestPicture = (name: `rm-${'chest' | 'flag' | 'skin'}-${number}`): string =>
  `ui/gui/rankMatch/texture/chest/${name}`;
