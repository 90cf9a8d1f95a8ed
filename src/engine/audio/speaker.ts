import { Emitter } from '../Emitter';
import type { SoundRecipe } from './recipe';

/** A sound file as the device has decoded it. */
export interface Recording {
  readonly duration: number;
}

export interface Voice {
  setVolume(volume: number): void;
  stop(): void;
}

export interface VoiceOptions {
  /** Seconds into the sound. */
  offset: number;
  loop: boolean;
  volume: number;
}

export interface AnalyserOptions {
  /** The samples of one transform, a power of two. Each reading has half as many bytes. */
  size: number;
  /** How much of the last reading of frequencies stays in the next, 0 to 1. */
  smoothing: number;
}

/** Listens to one voice. Each reading fills the bytes that it is given. */
export interface Analyser {
  /** The wave, around `WAVE_CENTRE`. */
  readWave(bytes: Uint8Array<ArrayBuffer>): void;
  /** The strength of each band from the lowest up, 0 to 255. */
  readFrequencies(bytes: Uint8Array<ArrayBuffer>): void;
  close(): void;
}

export const WAVE_CENTRE = 128;

export interface AudioDevice {
  decode(bytes: Uint8Array<ArrayBuffer>): Promise<Recording>;
  /** Null while the device may not sound. */
  play(sound: SoundRecipe | Recording, options: VoiceOptions): Voice | null;
  /** Without a voice there is nothing to hear. */
  analyse(voice: Voice | null, options: AnalyserOptions): Analyser;
}

const WAV = { bytesPerSecondAt: 28, headerLength: 44 };
/** 128 kbit/s, by which the length of a compressed file is judged. */
const USUAL_BYTES_PER_SECOND = 16_000;

/** Where there is no audio. Sounds still take their time. */
export const silence: AudioDevice = {
  async decode(bytes) {
    const isWav = bytes.length >= WAV.headerLength && new TextDecoder().decode(bytes.subarray(8, 12)) === 'WAVE';
    if (!isWav) return { duration: bytes.length / USUAL_BYTES_PER_SECOND };
    const bytesPerSecond = new DataView(bytes.buffer, bytes.byteOffset).getUint32(WAV.bytesPerSecondAt, true);
    return { duration: (bytes.length - WAV.headerLength) / bytesPerSecond };
  },
  play: () => null,
  analyse: () => ({
    readWave: (bytes) => void bytes.fill(WAVE_CENTRE),
    readFrequencies: (bytes) => void bytes.fill(0),
    close() {},
  }),
};

/** The way out for all sound. It says "unlocked" when the device may sound, as a browser's may after a tap. */
class Speaker extends Emitter<{ unlocked: [] }> {
  device = silence;
}

export const speaker = new Speaker();
