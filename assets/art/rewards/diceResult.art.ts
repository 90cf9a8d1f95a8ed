/** The result of a bet: a bag that bursts with coins, or a piece in the rain. */
import {
  burst,
  cast,
  centred,
  each,
  emoji,
  METALS,
  type Motion,
  popIn,
  rays,
  rect,
  type Shades,
  shadow,
  skeleton,
  soft,
  spin,
  svg,
  TONES,
  times,
  under,
} from '../lib';
import { GLOOM } from '../settlement/gloom';

const { gold } = METALS;

/**
 * The rim is drawn first and the toned face over it, 12 units smaller on every side, so the rim
 * shows as an even border.
 */
const plaque = (tone: Shades, rim: Shades) =>
  svg(500, 140, shadow(3, rect(8, 6, 484, 120, 44, cast(rim, 4))), rect(20, 18, 460, 96, 34, cast(tone, 3)));

/**
 * The same twelve names key both the coin parts and their bursts, so a coin added here gets both.
 */
const COINS = times(12, (index) => `coin${index}` as const);
const coinPicture = centred(64, emoji('coin', 0, 0, 60));
/**
 * Parts belong to both results, so each animation uses this to blank what belongs to the other.
 */
const HIDDEN: Motion = { alpha: 0 };

/**
 * Coins start at alpha 0, so the losing animation need not mention them. Hiding `gloom` in the
 * winning one hides the pawn, drops and cloud too, as they are its children. Coin 7 flies at 225
 * degrees, 350 units far, from 0.21 to 0.94 of the animation; the remainders vary reach and timing
 * between neighbours.
 */
const result = skeleton<string>({
  parts: {
    light: { picture: soft(centred(760, rays(0, 0, 380, '#FFE066')), 0.4), y: 80 },
    ...each(COINS, (name) => [name, { picture: coinPicture, alpha: 0 }]),
    prize: { picture: centred(260, shadow(4, emoji('money-bag', 0, 0, 240))), y: 170 },
    ...GLOOM.parts,
    gloom: { y: 186 },
    banner: plaque(TONES.red, gold),
  },
  animations: {
    'you-win': [
      2.2,
      {
        light: { ...spin(-50), scale: { 0: 0, 0.15: 1 } },
        ...each(COINS, (name, index) => [
          name,
          burst(index * 30 + 15, 300 + (index % 3) * 50, [0.06 + (index % 4) * 0.05, 0.7 + (index % 4) * 0.08]),
        ]),
        prize: { ...popIn(0.04, 0.22) },
        gloom: HIDDEN,
        banner: popIn(0, 0.15),
      },
    ],
    'you-loss': [
      1.7,
      {
        light: HIDDEN,
        prize: HIDDEN,
        ...GLOOM.motions,
        gloom: { alpha: { 0: 0, 0.2: 1 } },
        banner: { picture: plaque(TONES.slate, METALS.silver), y: { 0: 120, 0.3: [0, 'bounceOut'] } },
      },
    ],
  },
});

export default under('ui/gui/diceGame', { result });
