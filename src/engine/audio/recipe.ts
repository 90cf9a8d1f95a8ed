/** A sound as data: notes, and the instruments that play them. */

export interface Instrument {
  /** Sine waves: a multiple of the pitch, its loudness, and the seconds in which it falls to about a third. */
  partials: readonly (readonly [ratio: number, gain: number, decay: number])[];
  /** Hiss in a band about the pitch: its loudness, its decay, and the band's narrowness. */
  noise?: readonly [gain: number, decay: number, narrowness: number];
  /** Seconds to swell at the start, and to die away after the note's end. */
  attack: number;
  release: number;
  /** The pitch's waver, as a share of it. */
  vibrato?: number;
}

const HELD = 60;

// biome-ignore format: one instrument a line
export const INSTRUMENTS = {
  marimba: { partials: [[1, 1, 0.22], [4, 0.25, 0.04], [9.2, 0.05, 0.015]], attack: 0.003, release: 0.3 },
  bell: { partials: [[1, 0.8, 0.4], [2, 0.25, 0.25], [3.01, 0.1, 0.12], [5.4, 0.05, 0.05]], attack: 0.002, release: 0.7 },
  pluck: { partials: [[1, 0.8, 0.35], [2, 0.35, 0.18], [3, 0.16, 0.1], [4, 0.07, 0.06]], attack: 0.004, release: 0.12 },
  bass: { partials: [[1, 0.9, 0.5], [2, 0.4, 0.25], [3, 0.15, 0.12]], attack: 0.008, release: 0.08 },
  flute: { partials: [[1, 0.7, HELD], [2, 0.14, HELD], [3, 0.05, HELD]], attack: 0.04, release: 0.12, vibrato: 0.004 },
  brass: { partials: [[1, 0.5, 2], [2, 0.32, 1.2], [3, 0.2, 0.7], [4, 0.1, 0.4], [5, 0.05, 0.3]], attack: 0.025, release: 0.15, vibrato: 0.003 },
  pad: { partials: [[1, 0.4, HELD], [1.004, 0.25, HELD], [2.002, 0.1, HELD]], attack: 0.3, release: 0.5 },
  bubble: { partials: [[1, 1, 0.07], [2, 0.12, 0.03]], attack: 0.004, release: 0.05 },
  wood: { partials: [[1, 0.9, 0.025], [2.4, 0.4, 0.012]], noise: [0.4, 0.008, 1], attack: 0.001, release: 0.05 },
  drum: { partials: [[1, 1, 0.1], [1.6, 0.25, 0.04]], noise: [0.2, 0.02, 1], attack: 0.002, release: 0.15 },
  shaker: { partials: [], noise: [0.7, 0.03, 1.2], attack: 0.006, release: 0.05 },
  wind: { partials: [], noise: [0.8, HELD, 2.5], attack: 0.09, release: 0.18 },
  boom: { partials: [[0.5, 0.7, 0.2]], noise: [1, 0.22, 0.7], attack: 0.003, release: 0.4 },
} as const satisfies Record<string, Instrument>;

export type InstrumentName = keyof typeof INSTRUMENTS;

export interface Note {
  instrument: InstrumentName;
  /** Its start and length in seconds. */
  at: number;
  length: number;
  hz: number;
  /** The pitch that it slides to over its length. */
  toHz?: number;
  gain: number;
}

export interface SoundRecipe {
  seconds: number;
  notes: readonly Note[];
  /** How much of a room is heard round it, 0 to 1. */
  echo: number;
  /** Its loudest moment, 0 to 1. */
  peak: number;
  /** What rings on past the end is heard at the start, so that the seam is not. */
  loop: boolean;
}
