/**
 * The gallery: ?story=<id>&language=<code>. "bare" leaves out the menu; "still" also stops the game once at rest, and
 * is for a series of stories by `gallery.show`.
 */
import { assets, director } from '@/engine';
import { pendingLoads } from '@/engine/assets/pendingLoads';
import { BrowserHost, startInBrowser } from '@/engine/browser/startInBrowser';
import { localStore } from '@/engine/localStore';
import { setting } from '@/framework/settings';
import { veltro } from '@/framework/veltro';
import { netChannel } from '@/net/netChannel';
import { NetNodeState } from '@/net/socket/netTypes';
import { transports } from '@/net/transports';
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

/** A story may put others in their place. */
const { ludoSettings, ludoHost } = globalThis;
const ownTransports = { ...transports };

const nextFrame = () => new Promise(requestAnimationFrame);
const nextDrawing = (host: BrowserHost) =>
  new Promise<unknown>((drawn) => {
    host.onFrame = drawn;
  });

function clearScene(): void {
  director.resume();
  director.scene.destroyAllChildren();
  director.tick(0);
}

async function hearClose(): Promise<void> {
  while (netChannel.game && netChannel.game.state !== NetNodeState.Closed) await nextFrame();
}

/** Leaves the page as a new one would be, which is far cheaper than a new one. */
async function endStory(): Promise<void> {
  // Fetched only now, since it needs every feature's code.
  const { endClient } = await import('@/startup/testing/endClient');
  await endClient(clearScene, hearClose);
  Object.assign(globalThis, { ludoSettings, ludoHost });
  Object.assign(transports, ownTransports);
  localStore.clear();
}

async function openPage(): Promise<BrowserHost> {
  const container = document.querySelector('main') ?? document.body;
  return startInBrowser(container, { renderer: setting('RENDERER') === 'canvas' ? 'canvas' : 'webgl' });
}

async function play(id: string, language: string): Promise<void> {
  if (BrowserHost.current) await endStory();
  const host = BrowserHost.current ?? (await openPage());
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
  // A frame that lacks pictures, which the game let go while they did not show, sends for them and leaves the last up.
  do await nextDrawing(host);
  while (await pendingLoads());
}

const takeFaults = () => [...ludo.faults.splice(0), ...lacking.splice(0)];

async function show(id: string, language = 'en', further: readonly string[] = []): Promise<string[]> {
  try {
    await play(id, language);
    const defects = ludo.textDefects();
    defects.push(...(await defectsInLanguages(further)));
    return [...takeFaults(), ...defects];
  } catch (error) {
    console.error(error);
    return [...takeFaults(), String(error instanceof Error ? error.stack : error)];
  }
}

const first = query.get('story');
const shown = first ? show(first, query.get('language') ?? undefined) : Promise.resolve([]);
globalThis.gallery = { list: listStories, show, shown, viewsOnShow, screensBeyond };

const menu = document.querySelector('nav');
if (menu && !still && !query.has('bare')) void listStories().then((ids) => fillMenu(menu, ids));
