/** Finds the game's screens, and how each is opened, in the gallery. So a new screen is measured once it has a story. */
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { CDPSession } from '@playwright/test';
import type { Game } from '../../e2e/support/Game';
import { hashOf, PROJECT_ROOT, readJson, writeAtomically } from '../assets/files';
import { openGallery, visitStory } from '../gallery/visit';
import type { ScreenName } from '../handle/handle';
import type { Bench } from './Bench';
import { silenceConsole } from './census';

/** The first story that leaves a screen open, and what can be carried to another page of its parameters. */
export type Screens = Map<ScreenName, { story: string; params: unknown }>;

interface Sighting {
  name: ScreenName;
  params?: unknown;
}

export const PAGES_AT_ONCE = 4;
const ALWAYS_VISITED = 3;

/** Shares some stories out among a few pages, and calls back when each has come to rest. */
export async function visitStories(
  bench: Bench,
  stories: Iterable<string>,
  atRest: (game: Game, devTools: CDPSession, story: string) => Promise<void>,
): Promise<void> {
  const site = bench.gallerySite();
  const queue = stories[Symbol.iterator]();
  async function visit(game: Game, devTools: CDPSession): Promise<void> {
    await silenceConsole(game.page);
    await game.goto('/gallery.html?still');
    for (let next = queue.next(); !next.done; next = queue.next()) {
      await visitStory(game.page, next.value, 'en');
      await atRest(game, devTools, next.value);
    }
  }
  await Promise.all(Array.from({ length: PAGES_AT_ONCE }, () => bench.play(visit, { site })));
}

const fileOf = (story: string) => story.replace(/:.*/, '');
const sourceOf = (story: string) => readFileSync(`src/${fileOf(story)}.story.ts`, 'utf8');

/** Most stories show one screen in another state. Past a file's first few, only a screen that it names can be new. */
function mayShowMore(story: string, all: readonly string[], found: Screens): boolean {
  if (all.filter((other) => fileOf(other) === fileOf(story)).indexOf(story) < ALWAYS_VISITED) return true;
  return (sourceOf(story).match(/(?<=UIID\.)\w+/g) ?? []).some((name) => !found.has(name as ScreenName));
}

/** Runs in the page. Callbacks, nodes and assets stay behind. */
function openScreens(): Sighting[] {
  const plain = (_: string, value: unknown) => (value instanceof ludo.classes.Emitter ? undefined : value);
  return ludo.screens().map((name) => {
    try {
      return { name, params: JSON.parse(JSON.stringify(ludo.paramsOf(name), plain)) };
    } catch {
      return { name };
    }
  });
}

/** What a story shows is kept until its file changes, since finding out takes longer than the measuring. */
const noteOf = (story: string) => join(PROJECT_ROOT, '.cache/screens', `${hashOf(story + sourceOf(story))}.json`);

async function survey(bench: Bench): Promise<Screens> {
  const site = bench.gallerySite();
  const all = await bench.play(async ({ page }) => openGallery(page, (await site).url), { site });
  const found: Screens = new Map();
  function readNote(story: string): void {
    for (const { name, params } of readJson<Sighting[]>(noteOf(story))) {
      if (!found.has(name)) found.set(name, { story, params });
    }
  }
  function* unknown(): Generator<string> {
    for (const story of all) {
      if (existsSync(noteOf(story))) readNote(story);
      else if (mayShowMore(story, all, found)) yield story;
    }
  }
  await visitStories(bench, unknown(), async ({ page }, _, story) => {
    writeAtomically(noteOf(story), JSON.stringify(await page.evaluate(openScreens)));
    readNote(story);
  });
  return found;
}

let surveyed: Promise<Screens> | undefined;

export function findScreens(bench: Bench): Promise<Screens> {
  surveyed ??= survey(bench);
  return surveyed;
}
