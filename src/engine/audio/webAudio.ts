import { clock } from '../clock';
import { guard } from '../report';
import type { SoundRecipe } from './recipe';
import {
  type Analyser,
  type AnalyserOptions,
  type AudioDevice,
  type Recording,
  silence,
  speaker,
  type Voice,
  type VoiceOptions,
} from './speaker';
import { SAMPLE_RATE, type Samples, synthesise } from './synthesise';

/** What browsers accept as the player's leave to make sound. */
const GESTURES = ['pointerup', 'touchend', 'keydown'];
/** A voice that stops dead clicks. */
const FADE_SECONDS = 0.015;
/** A context that takes longer than this to wake has no speaker, or has lost it to a call. */
const WAKING_MS = 1500;

/** A second of sound takes 2 to 20 ms to make, so any recipe longer than a click would hold up the frame. */
const QUICK_SECONDS = 0.5;

/** One thread is kept for the next sound, which then need not wait for one to start. */
let idleWorker: Worker | undefined;

async function synthesiseAside(recipe: SoundRecipe): Promise<Samples> {
  const worker = idleWorker ?? new Worker(new URL('./synthesisWorker.ts', import.meta.url), { type: 'module' });
  idleWorker = undefined;
  try {
    const samples = await new Promise<Samples>((resolve, reject) => {
      worker.onmessage = ({ data }) => resolve(data);
      worker.onerror = reject;
      worker.postMessage(recipe);
    });
    idleWorker ??= worker;
    return samples;
  } finally {
    if (idleWorker !== worker) worker.terminate();
  }
}

async function render(recipe: SoundRecipe): Promise<AudioBuffer> {
  const here = () => synthesise(recipe);
  const samples = recipe.seconds > QUICK_SECONDS ? await synthesiseAside(recipe).catch(here) : here();
  const buffer = new AudioBuffer({ length: samples.length, sampleRate: SAMPLE_RATE });
  buffer.copyToChannel(samples, 0);
  return buffer;
}

interface Output {
  context: AudioContext;
  limiter: AudioNode;
}

class WebAudio implements AudioDevice {
  private output: Output | null = null;
  /** A suspended context saves up what it is given, and would play it all at once when it wakes. */
  private awake = false;
  /** The last try to wake the context came to nothing. */
  private stuck = false;
  private readonly buffers = new WeakMap<SoundRecipe, Promise<AudioBuffer>>();
  private readonly sources = new WeakMap<Voice, AudioNode>();

  /** Also wakes a context that a call or the lock screen has suspended. */
  unlock(): void {
    this.output ??= this.connect();
    const { context } = this.output;
    if (context.state !== 'running') context.resume().catch(console.warn);
    if (this.awake || this.stuck) return;
    // The sound of the tap itself may wait until the context is up.
    this.setAwake(true);
    clock.setTimeout(() => {
      this.stuck = context.state !== 'running';
      this.setAwake(!this.stuck);
    }, WAKING_MS);
  }

  decode(bytes: Uint8Array<ArrayBuffer>): Promise<Recording> {
    return new OfflineAudioContext(1, 1, 44_100).decodeAudioData(bytes.slice().buffer);
  }

  play(sound: SoundRecipe | Recording, { offset, loop, volume }: VoiceOptions): Voice | null {
    if (!this.output || !this.awake) return null;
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
      source.onended = () => {
        source.onended = null;
        level.disconnect();
      };
      source.start(0, offset);
    });
    const voice = {
      setVolume,
      stop() {
        stopped = true;
        setVolume(0);
        if (source.buffer) source.stop(context.currentTime + 5 * FADE_SECONDS);
      },
    };
    this.sources.set(voice, source);
    return voice;
  }

  analyse(voice: Voice | null, options: AnalyserOptions): Analyser {
    const source = voice && this.sources.get(voice);
    if (!source) return silence.analyse(null, options);
    const node = new AnalyserNode(source.context, { fftSize: options.size, smoothingTimeConstant: options.smoothing });
    source.connect(node);
    return {
      readWave: (bytes) => node.getByteTimeDomainData(bytes),
      readFrequencies: (bytes) => node.getByteFrequencyData(bytes),
      close: () => source.disconnect(node),
    };
  }

  private connect(): Output {
    const context = new AudioContext();
    const limiter = new DynamicsCompressorNode(context, { threshold: -6, knee: 6, ratio: 12 });
    limiter.connect(context.destination);
    context.onstatechange = () => {
      this.stuck = false;
      this.setAwake(context.state === 'running');
    };
    return { context, limiter };
  }

  private setAwake(awake: boolean): void {
    const wakes = awake && !this.awake;
    this.awake = awake;
    if (wakes) speaker.emit('unlocked');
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
