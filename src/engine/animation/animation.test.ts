/*
 * Checks skeletons, path-driven clips and particles on a test stage where time is moved by hand. A
 * small two-part rig, whose pictures are nothing but sizes, serves the skeleton tests that need no
 * files, so their poses can be worked out on paper. `step` moves time within one synchronous turn,
 * while `run` is awaited and so lets pending loads arrive.
 */
import { skeleton, svg } from '@assets/art/lib';
import { describe, expect, it, vi } from 'vitest';
import { SkeletonData, SpriteFrame, Texture } from '../assets/kinds';
import { node, use } from '../blueprint';
import { Layers } from '../layers';
import { Node } from '../Node';
import { mount, run, step, takeFaults } from '../testing/stage';
import { Animation, AnimationClip } from './Animation';
import { ParticleSystem } from './ParticleSystem';
import { mapPictures } from './rig';
import { Skeleton } from './Skeleton';

/** Pictures are told apart by their widths. */
const wide = (width: number) => svg(width, 20);

/**
 * The hand is listed before the arm that carries it, so posing has to reach a parent that comes
 * later in the list.
 */
const { rig } = skeleton({
  parts: { hand: { picture: wide(1), parent: 'arm', x: 10 }, arm: { picture: wide(2), anchor: [0.5, 0] } },
  skins: { gloved: { hand: wide(3) } },
  animations: {
    wave: [
      1,
      { arm: { angle: [0, 180], alpha: { 0.5: 1, 1: 0.5 }, ease: 'linear' }, hand: { picture: { 0.75: wide(4) } } },
    ],
    still: [0.5],
  },
});
const data = new SkeletonData(mapPictures(rig, ({ width, height }) => new SpriteFrame(new Texture(width, height))));

const figure = (settings: Partial<Skeleton> = { skeletonData: data }) =>
  mount(node('figure')).addComponent(Skeleton, settings);

