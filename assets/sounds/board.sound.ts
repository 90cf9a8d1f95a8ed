/** The sounds of play. Those heard on every turn are the shortest and the softest. */
import { type SoundTable, slide, sound, tune } from './score';

/**
 * One recipe object serves both 'audios/enter-safe' and 'audios/game/game_pieces_protect' in the
 * table below, so a change here is heard under both names. The second bell word starts at 0.06 and
 * ends at 0.12, inside the wind's 0.15 seconds.
 */
const shield = sound(
  { peak: 0.3, echo: 0.4 },
  tune('bell', 0.06, 'G5 D6+G6'),
  slide('wind', 0.15, 2500, 5000, { gain: 0.12 }),
);

/**
 * The sixth marimba word starts at 5 × 0.07 = 0.35 seconds, and its two holds stretch it to 0.21.
 * The drum's `at` of 0.35 lands on that chord, and the bells answer from 0.38. If the step or the
 * number of words before the chord changes, both `at` values have to move with it.
 */
const arrival = sound(
  { peak: 0.42, echo: 0.4 },
  tune('marimba', 0.07, 'C5 E5 G5 C6 E6 G6+C6 - -'),
  tune('bell', 0.07, 'C7 G6 E7', { at: 0.38, gain: 0.3 }),
  tune('drum', 0.1, '140', { at: 0.35, gain: 0.6 }),
);

/**
 * A bare list of notes and not yet a recipe, so that the clock and the countdown can each wrap it
 * in a `sound` of their own. The words are hertz: 1300 at 0 and 950 at 0.09 seconds.
 */
const tickTock = tune('wood', 0.09, '1300 950');

/**
 * The bells enter at 0.3, just after the flute's glide ends at 0.28 and before the wind stops at
 * 0.32, which leaves no gap between them.
 */
const whoosh = sound(
  { peak: 0.34, echo: 0.3 },
  slide('wind', 0.32, 500, 4500),
  slide('flute', 0.28, 'C5', 'C6', { gain: 0.25 }),
  tune('bell', 0.05, 'G6 C7', { at: 0.3, gain: 0.3 }),
);

/**
 * Two single notes and a list of notes side by side, which works because `sound` flattens its
 * parts to any depth. The three start together, and the boom is the longest at 0.2 seconds.
 */
const thump = [slide('boom', 0.2, 900, 250), slide('drum', 0.12, 380, 120), tune('wood', 0.04, '900', { gain: 0.6 })];
/**
 * The rising marimba starts at 0.16, while the boom still sounds. 'audios/eaten' lays a falling
 * flute over the same thump instead, so the two sides of a capture share their blow.
 */
const capture = sound({ peak: 0.55 }, thump, tune('marimba', 0.06, 'G5 C6 E6', { at: 0.16, gain: 0.5 }));

/**
 * Parts are lined up by hand, so a changed step needs a changed `at`. The last wooden knock of
 * 'audios/game/game_dice' is word 12, at 12 × 0.036 = 0.432 seconds, and its drum is set to 0.43.
 * In 'audios/game/game_dice_666' three brass notes of 0.16 end at 0.48, where the glide takes
 * over.
 */
