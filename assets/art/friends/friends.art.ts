/*
 * Draws the friends pictures and exports them as one table keyed by texture name. Small helpers
 * return markup for a recurring motif (pennants, confetti, a ground shadow, a faded pawn), and the
 * table composes them with emoji, pawns and dice. Within a picture, shapes given later are painted
 * over earlier ones, so argument order is layering. Positions come from arithmetic on an index,
 * not from chance, so a rebuild draws the same picture.
 */
import {
  BLUE,
  GREEN,
  posedPawn,
  RED,
  RED_DIE,
  STARRY_DIE,
  standingPawn,
  thrownDie,
  WHITE_DIE,
  YELLOW,
} from '../board/figures';
import {
  alone,
  centred,
  circle,
  clip,
  diagonal,
  ellipse,
  emoji,
  emojiIcon,
  fade,
  glyph,
  glyphIcon,
  group,
  halo,
  outline,
  path,
  polygon,
  rays,
  rect,
  shadow,
  soft,
  sparkle,
  svg,
  TONES,
  tiltedEmoji,
  times,
  under,
  vertical,
} from '../lib';

const PARTY = [TONES.pink, TONES.yellow, TONES.green, TONES.orange, TONES.blue, TONES.red];
/**
 * The remainder lets any count of pennants or scraps reuse six tones: index 7 gives yellow again.
 */
const partyColor = (index: number) => PARTY[index % PARTY.length] ?? TONES.pink;

/** A string of pennants that sags between two points of one height. */
function bunting(left: number, right: number, y: number, sag: number, count: number, firstColor = 0) {
  const span = right - left;
  const pennant = (index: number) => {
    // The half step centres each pennant in its share of the string, so none hangs on an end.
    const along = (index + 0.5) / count;
    // This is the slope of the curve used for y below, in degrees, so the cloth hangs square to
    // the string. For the first garland string (span 270, sag 34), pennant 0 has along 1/12, x
    // 2.5, y about 6.4 and angle about 23.
    const angle = (Math.atan((4 * sag * (1 - 2 * along)) / span) * 180) / Math.PI;
    const { light, base } = partyColor(index + firstColor);
    const cloth = polygon(
      [
        [-17, 0],
        [17, 0],
        [0, 38],
      ],
      { fill: vertical(light, base), stroke: base, width: 3 },
    );
    return group({ x: left + span * along, y: y + 4 * sag * along * (1 - along), angle }, cloth);
  };
  // A quadratic curve reaches half the depth of its control point, hence sag * 2. It then matches
  // the 4 * sag * along * (1 - along) that places the pennants; change both together.
  const string = path(`M${left},${y}q${span / 2},${sag * 2} ${span},0`, { stroke: '#fff', width: 3, opacity: 0.8 });
  return shadow(2, times(count, pennant), string);
}

/**
 * Multiplying by 197 and 53 and wrapping scatters the scraps without randomness. At width 720,
 * scrap 4 gets 788 % 692 = 96, so x is 110. Centres stay at least 14 from either side.
 */
const confetti = (width: number, top: number, height: number, count: number) =>
  times(count, (index) =>
    group(
      { x: 14 + ((index * 197) % (width - 28)), y: top + ((index * 53) % height), angle: index * 47, opacity: 0.75 },
      rect(-6, -3, 12, 6, 2, partyColor(index).light),
    ),
  );

/**
 * The height follows the width, so a radius of 230 gives a flat ellipse 36.8 high from its centre.
 */
const ground = (cx: number, cy: number, rx: number) => ellipse(cx, cy, rx, rx * 0.16, fade('#0B0F45', 0.45));

/** The outline of a piece that has yet to come. */
const absentPawn = (camp: number, x: number, y: number, scale: number) => [
  group({ opacity: 0.3 }, posedPawn(camp, x, y, scale)),
  circle(x, y - scale * 62, 22, { fill: TONES.green.base, stroke: '#fff', width: 4 }),
  glyph('add-fill', x, y - scale * 62, 30),
];

/**
 * The first two garland strings overlap between x 230 and 250, and the last argument of bunting
 * starts them on different colours.
 */
export default under('ui/gui/friends/texture', {
  sky: alone(
    soft(
      svg(
        720,
        1280,
        rect(0, 0, 720, 1280, 0, vertical('#2A8BE8', [0.2, '#2456C4'], [0.6, '#202C8F'], '#1A1563')),
        halo(360, 40, 420, '#5FD0FF'),
      ),
      0.25,
    ),
  ),
  garland: svg(
    720,
    150,
    confetti(720, 50, 86, 22),
    bunting(-20, 250, -4, 34, 6),
    bunting(230, 490, -22, 12, 6, 3),
    bunting(470, 740, -4, 34, 6, 1),
  ),
  pals: centred(56, shadow(1, posedPawn(BLUE, -11, 23, 0.9), posedPawn(RED, 11, 25, 0.95))),
  heart: emojiIcon('sparkling-heart', 48),
  facebook: glyphIcon('facebook-fill', 56),
  challenge: centred(64, thrownDie(WHITE_DIE, -9, -4, 0.36, -12), thrownDie(RED_DIE, 14, 11, 0.27, 14)),
  'give-gold': centred(64, outline('#fff', 2, emoji('wrapped-gift', -4, -3, 48)), shadow(1, emoji('coin', 16, 14, 28))),
  'free-gold': centred(
    104,
    halo(0, 0, 52, TONES.yellow.light),
    shadow(2, emoji('money-bag', 0, -2, 82)),
    emoji('red-heart', 28, 28, 32),
  ),
  'invite-private': emojiIcon('key', 48),
  'invite-vip': emojiIcon('studio-microphone', 48),
  'invite-tournament': emojiIcon('trophy', 48),
  'waiting-for-friends': alone(
    svg(
      520,
      360,
      halo(260, 180, 180, TONES.blue.light),
      ground(260, 316, 230),
      absentPawn(YELLOW, 100, 300, 2.9),
      absentPawn(GREEN, 420, 300, 2.9),
      standingPawn(RED, 260, 316, 4.4),
      tiltedEmoji('waving-hand', 334, 110, 72, 24),
      thrownDie(WHITE_DIE, 180, 310, 0.55, -10),
      sparkle(160, 70, 16),
      sparkle(470, 60, 12),
    ),
  ),
  'party-soon': alone(
    svg(
      520,
      380,
      ground(260, 340, 240),
      shadow(4, tiltedEmoji('balloon', 70, 90, 130, -14), tiltedEmoji('party-popper', 450, 100, 110, 0)),
      shadow(4, emoji('love-letter', 260, 130, 220)),
      standingPawn(BLUE, 90, 330, 2.7),
      standingPawn(GREEN, 430, 330, 2.7),
      standingPawn(RED, 185, 350, 3),
      standingPawn(YELLOW, 335, 350, 3),
      shadow(2, emoji('coin', 260, 326, 68)),
    ),
  ),
  'facebook-gifts': alone(
    svg(
      576,
      220,
      clip(
        rect(0, 0, 576, 220, 28, '#fff'),
        rect(0, 0, 576, 220, 0, diagonal('#62BBFF', '#2360DC')),
        rays(288, 116, 330, '#ffffff', 14),
        confetti(576, 14, 190, 16),
      ),
      shadow(4, emoji('money-bag', 288, 110, 160), tiltedEmoji('gem-stone', 150, 128, 104, -12)),
      thrownDie(STARRY_DIE, 428, 124, 0.95, 12),
      sparkle(66, 60, 18),
      sparkle(516, 52, 20),
    ),
  ),
});
