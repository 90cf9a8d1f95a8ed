/*
 * Gives the sounds of finished tasks, new levels and the dice game. The longer ones layer several
 * instruments over a shared step, so that their chords fall together.
 */
import { type SoundTable, slide, sound, tune } from './score';

/**
 * In 'audios/rewards/level_up' the seventh word of the brass, marimba and drum falls at 6 × 0.1 =
 * 0.6 seconds, and the bells sparkle from 0.65. 'audios/diceGame/win' meets its chord in the same
 * way at 6 × 0.08 = 0.48.
 */
export default {
  'audios/rewards/task_done': sound({ peak: 0.35, echo: 0.3 }, tune('bell', 0.08, 'G5 C6 E6+G6 -')),
  'audios/rewards/level_up': sound(
    { echo: 0.4 },
    tune('brass', 0.1, 'C4 E4 G4 C5 . G4 C5+E5+G5 - - - -', { gain: 0.55 }),
    tune('marimba', 0.1, 'C5 E5 G5 C6 . G5 C6'),
    tune('drum', 0.1, '120 . . 120 . . 140', { gain: 0.5 }),
    tune('bell', 0.06, 'E6 G6 C7 E7', { at: 0.65, gain: 0.3 }),
  ),
  'audios/diceGame/bounce': sound(
    { peak: 0.4, echo: 0.1 },
    tune('wood', 0.025, '820 1240'),
    tune('drum', 0.03, '190', { gain: 0.4 }),
  ),
  'audios/diceGame/throw': sound({ peak: 0.25, echo: 0 }, slide('wind', 0.3, 600, 2400)),
  'audios/diceGame/win': sound(
    { echo: 0.4 },
    tune('marimba', 0.08, 'G4 C5 E5 G5 E5 G5 C6+E6 - -'),
    tune('brass', 0.08, '. . . . . . E4+G4+C5 - - - -', { gain: 0.4 }),
    tune('bell', 0.05, 'B5 E6 B6 E6 G6 C7 E7', { at: 0.55, gain: 0.35 }),
  ),
  'audios/diceGame/loss': sound(
    { peak: 0.28, echo: 0.3 },
    tune('flute', 0.17, 'E5 D5 C5 A4 - -'),
    tune('bass', 0.17, 'A2 . . A2 - -', { gain: 0.5 }),
  ),
} satisfies SoundTable;
