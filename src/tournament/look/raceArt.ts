/** The tournaments' colours, and the addresses of their art and sounds. The art sources read this too. */

export const WINE = { light: '#C22A5E', base: '#7E1547', lip: '#43092F', deep: '#27061F', text: '#FFC9DA' } as const;

export const racePicture = (name: string): string => `ui/gui/race/texture/${name}`;
export const PODIUM = 'ui/gui/race/spine/podium';

export const RaceSound = {
  seat: 'audios/race/seat',
  tick: 'audios/race/tick',
  champion: 'audios/race/champion',
} as const;
