/*
 * Checks how a track keeps time by the test clock with and without a device that sounds, and what
 * samples a recipe turns into. Before each `AudioSource` case a fresh source plays for half a
 * second on the silent device; the case then moves the clock or swaps the device. The synthesis
 * cases measure the samples directly.
 */
import { music, sound, tune } from '@assets/sounds/score';
import { beforeEach, describe, expect, it } from 'vitest';
import { assets } from '../assets/assets';
import { Node } from '../Node';
import { testClock } from '../testing/stage';
import { AudioClip } from './AudioClip';
import { AudioSource } from './AudioSource';
import { silence, speaker, type VoiceOptions } from './speaker';
import { SAMPLE_RATE, synthesise } from './synthesise';

describe('AudioSource', () => {
  const clip = AudioClip.fromRecipe(music(2, tune('bell', 1, 'C5')));
  const sounding = new Set<VoiceOptions>();
  let source: AudioSource;

  // The device has to be in place before the event, since a waiting source calls `play` on it at
  // once. Each call brings its own options object, so the set counts equal sounds separately, and
  // stopping one removes just that one.
  function unlock(): void {
    speaker.device = {
      ...silence,
      play(_, options) {
        sounding.add(options);
        return { setVolume() {}, stop: () => sounding.delete(options) };
      },
    };
    speaker.emit('unlocked');
  }

  beforeEach(() => {
    speaker.device = silence;
    sounding.clear();
    source = new Node().addComponent(AudioSource, { clip });
    source.play();
    testClock.advance(500);
  });

  it('pauses, goes on and ends with no device', () => {
    source.pause();
    testClock.advance(9000);
    source.play();
    testClock.advance(1000);
    // 0.5 s before the pause and 1 s after it; the 9 s between do not count.
    expect([source.playing, source.currentTime]).toEqual([true, 1.5]);
    testClock.advance(500);
    expect([source.playing, source.currentTime]).toEqual([false, 0]);
  });

  it('is heard from the first tap on, but never replays a one-shot that came before it', () => {
    source.loop = true;
    source.playOneShot(clip);
    testClock.advance(2000);
    unlock();
    // 0.5 s and 2 s make 2.5 s, which in a looping clip of 2 s is 0.5 s into the second round.
    expect([...sounding]).toEqual([{ offset: 0.5, loop: true, volume: 1 }]);
    source.playOneShot(clip);
    // Well past the 12 ms within which a repeat is dropped.
    testClock.advance(100);
    source.playOneShot(clip);
    expect(sounding.size).toBe(3);
    source.stop();
    expect(sounding.size).toBe(0);
  });

  it('plays a clip once that several ask for in the same moment', () => {
    unlock();
    const playing = sounding.size;
    for (let seat = 0; seat < 3; seat++) source.playOneShot(clip);
    expect(sounding.size).toBe(playing + 1);
  });

  it('stays silent at the first tap when it was stopped before', () => {
    source.stop();
    unlock();
    expect(sounding.size).toBe(0);
  });
});

describe('synthesise', () => {
  it('plays a note at its pitch', () => {
    const second = synthesise(sound({ echo: 0 }, tune('pluck', 1, 'A4'))).subarray(0, SAMPLE_RATE);
    // One upward crossing of zero per cycle; the first sample is compared with 0.
    const rises = second.filter((value, index) => value > 0 && (second[index - 1] ?? 0) <= 0);
    expect(rises.length).toBe(440);
  });

  it('makes of every recipe a sound that is heard, never clips, and ends without a click', async () => {
    const clips = await assets.bundle('resources').loadDir('audios', AudioClip);
    // Without this an empty folder would pass unchecked.
    expect(clips.length).toBeGreaterThan(0);
    for (const { sound: recipe, address } of clips) {
      if (!('notes' in recipe)) continue;
      const samples = synthesise(recipe);
      const loudest = samples.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
      // A loop's last sample must meet its first, any other sound's must meet silence.
      const next = recipe.loop ? (samples[0] ?? 0) : 0;
      expect(loudest, address).toBeGreaterThan(0.05);
      expect(loudest, address).toBeLessThan(1);
      const loudness = Math.sqrt(samples.reduce((sum, value) => sum + value ** 2, 0) / samples.length);
      // Taps and steps, at about 0.08, are to stand out from the music.
      if (recipe.loop) expect(loudness, address).toBeLessThan(0.05);
      expect(Math.abs((samples.at(-1) ?? 0) - next), address).toBeLessThan(0.02);
    }
  });
});
