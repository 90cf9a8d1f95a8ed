/*
 * Mounts a `Root` whose hooks only note their names, and follows it from the channel's answer
 * through the configuration to the start, then into the background and back. The scene is cleared
 * after each test, since a root that is still valid would keep the next one from starting.
 */
import { inspect } from 'node:util';
import channelFile from '@assets/config/config.json';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { director, JsonAsset, node, use } from '@/engine';
import { clearScene, mount, run, step, tap, testClock } from '@/engine/testing/stage';
import { EventDispatcher } from '@/framework/events/EventDispatcher';
import { veltro } from '@/framework/veltro';
import { NativeUtils } from '@/platform/NativeUtils';
import { Root } from './Root';

const hooks: string[] = [];

class Game extends Root {
  override initGui = () => void hooks.push('initGui');
  override initEcsSystem = () => void hooks.push('initEcsSystem');
  override run = () => void hooks.push('run');
  override start = () => void hooks.push('start');
}

async function launch() {
  const root = mount(node('root', { with: [use(Game)] }));
  await run();
  return root;
}

// Emptied in place, because the hooks hold on to this very array.
beforeEach(() => void hooks.splice(0));
afterEach(() => {
  clearScene();
  vi.restoreAllMocks();
});

test('the launch runs its hooks in order, and logs the banner but no storage seed', async () => {
  const log = vi.spyOn(console, 'log');
  await launch();
  // Unlimited depth spells out nested objects, so a key deep inside a logged configuration would
  // be found.
  const logged = log.mock.calls.flat().map((part) => inspect(part, { depth: null }));
  expect(hooks).toEqual(['initGui', 'initEcsSystem', 'run', 'start']);
  expect(logged.join()).toContain('Veltro Framework v1.2.0');
  expect(logged.join()).toContain(channelFile.config.package);
  expect(logged.join()).not.toContain(channelFile.config.localDataKey);
  expect(logged.join()).not.toContain(channelFile.config.localDataIv);
  expect(logged.join()).not.toContain(channelFile.config.giftRecordKey);
});

test.each(['wap', 'google', 'pellicor'])("the host's channel %s picks its file, once", async (channel) => {
  const { General } = NativeUtils;
  // Keeps the host silent, so the test itself decides when the answer comes.
  vi.spyOn(General, 'getChannelInfo').mockImplementation(() => {});
  await launch();
  expect(hooks).toEqual([]);
  General.getChannelInfoCallback?.(channel);
  // The first call has removed the callback, so this one does nothing and the hooks stay at four.
  General.getChannelInfoCallback?.(channel);
  await run();
  expect([veltro.config.game.channel, hooks.length]).toEqual([channel, 4]);
});

test.each([null, new JsonAsset({ config: {} })])('without a usable file nothing starts until a retry', async (file) => {
  // Replaces the first load only; the retry reads the real file.
  vi.spyOn(veltro.res, 'loadAsync').mockResolvedValueOnce(file as never);
  const root = await launch();
  expect([hooks, director.scene.child('PersistRootNode')]).toEqual([[], null]);
  tap(root.search('RetryButton') ?? root);
  await run();
  expect([hooks.at(-1), root.child('LaunchFailure')]).toEqual(['start', null]);
});

test('a countdown has caught up with the background before the return is announced', async () => {
  await launch();
  const countdown = { left: 30 };
  const heard: unknown[] = [];
  const events = new EventDispatcher();
  for (const event of ['GAME_EXIT', 'GAME_ENTER'] as const) events.on(event, () => heard.push(event, countdown.left));
  veltro.timer.register(countdown, 'left');
  director.emit('hide');
  // Five seconds stepped while hidden and 5.1 on the clock make 10.1, so 30 comes back as 20.
  step(5);
  testClock.advance(5100);
  director.emit('show');
  events.destroy();
  expect(heard).toEqual(['GAME_EXIT', 30, 'GAME_ENTER', 20]);
});
