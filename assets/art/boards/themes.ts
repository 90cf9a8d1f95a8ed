/** Each leaderboard's colour and treasures, which its card and its header share. */
import type { BoardId } from '@/ranked/boards/boardArt';
import { GREEN, standingPawn } from '../board/figures';
import {
  cast,
  circle,
  crown,
  emoji,
  group,
  jewel,
  type Markup,
  METALS,
  path,
  type Shades,
  shadow,
  star,
  TONES,
  tiltedEmoji,
  wings,
} from '../lib';

/**
 * Sets out what distinguishes one leaderboard from another and draws the seat ring they share. The
 * table's keys also decide which boards get a header and a card, since both are generated by
 * walking over them. The places' metals are kept here too, so that podium, medals and rings agree.
 */
interface Theme {
  tone: Shades;
  /** About 180 units across, about (0, 0). */
  hero: Markup;
  /** What floats about the podium. */
  trinkets: readonly [string, string];
}

/**
 * The type demands an entry for each board id, so a new id does not compile until it has a theme.
 */
export const THEMES: Record<BoardId, Theme> = {
  rich: {
    tone: TONES.orange,
    hero: [emoji('money-bag', 0, -4, 156), tiltedEmoji('coin', -58, 50, 56, -14), tiltedEmoji('coin', 58, 54, 48, 12)],
    trinkets: ['coin', 'money-bag'],
  },
  charm: {
    tone: TONES.pink,
    hero: [
      tiltedEmoji('wrapped-gift', -4, 4, 146, -6),
      tiltedEmoji('sparkling-heart', 58, 46, 62, 14),
      tiltedEmoji('gem-stone', -62, 54, 50, -16),
    ],
    trinkets: ['sparkling-heart', 'wrapped-gift'],
  },
  rookie: {
    tone: TONES.green,
    hero: [
      star(8, -6, 78, cast(METALS.gold, 5)),
      star(8, -6, 48, '#FFF6C8'),
      standingPawn(GREEN, -52, 72, 0.9),
      tiltedEmoji('rocket', 56, 42, 72),
    ],
    trinkets: ['star', 'rocket'],
  },
  rank: {
    tone: TONES.blue,
    hero: group(
      { y: 14 },
      wings(24, -4, 72, 4, METALS.silver),
      path('M-44,-38H44V8Q44,46 0,64Q-44,46 -44,8z', cast(METALS.gold, 4)),
      jewel(0, 6, 27, TONES.red),
      crown(-40, 68, METALS.gold, TONES.blue),
    ),
    trinkets: ['trophy', 'crossed-swords'],
  },
};

/**
 * Ordered by place, with the first place at index 0.
 */
export const PLACE_METALS = [METALS.gold, METALS.silver, METALS.bronze] as const;

/** The ring round a seat's portrait of radius `r`. The first place's is crowned. */
export const seatRing = (index: number, x: number, y: number, r: number): Markup => {
  // An index past the third place falls back to bronze.
  const metal = PLACE_METALS[index] ?? METALS.bronze;
  const top = index === 0 && crown(-r + 2, r * 1.05, metal, TONES.red);
  // The crown is drawn first, so the discs cover its lower edge. The portrait's disc lies on one 7
  // units larger, which leaves the metal ring: 70 round 63 on the podium.
  return shadow(3, group({ x, y }, top, circle(0, 0, r + 7, cast(metal, 2.5)), circle(0, 0, r, METALS.midnight.base)));
};
