/** The addresses and sizes of the rules' illustrations. The art sources read them too, so this file imports nothing. */

export type RuleScene =
  | ('six' | 'allHome' | 'capture' | 'safe' | 'threeSixes' | 'exact')
  | ('headStart' | 'oneHome' | 'barrier' | 'straightArrow' | 'turnArrow' | 'throwAgain');

export const RULE_SCENE = { w: 190, h: 116 } as const;
export const rulePicture = (scene: RuleScene) => `ui/gui/ludo/texture/rules/${scene}`;

export const GUIDE_SCENE = { w: 560, h: 340 } as const;
/** Pages count from 1. */
export const guidePicture = (page: number) => `ui/gui/compoundGuide/texture/page-${page}`;
