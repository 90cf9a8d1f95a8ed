import { writeFileSync } from 'node:fs';
import { listStories, visitStory } from '@tools/gallery/visit';
import { LANGUAGES } from '@/framework/language/languages';
import { SITE_URL } from './support/Game';
import { expect, test } from './support/journey';
import { SHARES, viewsFile } from './support/storyShares';

/** Each story is opened in these, and its texts are measured in the others while it is open in English. */
const OPENED = ['en', 'ar'];
const MEASURED = LANGUAGES.filter((code) => !OPENED.includes(code));

for (const language of OPENED) {
  const further = language === 'en' ? MEASURED : [];
  for (const share of SHARES) {
    test(`every story is sound in "${language}" (${share + 1} of ${SHARES.length})`, async ({ game, page }) => {
      test.setTimeout(900_000);
      await game.goto('/gallery.html?still');
      const stories = (await listStories(page, SITE_URL)).filter((_, index) => index % SHARES.length === share);
      const defects: string[] = [];
      const views: string[] = [];
      for (const story of stories) {
        defects.push(...(await visitStory(page, SITE_URL, story, language, further)));
        views.push(...(await page.evaluate(() => gallery.viewsOnShow())));
      }
      if (language === 'en') writeFileSync(viewsFile(share), JSON.stringify(views));
      await game.takeFaults();
      expect(defects).toEqual([]);
    });
  }
}
