/*
 * Exercises the list components in their gallery stories by dragging, wheeling and tapping, and
 * reads the result from the nodes that exist rather than from the data. The two helpers work as a
 * pair: one reports which items hold a node, the other drags until a wanted item is among them.
 * The steps share one page, and each opens its own story first.
 */
import type { Game } from './support/Game';
import { expect, test } from './support/journey';

test.use({ speed: 1 });

const LISTS = 'ui/lists/lists';

/** The numbers of the items that have a node, ascending. */
async function held(game: Game): Promise<number[]> {
  // Inactive nodes yield an empty array, which flatMap drops, and a list that is not there counts
  // as empty. "Row 12" gives 12, and the numeric sort keeps 12 after 9.
  const names = await game.page.evaluate(() =>
    ludo.node('List/Content')?.children.flatMap((item) => (item.active ? item.name : [])),
  );
  return (names ?? []).map((name) => Number(name.split(' ')[1])).sort((a, b) => a - b);
}

/** Flings until an item has a node, and checks on the way that the items stay few and consecutive. */
async function flingTo(game: Game, item: number, dy: number): Promise<void> {
  // The sign of dy must suit the target, negative towards higher numbers; with the wrong one the
  // loop runs until the test times out.
  for (let items = await held(game); !items.includes(item); items = await held(game)) {
    // Rebuilds the run from its first number: 57, 58, 59 passes, while 57, 59 fails because 57, 58
    // is expected.
    expect(items).toEqual(items.map((_, index) => (items[0] ?? 0) + index));
    expect(items.length).toBeLessThan(20);
    await game.drag('List', 0, dy);
  }
}

test('each list can be dragged, flung, wheeled and changed', async ({ game, page }) => {
  await test.step('the virtual list keeps its selection, and closes up after a deletion', async () => {
    await game.story(`${LISTS}:virtualList`);
    await game.tap('Row 3');
    await flingTo(game, 60, -250);
    await flingTo(game, 0, 250);
    // The fling ends as soon as item 0 has a node, which can be before the list is at its top; the
    // wheel covers the rest.
    await page.mouse.wheel(0, -2000);
    await game.reach('Row 3/On');
    await game.tap('Delete');
    // Rows keep their numbers after a deletion, so the gap at 3 is the expected sign that the row
    // has gone.
    await expect.poll(() => held(game)).toEqual([0, 1, 2, 4, 5, 6, 7, 8, 9]);
    await game.tap('Last');
    await game.reach('Row 999');
  });

  await test.step('the grid ends in a lone card, and empties', async () => {
    await game.story(`${LISTS}:virtualViewList`);
    await flingTo(game, 24, -250);
    await page.mouse.wheel(0, 2000);
    // The same x puts 24 in the column of 22, so the last card keeps to its column instead of
    // being centred.
    expect((await game.reach('Card 24')).x).toBeCloseTo((await game.reach('Card 22')).x);
    await game.tap('Empty');
    await expect.poll(() => held(game)).toEqual([]);
  });

  await test.step('the chat follows a new message, and goes back through older ones', async () => {
    await game.story(`${LISTS}:listLayout`);
    await game.reach('Message 199');
    await game.tap('Receive');
    await game.reach('Message 200');
    await flingTo(game, 170, 250);
  });

  await test.step('the recycling grid shows a filtered few at its top', async () => {
    await game.story(`${LISTS}:recycleScroll`);
    const first = await game.reach('Card 0');
    await flingTo(game, 99, -250);
    await game.tap('Filter');
    // Compared with the position noted before the fling: the filter must also bring the view back
    // from far down the list.
    expect((await game.reach('Card 0')).y).toBeCloseTo(first.y);
    expect(await held(game)).toEqual([0, 1, 2]);
  });

  await test.step('the chat demo takes typed text', async () => {
    await game.story('ui/lists/dev/dev:chat');
    await game.tap('chatIpt');
    await page.locator('input').fill('Typed with real keys');
    await game.tap('sendBtn');
    await game.expectText('content3/msgTxt', 'Typed with real keys');
  });
});
