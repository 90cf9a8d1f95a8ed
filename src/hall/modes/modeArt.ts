/** The addresses and sizes of mode selection's art. The art sources read this too, so it imports nothing. */

export const TIERS = 5;
export const CARD = { w: 500, h: 760 } as const;
export const SCENE = { w: 460, h: 330 } as const;

export type ModeLook = 'classic' | 'blitz' | 'magic' | 'goldrush';

export const schemaPicture = (name: string): string => `ui/gui/schema/texture/ui/${name}`;
/** The landscape in a card's window; tiers count from 1. */
export const scenePicture = (look: ModeLook, tier: number): string => `ui/gui/schema/texture/scene/${look}-${tier}`;
/** The figures in front of it. Their skins are the tiers' numbers. */
export const heroSpine = (look: ModeLook): string => `ui/gui/schema/spine/hero-${look}`;
export const skySpine = (look: ModeLook): string => `ui/gui/schema/spine/sky-${look}`;
