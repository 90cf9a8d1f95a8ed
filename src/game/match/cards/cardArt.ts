/** The addresses and measures of the event cards. The art sources read them too, so this file imports nothing. */

const SPINES = 'ui/gui/ludoNew/spine';

/** Each has one animation, "animation". */
export const CardSpine = {
  /** The card that turns over. Its parts "face", "name" and "words" carry what the view shows on it. */
  brand: `${SPINES}/card-brand`,
  violetMarker: `${SPINES}/card-marker-1`,
  pinkMarker: `${SPINES}/card-marker-2`,
} as const;

/** A card at full size, and how far above its centre the name's ribbon and the description's panel lie. */
export const CARD = { w: 380, h: 540, nameY: -72, wordsY: -178 } as const;
