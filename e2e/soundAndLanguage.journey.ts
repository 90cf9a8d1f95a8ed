/*
 * Checks what reaches the speaker, and how the language chooser turns round for Arabic. A wrapper
 * around the browser's audio sources writes down starts and stops in the page, and the journeys
 * read that list: looping voices count as music, the others as effects. It has to be installed
 * before the page opens. The interruption journey also steers the audio context that the wrapper
 * has kept.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './support/journey';

test.use({ speed: 1 });

/**
 * One entry for each start, so music that goes on after a pause is a new voice with a later
 * offset.
 */
interface Voice {
  loop: boolean;
  /** Seconds into its sound at which it began. */
  offset: number;
  stopped: boolean;
}

declare global {
  var voices: Voice[];
  var audioContext: AudioContext;
}

/** Notes every sound that the page hands to the speaker, and whether it has been stopped. */
async function listenTo(page: Page): Promise<() => Promise<Voice[]>> {
  await page.addInitScript(() => {
    // Kept before the replacement below, which would otherwise call itself.
    const { start } = AudioBufferSourceNode.prototype;
    globalThis.voices = [];
    // A plain function, since an arrow would not receive the source node as `this`.
    AudioBufferSourceNode.prototype.start = function (this: AudioBufferSourceNode, when, offset = 0) {
      const voice = { loop: this.loop, offset, stopped: false };
      voices.push(voice);
      Object.assign(globalThis, { audioContext: this.context });
      // Bound before the node gets its own `stop`, so that the real one is still reached.
      const stop = this.stop.bind(this);
      this.stop = (at) => {
        voice.stopped = true;
        stop(at);
      };
      start.call(this, when, offset);
    };
  });
  // Gives a copy of the list at that moment, so each look needs a new call.
  return () => page.evaluate(() => voices);
}

test('music starts at the first tap, goes on after the background, and stops at its switch', async ({ game, page }) => {
  const heard = await listenTo(page);
  const music = async () => (await heard()).filter(({ loop, stopped }) => loop && !stopped);
  const effects = async () => (await heard()).filter(({ loop }) => !loop).length;
  const place = () => page.evaluate(() => ludo.veltro.audio.music.currentTime);
  await game.signIn();
  // The hall starts the loading screen's music anew.
  await page.waitForFunction(() => ludo.model.playingBgMusic && ludo.veltro.audio.music.playing);
  await expect.poll(music).toHaveLength(1);

  await game.setHidden(true);
  await expect.poll(music).toEqual([]);
  const stoppedAt = await place();
  expect(stoppedAt).toBeGreaterThan(0);
  await game.setHidden(false);
  // Paused 3.2 seconds in, the music must come back as a single new voice with offset 3.2.
  await expect.poll(music).toEqual([{ loop: true, offset: stoppedAt, stopped: false }]);

  const earlier = await effects();
  await game.tap('settingBtn');
  await expect.poll(effects).toBeGreaterThan(earlier);
  expect(await music()).toHaveLength(1);
  await game.tap('iconMusic/../normalTog');
  await expect.poll(music).toEqual([]);
});

test('sounds that fall into an interruption, such as a call, are not saved up for the next tap', async ({
  game,
  page,
}) => {
  const heard = await listenTo(page);
  const effects = async () => (await heard()).filter(({ loop }) => !loop).length;
  const rollDice = () =>
    page.evaluate(async () => {
      await new Promise<void>((begun) => ludo.veltro.audio.effect.load('audios/game/game_dice', begun));
      await new Promise(requestAnimationFrame);
    });
  await game.story('ui/kit/widgets:touchable');
  await page.keyboard.press('k');
  await rollDice();
  await expect.poll(effects).toBe(1);

  await page.evaluate(async () => {
    await audioContext.resume();
    // The promise is left alone; the loop below watches the state instead, and then gives the game
    // one more frame.
    void audioContext.suspend();
    while (audioContext.state === 'running') await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame);
  });
  await rollDice();
  expect(await effects()).toBe(1);
  await page.keyboard.press('k');
  await page.waitForFunction(() => audioContext.state === 'running');
  await rollDice();
  // 2 and not 3: the roll during the interruption was dropped, and did not sound after the key.
  expect(await effects()).toBe(2);

  // A call that goes on keeps the speaker, however often the player taps.
  await page.evaluate(async () => {
    await audioContext.resume();
    // This never settles and wakes nothing, so taps cannot end the interruption.
    audioContext.resume = () => new Promise(() => {});
    await audioContext.suspend();
  });
  const savedUp = async () => {
    const before = await effects();
    await page.keyboard.press('k');
    await rollDice();
    return (await effects()) - before;
  };
  await expect.poll(savedUp).toBe(0);
});

test('Arabic turns the language chooser round, and a pick that is not confirmed changes nothing', async ({
  game,
  page,
}) => {
  const sideOf = async (path: string) => ((await game.reach(path)).x < 180 ? 'left' : 'right');
  await game.signIn();
  await game.tap('settingBtn');
  await game.tap('languageBtn');
  expect(await sideOf('LanguageView/closeBtn')).toBe('right');
  await game.tap('container/=العربية');
  await game.tap('LanguageView/sureBtn');
  await expect.poll(() => sideOf('LanguageView/closeBtn')).toBe('left');
  await game.tap('LanguageView/closeBtn');
  await game.expectClosed('LanguageView');

  await game.tap('languageBtn');
  await game.expectText('LanguageView/Heading', /^\p{sc=Arabic}/u);
  expect(await sideOf('container/=العربية/../On')).toBe('left');
  await game.tap('container/=English');
  // Waits for the mark, so that the window is closed on a pick that has really been made.
  await game.reach('container/=English/../On');
  await game.tap('LanguageView/closeBtn');
  await game.expectClosed('LanguageView');
  expect(await page.evaluate(() => ludo.veltro.language.current)).toBe('ar');
});
