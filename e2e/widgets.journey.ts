/*
 * A single journey at life's own speed puts a finger on the widgets of one story. `touch` finds a
 * node, then sends raw touch events at its place, and the story's `Heard` text tells which widget
 * answered.
 */
import type { Game } from './support/Game';
import { expect, test } from './support/journey';

test.use({ speed: 1 });

test.use({ hasTouch: true, isMobile: true });

const MOVES = 8;

/** A finger, unlike a mouse, is followed by made-up mouse events and could scroll the page itself. */
async function touch(game: Game, path: string, dx = 0, dy = 0): Promise<void> {
  const { x, y } = await game.reach(path);
  const device = await game.page.context().newCDPSession(game.page);
  await device.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }] });
  // Without a distance no move is sent, which makes a tap. A drag of -150 goes in 8 steps of
  // -18.75, the last ending exactly on the target.
  for (let move = 1; (dx || dy) && move <= MOVES; move++) {
    const point = { x: x + (dx * move) / MOVES, y: y + (dy * move) / MOVES };
    await device.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [point] });
  }
  await device.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test("the engine's widgets answer a finger", async ({ game, page }) => {
  await game.story('ui/kit/widgets:touchable');

  await touch(game, 'Tap');
  // `Heard` must still name Tap afterwards, which shows that this touch was not answered.
  await touch(game, 'Locked');
  expect(await game.find('Heard')).toMatchObject({ text: 'Tap clicked' });
  await touch(game, 'Three');
  await game.reach('Three/On');
  expect(await game.find('One/On')).toBeNull();

  await touch(game, 'Pages', -150);
  await game.expectText('Heard', 'Turned to 1');

  await touch(game, 'Card 1');
  await game.expectText('Heard', 'Card 1 clicked');
  await touch(game, 'Card 1', -100, 10);
  await game.expectText('Heard', 'Cards scrolled');
  await touch(game, 'Card 3', 10, -100);
  await game.expectText('Heard', 'Outer scrolled');

  const box = await game.reach('Code/Placeholder');
  await touch(game, 'Code');
  const field = page.locator('input');
  await expect(field).toBeFocused();
  // `box.x` is the middle of the node, so half the width is taken off to compare left edges, to
  // within half a pixel.
  expect((await field.boundingBox())?.x).toBeCloseTo(box.x - box.width / 2, 0);
  // Only the first 12 characters fit, "room 1000 an", and Backspace then leaves "room 1000 a".
  await page.keyboard.type('room 1000 and more');
  await page.keyboard.press('Backspace');
  await page.keyboard.press('Enter');
  await game.expectText('Heard', 'Typed room 1000 a');
  await expect(field).toHaveCount(0);
});
