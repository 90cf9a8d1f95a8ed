import sharp from 'sharp';
import type { Game } from './support/Game';
import { expect, test } from './support/journey';

const MASKS = 'engine/graphics/graphics:masks';
/** A channel further off than this is another colour, not another way of smoothing an edge. */
const PLAINLY_DIFFERENT = 64;

async function open(game: Game, story: string, renderer: string): Promise<void> {
  await game.goto(`/gallery.html?still&story=${story}`, { RENDERER: renderer });
  expect(await game.page.evaluate(() => gallery.shown)).toEqual([]);
}

/** Reduced, since the two painters may place an edge half a pixel apart. */
const pixelsOf = async ({ page }: Game) =>
  sharp(await page.screenshot())
    .resize(90)
    .removeAlpha()
    .raw()
    .toBuffer();

function shareDiffering(one: Buffer, other: Buffer): number {
  return one.filter((value, at) => Math.abs(value - (other[at] ?? 0)) > PLAINLY_DIFFERENT).length / one.length;
}

for (const story of [MASKS, 'engine/graphics/graphics:sprites', 'engine/text/text:fitting']) {
  test(`WebGL and the canvas draw "${story}" alike`, async ({ game, otherGame }) => {
    await Promise.all([open(game, story, 'webgl'), open(otherGame, story, 'canvas')]);
    expect(await game.page.evaluate(() => ludo.host?.stats.drawCalls)).toBeLessThanOrEqual(2);
    expect(shareDiffering(await pixelsOf(game), await pixelsOf(otherGame))).toBe(0);
  });
}

test('the picture comes back after the WebGL context is lost', async ({ game, page }) => {
  await open(game, MASKS, 'webgl');
  const before = await pixelsOf(game);
  const change = async () => shareDiffering(before, await pixelsOf(game));
  const context = await page.evaluateHandle(() =>
    ludo.host?.canvas.getContext('webgl2')?.getExtension('WEBGL_lose_context'),
  );
  await context.evaluate((extension) => extension?.loseContext());
  await expect.poll(change).toBeGreaterThan(0.05);
  await context.evaluate((extension) => extension?.restoreContext());
  await expect.poll(change).toBe(0);
});

test('a desktop window gets a centred frame in which masks take real taps, and an ended game says so', async ({
  game,
  page,
}) => {
  await game.story(MASKS);
  await page.setViewportSize({ width: 1600, height: 800 });
  await expect.poll(() => page.locator('canvas').boundingBox()).toEqual({ x: 575, y: 0, width: 450, height: 800 });

  const taps = await page.evaluateHandle(() => {
    const heard: number[] = [];
    ludo.node('Inverted/Card')?.on('touch-end', ({ location }) => heard.push(Math.round(location.x)));
    return heard;
  });
  const { x = 0, y = 0 } = (await game.find('Inverted/Card')) ?? {};
  await page.mouse.click(x, y);
  await page.mouse.click(x + 50, y);
  expect(await taps.jsonValue()).toEqual([672]);

  await page.evaluate(() => ludo.director.end());
  await expect(page.locator('[data-state=ended]')).toBeVisible();
});

test('a label that keeps changing leaves no pile of textures, and the other texts stay as they were', async ({
  game,
  page,
}) => {
  await open(game, 'engine/text/text:languages', 'webgl');
  const before = await pixelsOf(game);
  const mostExtra = await page.evaluate(async () => {
    const textures = () => ludo.host?.stats.textures ?? Number.NaN;
    const label = ludo.node('Greeting')?.graphic ?? {};
    const first = {
      string: Reflect.get(label, 'string'),
      fontSize: Reflect.get(label, 'fontSize'),
      overflow: 'shrink',
    };
    const [atFirst, counts] = [textures(), [] as number[]];
    // Two of these fill a page.
    for (let count = 0; count < 24; count++) {
      Object.assign(label, { overflow: 'none', fontSize: 1200, string: `${count + 10}` });
      await new Promise(requestAnimationFrame);
      counts.push(textures());
    }
    Object.assign(label, first);
    return Math.max(...counts) - atFirst;
  });
  expect([1, 2, 3, 4]).toContain(mostExtra);
  await expect.poll(async () => shareDiffering(before, await pixelsOf(game))).toBe(0);
});