describe('Skeleton', () => {
  it('poses parts through their parents, wears skins, swaps pictures and holds the last frame', () => {
    const player = figure({ skeletonData: data, skin: 'gloved' });
    // Rounding can leave -0, which `toEqual` tells apart from 0, hence the `|| 0`.
    const seen = () =>
      player.quads.map(({ frame, matrix, alpha }) => [
        frame.width,
        Math.round(matrix.tx) || 0,
        Math.round(matrix.ty) || 0,
        alpha,
      ]);
    void player.play('wave');
    step(0.5);
    // Half way, the arm stands at 90 degrees and carries the hand from (10, 0) to (0, 10). The
    // arm's bottom anchor puts the centre of its 20-high picture 10 up, and the turn takes that to
    // (-10, 0).
    expect(seen()).toEqual([
      [3, 0, 10, 1],
      [2, -10, 0, 1],
    ]);
    step(2);
    // At the end the arm is at 180 degrees with alpha 0.5, which the hand inherits. The swap made
    // at 0.75 outranks the skin, so the hand is 4 wide and no longer 3.
    expect(seen()).toEqual([
      [4, -10, 0, 0.5],
      [2, 0, -10, 0.5],
    ]);
  });

  it('completes on time, once for each loop, and may go on from the callback', () => {
    const player = figure({ skeletonData: data, timeScale: 2 });
    const ends: string[] = [];
    player.onComplete = (name) => {
      ends.push(name);
      if (name === 'wave') void player.play('still', true);
    };
    void player.play('wave');
    step(0.45);
    expect(ends).toEqual([]);
    // At double speed, one second in all is two seconds of animation: `wave` ends at 1, and the
    // looping `still` at 1.5 and 2. The time left over when `wave` ends must therefore count
    // towards what the callback starts.
    step(0.55);
    expect(ends).toEqual(['wave', 'still', 'still']);
  });

  it('waits in the wings, lest it has ended before it is seen', () => {
    const player = figure();
    player.node.layer = Layers.WINGS;
    void player.play('wave');
    // Twice the length of `wave`, yet none of it counts while the node is in the wings.
    step(2);
    expect(player.playing).toBe(true);
    player.node.layer = Layers.Inherited;
    step(1);
    expect(player.playing).toBe(false);
  });

  it('goes on with a loop that is asked for again', () => {
    const player = figure();
    void player.play('wave', true);
    step(0.5);
    const before = player.quads;
    // A restart would put the arm back at 0 degrees and change the quads.
    void player.play('wave', true);
    expect(player.quads).toEqual(before);
  });

  it.each<[string, (player: Skeleton) => unknown]>([
    ['replaced', (player) => player.play('still')],
    ['cleared', (player) => player.clear()],
    ['hidden', (player) => player.node.removeFromParent()],
    ['destroyed', (player) => player.node.destroy()],
  ])('releases a wait when %s', async (_, interrupt) => {
    const player = figure();
    const done = player.play('wave');
    interrupt(player);
    // An interrupted wait is answered with false and not rejected, so a caller that awaits it goes
    // on either way.
    expect(await done).toBe(false);
  });

  it.each([{ skeletonData: data }, { source: 'ui/nothing' }])(
    'reports what is missing and completes (%#)',
    async (settings) => {
      const onComplete = vi.fn();
      const done = figure({ ...settings, onComplete }).play('dance', true);
      await run(0.1);
      // Though a loop was asked for, a missing animation or source ends the wait with false, calls
      // back once and reports one fault.
      expect([await done, onComplete.mock.calls, takeFaults().length]).toEqual([false, [['dance']], 1]);
    },
  );

  it('starts an animation when its data has arrived', async () => {
    const player = figure({ source: 'ui/gui/rankMatch/spine/chest' });
    const done = player.play('open');
    // No promise can settle during this call, so the five seconds pass before the data is there
    // and must not shorten the animation.
    step(5);
    await run(1.4);
    expect(player.playing).toBe(true);
    step(0.1);
    expect(await done).toBe(true);
  });

  it('carries a node on a bone', () => {
    const [player, ring] = [figure(), new Node('ring')];
    player.attachTo('root/arm/hand', ring);
    void player.play('wave');
    step(0.5);
    // The hand has no turn of its own; the 90 degrees come from the arm.
    expect([ring.x, ring.y, ring.angle].map(Math.round)).toEqual([0, 10, 90]);
  });
});

it('a clip drives nodes by path for as long as its keys last', () => {
  const clip = new AnimationClip('rise', [
    {
      path: 'text',
      property: 'y',
      keys: [
        [0, 0],
        [2, 100],
      ],
    },
  ]);
  const onComplete = vi.fn();
  const toast = mount(
    node('toast', { with: [use(Animation, { clips: [clip], playOnLoad: true, onComplete })] }, node('text')),
  );
  // A clip's keys are in seconds, unlike a rig's fractions: 1 of 2 seconds gives 50. The next step
  // runs past the last key, whose value stays.
  step(1);
  expect(toast.child('text')?.y).toBeCloseTo(50);
  step(3);
  expect([toast.child('text')?.y, onComplete.mock.calls.length]).toEqual([100, 1]);
});

it('particles wait in the wings, restart, and remove their node after the last has gone', () => {
  const settings = { burst: 5, rate: 10, duration: 0.5, life: [1, 1], autoRemoveOnFinish: true } as const;
  const sparks = mount(node('sparks')).addComponent(ParticleSystem, settings);
  sparks.node.layer = Layers.WINGS;
  step(5);
  sparks.node.layer = Layers.Inherited;
  // The last particles, born at 0.5, would go at 1.5, so the node is still there to be restarted.
  step(1.2);
  sparks.resetSystem();
  step(0.9);
  // The burst gives 5 and half a second at a rate of 10 gives 5 more, none of them yet a second
  // old. The next step reaches 1.6, past the last one's end at 1.5.
  expect(sparks.particleCount).toBe(10);
  step(0.7);
  expect(sparks.node.isValid).toBe(false);
});
