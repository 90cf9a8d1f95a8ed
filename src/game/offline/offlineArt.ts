/** The addresses of the offline screens' own pictures. The art source reads them too. */
export const OFFLINE_EMOJI = {
  robot: 'robot',
  blitz: 'high-voltage',
  classic: 'crown',
  goldRush: 'money-bag',
  arrow: 'bow-and-arrow',
} as const;

export type OfflinePicture = keyof typeof OFFLINE_EMOJI;

export const offlinePicture = (name: OfflinePicture) => `ui/gui/ludo/texture/offline/${name}`;
