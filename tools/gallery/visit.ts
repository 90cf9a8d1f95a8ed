/** Drives the gallery page from outside. */
import type { Page } from '@playwright/test';
import type {} from './story';

const STORY_LIMIT_MS = 60_000;

const galleryOn = (page: Page) => page.waitForFunction(() => globalThis.gallery);

/** The ids of all stories, once the page is up. */
export const storiesOn = async (page: Page): Promise<string[]> =>
  (await galleryOn(page)).evaluate((gallery) => gallery.list());

/** Opens a page that shows story after story, and lists them. */
export async function openGallery(page: Page, siteUrl: string): Promise<string[]> {
  await page.goto(`${siteUrl}/gallery.html?still`);
  return storiesOn(page);
}

/**
 * Shows a story on an empty device and lets it come to rest. Answers with what is wrong with it, and with its texts in
 * the `further` languages.
 */
export async function visitStory(
  page: Page,
  story: string,
  language: string,
  further: readonly string[] = [],
): Promise<string[]> {
  const uncaught: string[] = [];
  const note = (error: Error) => uncaught.push(error.stack ?? error.message);
  page.on('pageerror', note);
  const defects = await (await galleryOn(page)).evaluate(
    (gallery, [id, code, others, limit]) =>
      Promise.race([
        gallery.show(id, code, others),
        new Promise<string[]>((resolve) => setTimeout(resolve, limit, ['never came to rest'])),
      ]),
    [story, language, further, STORY_LIMIT_MS] as const,
  );
  page.off('pageerror', note);
  return [...new Set([...uncaught, ...defects])].map((defect) => `${story} [${language}]: ${defect}`);
}
