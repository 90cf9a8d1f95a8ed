import { type Browser, type CDPSession, chromium, type Page } from '@playwright/test';
import { ServerProcess } from '@standins/server/testing/ServerProcess';
import { build } from 'vite';
import { Game } from '../../e2e/support/Game';
import { launchOptions } from '../dev/chromium';
import { buildSite, type Site, serveSite } from '../dev/site';
import { type Host, hostFolder } from './host';

/** One row of the table. */
export interface Figure {
  measure: string;
  value: number;
  unit: string;
  /** The most that the value should be. */
  limit?: number;
  /** The least that it should be. */
  least?: number;
}

/** What a `*.bench.ts` file exports by default. */
export type Benchmark = (bench: Bench) => Promise<Figure[]>;

/** Without a graphics card, filling a phone's pixels would starve the script of frames. */
const SMALL_PHONE = { viewport: { width: 180, height: 320 }, deviceScaleFactor: 2, hasTouch: true };
/** For what depends on the pixels. */
export const REAL_PHONE = { ...SMALL_PHONE, viewport: { width: 390, height: 844 } };
export const SLOW_LINE = { offline: false, latency: 100, downloadThroughput: 4e6 / 8, uploadThroughput: 4e6 / 8 };
const FIRST_LOAD_MS = 120_000;
const SCRIPT_NAME = 'benchScript';

interface PlayOptions {
  site?: Promise<Site>;
  serverSpeed?: number;
  phone?: typeof SMALL_PHONE;
}

/** The value that a share of the samples do not exceed. */
export function percentile(samples: readonly number[], share: number): number {
  return samples.toSorted((a, b) => a - b)[Math.ceil(samples.length * share) - 1] ?? Number.NaN;
}

export const median = (samples: readonly number[]) => percentile(samples, 0.5);

async function bundle(entry: string): Promise<string> {
  const lib = { entry, name: SCRIPT_NAME, formats: ['iife' as const] };
  const built = await build({
    configFile: false,
    logLevel: 'error',
    resolve: { tsconfigPaths: true },
    build: { write: false, lib },
  });
  const [script] = [built].flat().flatMap((result) => ('output' in result ? [result.output[0].code] : []));
  if (!script) throw new Error(`${entry} built to nothing`);
  return script;
}

/** What benchmarks share: one browser and the builds of the game, each made when first asked for. */
export class Bench {
  private browser?: Promise<Browser>;
  private game?: Promise<Host>;
  private gallery?: Promise<Site>;

  /** A page with an empty cache. The benchmark closes it. */
  async newPage(phone = SMALL_PHONE): Promise<Page> {
    this.browser ??= chromium.launch(launchOptions());
    return (await this.browser).newPage(phone);
  }

  /** The game as it ships, but for the test handle. */
  gameSite(): Promise<Host> {
    this.game ??= buildSite('bench').then(hostFolder);
    return this.game;
  }

  /** The build that also has the gallery. */
  gallerySite(): Promise<Site> {
    this.gallery ??= buildSite().then(serveSite);
    return this.gallery;
  }

  /** Lends a new page and a stand-in server of its own. A fault in the game fails the benchmark. */
  async play<Answer>(
    playing: (game: Game, devTools: CDPSession) => Promise<Answer>,
    { site = this.gameSite(), serverSpeed = 1, phone }: PlayOptions = {},
  ): Promise<Answer> {
    const server = new ServerProcess(serverSpeed);
    const [page, { url }] = await Promise.all([this.newPage(phone), site, server.start()]);
    // The host compresses each file when it is first asked for.
    page.setDefaultNavigationTimeout(FIRST_LOAD_MS);
    try {
      // Functions that are sent to the page carry calls of the compiler's helper that keeps their names.
      await page.addInitScript('globalThis.__name = (target) => target');
      const game = new Game(page, server, url);
      const answer = await playing(game, await page.context().newCDPSession(page));
      const faults = await game.takeFaults();
      if (faults.length > 0) throw new Error(faults.join('\n'));
      return answer;
    } finally {
      await page.close();
      await server.dispose();
    }
  }

  /** Optimises a module, runs its exported `measure` in an empty page and hands back the answer. */
  async measureInPage<Answer>(entry: string): Promise<Answer> {
    const [page, content] = await Promise.all([this.newPage(), bundle(entry)]);
    try {
      await page.setContent('<body style="margin:0;height:100vh">');
      await page.addScriptTag({ content });
      return await page.evaluate<Answer>(`${SCRIPT_NAME}.measure()`);
    } finally {
      await page.close();
    }
  }

  async close(): Promise<void> {
    await (await this.browser)?.close();
    for (const site of [this.game, this.gallery]) await (await site)?.close();
  }
}
