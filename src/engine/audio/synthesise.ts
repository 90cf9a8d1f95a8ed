/*
 * Turns a sound recipe into one channel of samples. Each distinct note becomes a wave of its own,
 * built from sine partials and optional filtered noise that follow one pitch curve, then shaped by
 * attack and release. The waves are mixed into a dry track, delayed copies of that track add the
 * echo, and the sum is scaled to the recipe's peak. A looping recipe wraps its tails round to the
 * start; otherwise they are cut off at the end and faded.
 */
import { seededRandom } from '../random';
import { INSTRUMENTS, type Instrument, type Note, type SoundRecipe } from './recipe';

export const SAMPLE_RATE = 24_000;

const TURN = 2 * Math.PI;
const VIBRATO_HZ = 5.5;
/** Reflections: their delay in seconds and their loudness. No delay is a multiple of another. */
const ROOM = [
  [0.043, 0.5],
  [0.079, 0.4],
  [0.131, 0.32],
  [0.197, 0.22],
  [0.283, 0.14],
] as const;
const FADE_OUT_SECONDS = 0.03;

export type Samples = Float32Array<ArrayBuffer>;

const samplesIn = (seconds: number) => Math.round(seconds * SAMPLE_RATE);
/**
 * Multiplying by this once a sample leaves 1/e, about 37%, of the level after `seconds`.
 */
const decayPerSample = (seconds: number) => Math.exp(-1 / (seconds * SAMPLE_RATE));

/** The pitch at each sample, in radians a sample. */
function pitchCurve({ hz, toHz = hz, length }: Note, vibrato: number, count: number): Samples {
  const curve = new Float32Array(count).fill((TURN * hz) / SAMPLE_RATE);
  if (toHz === hz && vibrato === 0) return curve;
  return curve.map((pitch, index) => {
    const time = index / SAMPLE_RATE;
    // The glide is even in musical steps: from 220 to 440 Hz it passes 311 Hz halfway. After
    // `length` the pitch holds through the release.
    return pitch * (toHz / hz) ** Math.min(time / length, 1) * (1 + vibrato * Math.sin(TURN * VIBRATO_HZ * time));
  });
}

function addPartial(wave: Samples, pitches: Samples, [ratio, gain, decay]: Instrument['partials'][number]): void {
  const fall = decayPerSample(decay);
  let phase = 0;
  for (let index = 0, level = gain; index < wave.length && level > 1e-4; index++, level *= fall) {
    const step = (pitches[index] ?? 0) * ratio;
    phase += step;
    // Anything above half the sample rate would fold back as a false note.
    if (step < Math.PI) wave[index] = (wave[index] ?? 0) + Math.sin(phase) * level;
  }
}

/** White noise through a two-pole band-pass that follows the pitch. */
function addNoise(wave: Samples, pitches: Samples, [gain, decay, narrowness]: NonNullable<Instrument['noise']>): void {
  const random = seededRandom(wave.length);
  const fall = decayPerSample(decay);
  let [last, beforeLast] = [0, 0];
  for (let index = 0, level = gain; index < wave.length; index++, level *= fall) {
    const pitch = Math.min(pitches[index] ?? 0, 0.9 * Math.PI);
    const radius = Math.exp(-pitch / (2 * narrowness));
    // A narrower band has a radius nearer 1 and rings louder, so the last factor shrinks the input
    // to match.
    const hiss = (random() * 2 - 1) * Math.sin(pitch) * Math.sqrt(1 - radius * radius);
    const next = hiss + 2 * radius * Math.cos(pitch) * last - radius * radius * beforeLast;
    beforeLast = last;
    last = next;
    wave[index] = (wave[index] ?? 0) + next * level;
  }
}

function waveOf(note: Note): Samples {
  const { partials, noise, attack, release, vibrato = 0 }: Instrument = INSTRUMENTS[note.instrument];
  const wave = new Float32Array(samplesIn(note.length + release));
  const pitches = pitchCurve(note, vibrato, wave.length);
  for (const partial of partials) addPartial(wave, pitches, partial);
  if (noise) addNoise(wave, pitches, noise);
  const [rise, fall] = [samplesIn(attack), samplesIn(release)];
  return wave.map((value, index) => value * Math.min(index / rise, 1) * Math.min((wave.length - index) / fall, 1) ** 2);
}

function mixInto(mix: Samples, wave: Samples, start: number, gain: number, wrap: boolean): void {
  // Without wrapping, a wave that starts past the end gives a negative count and adds nothing.
  const count = wrap ? wave.length : Math.min(wave.length, mix.length - start);
  for (let index = 0; index < count; index++) {
    const place = (start + index) % mix.length;
    mix[place] = (mix[place] ?? 0) + (wave[index] ?? 0) * gain;
  }
}

/** The recipe's samples, in one channel. */
export function synthesise({ seconds, notes, echo, peak, loop }: SoundRecipe): Samples {
  const dry = new Float32Array(Math.max(samplesIn(seconds), 1));
  // Music says the same few notes over and over.
  const waves = new Map<string, Samples>();
  for (const note of notes) {
    // Start and gain stay out of the key because they are applied while mixing, so repeats can
    // share a wave.
    const key = [note.instrument, note.hz, note.toHz, note.length].join();
    const wave = waves.get(key) ?? waveOf(note);
    waves.set(key, wave);
    mixInto(dry, wave, samplesIn(note.at), note.gain, loop);
  }

  // The echo reads the untouched dry track, so reflections are not themselves reflected.
  const mix = dry.slice();
  if (echo > 0) for (const [delay, gain] of ROOM) mixInto(mix, dry, samplesIn(delay), gain * echo, loop);

  // The floor of 1e-6 keeps a silent recipe from dividing by zero.
  const level = peak / mix.reduce((loudest, value) => Math.max(loudest, Math.abs(value)), 1e-6);
  // For a loop, a fade of 1 leaves even the last sample whole; otherwise the last 720 samples ramp
  // down.
  const fade = loop ? 1 : samplesIn(FADE_OUT_SECONDS);
  return mix.map((value, index) => value * level * Math.min((mix.length - index) / fade, 1));
}
