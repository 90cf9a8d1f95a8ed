/*
 * Drives the notification layer through the started interface, stepping time by hand to land just
 * before or after each delay. Toasts, the blocking spinner and mask, and the sign of a slow
 * opening are checked by the nodes that show and by what a touch would hit.
 */
import { beforeEach, expect, it } from 'vitest';
import { hitTest, instantiate, registerPrefabs } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { tellFailure } from '@/net/tellFailure';
import { MARGIN, prefab } from '../kit';
import { findNode, findNodes, isVisible, run, startUi, step, tap, toasts } from '../testing/startUi';
import { UIConfigData } from '../UIConfigData';
import { bindingOf } from '../view/bindingOf';
import { waitLayout } from './notify.layout';

beforeEach(() => startUi());

it('keeps three toasts, literal, wrapped and apart, until they are tapped or time out', async () => {
  const long = 'so many words '.repeat(12);
  for (const text of ['first', '<b>Mira</b>', long]) veltro.gui.toast(text);
  // The fourth toast exceeds the limit of three, so the oldest goes. This one alone is given as a
  // language key; the others must appear letter for letter, tags included.
  veltro.gui.toast('common_prompt_title_sys', true);
  await run(0.3);
  expect(toasts()).toEqual(['<b>Mira</b>', long, 'System Prompt']);
  const text = findNodes('lab_content')[1];
  const [top, middle] = findNodes('item').map((item) => item.worldBounds);
  expect([text?.w, text?.parent?.h, middle?.x]).toEqual([700, Number(text?.h) + 40, expect.closeTo(MARGIN)]);
  // The older toast stands higher: its lower edge must clear the upper edge of the next, however
  // many lines that one wraps to.
  expect(top?.y).toBeGreaterThan(Number(middle?.y) + Number(middle?.height));
  tap(findNode('prompt').worldPosition);
  expect(toasts()).toHaveLength(2);
  step(3);
  expect(veltro.gui.notify.children).toEqual([]);
});

it('leaves a tap to what lies beneath, and goes by it', () => {
  veltro.gui.toast('Saved');
  step(0.5);
  const place = findNode('prompt').worldPosition;
  // Nothing is hit where the toast stands, so a button below would get the touch, yet the same tap
  // dismisses the toast.
  expect(hitTest(place)).toBeNull();
  tap(place);
  expect(toasts()).toEqual([]);
});

it('a failure that is told again while its words are going makes them stand anew', () => {
  tellFailure('No');
  step(2.6);
  tellFailure('No');
  // By now 4.6 seconds have passed since the first telling but only 2 since the second, so full
  // opacity shows that the time began again.
  step(2);
  expect([toasts(), findNode('prompt').opacity]).toEqual([['No'], 255]);
  step(1);
  expect(toasts()).toEqual([]);
});

it('blocks at once, shows after its delay, and gives up by the first opening’s terms', () => {
  veltro.gui.waitOpen(0.5, false, 0, 'Too slow');
  // Ignored because the indicator is already up. If its 15 seconds counted, the indicator would
  // outlast the ten checked below.
  veltro.gui.waitOpen(0, false, 15);
  expect([hitTest({ x: 9, y: 9 }), findNode('wait').opacity]).toEqual([veltro.gui.notify, 0]);
  step(9.9);
  expect([veltro.gui.notify.waitOpened, findNode('wait').opacity]).toEqual([true, 255]);
  step(0.2);
  expect([veltro.gui.notify.waitOpened, toasts()]).toEqual([false, ['Too slow']]);
  // An opening without a closing text must not inherit the earlier one: it times out with no
  // toast.
  veltro.gui.waitOpen();
  step(10.1);
  expect([veltro.gui.notify.waitOpened, toasts()]).toEqual([false, []]);
});

it('goes on blocking while either the spinner or the opacity mask is shown', () => {
  const { gui } = veltro;
  gui.opacityMaskOpen();
  gui.waitOpen();
  // Past the spinner's own ten seconds: it has closed itself, and the mask alone keeps the block.
  step(11);
  expect(gui.notify.waitOpened).toBe(true);
  gui.waitOpen();
  gui.opacityMaskClose();
  expect(gui.notify.waitOpened).toBe(true);
  gui.waitClose();
  expect(hitTest({ x: 9, y: 9 })).toBeNull();
});

it('is not closed by a spinner inside a screen', () => {
  veltro.gui.ui.addChild(instantiate(waitLayout));
  veltro.gui.waitOpen(0, false, 15);
  // Longer than the default ten seconds but short of the fifteen asked for, so a countdown of the
  // copy in the screen that reached this layer would show.
  step(12);
  expect(veltro.gui.notify.waitOpened).toBe(true);
});

it('shows over a screen that has come without its answers that they are still awaited', async () => {
  let answer = () => {};
  class Unanswered extends bindingOf(prefab('Unanswered', {})) {
    override comesFilled = true;
    /**
     * Keeps the resolver outside, so the load stays pending until the test calls `answer`.
     */
    override reload = () => new Promise<void>((resolve) => (answer = resolve));
  }
  registerPrefabs({ 'ui/testing/unanswered': async () => Unanswered });
  veltro.gui.setConfig(UIID.Setting, { ...UIConfigData[UIID.Setting], prefab: 'ui/testing/unanswered' });
  veltro.gui.open(UIID.Setting);
  await run(2);
  const isAwaited = veltro.gui.notify.child('opening') !== null;
  answer();
  await run(0.1);
  expect([isAwaited, isVisible('Unanswered'), veltro.gui.notify.child('opening')]).toEqual([true, true, null]);
});

it('shows within a second that a tapped screen is still loading, and lets the player turn back', () => {
  // A promise that never settles keeps the screen loading for the whole test.
  registerPrefabs({ 'ui/testing/slow': () => new Promise(() => {}) });
  const isShown = () => veltro.gui.notify.child('opening') !== null;
  veltro.gui.setConfig(UIID.Setting, { ...UIConfigData[UIID.Setting], prefab: 'ui/testing/slow' });
  veltro.gui.open(UIID.Setting);
  step(0.4);
  expect(isShown()).toBe(false);
  step(0.4);
  // Unlike the wait indicator, this sign leaves touches alone, so nothing is hit while it shows.
  expect([isShown(), hitTest({ x: 9, y: 9 })]).toEqual([true, null]);
  veltro.gui.remove(UIID.Setting);
  step(0.1);
  expect(isShown()).toBe(false);
  // An opening that the player did not ask for shows no sign, though it waits the same 0.8
  // seconds.
  veltro.gui.open(UIID.Setting, {}, { unasked: true });
  step(0.8);
  expect(isShown()).toBe(false);
});
