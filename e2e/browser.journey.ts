/*
 * Checks how the game behaves inside a real browser page: wheel and keyboard input, a shrinking or
 * notched screen, missing WebGL and storage, texture release and a failed font. The tests act
 * through the page or its developer tools, and then read the result from the game's own state or
 * from the canvas.
 */
import { expect, test } from './support/journey';

test.use({ speed: 1 });

const WIDGETS = 'ui/kit/widgets:touchable';

test('the wheel scrolls, and keys reach the game unless they are typed or meant for the browser', async ({
  game,
  page,
}) => {
  await game.story(WIDGETS);
  const { x, y } = await game.reach('Line 0');
  await page.mouse.move(x, y);
  await page.mouse.wheel(0, 60);
  await game.expectText('Heard', 'Outer scrolled');
  // The wheel's 60 pixels must move the line up by as much, to within half a pixel.
  expect((await game.reach('Line 0')).y).toBeCloseTo(y - 60, 0);

  // The handle keeps the array alive in the page, so the listeners go on filling it until it is
  // read at the end.
  const keys = await page.evaluateHandle(() => {
    const heard: string[] = [];
    for (const type of ['key-down', 'key-pressing', 'key-up'] as const) {
      // Named keys such as "Control" are longer than one character and are left out.
      ludo.input.on(type, ({ key }) => key.length === 1 && heard.push(`${type} ${key}`));
    }
    return heard;
  });
  await page.keyboard.down('k');
  // The key is still down, so this press arrives as a repeat, and then lets go. That gives one
  // down, one pressing and one up.
  await page.keyboard.press('k');
  // Neither this shortcut nor the "x" typed into the field below may add to the list.
  await page.keyboard.press('Control+j');
  await game.tap('Code');
  await page.keyboard.type('x');
  expect(await keys.jsonValue()).toEqual(['key-down k', 'key-pressing k', 'key-up k']);
});

test('a keyboard slides the field into view and shrinks nothing, and only the picture runs behind a notch', async ({
  game,
  page,
}) => {
  await game.story(WIDGETS);
  const canvas = () => page.locator('canvas').boundingBox();
  await game.tap('Code');
  const field = page.locator('input');
  await expect(field).toBeFocused();
  // The low viewport stands for an open keyboard: the canvas keeps its height of 640 and moves up
  // instead, until the whole field is visible.
  await page.setViewportSize({ width: 360, height: 200 });
  await expect.poll(async () => (await canvas())?.y).toBeLessThan(0);
  await expect(field).toBeInViewport({ ratio: 1 });
  expect(await canvas()).toMatchObject({ width: 360, height: 640 });

  const device = await page.context().newCDPSession(page);
  await device.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 30, bottom: 20 } });
  await page.setViewportSize({ width: 360, height: 780 });
  await expect.poll(canvas).toEqual({ x: 0, y: 0, width: 360, height: 780 });
  // The canvas covers the full 780, while the game's window leaves out the insets: 780 - 30 - 20 =
  // 730.
  expect(await page.evaluate(() => ludo.screen.windowSize)).toEqual({ width: 360, height: 730 });
  await game.tap('Tap');
  await game.expectText('Heard', 'Tap clicked');
});

test('the game is played without WebGL and without a local store, and restarts', async ({ game, page }) => {
  // An init script runs before the page's own scripts, so the game meets these limits from its
  // first line.
  await page.addInitScript(() => {
    const { getContext } = HTMLCanvasElement.prototype;
    Object.assign(HTMLCanvasElement.prototype, {
      getContext(this: HTMLCanvasElement, kind: string, options?: object) {
        // The original is applied with the canvas as `this`, which a bare call would lose.
        return kind === '2d' ? Reflect.apply(getContext, this, [kind, options]) : null;
      },
    });
    Object.defineProperty(window, 'localStorage', {
      get() {
        throw new DOMException('Blocked', 'SecurityError');
      },
    });
  });
  await game.signIn({ settings: { RENDERER: 'webgl' } });
  expect(game.console.join()).toContain('Drawing without WebGL');
  expect(await page.evaluate(() => ludo.host?.stats.paintedFrames)).toBeGreaterThan(0);
  expect(await game.takeFaults()).toEqual([]);

  // The wait for the load is set up before the restart, so the event cannot slip by in between.
  await Promise.all([page.waitForEvent('load'), page.evaluate(() => ludo.director.restart())]);
  await game.expectOpen('Login');
});

test('a picture that is released gives its texture back, also one that still showed', async ({ game, page }) => {
  await game.goto(`/gallery.html?bare&story=${WIDGETS}`, { RENDERER: 'webgl' });
  await page.evaluate(() => gallery.shown);
  const textures = () => page.evaluate(() => ludo.host?.stats.textures ?? Number.NaN);
  const before = await textures();
  const flag = 'ui/gui/common/texture/flag/ad';
  const show = (picture: string) =>
    page.evaluate((shown) => void Object.assign(ludo.node('Tap')?.graphic ?? {}, { picture: shown }), picture);
  const release = () => page.evaluate((path) => ludo.veltro.res.release(path, 'res'), flag);
  await show(flag);
  await expect.poll(textures).toBe(before + 1);
  await show('');
  // Nothing shows the picture any more, so its texture goes at once.
  await release();
  await expect.poll(textures).toBe(before);

  await show(flag);
  await expect.poll(textures).toBe(before + 1);
  // Released while it still shows, the picture keeps its texture. That goes after the picture is
  // hidden and garbage has been collected, hence the request in the poll below.
  await release();
  await expect.poll(textures).toBe(before + 1);
  await show('');
  await expect.poll(() => page.requestGC().then(textures)).toBe(before);
});

test('a font that the line has lost comes by itself', async ({ game, page }) => {
  // Just the first font request fails, so two loaded fonts prove that it was asked for again.
  await page.route('**/*.woff2', (route) => route.abort(), { times: 1 });
  await game.goto('/');
  const loaded = () => page.evaluate(() => [...document.fonts].filter(({ status }) => status === 'loaded').length);
  await expect.poll(loaded).toBe(2);
});
