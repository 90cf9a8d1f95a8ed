/*
 * Checks which pictures a sweep lets go of, and how pixels that were let go come back. The tests
 * make small fake sheets, move the test clock and sweep with a draw list of the sheets that count
 * as shown. The sheets that hold pixels are listed outside the memory under test, so each test
 * starts by emptying that list.
 */
import { beforeEach, expect, it } from 'vitest';
import { PackedTexture, unpackedTextures } from '../assets/PackedTexture';
import { settle, takeFaults, testClock } from '../testing/stage';
import { type Bitmap, Placement, Quad } from './DrawList';
import { PictureMemory } from './PictureMemory';

const SIZE = { width: 10, height: 10 };
const BYTES = 400;
const CLIP = { left: 0, top: 0, right: 1, bottom: 1, shape: undefined };

let memory: PictureMemory;
let forgotten: Bitmap[];
let decodings: number;

function bitmap(): ImageBitmap {
  // Closing sets the size to 0, as a browser does with a closed ImageBitmap, so a width of 0 tells
  // that the pixels were let go.
  const pixels = { ...SIZE, close: () => void Object.assign(pixels, { width: 0, height: 0 }) };
  return pixels;
}

async function decode(): Promise<ImageBitmap> {
  decodings++;
  return bitmap();
}

const sheet = (unpack = decode) => new PackedTexture(bitmap(), unpack);
const held = (...textures: PackedTexture[]) => textures.map(({ pixels }) => pixels !== null);

function showFor(ms: number, ...textures: PackedTexture[]): void {
  // The clock moves first, because a sweep within 250 ms of the last one returns at once.
  testClock.advance(ms);
  memory.sweep(
    textures.flatMap(({ pixels }) => (pixels ? new Quad(new Placement(), pixels, { x: 0, y: 0, ...SIZE }, CLIP) : [])),
  );
}

beforeEach(() => {
  for (const texture of unpackedTextures()) texture.letGo();
  [forgotten, decodings] = [[], 0];
  // Room for two sheets: a third puts the memory 400 bytes over.
  memory = new PictureMemory({ forget: (pixels) => forgotten.push(pixels) }, 2 * BYTES);
});

it('lets go of what was shown longest ago, with the painter’s copy, and of no more than it must', () => {
  const [first, second] = [sheet(), sheet()];
  const { pixels } = second;
  showFor(500, second);
  showFor(60_000, first);
  expect(held(first, second)).toEqual([true, true]);
  const third = sheet();
  // Three sheets take 1200 bytes of 800. Letting go of the second, shown longest ago, makes up the
  // 400, so the first stays.
  showFor(5000, third);
  expect(held(first, second, third)).toEqual([true, false, true]);
  expect([forgotten[0] === pixels, pixels?.width]).toEqual([true, 0]);
});

it('keeps, whatever the budget, what is shown, asked for or just loaded', () => {
  const shown = [sheet(), sheet(), sheet()];
  const outOfSight = sheet();
  memory.pixelsOf(outOfSight);
  testClock.advance(60_000);
  const fresh = sheet();
  // Five sheets are 1200 bytes over, yet all stay: four were shown or asked for since the last
  // sweep, and the fresh one is 500 ms old, within the grace of 1000.
  showFor(500, ...shown);
  expect(held(...shown, outOfSight, fresh)).not.toContain(false);
  // Each sweep clears what was asked for, so the two sheets not shown have now aged past the
  // grace. The three shown stay, though they alone exceed the budget.
  showFor(5000, ...shown);
  expect(held(...shown, outOfSight, fresh)).toEqual([true, true, true, false, false]);
});

it('brings pixels back once, however many ask, and counts them again', async () => {
  const texture = sheet();
  texture.letGo();
  showFor(500);
  expect([memory.pixelsOf(texture), memory.pixelsOf(texture), memory.isUnpacking]).toEqual([null, null, true]);
  await settle();
  expect([memory.pixelsOf(texture)?.width, memory.isUnpacking, decodings]).toEqual([10, false, 1]);
  expect(unpackedTextures()).toEqual([texture]);
});

it('does not hold the game up for a picture that fails to unpack, and tries it again later', async () => {
  const texture = sheet(() => Promise.reject(new Error('out of memory')));
  texture.letGo();
  // The second wait falls within the 5000 ms after a failure, so nothing is sent for; only the
  // first and third tries report a fault.
  for (const [wait, tries] of [
    [0, true],
    [100, false],
    [10_000, true],
  ] as const) {
    testClock.advance(wait);
    memory.pixelsOf(texture);
    expect(memory.isUnpacking).toBe(tries);
    await settle();
  }
  expect(takeFaults()).toHaveLength(2);
});
