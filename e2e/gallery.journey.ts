import { listStories, visitStory } from '@tools/gallery/visit';
import { SITE_URL } from './support/Game';
import { expect, test } from './support/journey';

const SHARES = 4;

for (const language of ['en', 'ar']) {
  for (let share = 0; share < SHARES; share++) {
    test(`every story is sound in "${language}" (${share + 1} of ${SHARES})`, async ({ game, page }) => {
      test.setTimeout(900_000);
      await game.goto('/gallery.html?still');
      const stories = (await listStories(page, SITE_URL)).filter((_, index) => index % SHARES === share);
      const defects: string[] = [];
      for (const story of stories) defects.push(...(await visitStory(page, SITE_URL, story, language)));
      await game.takeFaults();
      expect(defects).toEqual([]);
    });
  }
}
