/*
 * Compares what the game paints, mostly by screenshot, between its WebGL and canvas painters or
 * before and after a disturbance. Stories are opened in the gallery, reduced to small raw pictures
 * and measured by `shareDiffering`, where 0 means that no colour channel is off by more than the
 * tolerance. The disturbances are lost contexts, a failing shader, slow frames, crashes and
 * dropped pictures. Most checks poll, since recovery takes an unknown number of frames.
 */
import { chromium } from '@playwright/test';
import { launchOptions } from '@tools/dev/chromium';
import sharp from 'sharp';
import { Game } from './support/Game';
import { expect, test } from './support/journey';

test.use({ speed: 1 });

const SPRITES = 'engine/graphics/graphics:sprites';
const MASKS = 'engine/graphics/graphics:masks';
/** A channel further off than this is another colour, not another way of smoothing an edge. */
const PLAINLY_DIFFERENT = 64;
/**
 * For pictures that should be nearly equal, such as two from the same painter.
 */
const FAINT = 16;

async function open(game: Game, story: string, renderer: string): Promise<void> {
  await game.goto(`/gallery.html?still&story=${story}`, { RENDERER: renderer });
  // Waits for the story to settle, and fails if the list it settles on is not empty.
  expect(await game.page.evaluate(() => gallery.shown)).toEqual([]);
}

/** Reduced, since the two painters may place an edge half a pixel apart. */
const pixelsOf = async ({ page }: Game) =>
  sharp(await page.screenshot())
    .resize(90)
    .removeAlpha()
    .raw()
    .toBuffer();

/**
 * Counts single channel bytes and not pixels. The comparison is strict, so a difference of exactly
 * 64 still passes by default, and a byte missing from the second picture counts as 0.
 */
function shareDiffering(one: Buffer, other: Buffer, tolerance = PLAINLY_DIFFERENT): number {
  return one.filter((value, at) => Math.abs(value - (other[at] ?? 0)) > tolerance).length / one.length;
}

for (const story of [MASKS, SPRITES, 'engine/text/text:fitting']) {
  test(`WebGL and the canvas draw "${story}" alike`, async ({ game, otherGame }) => {
    await Promise.all([open(game, story, 'webgl'), open(otherGame, story, 'canvas')]);
    // The few draw calls show that the sprites are batched.
    expect(await game.page.evaluate(() => ludo.host?.stats.drawCalls)).toBeLessThanOrEqual(2);
    expect(shareDiffering(await pixelsOf(game), await pixelsOf(otherGame))).toBe(0);
  });
}

test('the canvas shows no seam inside a sliced sprite, however it is turned', async ({ game, otherGame }) => {
  await Promise.all([open(game, SPRITES, 'webgl'), open(otherGame, SPRITES, 'canvas')]);
  const middleOf = async ({ page }: Game, angle: number) => {
    // So large that the middle of the screen shows where its slices meet, and none of its outline.
    await page.evaluate(async (angle) => {
      const { scene } = ludo.director;
      // The first call takes the sprite out of its story and into the scene; the second, for the
      // next angle, finds it there.
      const slab = scene.child('Sprite') ?? ludo.node('Sliced/Sprite');
      // A side of 110 at a scale of 6 is 660, far more than the 180 pixels that the screenshot
      // cuts out.
      Object.assign(slab ?? {}, { parent: scene, x: 1, y: 1, w: 110, h: 110, scale: 6, angle });
      // The new angle has to be painted before the screenshot.
      await new Promise(requestAnimationFrame);
    }, angle);
    return sharp(await page.screenshot({ clip: { x: 90, y: 230, width: 180, height: 180 } }))
      .raw()
      .toBuffer();
  };
  for (const angle of [20, 90]) {
    const [seamless, painted] = await Promise.all([middleOf(game, angle), middleOf(otherGame, angle)]);
    expect(shareDiffering(seamless, painted, FAINT), `at ${angle} degrees`).toBe(0);
  }
});

