/*
 * Gathers the view names that earlier story runs left as JSON in VIEWS_FOLDER and asks the gallery
 * page which screens lie beyond them; the answer must be empty, so those runs have to come first.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect } from '@playwright/test';
import { visitStory } from '@tools/gallery/visit';
import { test, VIEWS_FOLDER } from './support/stories';

test('every screen and every page of the hall has its prefab, and a story that shows it', async ({ gallery }) => {
  const files = readdirSync(VIEWS_FOLDER);
  const seen = files.flatMap((file): string[] => JSON.parse(readFileSync(`${VIEWS_FOLDER}/${file}`, 'utf8')));
  const [anyStory = ''] = gallery.stories;
  await visitStory(gallery.page, anyStory, 'en');
  expect(await gallery.page.evaluate((views) => globalThis.gallery.screensBeyond(views), seen)).toEqual([]);
});
