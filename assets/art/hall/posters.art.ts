/** The hall's posters. Each large picture is a file of its own, since a player sees one at a time. */

import { BLUE, GREEN, plainDie, posedPawn, RED, RED_DIE, WHITE_DIE, YELLOW } from '../board/figures';
import { CHESTS, closedChest } from '../catalog/chests';
import { egg } from '../catalog/eggs';
import { HOSTS, likeness, type Person, PLAYERS } from '../catalog/people';
import {
  alone,
  COLORS,
  cast,
  centred,
  circle,
  clip,
  emoji,
  emojiIcon,
  fade,
  gloss,
  group,
  jewel,
  type Markup,
  METALS,
  path,
  rect,
  shadow,
  sliced,
  sparkle,
  star,
  svg,
  TONES,
  text,
  tiltedEmoji,
  under,
  vertical,
} from '../lib';

/**
 * Moves the origin to the middle, so shapes have 260 units to either side and 150 up or down. One
 * shadow falls from the whole group, so shapes cast none on each other.
 */
const scene = (...shapes: Markup[]) => alone(svg(520, 300, group({ x: 260, y: 150 }, shadow(5, shapes))));

/**
 * The side eggs mirror each other and come first, so the larger middle egg covers their inner
 * edges. The crack is in that egg's group and grows and moves with it.
 */
const luckySmash = scene(
  group({ x: -150, y: 58, angle: -12, scale: 0.68 }, egg(METALS.silver, TONES.blue.base)),
  group({ x: 150, y: 58, angle: 12, scale: 0.68 }, egg(METALS.legend, TONES.yellow.light)),
  group(
    { y: 22, scale: 1.08 },
    egg(METALS.gold, TONES.red.base),
    path('M22,-96L6,-62L30,-44L4,-16L16,2', { stroke: METALS.gold.lip, width: 6 }),
    jewel(0, 54, 20, TONES.green),
  ),
  tiltedEmoji('hammer', 112, -72, 132, -24),
  tiltedEmoji('coin', -112, -72, 62, -20),
  tiltedEmoji('coin', -204, -40, 44, 16),
  tiltedEmoji('gem-stone', 212, -26, 54, 18),
  sparkle(40, -96, 26),
  sparkle(-66, -116, 14),
);

/**
 * The card is drawn round (0, 0), so it turns about its own centre and the face uses the same
 * origin. Turned by 16 at x 116, it reaches about x 208 and y 127, inside the scene. The stroke
 * comes after the spread so that gold wins over any edge set by the tone.
 */
const mysteryCard = (x: number, y: number, angle: number, tone: keyof typeof TONES, face: Markup) =>
  group(
    { x, y, angle },
    rect(-68, -96, 136, 192, 18, { ...cast(TONES[tone], 6), stroke: METALS.gold.light }),
    gloss(-58, -86, 116, 70, 12, 0.35),
    face,
  );

/**
 * The middle card is painted last and overlaps the other two. Their emoji sit 8 and 12 units
 * outward to stay in view.
 */
const magic = scene(
  mysteryCard(-116, 16, -16, 'green', emoji('four-leaf-clover', -8, 0, 88)),
  mysteryCard(116, 16, 16, 'red', emoji('bomb', 12, 0, 88)),
  mysteryCard(0, -4, 0, 'violet', [star(0, 0, 58, fade('#fff', 0.22), 8, 0.62), text('?', 0, 4, 130, COLORS.gold)]),
  tiltedEmoji('magic-wand', 200, -84, 96),
  sparkle(-190, -96, 20),
);

/**
 * A missing person yields undefined and no medallion. The white disc is 8 units wider than the
 * portrait's window and forms its rim. A likeness 172 wide is moved by 86 each way to fill that
 * window.
 */
const medallion = (person: Person | undefined, x: number, angle: number) =>
  person &&
  group(
    { x, y: -14, angle },
    circle(0, 0, 94, '#fff'),
    clip(circle(0, 0, 86, '#fff'), group({ x: -86, y: -86 }, likeness(person, 172))),
  );

/**
 * People are picked by position, so reordering either list changes who is shown. The heart, 128
 * wide, bridges the 68-unit gap between the discs.
 */
