/*
 * Lays out seven strips, each with its own picture of the hall's tune, and sets them going
 * together from one play function, called at once and again on each click. The controller, the
 * hybrid and the swell share the stage's audio source, while the fetched file gets its own. The
 * first two strips run on time alone.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { AudioClip, AudioSource, assets, instantiate, type Node, Sprite } from '@/engine';
import { SAMPLE_RATE, synthesise } from '@/engine/audio/synthesise';
import { button, label, plate, TONES, type Tone, well } from '@/ui/kit';
import { AudioSpectrumAnalyser } from './AudioSpectrumAnalyser';
import { AudioVisualizationController } from './AudioVisualizationController';
import { AudioWaveController } from './AudioWaveController';
import { AudioWaveformAnalyser } from './AudioWaveformAnalyser';
import { HybridAudioAnalyser } from './HybridAudioAnalyser';
import { NativeAudioAnalyser } from './NativeAudioAnalyser';
import { RealAudioWaveform } from './RealAudioWaveform';
import { SoundVisualizer } from './SoundVisualizer';

const BARS = 16;
/**
 * The two fills run this long, whatever the length of the clip.
 */
const SECONDS = 5;
/** A full scale at which the hall's soft music fills a strip. */
const QUIET_TUNE = 300;

/** The clip as the address of a file of 8-bit samples. */
function fileOf({ sound }: AudioClip): string {
  // Unsigned 8-bit samples have their silence at 128, so -1, 0 and 1 become 1, 128 and 255. A clip
  // without notes gives a file with no samples.
  const samples = Uint8Array.from('notes' in sound ? synthesise(sound) : [], (sample) => 128 + 127 * sample);
  const words = (...values: number[]) => new Uint32Array(values);
  // Each word packs two 16-bit header fields, the low half first: PCM with one channel, then one
  // byte a frame with 8 bits a sample.
  const [monoPcm, oneByte] = [0x0001_0001, 0x0008_0001];
  // The rate stands twice because at one byte a frame the bytes a second equal the samples a
  // second.
  const format = words(16, monoPcm, SAMPLE_RATE, SAMPLE_RATE, oneByte);
  // The first size counts what follows it: 4 bytes of WAVE, 24 of format chunk and 8 of data
  // header make 36, plus the samples.
  const parts = ['RIFF', words(36 + samples.length), 'WAVEfmt ', format, 'data', words(samples.length), samples];
  return URL.createObjectURL(new Blob(parts, { type: 'audio/wav' }));
}

function strip(stage: Stage, name: string, place: number): Node {
  const caption = label('Name', { string: name, x: -300, y: 52, size: 22, align: 'left' });
  return stage.show(well(name, { y: 540 - place * 152, w: 640, h: 140 }, caption));
}

/** The bars are `h` high until they are scaled. */
function barsIn(holder: Node, tone: Tone, h = 1): Node[] {
  return Array.from({ length: BARS }, (_, index) => {
    // Sixteen bars at steps of 38 have their centres from -285 to 285. With the anchor at the
    // bottom they grow upward only.
    const place = { x: (index - (BARS - 1) / 2) * 38, y: -60, w: 28, h, anchor_y: 0 };
    const bar = instantiate(plate('Bar', { ...place, radius: 0, color: TONES[tone].light }));
    holder.addChild(bar);
    return bar;
  });
}

function waveIn(holder: Node): AudioWaveController {
  const bar = instantiate(plate('Wave', { y: -20, w: 600, h: 56, radius: 0, color: TONES.pink.light }));
  holder.addChild(bar);
  const uiSpr = Object.assign(bar.getOrAddComponent(Sprite), { fill: 'horizontal' });
  return holder.addComponent(AudioWaveController, { uiSpr, waveFrequency: 2 });
}

/** Every kind of bar, over one tune. A browser makes no sound before its first tap, so there is a button. */
async function analysers(stage: Stage): Promise<void> {
  const audioClip = await assets.bundle('resources').load('audios/bg_music_hall', AudioClip);
  const names = ['Fill', 'Swing', 'Spectrum', 'Waveform', 'Hybrid', 'Native', 'Real'];
  const [fill, swing, spectrum, waveform, hybrid, native, real] = names.map((name, place) => strip(stage, name, place));
  // Seven names give seven strips, so this only narrows the types.
  if (!fill || !swing || !spectrum || !waveform || !hybrid || !native || !real) return;

  const audioSource = stage.node.addComponent(AudioSource, { clip: audioClip });
  const common = { audioSource, maxBarHeight: 90 };
  stage.node.addComponent(SoundVisualizer);
  const controller = stage.node.addComponent(AudioVisualizationController, {
    audioClip,
    spectrumAnalyser: spectrum.addComponent(AudioSpectrumAnalyser, {
      ...common,
      frequencyBars: barsIn(spectrum, 'blue'),
    }),
    waveformAnalyser: waveform.addComponent(AudioWaveformAnalyser, {
      ...common,
      maxBarHeight: QUIET_TUNE,
      waveBars: barsIn(waveform, 'green'),
    }),
  });
  const [even, swinging] = [waveIn(fill), waveIn(swing)];
  const heights = hybrid.addComponent(HybridAudioAnalyser, { ...common, waveBars: barsIn(hybrid, 'yellow') });
  // A scale of 5 on bars 18 high makes 90, the full height of the spectrum's bars, which are 1
  // high and scale to 90.
  const swell = native.addComponent(NativeAudioAnalyser, { audioSource, audioClip, maxBarHeight: 5 });
  swell.waveBars = barsIn(native, 'orange', 18);
  // Given no source, it adds one to its own node when the first file is ready.
  const fetched = real.addComponent(RealAudioWaveform, {
    maxBarHeight: QUIET_TUNE,
    waveBars: barsIn(real, 'red'),
    audioClipUrl: fileOf(audioClip),
  });

  function play(): void {
    even.playAudioWave2(SECONDS);
    swinging.playAudioWave(SECONDS);
    controller.playWithVisualization();
    heights.startAnalysis();
    swell.startAudioAnalysis();
    void fetched.playAudioWithAnalysis();
  }
  stage.show(button('playBtn', { glyph: 'play', y: -540 })).on('click', play);
  play();
}

export default { analysers } satisfies Stories;
