/** The files that a real host would upload: her picture and her greeting. */
import { createRequire } from 'node:module';
import { backdropOf, featuresOf, type Person } from '@assets/art/catalog/people';
import { sound, tune } from '@assets/sounds/score';
import { SAMPLE_RATE, synthesise } from '@/engine/audio/synthesise';
import { Chance } from '../core/Chance';

const PICTURE_SIZE = 280;
const VOICES = ['flute', 'marimba', 'bell', 'pluck'] as const;
/** Any run of these is a tune. */
const PENTATONIC = ['G4', 'A4', 'C5', 'D5', 'E5', 'G5', 'A5', '-'];
const TUNE = { notes: 11, step: 0.26 };
const WAV_HEADER = 44;
const LOUDEST = 0x7fff;

/** Most runs of the server paint nothing, and are spared the loading of these packages. */
const load = createRequire(import.meta.url);

export function pngOf(person: Person): Uint8Array {
  const { createAvatar }: typeof import('@dicebear/core') = load('@dicebear/core');
  const avataaars: typeof import('@dicebear/avataaars') = load('@dicebear/avataaars');
  const { Resvg }: typeof import('@resvg/resvg-js') = load('@resvg/resvg-js');
  const look = { ...featuresOf(person), size: PICTURE_SIZE, backgroundColor: [backdropOf(person).slice(1)] };
  return new Resvg(createAvatar(avataaars, look).toString(), { font: { loadSystemFonts: false } }).render().asPng();
}

/** One channel of 16 bits. */
function wavOf(samples: Float32Array): Uint8Array {
  const file = Buffer.alloc(WAV_HEADER + 2 * samples.length);
  file.write('RIFF', 0);
  file.writeUInt32LE(file.length - 8, 4);
  file.write('WAVEfmt ', 8);
  const format = {
    length: 16,
    pcmMono: 0x1_0001,
    rate: SAMPLE_RATE,
    bytesPerSecond: 2 * SAMPLE_RATE,
    sample: 0x10_0002,
  };
  for (const [index, value] of Object.values(format).entries()) file.writeUInt32LE(value, 16 + 4 * index);
  file.write('data', 36);
  file.writeUInt32LE(file.length - WAV_HEADER, 40);
  for (const [index, sample] of samples.entries())
    file.writeInt16LE(Math.round(sample * LOUDEST), WAV_HEADER + 2 * index);
  return file;
}

/** A short tune that follows from the user id. */
export function greetingOf(userId: string): Uint8Array {
  const chance = new Chance(Number(userId));
  const melody = Array.from({ length: TUNE.notes }, () => chance.pick(PENTATONIC));
  return wavOf(synthesise(sound({}, tune(chance.pick(VOICES), TUNE.step, `E5 ${melody.join(' ')} C5 -`))));
}
