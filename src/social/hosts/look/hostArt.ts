/** The art source reads these addresses too, so this file imports nothing. */
export type HostPicture =
  `gender-${0 | 1 | 2}` | ('lounge' | 'card' | 'wreath' | 'heart' | 'voice-fill' | 'wish-plate');

export const hostPicture = (name: HostPicture): string => `ui/gui/crush/texture/${name}`;

export const RISING_HEARTS = 'ui/gui/crush/spine/hearts';
export const RIPPLES = 'ui/gui/crush/spine/ripples';

export const CARD = { w: 328, h: 424 };
/** The middle of a card's portrait, from the card's, and its width. */
export const CARD_PORTRAIT = { y: 92, size: 184 };
/** The width of the portrait that the wreath goes round. */
export const GRAND_PORTRAIT = 360;
export const WISH_PLATE = { w: 204, h: 180 };
