/** For the dialogs about quitting and going bankrupt. */

import { QuitArt } from '@/game/match/quit/quitArt';
import { SPARK, sunburst } from '../board/sparks';
import { coin } from '../catalog/heaps';
import {
  type ArtTable,
  COLORS,
  centred,
  circle,
  emoji,
  emojiIcon,
  group,
  radial,
  shadow,
  skeleton,
  spin,
  svg,
  TONES,
  tiltedEmoji,
  twinkle,
} from '../lib';

/**
 * Makes two still pictures and two moving ones for these dialogs. The stills layer emoji and coins
 * over a plain disc, and the reward light turns its rays between two twinkling sparks. The
 * hourglass rests at 0 until 0.6, then swings to -360; as a full turn ends in the position it
 * began from, the animation can repeat without a jump.
 */
export default {
  [QuitArt.flyingGold]: svg(
    360,
    210,
    group(
      { x: 180, y: 105 },
      circle(0, 0, 100, COLORS.cream),
      shadow(3, tiltedEmoji('money-bag', -14, 8, 160, 16)),
      [coin(84, -34, 52), coin(132, -66, 38), coin(124, 34, 42)],
      emoji('money-with-wings', -124, -42, 92),
    ),
  ),
  [QuitArt.whiteFlag]: centred(
    180,
    circle(0, 0, 86, radial(TONES.violet.light, TONES.violet.base)),
    emoji('white-flag', 4, 0, 124),
  ),
  [QuitArt.rewardLight]: skeleton({
    parts: {
      rays: sunburst(340),
      left: { picture: SPARK, x: -140, y: 70 },
      right: { picture: SPARK, x: 136, y: -50 },
    },
    animations: { default: [2, { rays: spin(-30), left: twinkle(), right: twinkle(0.5) }] },
  }),
  [QuitArt.hourglass]: skeleton({
    parts: { glass: emojiIcon('hourglass-not-done', 120) },
    animations: { animation: [2, { glass: { angle: { 0.6: 0, 1: [-360, 'backInOut'] } } }] },
  }),
} satisfies ArtTable;