export default {
  'audios/begin_self': sound(
    { peak: 0.26, echo: 0.3 },
    tune('marimba', 0.09, 'G5 C6'),
    tune('bell', 0.09, '. C6', { gain: 0.3 }),
  ),
  'audios/begin_other': sound({ peak: 0.22 }, tune('marimba', 0.08, 'C5 E5')),
  'audios/clock': sound({ peak: 0.28, echo: 0.1 }, tickTock),
  'audios/game/game_count_down': sound({ peak: 0.3, echo: 0.1 }, tickTock, tune('marimba', 0.09, 'A5', { gain: 0.3 })),

  'audios/game/game_dice': sound(
    { peak: 0.34, echo: 0.1 },
    tune('wood', 0.036, '1250 900 1500 . 1100 1400 . 950 . . 1200 . 800'),
    tune('shaker', 0.05, '3500 4500 3000 4000', { gain: 0.3 }),
    tune('drum', 0.05, '190', { at: 0.43, gain: 0.35 }),
  ),
  'audios/ludo_six': sound(
    { peak: 0.38, echo: 0.35 },
    tune('marimba', 0.06, 'E5 G5 C6+E6'),
    tune('bell', 0.06, '. . G6 C7', { gain: 0.4 }),
  ),
  'audios/game/game_dice_6': sound(
    { peak: 0.36, echo: 0.35 },
    tune('brass', 0.08, 'G4 C5+E5+G5 - -', { gain: 0.5 }),
    tune('bell', 0.06, '. E6 G6 C7', { gain: 0.5 }),
  ),
  'audios/game/game_dice_666': sound(
    { peak: 0.38 },
    tune('brass', 0.16, 'G4 F#4 F4'),
    slide('brass', 0.4, 'E4', 'C4', { at: 0.48 }),
  ),
  'audios/diceSuper/103014': sound(
    { peak: 0.4, echo: 0.4 },
    slide('wind', 0.45, 300, 1800),
    slide('flute', 0.3, 'E6', 'A6', { at: 0.15, gain: 0.3 }),
  ),
  'audios/diceSuper/103015': sound(
    { peak: 0.5, echo: 0.5 },
    tune('shaker', 0.03, '7000 5000 8000'),
    slide('boom', 0.5, 600, 70, { at: 0.08 }),
  ),

  'audios/game/game_pieces_move': sound(
    { peak: 0.28, echo: 0 },
    slide('bubble', 0.05, 'A4', 'E5'),
    tune('wood', 0.03, '700', { gain: 0.35 }),
  ),
  'audios/enter-safe': shield,
  'audios/game/game_pieces_protect': shield,
  'audios/enter-final': arrival,
  'audios/game/game_pieces_end': arrival,
  'audios/enter-teleport': whoosh,
  'audios/game/game_pieces_transmit': whoosh,
  'audios/ludo_bomb': capture,
  'audios/game/game_pieces_kill': capture,
  'audios/eaten': sound({ peak: 0.55 }, thump, slide('flute', 0.45, 'A5', 'A4', { at: 0.14, gain: 0.7 })),
  'audios/obstacle-appear': sound(
    { peak: 0.3 },
    slide('drum', 0.12, 320, 150, { at: 0.2 }),
    tune('wood', 0.06, '700 1400', { at: 0.2, gain: 0.8 }),
  ),
  'audios/obstacle-disappear': sound(
    { peak: 0.36, echo: 0.3 },
    tune('wood', 0.05, '900 1100 900 1300 1700'),
    tune('bell', 0.07, 'D6 G6 B6', { at: 0.26, gain: 0.5 }),
  ),
  'audios/coin': sound({ peak: 0.16, echo: 0.1 }, tune('bell', 0.04, 'B6 E7')),
  // Mostly heard over the sound of a six or of an arrival, and so in their key.
  'audios/ludo_chance': sound(
    { peak: 0.28, echo: 0.45 },
    tune('bell', 0.05, 'C6 D6 E6 G6 A6'),
    tune('marimba', 0.1, 'C5 G5', { gain: 0.6 }),
  ),

  'audios/success': sound(
    { peak: 0.6, echo: 0.4 },
    tune('brass', 0.12, 'G4 C5 E5 G5+E5 - E5 C5+E5+G5+C6 - - - -', { gain: 0.6 }),
    tune('bass', 0.12, 'C3 . . G2 . . C3 - - -', { gain: 0.5 }),
    tune('drum', 0.12, '130 . . 130 . 160 110', { gain: 0.5 }),
    tune('bell', 0.07, 'C6 E6 G6 C7 E7', { at: 0.75, gain: 0.3 }),
  ),
  // Winners and losers both hear it, and the music of their result straight after: one note, which fits either.
  'audios/game/game_finish': sound({ peak: 0.3, echo: 0.3 }, tune('drum', 0.1, '260'), tune('bell', 0.2, 'C5+C6')),
  'audios/fail': sound(
    { peak: 0.38, echo: 0.4 },
    tune('marimba', 0.2, 'E5 D5 C5 A4+C5 - -'),
    tune('pad', 0.4, 'F3+A3 E3+A3+C4 -', { gain: 0.4 }),
  ),

  'audios/sp-cat': sound(
    { peak: 0.3 },
    slide('brass', 0.14, 'E5', 'B5'),
    slide('brass', 0.3, 'B5', 'D5', { at: 0.14 }),
  ),
  'audios/sp-camel': sound(
    { peak: 0.35 },
    slide('brass', 0.4, 'D3', 'A2'),
    tune('bell', 0.14, 'E6 C6 E6 C6', { at: 0.2, gain: 0.25 }),
  ),
  'audios/sp-turntable': sound(
    { peak: 0.3 },
    tune('wood', 0.05, '1400 1400 1400 1400 1400 1400 . 1300 . 1300 . 1300 . . 1200 . . 1200 . . . . 1100'),
    tune('bell', 0.1, 'C6+G6', { at: 1.4 }),
  ),
  'audios/sp-fireworks': sound(
    { peak: 0.45, echo: 0.5 },
    slide('boom', 0.3, 1200, 300),
    tune('shaker', 0.055, '7000 . 6000 8000 . 6500 7500 . 6000', { at: 0.25 }),
  ),
} satisfies SoundTable;
