/** The small pictures that any screen may need, and the stand-ins for those that fail to load. */
import {
  centred,
  circle,
  each,
  emoji,
  emojiIcon,
  glyph,
  lighten,
  path,
  pearl,
  rect,
  type Shades,
  shadow,
  svg,
  TONES,
  under,
  vertical,
} from '../lib';

/**
 * One coin alone serves icon-gold-0 only; the other gold icons show three through few.
 */
const coin = emojiIcon('coin', 96);
const diamond = emojiIcon('gem-stone', 96);
/**
 * Two smaller copies lie behind, and the largest, 74 across, comes last at y 16, so that it covers
 * their lower parts.
 */
const few = (name: string) =>
  centred(
    120,
    shadow(2, emoji(name, -24, -14, 62)),
    shadow(2, emoji(name, 26, -8, 58)),
    shadow(3, emoji(name, 0, 16, 74)),
  );

/**
 * The square runs from -42 to 42, which leaves a margin of 6 on a canvas of 96.
 */
const placeholder = centred(
  96,
  rect(-42, -42, 84, 84, 22, vertical(TONES.violet.light, TONES.violet.base)),
  glyph('pic-fill', 0, 0, 52),
);

/**
 * The backdrop fills the canvas up to its corners, so any rounding is left to the place that shows
 * it. The eyes at 54 and 74 and the mouth between them are symmetrical about x 64, the middle of
 * the head.
 */
const stranger = ({ light, base, lip }: Shades) =>
  svg(
    128,
    128,
    rect(0, 0, 128, 128, 0, vertical(lighten(light, 0.65), lighten(light, 0.15))),
    path('M18,128Q20,88 64,88Q108,88 110,128z', vertical(light, base)),
    circle(64, 56, 29, vertical('#fff', '#EDE6FF')),
    [54, 74].map((x) => circle(x, 53, 3.6, lip)),
    path('M54,65Q64,75 74,65', { stroke: lip, width: 3.5 }),
  );

/** In the lobby, in a match, offline. */
const PRESENCE = [TONES.green, TONES.orange, TONES.slate];

/**
 * The names count from 1 while the index counts from 0, so green becomes friend-state-1 and slate
 * friend-state-3.
 */
export default {
  ...under('ui/gui/common/texture', {
    'icon/icon-gold': few('coin'),
    'icon/icon-gold-0': coin,
    'icon/icon-gold-1': few('coin'),
    'icon/icon-diamonds': few('gem-stone'),
    'icon/icon-diamond-0': diamond,
    'icon/icon-diamond-1': few('gem-stone'),
    icon_upload: placeholder,
    avatarTEST: stranger(TONES.violet),
  }),
  'ui/gui/hall/texture/icon_upload': placeholder,
  'ui/gui/ludo/texture/panel/main/sp-default': stranger(TONES.violet),
  'ui/gui/ludo/texture/panel/start/sp_avatar_master': stranger(TONES.orange),
  'ui/gui/ludo/texture/panel/start/sp_avatar_visitor': stranger(TONES.blue),
  ...each(PRESENCE, (tone, index) => [
    `ui/gui/friends/texture/friend-state-${index + 1}`,
    centred(28, circle(0, 0, 13, '#fff'), pearl(0, 0, 10, tone)),
  ]),
};
