/*
 * Gives each emoji a short effect built from a few glides and notes.
 */
import { type Notes, type SoundTable, slide, sound, tune } from './score';

/**
 * Gives the emojis one loudness, a peak of 0.28, and the default echo. The collected arguments are
 * themselves a valid nested list of notes.
 */
const voice = (...notes: Notes[]) => sound({ peak: 0.28 }, notes);

/**
 * Repeated glides are spaced through `at`: the sobs of 'audios/emoji/emj-cry' last 0.2 and start
 * at 0 and 0.28, leaving 0.08 of silence before the long one at 0.56.
 */
export default {
  'audios/emoji/emj-angry': voice(
    tune('brass', 0.11, 'G4+C#5 . G4+C#5 -'),
    tune('drum', 0.22, '200 180', { gain: 0.3 }),
  ),
  'audios/emoji/emj-cry': voice(
    [0, 0.28].map((at) => slide('flute', 0.2, 'E5', 'C5', { at })),
    slide('flute', 0.45, 'D5', 'G4', { at: 0.56 }),
  ),
  'audios/emoji/emj-flower-addict': voice(
    slide('flute', 0.16, 'C5', 'A5'),
    tune('bell', 0.09, 'F5 A5 C6 E6', { at: 0.2, gain: 0.6 }),
  ),
  'audios/emoji/emj-halo': voice(tune('flute', 0.09, 'A5 F5 G#5 E5 G5 D#5 F#5 D5')),
  'audios/emoji/emj-happy': voice(
    ['G5', 'F5', 'E5', 'D5', 'G5'].map((pitch, index) => slide('bubble', 0.08, 'C5', pitch, { at: index * 0.11 })),
  ),
  'audios/emoji/emj-like': voice(slide('bubble', 0.06, 'G4', 'G5'), tune('bell', 0.09, '. C6 G6')),
  'audios/emoji/emj-proud': voice(tune('brass', 0.09, 'G4 . G4 C5+E5 - - -')),
  'audios/emoji/emj-surprised': voice(slide('flute', 0.18, 'G4', 'G6'), tune('marimba', 0.1, 'G6', { at: 0.2 })),
  // The speech bubble asks for a sound for every emoji.
  'audios/emoji/emj-fist': sound(
    { peak: 0.45 },
    slide('wind', 0.1, 800, 2500, { gain: 0.4 }),
    slide('drum', 0.1, 480, 200, { at: 0.12 }),
  ),
} satisfies SoundTable;
