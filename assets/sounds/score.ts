/** The short way to write a sound. */
import { INSTRUMENTS, type InstrumentName, type Note, type SoundRecipe } from '@/engine/audio/recipe';

export type SoundTable = Record<string, SoundRecipe>;

/** Notes, or lists of them to any depth. */
export type Notes = Note | readonly Notes[];

/** A name such as "C5", "F#4" or "Bb3", or hertz. */
export type Pitch = string | number;

const SEMITONES = 'C.D.EF.G.A.B';
const ROOM_TAIL_SECONDS = 0.25;

const rounded = (value: number) => Math.round(value * 1000) / 1000;
const flatten = (notes: Notes): Note[] => ('hz' in notes ? [notes] : notes.flatMap(flatten));

function hertz(pitch: Pitch): number {
  if (Number.isFinite(Number(pitch))) return Number(pitch);
  const [, letter, sign, octave] = /^([A-G])([#b]?)(\d)$/.exec(String(pitch)) ?? [];
  if (!letter) throw new Error(`"${pitch}" is not a pitch`);
  const semitone = SEMITONES.indexOf(letter) + Number(sign === '#') - Number(sign === 'b') + 12 * Number(octave);
  return rounded(440 * 2 ** ((semitone - 57) / 12));
}

export interface Timing {
  /** The start, in seconds. */
  at?: number;
  gain?: number;
}

/** One word for each `step` seconds: a pitch, a chord ("C4+E4"), "." for a rest, "-" to hold. Bar lines are ignored. */
export function tune(
  instrument: InstrumentName,
  step: number,
  score: string,
  { at = 0, gain = 1 }: Timing = {},
): Note[] {
  const words = score.split(/[\s|]+/).filter(Boolean);
  return words.flatMap((word, index) => {
    if (word === '.' || word === '-') return [];
    let steps = 1;
    while (words[index + steps] === '-') steps++;
    const timing = { at: rounded(at + index * step), length: rounded(steps * step) };
    return word.split('+').map((pitch) => ({ instrument, ...timing, hz: hertz(pitch), gain }));
  });
}

/** One note that glides from one pitch to another. */
export function slide(instrument: InstrumentName, length: number, from: Pitch, to: Pitch, timing: Timing = {}): Note {
  const { at = 0, gain = 1 } = timing;
  return { instrument, at, length, hz: hertz(from), toHz: hertz(to), gain };
}

/** An effect. It lasts until its last note has died away. */
export function sound({ peak = 0.5, echo = 0.2 }: { peak?: number; echo?: number }, ...parts: Notes[]): SoundRecipe {
  const notes = flatten(parts);
  const end = Math.max(...notes.map(({ at, length, instrument }) => at + length + INSTRUMENTS[instrument].release));
  return { seconds: rounded(end + (echo > 0 ? ROOM_TAIL_SECONDS : 0)), notes, echo, peak, loop: false };
}

/** A seamless loop, quiet enough for effects to be heard over it. */
export function music(seconds: number, ...parts: Notes[]): SoundRecipe {
  return { seconds: rounded(seconds), notes: flatten(parts), echo: 0.35, peak: 0.22, loop: true };
}
