/*
 * Gives the climb sound, whose bell enters at 0.28, just as four marimba notes of 0.07 end.
 */
import { CLIMB_SOUND } from '@/ranked/boards/boardArt';
import { type SoundTable, sound, tune } from './score';

export default {
  [CLIMB_SOUND]: sound(
    { peak: 0.25, echo: 0.3 },
    tune('marimba', 0.07, 'G4 C5 E5 G5'),
    tune('bell', 0.1, 'C6 -', { at: 0.28, gain: 0.4 }),
  ),
} satisfies SoundTable;
