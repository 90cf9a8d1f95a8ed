import { readFileSync } from 'node:fs';
import { listStories } from '@tools/gallery/visit';
import { SITE_URL } from './support/Game';
import { expect, test } from './support/journey';
import { SHARES, viewsFile } from './support/storyShares';

test('every screen and every page of the hall has its prefab, and a story that shows it', async ({ game, page }) => {
  const seen = SHARES.flatMap((share): string[] => JSON.parse(readFileSync(viewsFile(share), 'utf8')));
  await game.goto('/gallery.html?still');
  const [anyStory = ''] = await listStories(page, SITE_URL);
  await game.story(anyStory);
  expect(await page.evaluate((views) => gallery.screensBeyond(views), seen)).toEqual([]);
});
