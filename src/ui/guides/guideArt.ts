/** The art sources read this too, so it imports nothing. */

export const guidePicture = (name: 'frame-square' | 'frame-round' | 'frame-circle'): string =>
  `ui/gui/guide/texture/${name}`;
export const guideSpine = (name: 'quilla' | 'hand'): string => `ui/gui/guide/spine/${name}`;
