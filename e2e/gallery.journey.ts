import { mkdirSync, statSync, writeFileSync } from 'node:fs';
import { expect } from '@playwright/test';
import { filesIn } from '@tools/assets/files';
import { visitStory } from '@tools/gallery/visit';
import { LANGUAGES } from '@/framework/language/languages';
import { test, VIEWS_FOLDER } from './support/stories';

/** Each story is opened in these, and its texts are measured in the others while it is open in English. */
const OPENED = ['en', 'ar'];
const MEASURED = LANGUAGES.filter((code) => !OPENED.includes(code));
const ENDING = '.story.ts';

const sizeOf = (source: string) => statSync(`src/${source}`).size;

// The longest come first, so that none is still running when all others have ended.
for (const source of filesIn('src', ENDING).sort((a, b) => sizeOf(b) - sizeOf(a))) {
  const name = source.slice(0, -ENDING.length);
  for (const language of OPENED) {
    test(`the stories of ${name} are sound in "${language}"`, async ({ gallery: { page, stories } }) => {
      const isEnglish = language === 'en';
      const defects: string[] = [];
      const views = new Set<string>();
      for (const story of stories.filter((id) => id.startsWith(`${name}:`))) {
        defects.push(...(await visitStory(page, story, language, isEnglish ? MEASURED : [])));
        for (const view of await page.evaluate(() => gallery.viewsOnShow())) views.add(view);
      }
      if (isEnglish) {
        mkdirSync(VIEWS_FOLDER, { recursive: true });
        writeFileSync(`${VIEWS_FOLDER}/${name.replaceAll('/', '-')}.json`, JSON.stringify([...views]));
      }
      expect(defects).toEqual([]);
    });
  }
}
