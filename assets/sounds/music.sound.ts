/*
 * Builds the two looping pieces of background music from chord names and written melodies. `band`
 * turns a list of chords into an accompaniment of eight steps a bar, and `hall` and `match` lay
 * their melodies over it. Whatever plays together takes the same `step`, so one number sets the
 * tempo of a whole piece.
 */
import { music, type Notes, type SoundTable, tune } from './score';

/** The bass's two notes, and the chord above them. */
const CHORDS = {
  C: ['C3', 'G2', 'E4+G4+C5'],
  Dm: ['D3', 'A2', 'D4+F4+A4'],
  Em: ['E3', 'B2', 'E4+G4+B4'],
  F: ['F2', 'C3', 'F4+A4+C5'],
  G: ['G2', 'D3', 'D4+G4+B4'],
  Am: ['A2', 'E3', 'E4+A4+C5'],
} as const;

type Chord = keyof typeof CHORDS;

const STEPS_IN_A_BAR = 8;

/** A small band, one bar for each chord. In its patterns "1" and "5" are the bass's notes and "x" the chord. */
function band(step: number, chords: Chord[], patterns: { bass: string; strum: string; drum: string }): Notes {
  return chords.map((name, bar) => {
    const [root, fifth, chord] = CHORDS[name];
    // Each bar is placed by its index: at a step of 0.28 the third bar starts at 2 × 8 × 0.28 =
    // 4.48 seconds.
    const at = bar * STEPS_IN_A_BAR * step;
    // A single pass with a callback, so the digits inside an inserted "C3" are not replaced in
    // turn. Over C, "1 - . 1 5 - . 5" becomes "C3 - . C3 G2 - . G2".
    const bass = patterns.bass.replace(/[15]/g, (degree) => (degree === '1' ? root : fifth));
    return [
      tune('bass', step, bass, { at, gain: 0.45 }),
      tune('pluck', step, patterns.strum.replaceAll('x', chord), { at, gain: 0.16 }),
      tune('pad', step * STEPS_IN_A_BAR, chord, { at, gain: 0.07 }),
      tune('drum', step, patterns.drum, { at, gain: 0.28 }),
      tune('shaker', step, '. 7000 . 7000 . 7000 . 7000', { at, gain: 0.1 }),
    ];
  });
}

/** Sunny and unhurried: the marimba asks, the flute answers. */
function hall(step: number) {
  const chords: Chord[] = ['C', 'Am', 'F', 'G', 'C', 'Am', 'G', 'C', 'F', 'G', 'Em', 'Am', 'Dm', 'G', 'C', 'G'];
  // The flute and the bells wait for the second eight bars: 8 × 8 × 0.28 = 17.92 seconds.
  const half = (chords.length / 2) * STEPS_IN_A_BAR * step;
  // Eight words a bar, to match the chords. Bar lines carry no timing, so a word too many or too
  // few shifts everything after it.
  const question = `
    E5 . G5 E5 . C5 D5 E5 | C5 . A4 . . A4 C5 E5 | F5 . A5 F5 . C5 F5 A5 | G5 - . D5 . . B4 D5
    E5 . G5 E5 . G5 C6 G5 | A5 . E5 . . C5 E5 A5 | G5 . F5 D5 . B4 D5 . | C5 - . . . . . .`;
  const answer = `
    A5 - - G5 F5 - A5 - | G5 - - - D5 - . . | G5 - - A5 B5 - G5 - | E5 - - - C5 - . .
    F5 - - E5 D5 - F5 - | G5 - - A5 B5 - D6 - | C6 - - - G5 - E5 - | D5 - - - . . . .`;
  // The length is given and not measured from the notes, so the loop turns exactly on the bar.
  return music(
    2 * half,
    band(step, chords, { bass: '1 - . 1 5 - . 5', strum: '. . x . . x x .', drum: '110 . . . 110 . . .' }),
    tune('marimba', step, question, { gain: 0.75 }),
    tune('flute', step, answer, { at: half, gain: 0.45 }),
    tune('bell', step * 2, '. . . . | . . B5 D6 | . . . . | . . C6 E6 | . . . . | . . . . | . . . . | . G6 D6 B5', {
      at: half,
      gain: 0.18,
    }),
  );
}

/** On tiptoe, with room between the notes for the dice. */
function match(step: number) {
  const chords: Chord[] = ['Am', 'F', 'C', 'G', 'Am', 'F', 'G', 'Am', 'Dm', 'Am', 'F', 'C', 'Dm', 'Am', 'Em', 'G'];
  // Sixteen bars, one for each chord above.
  const melody = `
    A4 . C5 . E5 . . D5 | C5 . A4 . . . . . | G4 . C5 . E5 . . G5 | D5 . . . . . . .
    A4 . C5 . E5 . . A5 | F5 . C5 . . . A4 . | B4 . D5 . G5 . B4 . | A4 . . . . . . .
    F5 . . E5 D5 . . . | E5 . . D5 C5 . . . | A4 C5 F5 . A5 . F5 . | E5 . . . . . . .
    F5 . . G5 A5 . . . | E5 . . D5 C5 . . . | B4 . E5 . G5 . E5 . | D5 . . . B4 . G4 .`;
  const recipe = music(
    chords.length * STEPS_IN_A_BAR * step,
    band(step, chords, { bass: '1 . . 1 . . 5 .', strum: '. . x . . . x .', drum: '110 . . 150 . . 150 .' }),
    tune('marimba', step, melody, { gain: 0.55 }),
  );
  // `music` fixes the peak at 0.22, so the copy lowers it for this piece.
  return { ...recipe, peak: 0.17 };
}

export default {
  'audios/bg_music_hall': hall(0.28),
  'audios/bg_music': match(0.26),
} satisfies SoundTable;
