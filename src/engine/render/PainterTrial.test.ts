/*
 * Feeds made-up frame times to a trial and checks which changes of painter it asks for, and in
 * what order. Each case has a frame time for both painters, and the loop takes that of the painter
 * in use, which is WebGL until the first change.
 */
import { expect, it } from 'vitest';
import { type PainterKind, PainterTrial } from './PainterTrial';

const steady = (ms: number) => () => ms;

it.each<[string, Record<PainterKind, (frame: number) => number>, PainterKind[]]>([
  ['a working card', { webgl: steady(17), canvas: steady(5) }, []],
  ['a phone that saves its battery', { webgl: steady(33), canvas: steady(17) }, []],
  ['long stalls now and then', { webgl: (frame) => (frame % 5 === 0 ? 4000 : 17), canvas: steady(17) }, []],
  ['a card that is too slow', { webgl: steady(140), canvas: steady(60) }, ['canvas']],
  ['a card that slows down later', { webgl: (frame) => (frame < 900 ? 17 : 90), canvas: steady(17) }, ['canvas']],
  ['a slow processor', { webgl: steady(60), canvas: steady(55) }, ['canvas', 'webgl']],
])('chooses the painter for %s', (_, frameMs, expected) => {
  const trial = new PainterTrial();
  const changes: PainterKind[] = [];
  for (let frame = 0; frame < 2000; frame++) {
    // For the slow processor, 60 ms under WebGL sets the canvas 45 ms to beat; its 55 ms brings
    // WebGL back.
    const change = trial.note(frameMs[changes.at(-1) ?? 'webgl'](frame));
    if (change) changes.push(change);
  }
  expect(changes).toEqual(expected);
});
