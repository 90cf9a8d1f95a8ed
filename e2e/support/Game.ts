import { expect as hasty, type Page } from '@playwright/test';
import type { AccountChanges } from '@standins/server/controls/accountControls';
import type { ServerProcess } from '@standins/server/testing/ServerProcess';
import type {} from '@tools/gallery/story';
import type { ScreenName, Sighting } from '@tools/handle/handle';

const PATIENCE = { timeout: 30_000 };
/** As patient in a benchmark as in a journey. */
export const expect = hasty.configure(PATIENCE);

export const SITE_URL = process.env.SITE_URL ?? '';

export interface SignInOptions {
  /** "/" is the plain browser, "/phone.html" the simulated phone. */
  page?: string;
  user?: string;
  account?: AccountChanges;
  settings?: Record<string, string>;
}

/** One player's window. Everything it does goes through real pointer and key events. Paths may skip levels. */
export class Game {
  readonly console: string[] = [];
  /** Uncaught errors, and what the game reported on the pages that have been left. */
  private readonly faults: string[] = [];

  constructor(
    readonly page: Page,
    readonly server: ServerProcess,
    private readonly site = SITE_URL,
    /** Settings that every page of this window gets. */
    private readonly settings: Record<string, string> = {},
  ) {
    page.on('console', (message) => this.console.push(message.text()));
    page.on('pageerror', (error) => this.faults.push(error.stack ?? error.message));
  }

  /** `address` is such as "/" or "/phone.html?user=ana"; `settings` are the client's, without "LUDO_". */
  async goto(address: string, settings: Record<string, string> = {}): Promise<void> {
    const { apiPort, socketPort } = this.server;
    const ports = { API_PORT: `${apiPort}`, SOCKET_PORT: `${socketPort}` };
    const all = { RENDERER: 'canvas', ...ports, ...this.settings, ...settings };
    await this.page.addInitScript((ludoSettings) => Object.assign(globalThis, { ludoSettings }), all);
    await this.keepFaults();
    await this.page.goto(this.site + address);
    await this.page.waitForFunction(() => globalThis.ludo);
  }

  async reload(): Promise<void> {
    await this.keepFaults();
    await this.page.reload();
  }

  /** Starts the game with an account that the server already knows, and plays through to the hall. Gives the user id. */
  async signIn({ page = '/', user = 'ana', account, settings }: SignInOptions = {}): Promise<string> {
    await this.goto(`${page}${page.includes('?') ? '&' : '?'}user=${user}`, settings);
    const userId = await this.prepareAccount(account);
    await this.tap('playBtn');
    await this.expectOpen('Hall');
    await this.watch('a connection', () => globalThis.ludo?.model.isConnectedServer);
    return userId;
  }

  /** Waits for the login screen, and makes this device's guest account, so that its player is no newcomer. */
  async prepareAccount(changes: AccountChanges = {}): Promise<string> {
    await this.expectOpen('Login');
    const device = await this.page.evaluate(() => ludo.model.deviceIDFA);
    return (await this.server.controls.createAccount(device, changes)).userId;
  }

  /** Opens a story of the gallery, to be played with. */
  async story(id: string, language = 'en'): Promise<void> {
    await this.goto(`/gallery.html?bare&${new URLSearchParams({ story: id, language })}`);
    expect(await this.page.evaluate(() => gallery.shown)).toEqual([]);
  }

  /** Opens mode selection on a table, which presses that table's card by itself. */
  askForTable(pid: number): Promise<void> {
    return this.page.evaluate((params) => ludo.open('Schema', params), { pid });
  }

  screens(): Promise<ScreenName[]> {
    return this.ask(() => ludo.screens(), []);
  }

  texts(): Promise<string[]> {
    return this.ask(() => ludo.texts(), []);
  }

  find(path: string): Promise<Sighting | null> {
    return this.page.evaluate((wanted) => globalThis.ludo?.find(wanted) ?? null, path).catch(() => null);
  }

  /** Waits until the player sees a screen, or has seen it since the last tap or key. */
  async expectOpen(name: ScreenName): Promise<void> {
    await this.watch(`${name} open`, ([wanted]) => globalThis.ludo?.shows(wanted as ScreenName), name);
  }

