/** The art sources read this too, so it imports nothing. */

export const POSTER = { w: 300, h: 300 } as const;

export const guidePlayPicture = (name: string): string => `ui/gui/guidePlay/texture/${name}`;
export const posterName = (gameType: number, gameMode: number): string => `gameBg_${gameType}_${gameMode}`;
