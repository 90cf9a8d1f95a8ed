/*
 * Checks which touches a mask lets through to what lies below it. Probe points are given in the
 * mask's own space, turned into world points and sent through the real hit test, so the answer
 * rests on the mask and on a child large enough to lie under every probe.
 */
import { afterEach, expect, it } from 'vitest';
import { node, type Settings, use } from '../blueprint';
import { hitTest } from '../hitTest';
import { clearScene, mount } from '../testing/stage';
import { Mask } from './Mask';

afterEach(clearScene);

/** A mask of 200 by 100 over a larger child that listens; answers which local points reach the child. */
function masked(settings: Settings<Mask>) {
  const root = mount(node('mask', { w: 200, h: 100, with: [use(Mask, settings)] }, node('child', { w: 600, h: 600 })));
  // `hitTest` returns only nodes that listen, so without this listener every probe would come back
  // as null.
  root.child('child')?.on('touch-end', () => {});
  const reaches = (x: number, y: number) => hitTest(root.toWorld({ x, y })) !== null;
  return { mask: root.getOrAddComponent(Mask), reaches };
}

// At radius 30, (98, 48) is 28 by 28 into the corner, and hypot(28/30, 28/30) is about 1.32,
// beyond 1. The ellipse drops (70, 45) as well, since hypot(0.7, 0.9) is about 1.14.
it.each<[Settings<Mask>, boolean[]]>([
  [{}, [true, true, true, false]],
  [{ radius: 30 }, [true, true, false, false]],
  [{ shape: 'ellipse' }, [true, false, false, false]],
  [{ shape: 'ellipse', inverted: true }, [false, true, true, true]],
])('clips touches to %o', (settings, expected) => {
  const { reaches } = masked(settings);
  expect([reaches(0, 0), reaches(70, 45), reaches(98, 48), reaches(0, 60)]).toEqual(expected);
});

it('has holes where an inverted mask is drawn, also where they overlap, until it is cleared', () => {
  const { mask, reaches } = masked({ shape: 'drawn', inverted: true });
  mask.graphics.rect(0, 0, 100, 100).circle(0, 0, 50).fill();
  // (10, 10) lies in both figures, (-30, 0) in the circle alone, and (-45, -45), some 64 from the
  // circle's centre, in neither.
  expect([reaches(10, 10), reaches(-30, 0), reaches(-45, -45)]).toEqual([false, false, true]);
  mask.graphics.clear();
  expect(reaches(10, 10)).toBe(true);
});