const crush = scene(
  medallion(PLAYERS[2], -128, -8),
  medallion(HOSTS[0], 128, 8),
  emoji('sparkling-heart', 0, -50, 128),
  group({ y: 78, scale: 0.78 }, plainDie(WHITE_DIE)),
  posedPawn(BLUE, -80, 132, 1.5),
  posedPawn(RED, 80, 132, 1.5),
  tiltedEmoji('red-heart', -228, -106, 40, -20),
  tiltedEmoji('red-heart', 226, 92, 46, 18),
);

/**
 * The gift is painted after the pawns and so stands before them.
 */
const promoter = scene(
  posedPawn(GREEN, -168, 112, 2.7),
  posedPawn(YELLOW, 168, 112, 2.7),
  emoji('wrapped-gift', 0, 10, 230),
  tiltedEmoji('coin', -136, -84, 60, -18),
  tiltedEmoji('gem-stone', 140, -84, 60, 18),
);

/**
 * The gift sits 10 units left of centre to make room for the emblem, which untilted would end at x
 * 86 of the 90 available.
 */
const pack = (emblem: string) =>
  centred(
    180,
    shadow(
      4,
      emoji('wrapped-gift', -10, 6, 140),
      tiltedEmoji(emblem, 48, -34, 76),
      tiltedEmoji('coin', 54, 52, 52, 14),
    ),
  );

/** What an event is about, over some of what it gives. */
const event = (about: Markup, ...gifts: [left: string, right: string, middle: string]) => {
  // The tuple's order is left, right, middle; the labels in its type document it for callers.
  const [left, right, middle] = gifts;
  // The middle gift comes last because it lies over the other two.
  const heap = [tiltedEmoji(left, -36, 74, 58, -14), tiltedEmoji(right, 38, 76, 54, 14), emoji(middle, 2, 90, 60)];
  // The subject is raised by 46, so a 126-unit emoji ends at y 142 and clears the gifts, the
  // highest of which starts near 170.
  return svg(150, 250, group({ x: 75, y: 125 }, shadow(3, group({ y: -46 }, about), ...heap)));
};

/**
 * The pale star repeats the gold one's proportions at about half its size, like a raised face.
 */
const LEVEL_STAR = [star(0, 4, 60, cast(METALS.gold, 7), 5, 0.54), star(0, 1, 32, fade('#fff', 0.4), 5, 0.54)];

/** A row of the exit survey, with the hollow of its tick. */
const surveyRow = (fill: string, edge: string, mark: Markup) =>
  sliced(svg(110, 68, rect(2, 2, 106, 64, 22, { fill, stroke: edge, width: 3 }), mark), 66, 0, 26, 0);

/**
 * Scenes are already wrapped in alone, so only the packs add it here. The survey rows fix 66 units
 * on the left, which holds the whole mark, and stretch 18 in the middle.
 */
export default {
  ...under('ui/gui/hall/texture', {
    'poster-lucky': luckySmash,
    'poster-magic': magic,
    'poster-crush': crush,
    'poster-promoter': promoter,
    'pack-level': alone(pack('rocket')),
    'pack-rank': alone(pack('crossed-swords')),
    'event-daily': event(emoji('spiral-calendar', 0, 0, 126), 'coin', 'gem-stone', 'coin'),
    'event-task': event(emoji('clipboard', 0, 0, 126), 'coin', 'coin', 'wrapped-gift'),
    'event-level': event(LEVEL_STAR, 'wrapped-gift', 'gem-stone', 'coin'),
    'event-chest': event(CHESTS[4] ? closedChest(CHESTS[4], 0.56) : '', 'gem-stone', 'wrapped-gift', 'coin'),
    'play-public': emojiIcon('globe-showing-europe-africa', 88),
    'play-buddies': centred(88, posedPawn(BLUE, -18, 38, 1.4), posedPawn(YELLOW, 16, 40, 1.5)),
    'play-private': centred(88, group({ x: -8, y: -6, scale: 0.56 }, plainDie(RED_DIE)), emoji('key', 16, 16, 54)),
  }),
  ...under('ui/gui/common/texture', {
    'exit-item-bg1': surveyRow(COLORS.lilac, COLORS.lilac, circle(38, 34, 17, COLORS.mist)),
    'exit-item-bg2': surveyRow(
      COLORS.cream,
      TONES.yellow.base,
      circle(38, 34, 18, vertical(TONES.green.light, TONES.green.base)),
    ),
  }),
};
