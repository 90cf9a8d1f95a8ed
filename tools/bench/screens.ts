/** Finds the game's screens, and how each is opened, in the gallery. So a new screen is measured once it has a story. */
import { readFileSync } from 'node:fs';
import type { CDPSession } from '@playwright/test';
import type { Game } from '../../e2e/support/Game';
import { listStories, visitStory } from '../gallery/visit';
import type { ScreenName } from '../handle/handle';
import type { Bench } from './Bench';
import { silenceConsole } from './census';

/** The first story that leaves a screen open, and what can be carried to another page of its parameters. */
export type Screens = Map<ScreenName, { story: string; params: unknown }>;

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
      await visitStory(game.page, (await site).url, next.value, 'en');
      await atRest(game, devTools, next.value);
    }
  }
  await Promise.all(Array.from({ length: PAGES_AT_ONCE }, () => bench.play(visit, { site })));
}

/** Most stories show one screen in another state. Past a file's first few, only a screen that it names can be new. */
function* promising(stories: readonly string[], found: Screens): Generator<string> {
  for (const story of stories) {
    const file = story.replace(/:.*/, '');
    const place = stories.filter((other) => other.startsWith(`${file}:`)).indexOf(story);
    const named = readFileSync(`src/${file}.story.ts`, 'utf8').match(/(?<=UIID\.)\w+/g) ?? [];
    if (place < ALWAYS_VISITED || named.some((name) => !found.has(name as ScreenName))) yield story;
  }
}

/** Runs in the page. Callbacks, nodes and assets stay behind. */
function plainParamsOf(name: ScreenName): unknown {
  const plain = (_: string, value: unknown) => (value instanceof ludo.classes.Emitter ? undefined : value);
  try {
    return JSON.parse(JSON.stringify(ludo.paramsOf(name), plain));
  } catch {
    return undefined;
  }
}

async function survey(bench: Bench): Promise<Screens> {
  const site = bench.gallerySite();
  const stories = await bench.play(async ({ page }) => listStories(page, (await site).url), { site });
  const found: Screens = new Map();
  await visitStories(bench, promising(stories, found), async (game, _, story) => {
    for (const name of await game.screens()) {
      if (!found.has(name)) found.set(name, { story, params: await game.page.evaluate(plainParamsOf, name) });
    }
  });
  return new Map([...found].sort(([one], [other]) => one.localeCompare(other)));
}

let surveyed: Promise<Screens> | undefined;

export function findScreens(bench: Bench): Promise<Screens> {
  surveyed ??= survey(bench);
  return surveyed;
}