test.describe('a lost WebGL context', () => {
  const contextOf = ({ page }: Game) =>
    page.evaluateHandle(() => ludo.host?.canvas.getContext('webgl2')?.getExtension('WEBGL_lose_context'));
  const rename = ({ page }: Game, string: string) =>
    page.evaluate((text) => void Object.assign(ludo.node('Price')?.graphic ?? {}, text), { string });

  test('comes back again and again, with what has changed meanwhile and afterwards', async ({ game, otherGame }) => {
    await Promise.all([open(game, MASKS, 'webgl'), open(otherGame, MASKS, 'webgl')]);
    const difference = async () => shareDiffering(await pixelsOf(game), await pixelsOf(otherGame), FAINT);
    // Fetched while the context is alive, since a lost one hands out no extensions. The same
    // handle then serves both rounds.
    const context = await contextOf(game);
    // Each string splits into two letters, so the label reads A111, B888, C111 and D888, a new
    // text at every check.
    for (const [meanwhile, afterwards] of ['AB', 'CD']) {
      await context.evaluate((extension) => extension?.loseContext());
      // Renamed while one context is gone. The other page keeps its context and shows what the
      // picture should be.
      await Promise.all([rename(game, `${meanwhile}111`), rename(otherGame, `${meanwhile}111`)]);
      await context.evaluate((extension) => extension?.restoreContext());
      await expect.poll(difference).toBe(0);
      await Promise.all([rename(game, `${afterwards}888`), rename(otherGame, `${afterwards}888`)]);
      await expect.poll(difference).toBe(0);
    }
    expect(game.console.join()).not.toContain('Drawing without WebGL');
  });

  test('that stays away gives way to the canvas, which takes the taps', async ({ game, page }) => {
    await open(game, MASKS, 'webgl');
    const before = await pixelsOf(game);
    // Uses the wider tolerance, because another painter has drawn the second picture.
    const change = async () => shareDiffering(before, await pixelsOf(game));
    // Listens before the context is lost, so the tap shows that the node still hears input from
    // the canvas that takes over.
    const taps = await page.evaluateHandle(() => {
      const heard: string[] = [];
      ludo.node('Rounded/Card')?.on('touch-end', ({ type }) => heard.push(type));
      return heard;
    });
    await (await contextOf(game)).evaluate((extension) => extension?.loseContext());
    await expect.poll(() => game.console.join()).toContain('Drawing without WebGL');
    await expect.poll(change).toBe(0);
    const { x = 0, y = 0 } = (await game.find('Rounded/Card')) ?? {};
    await page.mouse.click(x, y);
    expect(await taps.jsonValue()).toEqual(['touch-end']);
  });
});

test('a driver that refuses the shader gives way to the canvas', async ({ game, page }) => {
  // Without linking, the program never reports success, which is how a refused shader looks to the
  // game.
  await page.addInitScript('WebGL2RenderingContext.prototype.linkProgram = () => {}');
  await game.goto(`/gallery.html?bare&story=${SPRITES}`, { RENDERER: 'webgl' });
  // A canvas gives no 2D context once it has given a WebGL one, so getting one shows which painter
  // owns it.
  await expect.poll(() => page.evaluate(() => Boolean(ludo.host?.canvas.getContext('2d')))).toBe(true);
});

test.describe('with no setting', () => {
  // Undefined until the host exists, which matches neither expected value and keeps the poll
  // going.
  const isOnCanvas = ({ page }: Game) => page.evaluate(() => ludo.host && Boolean(ludo.host.canvas.getContext('2d')));
  /** Runs in the page. */
  const nameTheCard = (name: string) => {
    const { prototype } = WebGL2RenderingContext;
    const { getParameter } = prototype;
    const UNMASKED_RENDERER = 0x9246;
    // A plain function and not an arrow, since `this` has to be the context on which the original
    // is called.
    prototype.getParameter = function (asked) {
      return asked === UNMASKED_RENDERER ? name : getParameter.call(this, asked);
    };
  };

  for (const [card, expected] of Object.entries({ 'Google SwiftShader': true, 'Mali-G52': false })) {
    test(`"${card}" ${expected ? 'gives way to the canvas' : 'keeps WebGL'}`, async ({ game, page }) => {
      await page.addInitScript(nameTheCard, card);
      await game.goto('/', { RENDERER: '' });
      await expect.poll(() => isOnCanvas(game)).toBe(expected);
    });
  }

  test('slow frames give the canvas a trial', async ({ game, page }) => {
    await page.addInitScript(nameTheCard, 'Mali-400');
    await page.addInitScript(() => {
      WebGL2RenderingContext.prototype.drawElements = () => {
        // Blocks for 100 milliseconds in each draw call, which holds the game below ten frames a
        // second.
        for (const end = performance.now() + 100; performance.now() < end; );
      };
    });
    await game.signIn({ settings: { RENDERER: '' } });
    await expect.poll(() => game.console.join()).toContain('its frames are slow');
    // A tap that works shows that the game can still be played after the switch.
    await game.tap('quickBtn');
  });
});

test('texts and tints come back after each crash of the graphics process', async ({ server, viewport }) => {
  // A browser of its own, since it refuses WebGL once it has crashed a few times.
  const browser = await chromium.launch(launchOptions());
  try {
    const game = new Game(await browser.newPage({ viewport }), server);
    await open(game, SPRITES, 'webgl');
    const before = await pixelsOf(game);
    const painted = () => game.page.evaluate(() => ludo.host?.stats.paintedFrames ?? 0);
    const devTools = await browser.newBrowserCDPSession();
    for (let crash = 1; crash <= 3; crash++) {
      // Screenshots are compared after the count has grown, so that a frame from before the crash
      // cannot pass for a recovered one.
      const paintedBefore = await painted();
      await devTools.send('Browser.crashGpuProcess');
      await expect.poll(painted, `crash ${crash}`).toBeGreaterThan(paintedBefore);
      await expect.poll(async () => shareDiffering(before, await pixelsOf(game)), `crash ${crash}`).toBe(0);
    }
    expect(await game.takeFaults()).toEqual([]);
  } finally {
    // The test launched this browser itself, so it also closes it when a check fails.
    await browser.close();
  }
});

