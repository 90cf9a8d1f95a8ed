/** The game's colours. The art sources read them too, so this file imports nothing. */

/** Everything tappable is a slab: a gradient from `light` to `base` over a darker `lip`. */
export const TONES = {
  red: { light: '#FF7A72', base: '#E5343F', lip: '#A31826' },
  green: { light: '#62E08A', base: '#1FA855', lip: '#11703A' },
  yellow: { light: '#FFE066', base: '#F7B016', lip: '#B87400' },
  blue: { light: '#62BBFF', base: '#2379E8', lip: '#144A9E' },
  violet: { light: '#9A7BFF', base: '#6540DB', lip: '#3B2194' },
  pink: { light: '#FF8FC4', base: '#E83E8C', lip: '#A01A5B' },
  orange: { light: '#FFB85C', base: '#F5741A', lip: '#AE4506' },
  slate: { light: '#B9B4D0', base: '#847DA6', lip: '#554E78' },
} as const;

export type Tone = keyof typeof TONES;

export const COLORS = {
  white: '#FFFFFF',
  /** The backdrop, from its centre to its edge. */
  glow: '#5A35C8',
  night: '#1E1055',
  well: '#150B3D',
  /** Dims what lies behind a pop-up. */
  shade: '#0B0524',
  paper: '#FFFDF7',
  /** Rows on paper, and the player's own row. */
  lilac: '#F0EAFB',
  cream: '#FFE9A8',
  /** Type on paper, and its quieter shade. */
  ink: '#2B1A66',
  softInk: '#7668AD',
  /** Quiet type on the backdrop. */
  mist: '#C9BBFF',
  gold: '#FFE066',
} as const;
