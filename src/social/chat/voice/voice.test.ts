/*
 * Drives the components step by step against a fake sound device with fixed readings, so that the
 * expected heights can be worked out by hand. Before each test the scene is cleared, and a new
 * source and two bars are put in the shared variables. Heights are rounded to tenths, because bars
 * approach their targets without quite landing on them. The count of open analysers shows whether
 * the device has been let go.
 */
import { music, tune } from '@assets/sounds/score';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import {
  AudioClip,
  AudioSource,
  assetFiles,
  type Component,
  type ComponentClass,
  director,
  Node,
  Sprite,
  silence,
  speaker,
} from '@/engine';
import { clearScene, run, step } from '@/engine/testing/stage';
import { AudioSpectrumAnalyser } from './AudioSpectrumAnalyser';
import { AudioVisualizationController } from './AudioVisualizationController';
import { AudioWaveController, WaveType } from './AudioWaveController';
import { AudioWaveformAnalyser } from './AudioWaveformAnalyser';
import { HybridAudioAnalyser } from './HybridAudioAnalyser';
import { NativeAudioAnalyser } from './NativeAudioAnalyser';
import { RealAudioWaveform } from './RealAudioWaveform';

const audioClip = AudioClip.fromRecipe(music(3, tune('bell', 1, 'C5')));
let audioSource: AudioSource;
let waveBars: Node[];
let openAnalysers: number;

/**
 * `NoInfer` makes the class alone decide the type, so the settings are checked against it.
 */
function add<C extends Component>(type: ComponentClass<C>, settings?: Partial<NoInfer<C>>): C {
  const node = new Node();
  director.scene.addChild(node);
  return node.addComponent(type, settings);
}

const rounded = (values: number[]) => values.map((value) => Math.round(value * 10) / 10);
const scales = (bars = waveBars) => rounded(bars.map(({ scale_y }) => scale_y));

/** The device hears a wave that swings half way up in its first half and fully down in its second, and one low band. */
beforeEach(() => {
  clearScene();
  openAnalysers = 0;
  speaker.device = {
    ...silence,
    play: () => ({ setVolume() {}, stop() {} }),
    analyse(voice, options) {
      if (!voice) return silence.analyse(voice, options);
      openAnalysers++;
      return {
        // Around a centre of 128, 192 is a swing of 0.5 and 0 is a swing of 1.
        readWave: (bytes) => void bytes.fill(192).fill(0, bytes.length / 2),
        readFrequencies: (bytes) => void bytes.fill(0).fill(255, 0, 1),
        close: () => openAnalysers--,
      };
    },
  };
  onTestFinished(() => {
    speaker.device = silence;
  });
  audioSource = add(AudioSource);
  waveBars = [new Node(), new Node()];
});

test('a voice button fills over its time, starts again when asked again, and ends empty', () => {
  const uiSpr = add(Sprite);
  const wave = add(AudioWaveController, { uiSpr });
  wave.playAudioWave2(5);
  step(2);
  wave.playAudioWave2(5);
  step(2.5);
  // The second call set the elapsed time back to 0, so this is 2.5 / 5. Without the restart it
  // would be 4.5 / 5.
  expect(uiSpr.fillRange).toBeCloseTo(0.5, 1);
  step(2.6);
  expect(uiSpr.fillRange).toBe(0);
});

test('the oscillating wave swings between its widths, in four shapes', () => {
  const uiSpr = add(Sprite);
  const wave = add(AudioWaveController, { uiSpr, waveType: WaveType.Square });
  wave.playAudioWave(1);
  const fills = Array.from({ length: 20 }, () => {
    step();
    return uiSpr.fillRange;
  });
  // The square wave knows only its extremes: 200 / 200 and 50 / 200.
  expect(new Set(fills)).toEqual(new Set([1, 0.25]));
  // At 10 cycles a second, 1/80 of a second is an eighth of a cycle. The sawtooth gives 2 * 0.125
  // = 0.25, and the triangle 2 * 0.25 - 1 = -0.5. The unknown type 9 falls back to the sine.
  const anEighthIn = [0, 1, 2, 3, 9].map((waveType) => Object.assign(wave, { waveType }).calculateWaveValue(1 / 80));
  expect(anEighthIn.map((value) => value.toFixed(2))).toEqual(['0.71', '1.00', '-0.50', '0.25', '0.71']);
});

