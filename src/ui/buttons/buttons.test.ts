/*
 * Runs the button components on a mounted stage with simulated input and stepped time. The tables
 * compare how often each one clicks, sounds, ripples, buzzes and lets a touch through to its
 * parent; the rest covers the long press and the dots.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Button, Component, type Fitting, input, Label, link, node, use } from '@/engine';
import { centreOf, mount } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { NativeUtils } from '@/platform/NativeUtils';
import { tappable } from '../kit';
import { startUi, step, tap } from '../testing/startUi';
import { ButtonAffect } from './ButtonAffect';
import { ButtonTouchLong } from './ButtonTouchLong';
import { ButtonVibrationAffect } from './ButtonVibrationAffect';
import { DotsTextAni } from './DotsTextAni';
import { UIButton } from './UIButton';

const effect = 'audios/hall/button';
const build = (...fittings: Fitting[]) =>
  mount(node('Parent', {}, node('Button', { w: 100, h: 100, with: fittings }))).children[0] ?? expect.unreachable();

beforeEach(() => startUi());

// With an interval of 500 ms the tap at 300 is refused and the one at 600 accepted, hence the
// twos. A plain `Button` beside a guard still clicks three times. `UIButton` swallows the click
// but sounds for each tap, until `once` is spent. `ButtonVibrationAffect` ignores `once`.
it.each([
  ['ButtonAffect', [use(Button), use(ButtonAffect, { effect })], { clicks: 3, sounds: 2, bubbled: 2, ripples: 3 }],
  [
    'ButtonVibrationAffect',
    [use(Button), use(ButtonVibrationAffect, { once: true })],
    { clicks: 3, sounds: 2, buzzes: 2 },
  ],
  ["the kit's button", tappable({}), { clicks: 3, sounds: 2, ripples: 3, buzzes: 0 }],
  ["the kit's vibrating button", tappable({ feedback: 'vibrate' }), { sounds: 2, ripples: 0, buzzes: 2 }],
  ['a silent one', [use(Button), use(ButtonVibrationAffect, { disabledEffect: false })], { sounds: 0, buzzes: 2 }],
  ['UIButton', [use(UIButton, { effect })], { clicks: 2, sounds: 3, bubbled: 2 }],
  ['UIButton once', [use(UIButton, { effect, once: true })], { clicks: 1, sounds: 1 }],
])('%s, tapped at 0, 300 and 600 ms', (_, fittings, expected) => {
  const spies = {
    clicks: vi.fn(),
    bubbled: vi.fn(),
    sounds: vi.spyOn(veltro.audio, 'playEffect'),
    ripples: vi.spyOn(veltro.gui, 'affect'),
    buzzes: vi.spyOn(NativeUtils.General, 'mobileVibrator').mockClear(),
  };
  const button = build(...fittings);
  button.on('click', spies.clicks);
  button.parent?.on('touch-end', spies.bubbled);
  for (let taps = 0; taps < 3; taps++) {
    tap(button);
    step(0.3);
  }
  // A ripple lasts 0.35 s, and the last tap has had only 0.3 s so far. With this it has had 0.5 s
  // and must be gone.
  step(0.2);
  // Only the counts that a row names are compared.
  expect(Object.fromEntries(Object.entries(spies).map(([name, spy]) => [name, spy.mock.calls.length]))).toMatchObject(
    expected,
  );
  expect(veltro.gui.guide.children).toEqual([]);
});

// The default `time` is 1 s, so 0.8 s is too short, and 2.5 s still fires just once.
it.each([
  [0.8, 0],
  [2.5, 1],
])('a press of %f s is long %i times, and the button springs back', (seconds, times) => {
  class Listener extends Component {
    /**
     * The handler entry below finds the class and this field by their names as strings, so they
     * must match.
     */
    readonly onLong = vi.fn();
  }
  const button = build(
    use(Listener),
    use(ButtonTouchLong, { clickEvents: [{ component: 'Listener', handler: 'onLong' }] }),
  );
  input.pointerDown(centreOf(button));
  step(seconds);
  expect(button.scale).toBeLessThan(1);
  input.pointerUp(centreOf(button));
  // Longer than the 0.1 s spring, so the scale has settled at 1.
  step(1);
  expect([button.getComponent(Listener)?.onLong.mock.calls.length, button.scale]).toEqual([times, 1]);
});

it('counts dots after a text', () => {
  const dots = build(use(Label), use(DotsTextAni, { txt: link('Button', Label) })).getOrAddComponent(DotsTextAni);
  dots.startDotAnimation('Wait');
  // The count starts at 1 and is raised before it is shown, so two dots come first; after three it
  // wraps to one. Each step of 0.55 s passes the 0.5 s interval once.
  const seen = [1, 2, 3].map(() => {
    step(0.55);
    return dots.txt?.string;
  });
  expect(seen).toEqual(['Wait..', 'Wait...', 'Wait.']);
});
