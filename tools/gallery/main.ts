/** `npm run gallery -- [name pattern] [languages, as en,ar] [--tall]`: writes pictures and contact sheets. */
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { chromium, type Page } from '@playwright/test';
import { startStandIn } from '@standins/server';
import { LANGUAGES } from '@/framework/language/languages';
import { launchOptions } from '../dev/chromium';
import { giveUp } from '../dev/environment';
import { buildSite, serverSettings, serveSite } from '../dev/site';
import { SHOTS_A_SHEET, type Shot, writeContactSheet } from './contactSheet';
import { openGallery, visitStory } from './visit';

const FOLDER = 'build/gallery';
const PAGES_AT_ONCE = 2;

const { positionals, values } = parseArgs({ allowPositionals: true, options: { tall: { type: 'boolean' } } });
/**
 * Both arguments go by position, so languages can be chosen only after a pattern. An empty pattern
 * matches every story.
 */
const [pattern = '', codes = 'en,ar'] = positionals;
const languages = codes.split(',');
const stranger = languages.find((code) => !LANGUAGES.some((known) => known === code));
if (stranger !== undefined) giveUp(`"${stranger}" is not one of ${LANGUAGES.join(', ')}.`);
const viewport = { width: 720, height: values.tall ? 1680 : 1280 };
/** A tall phone has a notch and a home indicator. */
const insets = values.tall ? { top: 88, bottom: 62 } : {};

await buildSite();
// Clears the pictures of earlier runs, which would otherwise lie among the new ones.
rmSync(FOLDER, { recursive: true, force: true });
mkdirSync(FOLDER, { recursive: true });
const [site, standIn, browser] = await Promise.all([
  serveSite(),
  startStandIn({ testControls: true }),
  chromium.launch(launchOptions()),
]);

async function newGallery(): Promise<{ page: Page; all: string[] }> {
  const page = await browser.newPage({ viewport });
  await (await page.context().newCDPSession(page)).send('Emulation.setSafeAreaInsetsOverride', { insets });
  await page.addInitScript((ludoSettings) => Object.assign(globalThis, { ludoSettings }), serverSettings(standIn));
  return { page, all: await openGallery(page, site.url) };
}

async function shoot(page: Page, story: string, language: string): Promise<Shot> {
  // A defect is printed and makes the command fail in the end, but the picture is still taken and
  // the other stories still run.
  for (const defect of await visitStory(page, story, language)) {
    console.error(`✖ ${defect}`);
    process.exitCode = 1;
  }
  // Drops the folders and turns other signs into hyphens: "hall/home/HomePage:empty" in English
  // gives "HomePage-empty.en".
  const caption = `${story.replace(/.*\//, '').replace(/\W+/g, '-')}.${language}`;
  const png = await page.screenshot();
  writeFileSync(`${FOLDER}/${caption}.png`, png);
  return { caption, png };
}

const galleries = await Promise.all(Array.from({ length: PAGES_AT_ONCE }, newGallery));
/**
 * Each page lists the same stories, so the first one's list serves for all. The pattern is a
 * regular expression that ignores case and may match the path, the file or the state.
 */
const stories = (galleries[0]?.all ?? []).filter((id) => new RegExp(pattern, 'i').test(id));
if (stories.length === 0) giveUp(`No story matches "${pattern}".`);
/**
 * This is one iterator, not an array, and the workers share it: each takes the next job when it is
 * done with its last, so no job is done twice and a slow story holds up only its own page.
 */
const jobs = stories.flatMap((story) => languages.map((language) => ({ story, language }))).entries();
const shots: Shot[] = [];
const workers = galleries.map(async ({ page }) => {
  // The index puts a shot in its job's place whichever page finishes first, so the languages of a
  // story stay side by side on the sheets.
  for (const [index, { story, language }] of jobs) shots[index] = await shoot(page, story, language);
});
await Promise.all(workers);

/**
 * With ten shots to a sheet, 23 shots make three sheets, the last holding three.
 */
const sheets = Math.ceil(shots.length / SHOTS_A_SHEET);
for (let sheet = 0; sheet < sheets; sheet++) {
  const own = shots.slice(sheet * SHOTS_A_SHEET, (sheet + 1) * SHOTS_A_SHEET);
  await writeContactSheet(`${FOLDER}/sheet-${sheet + 1}.png`, own, viewport.height / viewport.width);
}
console.log(
  `${shots.length} pictures (<Story>-<state>.<language>.png) and ${sheets} sheets (sheet-1.png…) are in ${FOLDER}.`,
);
await Promise.all([browser.close(), site.close(), standIn.close()]);
