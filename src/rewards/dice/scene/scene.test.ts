/*
 * Checks the dice by numbers instead of pictures. Random totals must agree with the verdict on a
 * bet, each clip must bring each die down on the wanted face without straying, and a drag must
 * turn a die while its top face stays. The throw test steps through the frames and works out the
 * cube's corners from the model's pose in each of them.
 */
import { beforeEach, expect, it } from 'vitest';
import { mount } from '@/engine/testing/stage';
import { drag, findNode, run, startUi, step } from '@/ui/testing/startUi';
import { DiceBetType, winningBetOf } from '../DiceBetType';
import { Dice } from './Dice';
import { DieModel } from './DieModel';
import { diceScene } from './diceScene.layout';
import { add, rotate, type Vec3 } from './space';
import { ThrowAnimation } from './ThrowAnimation';
import { facesOf, totalFor } from './totals';
import { turntable } from './turntable.fixture';
import { BOWL } from './view';

const SIDES = [-0.5, 0.5];
const CORNERS = SIDES.flatMap((x) => SIDES.flatMap((y) => SIDES.map((z): Vec3 => [x, y, z])));
const cornersOf = ({ pose }: DieModel) => CORNERS.map((corner) => add(pose.position, rotate(corner, pose.rotation)));

beforeEach(() => startUi());

it.each([DiceBetType.Small, DiceBetType.Seven, DiceBetType.Big])(
  'throws every total that fits a verdict on %i, and no other',
  (bet) => {
    const all = Array.from({ length: 11 }, (_, index) => index + 2);
    for (const won of [true, false]) {
      // So many draws that a total which can come up is all but sure to be seen.
      const throws = Array.from({ length: 400 }, () => facesOf(totalFor(bet, won)));
      // For a won bet this keeps the totals that it wins on, and for a lost one the rest: Small
      // gives 2 to 6, then 7 to 12.
      expect(new Set(throws.map(([a, b]) => a + b))).toEqual(
        new Set(all.filter((total) => (winningBetOf(total) === bet) === won)),
      );
      expect(throws.flat().filter((face) => face < 1 || face > 6)).toEqual([]);
    }
  },
);

it.each([
  [1, -1],
  [2, 1],
])(
  'lands die %i flat on every face by every clip, above the ground, in the bowl and in its own half',
  async (number, side) => {
    const scene = mount(diceScene);
    const node = scene.child(`Dice${number}`) ?? expect.unreachable();
    const [die, model] = [node.getOrAddComponent(Dice), node.getOrAddComponent(DieModel)];
    const animation = die.targetNode?.getComponent(ThrowAnimation) ?? expect.unreachable();
    for (const clip of animation.clips) {
      // Ties the throw to the clip under test. The loop still walks the full list, since this
      // assigns a new array and leaves the old one as it was.
      animation.clips = [clip];
      for (let face = 1; face <= 6; face++) {
        die.startThrow(face);
        const corners: Vec3[] = [];
        const tops = new Set<number>();
        // At 60 frames a second this is two seconds, longer than the longest clip, which takes
        // 1.34 + 0.24 = 1.58.
        for (let frame = 0; frame < 2 * 60; frame++) {
          step();
          corners.push(...cornersOf(model));
          tops.add(model.topFace);
        }
        // More than two faces on top during the flight show that the die tumbled and did not just
        // slide in.
        expect([model.topFace, tops.size > 2]).toEqual([face, true]);
        // Four corners at height 0 mean that it lies flat; on an edge it would have two there, and
        // on a corner one.
        expect(cornersOf(model).filter(([, y]) => Math.abs(y) < 1e-6)).toHaveLength(4);
        expect(Math.abs(model.pose.position[2] - die.home[2])).toBeLessThanOrEqual(1 / 6);
        // Astray is a corner under the ground, at or over the middle line, or, below the bowl's
        // depth of 0.62, more than 2.7 from the centre. Higher up it may pass over the rim.
        const isAstray = ([x, y, z]: Vec3) =>
          y < -1e-6 || x * side <= 0 || (y < BOWL.depth && Math.hypot(x, z) > BOWL.floor);
        expect(corners.filter(isAstray)).toEqual([]);
      }
    }
    await run();
  },
);

it("turns a die about the vertical when a finger drags over a camera's picture of it", async () => {
  mount(turntable);
  await run(0.1);
  const model = findNode('Die').getOrAddComponent(DieModel);
  const seen = () => model.quads.map(({ frame }) => frame);
  // The shadow is the first quad. The die's left and right faces are edge-on to the camera and
  // left out, so only the front and the top follow.
  const [, front, top] = seen();
  drag(findNode('Live'), { x: 40, y: 0 });
  await run(0.1);
  // `topFace` reads the pose alone, so the node's angle does not touch it.
  expect([model.node.angle_y, model.topFace]).toEqual([expect.closeTo(-40), 6]);
  // The turn brings face 5 into view. Quads follow the order of the faces, so it comes between the
  // front, 3, and the top, 6.
  expect(seen()).toEqual([expect.anything(), front, expect.anything(), top]);
});
