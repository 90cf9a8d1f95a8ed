/*
 * Drives the shared `input` with made-up fingers and reads the outcome from `heard`, a log filled
 * by listeners on a panel and its button. The first group covers the route of a touch and how it
 * ends; the second steps time forward between taps to see when a target has been in place long
 * enough to count. Scene and log are renewed before each test, but `input` is one object for all,
 * so its flag and its past are reset by hand.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { node, use } from './blueprint';
import { Component } from './Component';
import { director } from './director';
import { input } from './input';
import type { Vec2 } from './math';
import type { Node } from './Node';
import { IsSeenThrough, noteMove, setSubject, TakesQuickTaps } from './RecentPast';
import { centreOf, clearScene, mount, step, tap } from './testing/stage';
import { BlockInput } from './widgets/BlockInput';

let heard: string[];
let panel: Node;
let button: Node;

beforeEach(() => {
  clearScene();
  heard = [];
  // Turned by 90 degrees, the panel carries its button, 100 along its own x, to 100 above its
  // centre in the world: (360, 740).
  panel = mount(node('panel', { w: 400, h: 400, angle: 90 }));
  button = mount(node('button', { x: 100, w: 40, h: 40 }), panel);
  // Lies over everything but has no listener, so the hit test has to look past it.
  mount(node('deaf', { w: 720, h: 1280 }));
  for (const target of [panel, button]) {
    for (const name of ['capture:touch-end', 'touch-end', 'touch-cancel'] as const) {
      target.on(name, () => heard.push(`${target.name} ${name}`));
    }
  }
});

describe('touches', () => {
  it('pass nodes that do not listen, go down to the target and come back up', () => {
    tap({ x: 360, y: 740 });
    expect(heard).toEqual([
      'panel capture:touch-end',
      'button capture:touch-end',
      'button touch-end',
      'panel touch-end',
    ]);
  });

  it.each([
    ['stopPropagation', 'second'],
    ['stopImmediatePropagation', 'button touch-end'],
  ] as const)('after %s are last heard by "%s"', (stop, last) => {
    // Added after the logging listener of the setup, so "button touch-end" is in the log before
    // the event is stopped. Only the immediate stop also silences the next listener on the same
    // node.
    button.on('touch-end', (event) => event[stop]());
    button.on('touch-end', () => heard.push('second'));
    tap(button);
    expect(heard.at(-1)).toBe(last);
  });

  it('are cancelled when they lift outside, and a second finger is ignored', () => {
    input.pointerDown(centreOf(button), 1);
    input.pointerDown(centreOf(panel), 2);
    // Finger 1 still holds the press, so this lift finds nothing to release.
    input.pointerUp(centreOf(panel), 2);
    input.pointerUp(centreOf(panel), 1);
    expect(heard).toEqual(['button touch-cancel', 'panel touch-cancel']);
  });

  it('end as the app is hidden, since no other finger would count', () => {
    input.pointerDown(centreOf(button), 1);
    director.emit('hide');
    input.pointerDown(centreOf(button), 2);
    input.pointerUp(centreOf(button), 2);
    expect([heard[0], heard.at(-1)]).toEqual(['button touch-cancel', 'panel touch-end']);
  });

  it('still reach the parents of a target that went away under the finger', () => {
    const point = centreOf(button);
    input.pointerDown(point);
    // The press keeps the route it had when the finger came down. Dispatch skips the button, which
    // is no longer active, and goes on to the panel.
    button.destroy();
    input.pointerUp(point);
    expect(heard).toEqual(['panel touch-cancel']);
  });

  it('honour the least tap size and a clipping ancestor', () => {
    // 30 from the button's centre: outside its half width of 20, inside the 36 that a least tap
    // size of 72 gives.
    const beside = { x: 390, y: 740 };
    button.minTapSize = 72;
    tap(beside);
    expect(heard.splice(0)).toContain('button touch-end');
    panel.addComponent(Component, { admitsTouch: () => false });
    tap(beside);
    expect(heard).toEqual([]);
  });
});

describe('a tap on what has only just got under the finger', () => {
  // Empties the log as it counts, so each call answers for the taps since the last one.
  const clicks = () => heard.splice(0).filter((line) => line.endsWith('button touch-end')).length;
  const tapAfter = (seconds: number, where: Node | Vec2 = button) => {
    step(seconds);
    tap(where);
    return clicks();
  };

  beforeEach(() => {
    input.wary = true;
    // The glances of each test begin with it.
    input.forgetPast();
    step(1);
    panel.angle = 0;
    // Time must pass after the turn as well, so that the past knows the button at its new place,
    // (460, 640).
    step(1);
  });
  afterEach(() => {
    input.wary = false;
  });

  it('does not count, whether it came, moved there or was uncovered', () => {
    expect(tapAfter(0)).toBe(1);
    button.active = false;
    step(1);
    button.active = true;
    // The waits add up: the tap at 0.3 s is refused, the one at 0.5 s counts.
    expect([tapAfter(0.3), tapAfter(0.2)]).toEqual([0, 1]);
    button.x -= 200;
    expect([tapAfter(0.3), tapAfter(0.2)]).toEqual([0, 1]);
    const cover = mount(node('cover', { w: 720, h: 1280 }));
    cover.on('touch-end', () => {});
    step(1);
    cover.destroy();
    expect([tapAfter(0.3), tapAfter(0.2)]).toEqual([0, 1]);
  });

  it('does not count where a row has come to show another record, and does where it was refilled with its own', () => {
    setSubject(panel, 'ana');
    step(1);
    setSubject(panel, 'ana');
    expect(tapAfter(0)).toBe(1);
    step(1);
    setSubject(panel, 'ben');
    expect([tapAfter(0.3), tapAfter(0.3)]).toEqual([0, 1]);
    const press = (meanwhile: string) => {
      input.pointerDown(centreOf(button));
      setSubject(panel, meanwhile);
      input.pointerUp(centreOf(button));
      return clicks();
    };
    // The row shows "ben" already, so the first press changes nothing. The second changes the
    // record between down and up, and the touch ends as a cancel.
    expect([press('ben'), press('ana')]).toEqual([1, 0]);
  });

  it('does not count on what has come over a list that the player moves', () => {
    const dialog = mount(node('dialog', { w: 720, h: 1280, active: false }));
    // Logs under the button's name so that `clicks` counts the dialog's taps too.
    dialog.on('touch-end', () => heard.push('button touch-end'));
    step(1);
    panel.x += 5;
    noteMove(panel);
    dialog.active = true;
    expect([tapAfter(0.1), tapAfter(0.4)]).toEqual([0, 1]);
  });

  it('does not count at the edge of a row that has moved by its own height', () => {
    const { x, y } = centreOf(button);
    // 35 above the old centre, so off the button. Once that has risen by 50, the point is 15 from
    // the new centre, within the half height of 20.
    const beside = { x, y: y + 35 };
    button.y += 50;
    expect([tapAfter(0, beside), tapAfter(0.6, beside)]).toEqual([0, 1]);
  });

  it('counts after a wait that the finger did not begin, and a double tap never does', () => {
    const veil = mount(node('veil', { w: 720, h: 1280, with: [use(BlockInput), use(IsSeenThrough)] }));
    const wait = (begun: () => void) => {
      begun();
      // Drops the click of the tap that began the wait, so that only later ones are counted.
      clicks();
      veil.active = true;
      step(0.2);
      veil.active = false;
      return [tapAfter(0.3), tapAfter(0.3)];
    };
    veil.active = false;
    expect(wait(() => tap({ x: 1, y: 1 }))).toEqual([1, 1]);
    expect(wait(() => tap(button))).toEqual([0, 1]);
  });

  it('counts on a control that only pulses, in a list that the player moves, and where controls are awaited', () => {
    // 24 from the centre: off the button at its own size, but on it at scale 1.5, where it reaches
    // 30.
    const edge = { x: centreOf(button).x + 24, y: centreOf(button).y };
    button.scale = 1.5;
    expect(tapAfter(0, edge)).toBe(1);
    button.scale = 1;
    panel.x += 100;
    noteMove(panel);
    expect(tapAfter(0.1)).toBe(1);
    step(1);
    panel.addComponent(TakesQuickTaps);
    button.active = false;
    step(1);
    button.active = true;
    expect(tapAfter(0)).toBe(1);
    // Quick taps excuse a control that has just appeared, but not a change of record.
    setSubject(panel, 'another');
    expect(tapAfter(0)).toBe(0);
  });
});
