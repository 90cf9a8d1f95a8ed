import { guard } from '../report';
import type { SoundRecipe } from './recipe';
import { type AudioDevice, type Recording, speaker, type Voice, type VoiceOptions } from './speaker';
import { SAMPLE_RATE, type Samples, synthesise } from './synthesise';

/** What browsers accept as the player's leave to make sound. */
const GESTURES = ['pointerup', 'touchend', 'keydown'];
/** A voice that stops dead clicks. */
const FADE_SECONDS = 0.015;

/** A recipe longer than this would hold up the frame. */
const QUICK_SECONDS = 3;

function synthesiseAside(recipe: SoundRecipe): Promise<Samples> {
  const worker = new Worker(new URL('./synthesisWorker.ts', import.meta.url), { type: 'module' });
  worker.postMessage(recipe);
  return new Promise<Samples>((resolve, reject) => {
    worker.onmessage = ({ data }) => resolve(data);
    worker.onerror = reject;
  }).finally(() => worker.terminate());
}

async function render(recipe: SoundRecipe): Promise<AudioBuffer> {
  const here = () => synthesise(recipe);
  const samples = recipe.seconds > QUICK_SECONDS ? await synthesiseAside(recipe).catch(here) : here();
  const buffer = new AudioBuffer({ length: samples.length, sampleRate: SAMPLE_RATE });
  buffer.copyToChannel(samples, 0);
  return buffer;
}

class WebAudio implements AudioDevice {
  private output: { context: AudioContext; limiter: AudioNode } | null = null;
  private readonly buffers = new WeakMap<SoundRecipe, Promise<AudioBuffer>>();

  /** Also wakes a context that a call or the lock screen has suspended. */
  unlock(): void {
    if (this.output) {
      if (this.output.context.state !== 'running') this.output.context.resume().catch(console.warn);
      return;
    }
    const context = new AudioContext();
    const limiter = new DynamicsCompressorNode(context, { threshold: -6, knee: 6, ratio: 12 });
    limiter.connect(context.destination);
    this.output = { context, limiter };
    speaker.emit('unlocked');
  }

  decode(bytes: Uint8Array<ArrayBuffer>): Promise<Recording> {
    return new OfflineAudioContext(1, 1, 44_100).decodeAudioData(bytes.slice().buffer);
  }

  play(sound: SoundRecipe | Recording, { offset, loop, volume }: VoiceOptions): Voice | null {
    if (!this.output) return null;
    const { context, limiter } = this.output;
    const source = new AudioBufferSourceNode(context, { loop });
    const level = new GainNode(context, { gain: volume });
    const setVolume = (target: number) => void level.gain.setTargetAtTime(target, context.currentTime, FADE_SECONDS);
    let stopped = false;
    guard(async () => {
      const buffer = await this.bufferOf(sound);
      if (stopped || !buffer) return;
      source.buffer = buffer;
      source.connect(level).connect(limiter);
      source.onended = () => level.disconnect();
      source.start(0, offset);
    });
    return {
      setVolume,
      stop() {
        stopped = true;
        setVolume(0);
        if (source.buffer) source.stop(context.currentTime + 5 * FADE_SECONDS);
      },
    };
  }

  private async bufferOf(sound: SoundRecipe | Recording): Promise<AudioBuffer | null> {
    if (!('notes' in sound)) return sound instanceof AudioBuffer ? sound : null;
    const buffer = this.buffers.get(sound) ?? render(sound);
    this.buffers.set(sound, buffer);
    return buffer;
  }
}

/** Gives the game the browser's speaker, from the player's first tap on. */
export function installWebAudio(): void {
  if (typeof AudioContext === 'undefined') return;
  const device = new WebAudio();
  speaker.device = device;
  for (const gesture of GESTURES) window.addEventListener(gesture, () => device.unlock(), { capture: true });
}
