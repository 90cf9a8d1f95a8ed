/*
 * Gives one effect: a rising bubble of 0.08 seconds, answered by bells from 0.16.
 */
import { type SoundTable, slide, sound, tune } from './score';

export default {
  'audios/gifts/burst': sound(
    { peak: 0.35, echo: 0.3 },
    slide('bubble', 0.08, 'C4', 'C5'),
    tune('bell', 0.07, 'E5 G5 C6 . E6+G6 -', { at: 0.16 }),
  ),
} satisfies SoundTable;
