/** The chat's wallpaper, bubbles and cards. */
import { CARD_HEIGHTS, CARD_WIDTH, type ChatPicture, chatPicture, DOODLE_PITCH } from '@/social/chat/chatArt';
import { BLUE, GREEN, posedPawn, RED, RED_DIE, thrownDie, WHITE_DIE, YELLOW } from '../board/figures';
import {
  COLORS,
  centred,
  circle,
  clip,
  each,
  emoji,
  emojiIcon,
  fade,
  gloss,
  glyph,
  glyphIcon,
  group,
  type Markup,
  type Picture,
  path,
  rays,
  rect,
  type Shades,
  shadow,
  sliced,
  sparkle,
  svg,
  TONES,
  tiltedEmoji,
  vertical,
} from '../lib';

const { blue, green, orange, pink, red, violet, yellow } = TONES;

/** Its sharp corner, the top left one, points at the speaker. */
function bubble(fill: string, lip: string): Picture {
  // The top left corner has a radius of 6 and the others 26. The shape is 68 high, and the copy
  // beneath it, 4 units lower, fills the canvas of 72.
  const outline = 'M6,0H38a26,26 0 0 1 26,26V42a26,26 0 0 1 -26,26H26a26,26 0 0 1 -26,-26V6a6,6 0 0 1 6,-6z';
  // Borders of 28 clear the rounded corners of 26, and the bottom one adds 4 for the lip. Only the
  // middle, 8 by 12 units, stretches, so a change of radius needs new borders.
  return sliced(svg(64, 72, group({ y: 4 }, path(outline, lip)), path(outline, fill)), 28, 28, 28, 32);
}

/**
 * The scene is drawn inside the clip, after the rays and before the gloss, so it can't stick out
 * of the card and the shine lies over it.
 */
function card(kind: keyof typeof CARD_HEIGHTS, { light, base, lip }: Shades, ...scene: Markup[]): Picture {
  // Taken from the chat's own table, so that picture and layout agree on the card's size.
  const height = CARD_HEIGHTS[kind];
  // Stops 8 units short of the canvas, which leaves room for the lip that is drawn as much lower.
  const face = (style: string) => rect(0, 0, CARD_WIDTH, height - 8, 28, style);
  return svg(
    CARD_WIDTH,
    height,
    rect(0, 8, CARD_WIDTH, height - 8, 28, lip),
    face(vertical(light, base)),
    clip(face('#fff'), group({ opacity: 0.3 }, rays(CARD_WIDTH / 2, height * 0.45, 300, '#ffffff')), scene),
    gloss(6, 5, CARD_WIDTH - 12, 52, 23, 0.35),
  );
}

/**
 * Sets the same emoji low on both sides, in two sizes and tilted opposite ways; the card's clip
 * cuts whatever passes its edge.
 */
const faintly = (name: string): Markup =>
  group({ opacity: 0.55 }, tiltedEmoji(name, 42, 262, 84, -16), tiltedEmoji(name, 340, 266, 64, 18));

/**
 * Six doodles at 60 units each fill the tile's height of 360: the first sits at 30 and the last at
 * 330. Even places go to the left column and odd ones to the right. A seventh would land at 390,
 * outside the tile.
 */
const DOODLES = ['chat-3-fill', 'heart-fill', 'star-fill', 'emoji-fill', 'trophy-fill', 'flash-fill'];

/** Two staggered columns, so that the tiles meet without a seam. */
const doodle = (name: string, index: number) =>
  group(
    { x: DOODLE_PITCH * (index % 2 ? 1.5 : 0.5), y: 30 + index * 60, angle: index % 2 ? 14 : -14, opacity: 0.05 },
    glyph(name, 0, 0, 50),
  );

/**
 * The Record type makes the compiler demand a picture for each ChatPicture, so a name added there
 * must be drawn here too.
 */
const PICTURES: Record<ChatPicture, Picture> = {
  wallpaper: { ...svg(2 * DOODLE_PITCH, 360, DOODLES.map(doodle)), density: 1 },
  'bubble-other': bubble(COLORS.paper, COLORS.mist),
  'bubble-own': bubble('#CFF7D6', '#62C884'),
  'card-vip': card('vip', { light: orange.light, base: red.base, lip: '#7D0B01' }, faintly('microphone')),
  'card-private': card('private', green, faintly('key')),
  'card-race': card('race', blue, shadow(3, emoji('trophy', 84, 146, 140)), [
    sparkle(28, 84, 12),
    sparkle(150, 96, 9, yellow.light),
  ]),
  'card-play': card(
    'play',
    violet,
    posedPawn(RED, 52, 176, 1.5, -10),
    posedPawn(YELLOW, 324, 176, 1.5, 10),
    thrownDie(WHITE_DIE, 166, 102, 0.52, -14),
    thrownDie(RED_DIE, 214, 108, 0.42, 16),
    [sparkle(112, 92, 10), sparkle(266, 84, 12, yellow.light)],
  ),
  'mode-classic': emojiIcon('crown', 40),
  'mode-blitz': emojiIcon('high-voltage', 40),
  seat: centred(
    76,
    circle(0, 0, 35, { fill: fade(COLORS.well, 0.3), stroke: fade('#fff', 0.85), width: 3, dash: '7 8' }),
    glyph('add-fill', 0, 0, 34),
  ),
  report: glyphIcon('alert-fill', 32, COLORS.mist),
  hello: svg(
    260,
    190,
    posedPawn(GREEN, 62, 150, 1.7, -8),
    posedPawn(BLUE, 198, 150, 1.7, 8),
    shadow(3, rect(90, 6, 80, 66, 26, COLORS.paper), path('M104,64L98,88L126,68z', COLORS.paper)),
    emoji('waving-hand', 130, 39, 48),
  ),
  hosts: centred(
    104,
    circle(0, 0, 48, { fill: vertical(pink.light, pink.base), stroke: '#fff', width: 5 }),
    shadow(2, emoji('love-letter', 0, 0, 66)),
  ),
  duel: centred(52, thrownDie(WHITE_DIE, 0, 0, 0.46, -10)),
};

/**
 * Object.keys returns plain strings, hence the cast. The paths come from chatPicture, which the
 * chat's module exports, so they aren't spelled out a second time here.
 */
export default each(Object.keys(PICTURES) as ChatPicture[], (name) => [chatPicture(name), PICTURES[name]]);
