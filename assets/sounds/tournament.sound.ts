/*
 * Gives the tournament's sounds for a seat, a tick and a champion. The champion's last brass chord
 * and last drum beat meet at 8 × 0.12 = 0.96 seconds, and the bells follow at 1.
 */
import { RaceSound } from '@/tournament/look/raceArt';
import { type SoundTable, slide, sound, tune } from './score';

export default {
  [RaceSound.seat]: sound({ peak: 0.25 }, slide('bubble', 0.07, 'C4', 'C5'), tune('marimba', 0.06, '. E5 G5')),
  [RaceSound.tick]: sound(
    { peak: 0.25, echo: 0.2 },
    tune('drum', 0.1, '140', { gain: 0.5 }),
    tune('marimba', 0.1, 'G5'),
  ),
  [RaceSound.champion]: sound(
    { peak: 0.6, echo: 0.4 },
    tune('brass', 0.12, 'G4 G4 G4 C5+E4 - - E5+G4 - G5+E5+C5 - - - -', { gain: 0.6 }),
    tune('drum', 0.12, '130 130 130 110 . . 130 . 100', { gain: 0.5 }),
    tune('bell', 0.06, 'C6 E6 G6 C7', { at: 1, gain: 0.25 }),
  ),
} satisfies SoundTable;
