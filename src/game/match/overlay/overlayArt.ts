/** The art source reads these addresses too, so this file imports nothing. */
export const OverlayPicture = {
  surprised: 'ui/gui/ludo/texture/other/surprised',
  startRibbon: 'ui/gui/ludo/texture/other/start-ribbon',
} as const;
