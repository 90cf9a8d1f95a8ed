import type { InProcessStandIn } from '@standins/server/createStandIn';
import { vi } from 'vitest';
import { clock } from '@/engine';
import { report } from '@/engine/report';
import { settle } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { MsgId } from '@/model/wire/ludo';
import { callTo, isApiPath } from '@/net/api/Api';
import { Effect } from '@/net/api/common';
import { Routing } from '@/net/api/Routing';
import type { HttpAnswer, HttpCall } from '@/net/http/httpTransport';
import { readFrame } from '@/net/proto/frame';
import type { SocketTransport } from '@/net/socket/socketTransport';
import { transports } from '@/net/transports';

export type Fate = 'lost on its way' | 'left hanging' | 'carried out unanswered' | 'answered late';

/** Within the client's patience. */
const LATE_MS = 8000;
const BROKEN = { code: 1006, reason: '' };
/** Good for one delivery each, and shown until the server has taken it. The player is told the first time. */
const RECEIPTS: string[] = [Routing.apis.GoogleBuy, Routing.apis.AppleBuy];
/** So is an account to link. */
const REPEATABLE = [...RECEIPTS, Routing.apis.BindThirdApp];

/** Of what has a price. */
export const isTrade = (path: string) => isApiPath(path) && callTo(path).effect === Effect.Goods;

/** What is asked for, whenever that may be. */
const wishIn = ({ url, body = '' }: HttpCall) => (url + body).replace(/"?\btime"?[=:]\d+/, '');

const messageNames = new Map<number, string>(Object.entries(MsgId).map(([name, id]) => [id, name]));

/**
 * The way to the server and back, on which an API path or a message of the socket meets its fate. No trade may be under
 * way twice or repeated blindly, and each loss of one is told.
 */
export class BadLine {
  private readonly underWay = new Set<string>();
  /** What may have been paid for: the client cannot know before it has read the balances. */
  private readonly inDoubt = new Set<string>();
  private readonly shownReceipts = new Set<string>();

  /** What befalls a request. Without it the line is good. */
  fateOf?: (request: string) => Fate | undefined;

  constructor(private readonly network: InProcessStandIn['network']) {
    transports.http = (call) => this.carry(call);
    transports.socket = this.socket;
  }

  private async carry(call: HttpCall): Promise<HttpAnswer> {
    const { pathname } = new URL(call.url);
    if (pathname === Routing.apis.capital) this.inDoubt.clear();
    if (!isApiPath(pathname)) return this.network.http(call);
    if (!isTrade(pathname)) return this.meetFate(call, pathname);

    const wish = wishIn(call);
    const mayRepeat = REPEATABLE.includes(pathname);
    if (this.underWay.has(wish) && !mayRepeat) report('exception', new Error(`${wish} is under way twice`));
    if (this.inDoubt.has(wish)) report('exception', new Error(`${wish} is repeated blindly`));
    this.underWay.add(wish);
    const { calls: words } = vi.spyOn(veltro.gui.notify, 'renewToast').mock;
    let wordsBefore: number | undefined;
    // The client speaks as soon as it has given up.
    call.signal.addEventListener('abort', () => {
      wordsBefore = words.length;
    });
    try {
      return await this.meetFate(call, pathname);
    } catch (error) {
      if (!mayRepeat) this.inDoubt.add(wish);
      if (!this.shownReceipts.has(wish)) void this.expectAWord(pathname, words, wordsBefore ?? words.length);
      if (RECEIPTS.includes(pathname)) this.shownReceipts.add(wish);
      throw error;
    } finally {
      this.underWay.delete(wish);
    }
  }

  private async meetFate(call: HttpCall, path: string): Promise<HttpAnswer> {
    const fate = this.fateOf?.(path);
    if (fate === 'lost on its way') throw new Error(fate);
    if (fate === 'left hanging')
      await new Promise((_, reject) => call.signal.addEventListener('abort', () => reject(new Error(fate))));
    if (fate === 'answered late') await clock.wait(LATE_MS);
    const answer = await this.network.http(call);
    if (fate === 'carried out unanswered') throw new Error(fate);
    return answer;
  }

  /** At once, since the words may soon be tapped away. */
  private async expectAWord(path: string, words: unknown[], wordsBefore: number): Promise<void> {
    const { userId } = ModelLocator;
    await settle();
    if (userId && userId === ModelLocator.userId && words.length === wordsBefore)
      report('exception', new Error(`Nobody told the player that ${path} got no answer`));
  }

  /** A connection that has lost a message is dead: the client hears so at once, or not at all if the message hangs. */
  private readonly socket: SocketTransport = (url, events) => {
    let isDead = false;
    const link = this.network.socket(url, {
      ...events,
      message: (data) => isDead || events.message(data),
      close: (event) => isDead || events.close(event),
    });
    return {
      ...link,
      send: (data) => {
        const fate = isDead ? 'left hanging' : this.fateOf?.(messageNames.get(readFrame(data)?.cmd ?? 0) ?? '');
        if (!fate || fate === 'carried out unanswered') link.send(data);
        if (!fate || isDead) return;
        isDead = true;
        if (fate === 'left hanging') return;
        link.close();
        clock.setTimeout(() => events.close(BROKEN), 0);
      },
    };
  };
}
