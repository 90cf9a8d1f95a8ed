/**
 * The gallery: ?story=<id>&language=<code>. "bare" leaves out the menu; "still" also stops the game once at rest;
 * "further" names the languages in which the texts are then measured again.
 */
import { assets, director } from '@/engine';
import { startInBrowser } from '@/engine/browser/startInBrowser';
import { setting } from '@/framework/settings';
import { veltro } from '@/framework/veltro';
import { startBareClient } from '@/startup/testing/bareClient';
import { listStories, loadStory } from './catalogue';
import { defectsInLanguages } from './furtherLanguages';
import { fillMenu } from './menu';
import { Stage } from './Stage';
import { screensBeyond, viewsOnShow } from './views';

const HURRY = 4;
/** Long enough for any screen's opening motion. */
const SETTLING_SECONDS = 0.7;

const query = new URLSearchParams(location.search);
const still = query.has('still');

/** A fallback picture would hide these from the eye. */
const lacking: string[] = [];
assets.on('lacking', (path) => lacking.push(`"${path}" is in no bundle`));

async function play(id: string, language: string): Promise<void> {
  const container = document.querySelector('main') ?? document.body;
  const host = await startInBrowser(container, { renderer: setting('RENDERER') === 'canvas' ? 'canvas' : 'webgl' });
  // Only the last frame of a still is ever looked at.
  host.drawing = !still;
  const stage = new Stage(language, await startBareClient(language));
  const story = await loadStory(id);
  if (still) host.speed = HURRY;
  // The hurried clock would give up on requests that a busy machine is still answering.
  if (still) veltro.http.timeout = 0;
  await story(stage);
  await stage.wait(SETTLING_SECONDS);
  await document.fonts.ready;
  await stage.wait(0);
  if (still) director.pause();
  host.speed = 1;
  host.drawing = true;
  await new Promise<unknown>((drawn) => {
    host.onFrame = drawn;
  });
}

async function show(id: string | null): Promise<string[]> {
  if (!id) return [];
  try {
    await play(id, query.get('language') ?? 'en');
    const defects = ludo.textDefects();
    defects.push(...(await defectsInLanguages(query.getAll('further'))));
    return [...ludo.faults, ...lacking, ...defects];
  } catch (error) {
    console.error(error);
    return [...ludo.faults, String(error instanceof Error ? error.stack : error)];
  }
}

globalThis.gallery = { list: listStories, shown: show(query.get('story')), viewsOnShow, screensBeyond };

const menu = document.querySelector('nav');
if (menu && !still && !query.has('bare')) void listStories().then((ids) => fillMenu(menu, ids));
