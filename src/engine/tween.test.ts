/*
 * Checks the timing, stopping and repeating of tweens. Plans start on fresh targets, `step` moves
 * the clock, and values or call counts are compared afterwards. The last cases test the easing
 * curves alone.
 */
import { describe, expect, it, vi } from 'vitest';
import { easings } from './easing';
import { Layers } from './layers';
import { Node } from './Node';
import { step } from './testing/stage';
import { stopTweens, tween } from './tween';

describe('tween', () => {
  it('reads each start value when its step begins, and carries left-over time into the next', () => {
    const node = new Node();
    tween(node)
      .delay(0.505)
      .to(1, { x: 200 })
      .by(0.5, { position: { x: -50, y: 10 } })
      .start();
    node.x = 100;
    step(1);
    // The delay leaves 0.495 s for the move: 100 + 100 × 0.495. Reading x at `start` would give
    // 99.
    expect(node.x).toBeCloseTo(149.5);
    step(1.1);
    expect(node.position).toEqual({ x: 150, y: 10 });
  });

  it('waits for the longest of parallel tweens, and repeats the whole plan', () => {
    const [a, b] = [new Node(), new Node()];
    const lap = vi.fn();
    tween(a)
      .parallel(tween(a).by(0.2, { x: 10 }), tween(b).by(0.5, { y: 10 }))
      .call(lap)
      .repeat(3)
      .start();
    // Laps last 0.5 s, so the third is unfinished at 1.4 s.
    step(1.4);
    expect(lap).toHaveBeenCalledTimes(2);
    step(2);
    expect([lap.mock.calls.length, a.x, b.y]).toEqual([3, 30, 30]);
  });

  it('does not hang on an endless plan that takes no time', () => {
    const lap = vi.fn();
    const endless = tween({}).call(lap).repeatForever().start();
    step(0.05);
    endless.stop();
    expect(lap).toHaveBeenCalledTimes(3);
  });

  it.each([
    ['by target', (node: Node) => stopTweens(node)],
    ['with its node', (node: Node) => node.destroy()],
  ])('stopped %s keeps its value and skips its remaining calls', (_, stop) => {
    const node = new Node();
    const skipped = vi.fn();
    // The plan checks `alive` before beginning another step, so `stop` also prevents the move to
    // 9.
    tween(node).to(0.1, { x: 5 }).call(stop).call(skipped).to(0.1, { x: 9 }).start();
    step(1);
    expect(skipped).not.toHaveBeenCalled();
    expect(node.x).toBe(5);
  });

  it('waits for what is in the wings, and ends with what is closed there', () => {
    const node = new Node();
    node.layer = Layers.WINGS;
    const entrance = tween(node).to(0.1, { x: 5 }).start();
    step(1);
    expect([entrance.running, node.x]).toEqual([true, 0]);
    // A destroyed node no longer counts as being in the wings, so the next advance drops its run.
    node.destroy();
    step(0.1);
    expect(entrance.running).toBe(false);
  });

  it.each(Object.entries(easings))('%s runs from 0 to 1', (_, ease) => {
    // A tween forces its last progress to 1, so a curve ending elsewhere would jump.
    expect(ease(0)).toBeCloseTo(0);
    expect(ease(1)).toBeCloseTo(1);
  });
});
