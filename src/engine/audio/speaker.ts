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

export interface AudioDevice {
  decode(bytes: Uint8Array<ArrayBuffer>): Promise<Recording>;
  /** Null while the device may not sound. */
  play(sound: SoundRecipe | Recording, options: VoiceOptions): Voice | null;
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
};

/** The way out for all sound. It says "unlocked" when the device may sound, as a browser's may after a tap. */
class Speaker extends Emitter<{ unlocked: [] }> {
  device = silence;
}

export const speaker = new Speaker();