test('a desktop window gets a centred frame in which masks take real taps, and an ended game says so', async ({
  game,
  page,
}) => {
  await game.story(MASKS);
  await page.setViewportSize({ width: 1600, height: 800 });
  // The frame keeps a ratio of 9 to 16: 800 × 9 / 16 = 450 wide, with (1600 - 450) / 2 = 575 on
  // either side.
  await expect.poll(() => page.locator('canvas').boundingBox()).toEqual({ x: 575, y: 0, width: 450, height: 800 });

  const taps = await page.evaluateHandle(() => {
    const heard: number[] = [];
    for (const mask of ['Inverted', 'Box'])
      ludo.node(`${mask}/Card`)?.on('touch-end', ({ location }) => heard.push(Math.round(location.x)));
    return heard;
  });
  // A control that has just come takes no tap yet, and the middle of this one never does.
  await game.reach('Box/Card');
  const { x = 0, y = 0 } = (await game.find('Inverted/Card')) ?? {};
  await page.mouse.click(x, y);
  await page.mouse.click(x + 50, y);
  // Two clicks and one entry: the middle of the inverted mask refuses the first, and the second,
  // 50 pixels to the right, gets through.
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
    // The label's first look, put back at the end so that the closing screenshot can be compared
    // with the first.
    const first = {
      string: Reflect.get(label, 'string'),
      fontSize: Reflect.get(label, 'fontSize'),
      overflow: 'shrink',
    };
    const [atFirst, counts] = [textures(), [] as number[]];
    // Two of these fill a page.
    for (let count = 0; count < 24; count++) {
      // A new text in a huge size each time, so that no earlier drawing of it can be used again.
      Object.assign(label, { overflow: 'none', fontSize: 1200, string: `${count + 10}` });
      await new Promise(requestAnimationFrame);
      counts.push(textures());
    }
    Object.assign(label, first);
    return Math.max(...counts) - atFirst;
  });
  // With two labels to a page, 24 would leave twelve pages if none were given back. At least one
  // extra shows that the labels did need new room.
  expect([1, 2, 3, 4]).toContain(mostExtra);
  await expect.poll(async () => shareDiffering(before, await pixelsOf(game))).toBe(0);
});

test('pictures that were let go come back without the network, and no frame is painted without them', async ({
  game,
  page,
}) => {
  await open(game, SPRITES, 'webgl');
  const before = await pixelsOf(game);
  // Offline before anything is dropped, so the pictures cannot come from the network.
  await page.context().setOffline(true);
  const seen = await page.evaluate(async () => {
    const { host, director, veltro } = ludo;
    const frame = () => new Promise(requestAnimationFrame);
    const quads = host?.stats.quads;
    const kit = Reflect.get(ludo.node('Sliced/Sprite')?.graphic ?? {}, 'spriteFrame').texture;
    // Remembers just the active nodes, so that hidden ones are not switched on afterwards.
    const stage = director.scene.children.filter(({ active }) => active);
    for (const node of stage) node.active = false;
    await frame();

    // One picture that outweighs the whole budget, and is loaded later than the kit.
    const huge = new OffscreenCanvas(4000, 4000);
    huge.getContext('2d');
    const url = URL.createObjectURL(await huge.convertToBlob());
    await new Promise((loaded) => veltro.res.loadRemote(url, { ext: '.png' }, loaded));
    // Goes on once the kit's pixels have really been dropped, without which the rest would prove
    // nothing.
    while (kit.pixels) await frame();

    for (const node of stage) node.active = true;
    const painted = new Set<number | undefined>();
    // Collects the number of quads in each frame until the full count is back.
    while (!painted.has(quads)) {
      await frame();
      painted.add(host?.stats.quads);
    }
    // An empty frame and a full one are both fine; any other count means that a frame was painted
    // with pictures missing.
    return [...painted].filter((count) => count !== 0 && count !== quads);
  });
  expect(seen).toEqual([]);
  await expect.poll(async () => shareDiffering(before, await pixelsOf(game), FAINT)).toBe(0);
});

test("the debug read-out shows the renderer's figures", async ({ game }) => {
  await game.goto('/gallery.html?bare&story=ui/effects/effects:forDevelopers', { RENDERER: 'webgl' });
  // Each figure must start with a digit other than 0, and the `s` flag lets the pattern run across
  // line breaks.
  await game.expectText('Figures', /DrawCall: [1-9].*Triangle: [1-9].*Texture: [1-9]/s);
});
