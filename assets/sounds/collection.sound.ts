/*
 * Gives two collecting sounds; in the unlocking one, two clicks from 0.36 end at 0.46, where the
 * bells begin.
 */
import { type SoundTable, slide, sound, tune } from './score';

export default {
  'audios/collect/unlock': sound(
    { peak: 0.4, echo: 0.3 },
    slide('wind', 0.3, 500, 2600),
    tune('wood', 0.05, '900 1400', { at: 0.36 }),
    tune('bell', 0.07, 'C5 E5 G5 C6+E6 - -', { at: 0.46 }),
  ),
  'audios/collect/new_item': sound({ peak: 0.35, echo: 0.35 }, tune('marimba', 0.08, 'E5 G5 C6 . E6+G6 -')),
} satisfies SoundTable;
