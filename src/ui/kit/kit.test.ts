/*
 * Mounts small blueprints and checks where their nodes stand after a change of language. Some
 * tests call `turnMarked` directly, while the last lets the marked nodes follow the language by
 * themselves. The scene is cleared after each test.
 */
import { afterEach, expect, it } from 'vitest';
import { director, Layout, type Node, ProgressBar } from '@/engine';
import { clearScene, mount, step } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { startUi } from '../testing/startUi';
import { group, part, turnMarked, use } from '.';

const BOX = { w: 100, h: 40 };

/**
 * "Placed" spans 120 to 220, middle 170; turned, its x is -120 and its anchor 1, so the middle is
 * -170. "One" and "Two" change places through the row's direction and padding.
 */
const sample = group(
  'Sample',
  { w: 600, h: 400, turns: 'children' },
  group('Placed', { ...BOX, x: 120, anchor_x: 0 }),
  group('Pinned', { ...BOX, pin: { left: 30 } }),
  group('OffCentre', { ...BOX, anchor_x: 0, pin: { centerX: 70 } }),
  part('Row', { w: 400, h: 40, x: -50 }, [use(Layout, { paddingLeft: 25 })], [group('One', BOX), group('Two', BOX)]),
);

/** The middle of each node below, from the sample's own. */
function middles(root: Node): number[] {
  step();
  return [...root.walk()].slice(1).map(({ worldBounds: { x, width } }) => x + width / 2 - root.worldPosition.x);
}

afterEach(clearScene);

it('mirrors places, pins and rows once however often it is asked, in a copy too, and turns them back', () => {
  const root = mount(sample);
  const drawn = middles(root);
  const reflected = drawn.map((x) => -x);
  // Both languages run right to left, so the second pass must change nothing; a second swap would
  // undo the first.
  for (const language of ['ar', 'ur']) turnMarked(root, language);
  expect(middles(root)).toEqual(reflected);

  // English is in force, so a copy of what is turned goes back as it starts.
  expect(middles(mount(root))).toEqual(drawn);
});

it('fills a progress bar from the right in Arabic', () => {
  const bar = mount(group('Bar', { turns: 'self', with: [use(ProgressBar)] }));
  turnMarked(bar, 'ar');
  expect(bar.getComponent(ProgressBar)?.reverse).toBe(true);
});

// Pulse and flip both write `scale_x`, so the sign has to survive the animation.
it('keeps a flipped picture flipped while it pulses', () => {
  const arrow = mount(group('Arrow', { motion: 'pulse', turns: 'flip' }));
  step();
  turnMarked(arrow, 'ar');
  step(0.35);
  expect(arrow.scale_y).toBeCloseTo(1.04);
  expect(arrow.scale_x).toBeCloseTo(-1.04);
});

it('turns what a layout marks by itself, also back, and what was out of sight meanwhile', async () => {
  await startUi({ language: 'ar' });
  // "Guide" is a grandchild, out of reach of the root's "both", and turns by its own mark. "Arrow"
  // is moved by the root and flipped by itself.
  const marked = group(
    'Marked',
    { x: 100, turns: 'both' },
    group('Inner', { x: 30 }, group('Guide', { x: 7, turns: 'about' })),
    group('Arrow', { x: 5, turns: 'flip' }),
  );
  const root = mount(marked);
  const guide = root.search('Guide');
  const sides = () => [root.x, ...root.children.map(({ x }) => x), root.children[1]?.scale_x, guide?.x, guide?.scale_x];
  step();
  expect(sides()).toEqual([-100, -30, -5, -1, -7, -1]);
  await veltro.language.setLanguage('hi');
  expect(sides()).toEqual([100, 30, 5, 1, 7, 1]);
  // Off the scene it misses the change to "ur", and catches up on being enabled again, without a
  // step.
  root.removeFromParent();
  await veltro.language.setLanguage('ur');
  director.scene.addChild(root);
  expect(sides()).toEqual([-100, -30, -5, -1, -7, -1]);
});