test('the controller runs both analysers for the length of its clip, and lets go of the device', () => {
  const frequencyBars = [new Node(), new Node()];
  const waveformAnalyser = add(AudioWaveformAnalyser, { audioSource, waveBars });
  // At the default interval of 0.1, some 25 updates of a fifth each would leave the first bar
  // about 0.8 short of 200.
  const spectrumAnalyser = add(AudioSpectrumAnalyser, { audioSource, frequencyBars, updateInterval: 0 });
  step(1);
  expect(scales()).toEqual([0.1, 0.1]);
  add(AudioVisualizationController, {
    audioSource,
    audioClip,
    waveformAnalyser,
    spectrumAnalyser,
  }).playWithVisualization();
  step(2.5);
  // The waveform's halves give 0.5 and 1 of 100. In the spectrum the first bar reads the lowest
  // band, 255, for the full 200, and the second reads the last band, 0, and rests.
  expect([scales(), scales(frequencyBars)]).toEqual([
    [50, 100],
    [200, 0.1],
  ]);
  // Half the samples at 0.5 and half at 1 give the root of 0.625, about 0.79.
  expect(rounded([waveformAnalyser.getPeakValue(), waveformAnalyser.getRMSValue()])).toEqual([1, 0.8]);
  step(0.6);
  expect([scales(), spectrumAnalyser.enabled, openAnalysers]).toEqual([[0.1, 0.1], false, 0]);
});

// The wave's swings of 0.5 and 1 are tripled before they are scaled to 100, so the bars may pass
// the maximum. The bands have no such gain.
test.each([
  [false, [150, 300]],
  [true, [100, 0.1]],
])('the hybrid waits for its clip, and with frequencies %s sets the heights %j', (useFrequencyData, heights) => {
  const hybrid = add(HybridAudioAnalyser, { audioSource, waveBars, useFrequencyData });
  hybrid.startAnalysis();
  step(0.5);
  expect(hybrid.isAnalysing).toBe(false);
  // The hybrid looks again every 0.1 seconds, so it finds this clip without another call.
  audioSource.clip = audioClip;
  step(1);
  expect(rounded(waveBars.map(({ h }) => h))).toEqual(heights);
  hybrid.stopAnalysis();
  expect(waveBars.map(({ h }) => h)).toEqual([0.1, 0.1]);
});

test('the swell moves a bar three tenths of the way to at most 5 at each update', () => {
  // With so large a maximum practically any point of the swell meets the cap of 5, whatever the
  // clock says. From a scale of 1 the first update gives 1 + 0.3 * 4 = 2.2.
  const swell = add(NativeAudioAnalyser, { audioSource, audioClip, waveBars, maxBarHeight: 1e12, updateInterval: 0 });
  swell.startAudioAnalysis();
  step();
  expect([scales(), audioSource.playing]).toEqual([[2.2, 2.2], true]);
  swell.stopAudioAnalysis();
  expect([scales(), audioSource.playing]).toEqual([[0.1, 0.1], false]);
});

test('a fetched file is shown until it ends; one that fails, or comes after a stop, is not played', async () => {
  const twoSeconds = new Uint8Array(32_000);
  vi.spyOn(assetFiles, 'bytes').mockRejectedValueOnce(new Error('404')).mockResolvedValue(twoSeconds);
  const real = add(RealAudioWaveform, { waveBars, audioClipUrl: 'https://example.test/tune.mp3' });
  await real.playAudioWithAnalysis();
  // Not awaited yet, so that the stop comes while the file is still on its way.
  const overtaken = real.playAudioWithAnalysis();
  real.stopAudio();
  await overtaken;
  expect(real.isPlaying).toBe(false);

  await real.playAudioWithAnalysis();
  await run(1.9);
  expect(scales()).toEqual([50, 100]);
  await run(0.2);
  // The clip's own timer has stopped it between 1.9 and 2.1 seconds.
  expect([scales(), real.isPlaying, openAnalysers]).toEqual([[0.1, 0.1], false, 0]);
});
