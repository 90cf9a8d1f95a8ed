import { type AudioClip, AudioSource, Component } from '@/engine';
import type { AudioSpectrumAnalyser } from './AudioSpectrumAnalyser';
import type { AudioWaveformAnalyser } from './AudioWaveformAnalyser';

/** Plays a clip, and runs two analysers for as long as it lasts. */
export class AudioVisualizationController extends Component {
  /** Without one, that of its own node. */
  audioSource: AudioSource | null = null;
  audioClip: AudioClip | null = null;
  waveformAnalyser: AudioWaveformAnalyser | null = null;
  spectrumAnalyser: AudioSpectrumAnalyser | null = null;

  playWithVisualization(): void {
    const source = this.audioSource ?? this.getComponent(AudioSource);
    if (!source || !this.audioClip) return;
    source.clip = this.audioClip;
    source.play();
    this.waveformAnalyser?.startAnalysis();
    if (this.spectrumAnalyser) this.spectrumAnalyser.enabled = true;
    this.scheduleOnce(this.finish, this.audioClip.duration);
  }

  private finish(): void {
    this.waveformAnalyser?.stopAnalysis();
    if (this.spectrumAnalyser) this.spectrumAnalyser.enabled = false;
  }
}
