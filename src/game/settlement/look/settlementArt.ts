/** The addresses of the result screens' own art and sounds. The sources read them too. */
export const STAGE_FLAGS = { winGold: 'earning', defeatNum: 'kills', winNum: 'wins' } as const;

/**
 * The union lets the compiler reject a misspelt picture name, but the stage in a flag's name may
 * be any number and goes unchecked.
 */
export type SettlePicture =
  | `ribbon-${'win' | 'lose'}`
  | `place-${1 | 2 | 3}`
  | `settle-ranking-${1 | 2}`
  | `settle-my-flag-${(typeof STAGE_FLAGS)[keyof typeof STAGE_FLAGS]}-${number}`
  | ('star' | 'cap' | 'cap-slot' | 'level' | 'like' | 'sack' | 'confetti' | 'raindrop' | 'gold-rush');

/**
 * `ribbon-win` becomes `ui/gui/settlement/texture/new-settle/ribbon-win`, with no file extension.
 */
export const settlePicture = (name: SettlePicture) => `ui/gui/settlement/texture/new-settle/${name}`;

export const SettleSpine = {
  trophy: 'ui/gui/settlement/spine/trophy',
  cloud: 'ui/gui/settlement/spine/cloud',
  like: 'ui/gui/settlement/spine/like',
} as const;

/**
 * `look/effects` plays `win` or `lose` as a result enters, and `count` as a gain starts to run up.
 */
export const SettleSound = {
  win: 'audios/settlement/win',
  lose: 'audios/settlement/lose',
  count: 'audios/settlement/count',
  like: 'audios/settlement/like',
} as const;
