/*
 * Tests the node helpers on a mounted stage, with time stepped by hand and touches sent through
 * the engine's input, so that layouts, tweens and drags run as they do in a scene.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { input, link, Node, node, tween, use } from '@/engine';
import { centreOf, clearScene, mount, step } from '@/engine/testing/stage';
import { AdaptRelativeSize } from './AdaptRelativeSize';
import { CenterLayout } from './CenterLayout';
import './NodeDragExt';
import './NodeExt';

afterEach(clearScene);

it('starts every lap of an `angle_z` tween from 0', () => {
  const spinner = new Node();
  tween(spinner).to(1, { angle_z: -360 }).repeatForever().start();
  // One lap and a quarter: a second lap that started from the angle reached, -360, would have no
  // way left to go and never show -90.
  step(1.25);
  expect(spinner.angle).toBeCloseTo(-90);
  spinner.destroy();
});

it('drags a node once the finger has gone 10 units along an axis', () => {
  const card = mount(node('Card', { w: 100, h: 100 }));
  const onEnd = vi.fn();
  card.draggable = true;
  card.on('drag_end', onEnd);
  const { x, y } = centreOf(card);
  input.pointerDown({ x, y });
  input.pointerMove({ x: x + 9, y: y + 9 });
  expect(card.x).toBe(0);
  // The first move stays below the threshold of 10 and is not made up for: the node moves by this
  // step's 30 - 9 = 21 alone.
  input.pointerMove({ x: x + 30, y: y + 9 });
  input.pointerUp({ x: x + 30, y: y + 9 });
  expect([card.x, onEnd.mock.calls.length]).toEqual([21, 1]);
});

it('follows another node’s width', () => {
  const follower = use(AdaptRelativeSize, { targetNode: link('Text'), widthExpend: 20 });
  const bubble = mount(node('Bubble', { h: 50, with: [follower] }, node('Text', { w: 300, h: 80 })));
  step(0.1);
  expect(bubble.size).toEqual({ width: 320, height: 50 });
  bubble.children[0]?.setSize(400, 90);
  expect(bubble.size).toEqual({ width: 420, height: 50 });
});

it('centres each row of a grid', () => {
  const cells = Array.from({ length: 5 }, () => node('Cell', { w: 100, h: 100 }));
  const grid = mount(
    node('Grid', { w: 400, h: 400, with: [use(CenterLayout, { type: 'grid', spacingX: 10 })] }, ...cells),
  );
  step();
  // Three cells and two gaps take 320 of 400, and a fourth would need 430, so the last two form a
  // row of 210.
  expect(grid.children.map(({ x }) => x)).toEqual([-110, 0, 110, -55, 55]);
});
