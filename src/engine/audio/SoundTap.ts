import type { AudioSource } from './AudioSource';
import { type Analyser, type AnalyserOptions, speaker, type Voice } from './speaker';

/** Listens to whatever track a source is playing, through its pauses and changes of clip. */
export class SoundTap {
  private readonly bytes: Uint8Array<ArrayBuffer>;
  private attached: { voice: Voice | null; analyser: Analyser } | null = null;

  constructor(
    private readonly source: AudioSource,
    private readonly options: AnalyserOptions,
  ) {
    this.bytes = new Uint8Array(options.size / 2);
  }

  /** Both readings share one buffer, which the next overwrites. */
  wave(): Uint8Array {
    this.analyser.readWave(this.bytes);
    return this.bytes;
  }

  frequencies(): Uint8Array {
    this.analyser.readFrequencies(this.bytes);
    return this.bytes;
  }

  /** Another reading opens it again. */
  close(): void {
    this.attached?.analyser.close();
    this.attached = null;
  }

  private get analyser(): Analyser {
    const voice = this.source.heardVoice;
    if (this.attached?.voice !== voice) this.close();
    this.attached ??= { voice, analyser: speaker.device.analyse(voice, this.options) };
    return this.attached.analyser;
  }
}
