import { afterEach, beforeEach } from 'vitest';
import './builtAssets';
import { pendingLoads } from '../assets/pendingLoads';
import type { Blueprint, Prefab, ViewClass } from '../blueprint';
import { clock } from '../clock';
import { director } from '../director';
import { input } from '../input';
import { instantiate } from '../instantiate';
import { lerp, type Vec2 } from '../math';
import type { Node } from '../Node';
import { onFault } from '../report';
import { ManualClock } from './ManualClock';

export const FRAME = 1 / 60;

/** Importing this module puts the game on the manual clock. */
export const testClock = new ManualClock();
clock.source = testClock;
// A test knows what it taps, however lately that has come.
input.wary = false;

const faults: unknown[] = [];
onFault((_, detail) => faults.push(detail));

/** Hands over what the engine has reported. A report that no test takes fails the test that caused it. */
export function takeFaults(): unknown[] {
  return faults.splice(0);
}

beforeEach(() => void takeFaults());
afterEach(() => {
  const [fault] = takeFaults();
  if (fault !== undefined) throw fault instanceof Error ? fault : new Error(`Reported: ${String(fault)}`);
});

/** Work that takes real time, such as loads. Test time waits for each of these before it moves on. */
export const realWork: (() => Promise<unknown> | undefined)[] = [pendingLoads];

/** How long a frame takes. A test of hours of play may lengthen it, as a slow phone would. */
export const device = { frame: FRAME };

/** Runs frames at once; no promise is served in between. */
export function step(seconds = device.frame): void {
  for (let frames = Math.round(seconds / device.frame); frames > 0; frames--) {
    testClock.advance(device.frame * 1000);
    director.tick(device.frame);
  }
}

/** Lets promises and pending loads finish while time stands still. */
export async function settle(): Promise<void> {
  for (;;) {
    await new Promise(setImmediate);
    const pending = realWork.map((work) => work()).filter((promise) => promise !== undefined);
    if (pending.length === 0) return;
    await Promise.all(pending);
  }
}

/** Runs frames as a browser would, with promises served between them. */
export async function run(seconds = device.frame): Promise<void> {
  await settle();
  for (let frames = Math.round(seconds / device.frame); frames > 0; frames--) {
    step();
    await settle();
  }
}

/** Runs until the answer is truthy and returns it. Throws when it is not within `seconds` of game time. */
export async function runUntil<T>(answer: () => T, seconds = 30): Promise<NonNullable<T>> {
  for (let elapsed = 0; elapsed <= seconds; elapsed += device.frame) {
    const value = answer();
    if (value) return value;
    await run();
  }
  throw new Error(`Still waiting after ${seconds} s for: ${answer}`);
}

/** The app is hidden: time passes and promises are served, but no frame runs. */
export async function inBackground(seconds: number): Promise<void> {
  director.emit('hide');
  for (let passed = 0; passed < seconds; passed++) {
    testClock.advance(1000);
    await settle();
  }
  director.emit('show');
}

/** Builds something into the scene. */
export function mount(source: Prefab | Blueprint | ViewClass | Node, parent = director.scene): Node {
  const node = instantiate(source);
  parent.addChild(node);
  return node;
}

export function clearScene(): void {
  director.scene.destroyAllChildren();
  step();
}

export function centreOf(node: Node): Vec2 {
  const { x, y, width, height } = node.worldBounds;
  return { x: x + width / 2, y: y + height / 2 };
}

/** A real touch in the middle of a node, or at a world point: whatever lies on top gets it. */
export function tap(where: Node | Vec2): void {
  const point = 'worldBounds' in where ? centreOf(where) : where;
  input.pointerDown(point);
  input.pointerUp(point);
}

/** Drags from the middle of a node, or from a world point. The finger lifts while still moving unless it `rest`s. */
export function drag(where: Node | Vec2, by: Vec2, { seconds = 0.3, rest = 0 } = {}): void {
  const from = 'worldBounds' in where ? centreOf(where) : where;
  const to = { x: from.x + by.x, y: from.y + by.y };
  const frames = Math.max(Math.round(seconds / device.frame), 1);
  input.pointerDown(from);
  for (let frame = 1; frame <= frames; frame++) {
    step();
    input.pointerMove({ x: lerp(from.x, to.x, frame / frames), y: lerp(from.y, to.y, frame / frames) });
  }
  step(rest);
  input.pointerUp(to);
}
