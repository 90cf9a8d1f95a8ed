/** Drives the gallery page from outside. */
import type { Page } from '@playwright/test';
import type {} from './story';

const STORY_LIMIT_MS = 60_000;

export async function listStories(page: Page, siteUrl: string): Promise<string[]> {
  await page.goto(`${siteUrl}/gallery.html?still`);
  await page.waitForFunction(() => globalThis.gallery);
  return page.evaluate(() => gallery.list());
}

/**
 * Opens a story on an empty device and lets it come to rest. Answers with what is wrong with it, and with its texts in
 * the `further` languages.
 */
export async function visitStory(
  page: Page,
  siteUrl: string,
  story: string,
  language: string,
  further: readonly string[] = [],
): Promise<string[]> {
  const uncaught: string[] = [];
  const note = (error: Error) => uncaught.push(error.stack ?? error.message);
  await page.evaluate(() => location.origin !== 'null' && localStorage.clear());
  const query = new URLSearchParams([
    ['story', story],
    ['language', language],
    ...further.map((code) => ['further', code]),
  ]);
  await page.goto(`${siteUrl}/gallery.html?still&${query}`, { waitUntil: 'commit' });
  page.on('pageerror', note);
  const defects = await page
    .waitForFunction(() => globalThis.gallery?.shown, undefined, { timeout: STORY_LIMIT_MS })
    .then((answer) => answer.jsonValue())
    .catch((error) => [`It never came to rest: ${error}`]);
  page.off('pageerror', note);
  return [...new Set([...uncaught, ...defects])].map((defect) => `${story} [${language}]: ${defect}`);
}