  async expectClosed(name: ScreenName): Promise<void> {
    await this.watch(`${name} closed`, ([wanted]) => !globalThis.ludo?.screens().some((open) => open === wanted), name);
  }

  /** Waits until a node reads so, or has read so since the last tap or key. What must stay so is for `expect.poll`. */
  async expectText(path: string, text: string | RegExp): Promise<void> {
    const reads = ([where = '', words, pattern, flags]: string[]) =>
      globalThis.ludo?.has(where, pattern ? new RegExp(pattern, flags) : words);
    const wanted = typeof text === 'string' ? [text] : ['', text.source, text.flags];
    await this.watch(`"${path}" read ${text}`, reads, path, ...wanted);
  }

  /** Likewise until these words are anywhere on the screen. */
  async expectToRead(words: string): Promise<void> {
    await this.watch(`"${words}"`, ([wanted = '']) => globalThis.ludo?.reads(wanted), words);
  }

  /** Likewise until a node is visible. */
  async expectSight(path: string): Promise<void> {
    await this.watch(`"${path}"`, ([wanted = '']) => globalThis.ludo?.has(wanted), path);
  }

  /** Waits until a node is visible, at rest and uncovered. */
  reach(path: string): Promise<Sighting> {
    return this.locate(path, ([wanted = '']) => globalThis.ludo?.reach(wanted));
  }

  /** `taker` hears the tap, if the node itself does not. */
  async tap(path: string, taker = path): Promise<void> {
    const { x, y } = await this.locate(path, ([wanted = '', by]) => globalThis.ludo?.aim(wanted, by), taker);
    await this.page.mouse.click(x, y);
  }

  /** Taps a prompt or a banner that `cause` brings up. It soon goes by itself, so meanwhile time passes slowly. */
  async tapInTime(path: string, cause: () => Promise<unknown>): Promise<void> {
    await this.setSpeed(0.25);
    await Promise.all([this.tap(path), cause()]);
    await this.setSpeed(1);
  }

  /** Drags from a node's centre, by page pixels. */
  async drag(path: string, dx: number, dy: number): Promise<void> {
    const { x, y } = await this.reach(path);
    await this.page.mouse.move(x, y);
    await this.page.mouse.down();
    await this.page.mouse.move(x + dx, y + dy, { steps: 8 });
    await this.page.mouse.up();
  }

  /** Presses a button of the simulated phone's own sheet, such as "Buy", "Sign in" or "Watch to the end". */
  answerSheet(words: string): Promise<void> {
    return this.page.getByRole('dialog').getByRole('button', { name: words, exact: true }).click();
  }

  back(): Promise<void> {
    return this.page.keyboard.press('Backspace');
  }

  /** Sends the page to the background, or brings it back. A headless window never goes there by itself. */
  setHidden(hidden: boolean): Promise<void> {
    return this.page.evaluate((value) => {
      Object.defineProperty(document, 'hidden', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, hidden);
  }

  /** Runs the client this many times faster than life. */
  setSpeed(speed: number): Promise<void> {
    return this.page.evaluate((times) => ludo.setSpeed(times), speed);
  }

  /** Hands over the exceptions and missing assets so far. Any that are left at the end fail the journey. */
  async takeFaults(): Promise<string[]> {
    await this.keepFaults();
    return this.faults.splice(0);
  }

  /** The page's own list goes with the page. */
  private async keepFaults(): Promise<void> {
    this.faults.push(...(await this.ask(() => ludo.faults.splice(0), [])));
  }

  private async locate(path: string, look: (wanted: string[]) => Promise<Sighting>, taker = path): Promise<Sighting> {
    return (await this.watch(`"${path}" within reach`, look, path, taker)).jsonValue();
  }

  /** Looks at every frame, since a toast or an effect is soon gone, and a busy machine looks seldom. */
  private watch<T>(sight: string, look: (wanted: string[]) => T, ...wanted: string[]) {
    return this.page.waitForFunction(look, wanted, PATIENCE).catch(async (error) => {
      throw new Error(`Never saw ${sight}. On the screen:\n${(await this.texts()).join('\n')}`, { cause: error });
    });
  }

  /** A page in the middle of a restart has no answer yet. */
  private ask<T>(question: () => T, meanwhile: T): Promise<T> {
    return this.page.evaluate(question).catch(() => meanwhile);
  }
}
