/*
 * Checks when music and effects may sound: during a load, after a pause, after a failed load and
 * after a return from the background. Most tests drive veltro.audio, let pending loads or game
 * time go on with settle, run or step, and then ask which track is sounding. The last group puts
 * the separate AudioMgr through a similar pause and return, and checks that its volume is stored.
 * Services are renewed before each test, so settings saved by one test do not decide the next.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { AudioClip, assets, director } from '@/engine';
import { run, settle, step, takeFaults, testClock } from '@/engine/testing/stage';
import { AudioMgr } from '../frame/AudioMgr';
import { freshServices } from '../testing/services';
import { veltro } from '../veltro';

const HALL = 'audios/bg_music_hall';
const MATCH = 'audios/bg_music';
const BUTTON = 'audios/hall/button';

const clipAt = (path: string) => assets.bundle('resources').load(path, AudioClip);
/**
 * A track that is loaded but held or stopped reads as undefined, because the address counts only
 * while the source plays.
 */
const sounding = () => (veltro.audio.music.playing ? veltro.audio.music.clip?.address : undefined);

beforeEach(freshServices);

test.each<[string, () => void, string | undefined]>([
  ['a stop', () => veltro.audio.stopMusic(), undefined],
  ['the switch', () => Object.assign(veltro.audio, { switchMusic: false }), undefined],
  ['a pause', () => veltro.audio.pauseAll(), undefined],
  ['a newer request', () => veltro.audio.playMusicLoop(MATCH), MATCH],
])('a track that is still loading gives way to %s', async (_, interrupt, track) => {
  await clipAt(MATCH);
  // The clip arrives in a promise callback, so the interruption below always comes first. A stop,
  // the switch and a newer request raise the request count, and HALL's load then finds that its
  // number is out of date. A pause leaves the number alone but keeps the loaded clip from
  // starting.
  veltro.audio.playMusicLoop(HALL);
  interrupt();
  await settle();
  expect(sounding()).toBe(track);
});

test('a sounding track is not replaced; a paused one is, and the new one is never a released clip', async () => {
  const { audio } = veltro;
  const loaded = vi.fn();
  audio.playMusicLoop(HALL);
  await run(0.5);
  // Refused outright, since the manager ignores requests while a track plays.
  audio.playMusicLoop(MATCH);
  await settle();
  expect(sounding()).toBe(HALL);

  // The first round replaces HALL with another path, which releases HALL. The second asks for the
  // path already held, where a release would take away the clip about to play.
  for (const track of [MATCH, MATCH]) {
    audio.pauseAll();
    audio.playMusic(track, loaded);
    await run();
    expect(sounding()).toBe(track);
    expect(veltro.res.get(track)).toBe(audio.music.clip);
  }
  expect(loaded).toHaveBeenCalledTimes(2);
  expect(veltro.res.get(HALL)).toBeNull();
});

test('a track that the line has lost sounds once it has come', async () => {
  const loaded = vi.fn();
  // Only the first load fails; later ones go through to the real bundle.
  vi.spyOn(assets.bundle('resources'), 'load').mockRejectedValueOnce(new Error('lost'));
  veltro.audio.playMusic(HALL, loaded);
  await run(0.5);
  // The callback has already run at the failure, with one fault reported and nothing sounding. It
  // must not run again when the track finally comes.
  expect([takeFaults().length, sounding(), loaded.mock.calls.length]).toEqual([1, undefined, 1]);
  await run(1);
  expect([sounding(), loaded.mock.calls.length]).toEqual([HALL, 1]);
});

test('a track asked for in the background waits for the return', async () => {
  // The load copies the director's paused state, so the clip is held when it arrives. Resuming the
  // director does not lift that hold; only resumeAll does.
  director.pause();
  veltro.audio.playMusicLoop(HALL);
  await settle();
  director.resume();
  expect(sounding()).toBeUndefined();
  veltro.audio.resumeAll();
  expect(sounding()).toBe(HALL);
});

test('a paused track goes on from where it stopped, ends once, and is not brought back', async () => {
  const { audio } = veltro;
  const ended = vi.fn();
  audio.setMusicComplete(ended);
  audio.playMusic(HALL);
  await run(1);
  audio.pauseAll();
  // Time that passes during the pause must not move the track, which stays at 1 second.
  step(10);
  audio.resumeAll();
  expect(audio.music.currentTime).toBeCloseTo(1);

  // One second has been played already, so a whole duration more surely passes the end. The pause
  // and resume that follow must neither report the end again nor restart the track.
  step(audio.music.duration);
  audio.pauseAll();
  audio.resumeAll();
  expect([ended.mock.calls.length, sounding()]).toEqual([1, undefined]);
});

test('the effect switch, once saved, silences all but the sounds that always play', async () => {
  veltro.audio.switchEffect = false;
  veltro.audio.save();
  // Flipped back in memory only, so that the silence below can come from nothing but the stored
  // value.
  veltro.audio.switchEffect = true;
  veltro.audio.load();
  const played = vi.spyOn(veltro.audio.effect, 'playOneShot');
  veltro.audio.playEffect(BUTTON);
  veltro.audio.playEffectAlways(BUTTON);
  await settle();
  expect(played).toHaveBeenCalledOnce();
});

describe("the Frame layer's audio", () => {
  test('a return from the background resumes only what was sounding', async () => {
    const [music, button] = await Promise.all([clipAt(HALL), clipAt(BUTTON)]);
    const manager = new AudioMgr();
    // Counts the nodes under AudioRoot that have at least one playing component.
    const playing = () =>
      director.scene
        .child('AudioRoot')
        ?.children.filter((node) => node.components.some((source) => Reflect.get(source, 'playing'))).length;
    const ended = vi.fn();
    manager.initConfig({ music: new Map([['hall', music]]), effect: new Map([['tap', button]]) });
    manager.playMusic('hall', true);
    manager.stopMusic();
    manager.playEffect('tap');
    manager.playEffect('tap', false, ended);
    manager.playEffect('tap', true);
    // Long enough for both single taps to end, so only the looping one is left to pause and
    // resume. The stopped music must stay silent as well.
    step(button.duration + 0.1);
    manager.pauseAll();
    expect(playing()).toBe(0);
    testClock.advance(5000);
    manager.resumeAll();
    expect([playing(), ended.mock.calls.length, manager.playEffect('none')]).toEqual([1, 1, -1]);
  });

  test('a volume of 0 is remembered', () => {
    // Zero is a real setting: a fallback that tests for truthiness would turn it back into the
    // default.
    new AudioMgr().setMusicVolume(0);
    const next = new AudioMgr();
    expect([next.getMusicVolume(), next.getEffectVolume()]).toEqual([0, 0.5]);
  });
});
