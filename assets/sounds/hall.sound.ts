/*
 * Gives the hall's sounds for buttons, rewards, coins, diamonds, matches and opened boxes, each
 * mixed from short parts that share a clock starting at 0.
 */
import { type SoundTable, slide, sound, tune } from './score';

/**
 * Where `peak` is left out, as in 'audios/hall/get_reward', the default of 0.5 applies. There the
 * brass opens with three rests so that its first chord meets the marimba's C6 at 3 × 0.075 = 0.225
 * seconds. The two flying sounds set `echo` to 0, which also spares them the 0.25 seconds of room
 * tail. In 'audios/hall/open_egg' six wooden words of 0.09 end at 0.54, and the bubble follows at
 * 0.55.
 */
export default {
  'audios/hall/button': sound(
    { peak: 0.35, echo: 0 },
    slide('bubble', 0.05, 'G4', 'E5'),
    tune('marimba', 0.03, '. G5', { gain: 0.35 }),
  ),
  'audios/hall/get_reward': sound(
    { echo: 0.4 },
    tune('marimba', 0.075, 'C5 E5 G5 C6 . G5 C6+E6 - -'),
    tune('brass', 0.075, '. . . E4+G4 . E4+G4 E4+G4+C5 - - - -', { gain: 0.35 }),
    tune('bell', 0.06, 'G6 C7 E7 G7', { at: 0.5, gain: 0.25 }),
  ),
  'audios/hall/get_gold_show': sound(
    { peak: 0.32 },
    tune('bell', 0.045, 'G5 C6 E6 C6 G6 E6 C7'),
    tune('shaker', 0.045, '6000 7000 5500 7500 6500', { gain: 0.4 }),
  ),
  // Twenty coins land within half a second.
  'audios/hall/get_gold_fly': sound({ peak: 0.08, echo: 0 }, tune('pluck', 0.03, 'G6 C7')),
  'audios/hall/get_diamond_show': sound(
    { peak: 0.32, echo: 0.5 },
    tune('bell', 0.05, 'C6 E6 G6 B6 D7 G7'),
    slide('wind', 0.25, 3000, 7000, { gain: 0.2 }),
  ),
  'audios/hall/get_diamond_fly': sound({ peak: 0.07, echo: 0 }, tune('pluck', 0.03, 'D7 G7')),
  'audios/hall/match_suc': sound(
    { peak: 0.4, echo: 0.3 },
    tune('brass', 0.1, 'G4 C5 E5 C5+E5+G5 - - -', { gain: 0.6 }),
    tune('marimba', 0.1, 'G5 C6 E6 G6'),
    tune('drum', 0.1, '130 . . 130'),
  ),
  'audios/hall/open_egg': sound(
    { peak: 0.4, echo: 0.3 },
    tune('wood', 0.09, '700 . 850 . 1000 1250'),
    slide('bubble', 0.1, 'C4', 'C6', { at: 0.55 }),
    tune('bell', 0.06, 'C6 E6 G6 C7 E7', { at: 0.62, gain: 0.5 }),
  ),
  'audios/hall/open_gadge': sound(
    { echo: 0.4 },
    slide('wind', 0.3, 500, 3500, { gain: 0.5 }),
    tune('drum', 0.1, '110', { at: 0.3 }),
    tune('bell', 0.07, 'F5+C6 A5 C6 F6 A6+C7', { at: 0.3, gain: 0.6 }),
  ),
} satisfies SoundTable;
