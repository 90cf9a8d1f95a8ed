/** The art source reads these addresses too, so this file imports nothing. */
export const QuitArt = {
  flyingGold: 'ui/gui/ludo/texture/quit/flying-gold',
  whiteFlag: 'ui/gui/ludo/texture/quit/white-flag',
  /** A skeleton; "default" */
  rewardLight: 'ui/gui/ludo/spine/reward-light',
  /** A skeleton; "animation" */
  hourglass: 'ui/gui/ludo/spine/hourglass',
} as const;
