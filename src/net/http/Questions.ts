import { clock } from '@/engine/clock';
import { ModelLocator } from '@/model/ModelLocator';
import { ApiCode, type ApiEnvelope } from '../api/Api';
import type { HttpReturn } from './HttpReturn';

type Answer<Body> = Promise<HttpReturn<Body>>;

/** What the player has chosen, such as a die or a name. */
interface Choice {
  path: string;
  /** Not known before it is answered. */
  isGranted?: boolean;
  ask(): Answer<unknown>;
}

interface Question {
  userId: string;
  /** How much had been heard from the server when it was asked. */
  news: number;
  since: number;
  answer: Promise<unknown>;
}

/**
 * The questions that wait for the server, so that one which is repeated meanwhile is asked once and answered to all.
 * The answer must not come from before what the later asker knows: of a read, one that was asked since the last news.
 * Of two dice that are put on in turn, the first may be put on again before its answer has come.
 * Who repeats what: "What a bad line has lost" in ARCHITECTURE.md.
 */
export class Questions {
  private readonly open = new Map<string, Question>();
  /** How often something has changed on the server, so that a read which was under way may come too early to show it. */
  news = 0;
  private lastChange = '';
  /** In order, from the first that waits for its answer. */
  private choices: Choice[] = [];
  /** How often the server has pushed what the player owns. */
  balances = 0;
  /** How many of the player's changes the server has answered, and how many purchases and claims wait for it. */
  private changes = 0;
  private trading = 0;
  /** The purchase or claim that was begun last, so that the tapped control can wait for it. */
  latestTrade?: Promise<unknown>;
  /** Something was read while a trade was under way, and may come from before it. */
  hasOldAnswers = false;

  noteNews(): void {
    this.news++;
  }

  /** The player has changed something, so that a read which is under way is asked again. */
  noteChange(): void {
    this.changes++;
    this.noteNews();
  }

  get isWaiting(): boolean {
    return this.open.size > 0;
  }

  /** How long the oldest of them has waited. */
  get waitedMs(): number {
    const [oldest] = this.open.values();
    return oldest ? clock.uptime() - oldest.since : 0;
  }

  has(key: string): boolean {
    return this.open.has(key);
  }

  /** Settles once no request of these paths is on its way any more. */
  async arrived(...paths: string[]): Promise<void> {
    const open = [...this.open].filter(([key]) => paths.some((path) => key.startsWith(path)));
    await Promise.allSettled(open.map(([, { answer }]) => answer));
  }

  ask<Body>(key: string, isRead: boolean, send: () => Answer<Body>): Answer<Body> {
    const { userId } = ModelLocator;
    const first = this.open.get(key);
    const isOutdated = isRead ? first?.news !== this.news : this.lastChange !== key;
    if (!isRead) this.lastChange = key;
    if (first) {
      const isCurrent = first.userId === userId && !isOutdated;
      const answer = first.answer as Answer<Body>;
      // The client would drop the twin of a request in flight, so a newer one has to wait for it.
      return isCurrent ? answer : answer.then(() => this.ask(key, isRead, send));
    }
    const answer = (isRead ? this.read(send) : send()).finally(() => this.open.delete(key));
    this.open.set(key, { userId, news: this.news, since: clock.uptime(), answer });
    return answer;
  }

  /** A purchase or claim. Whatever came between, it is not asked for again while it waits: it might be paid for twice. */
  trade<Body>(key: string, send: () => Answer<Body>): Answer<Body> {
    this.lastChange = key;
    this.trading++;
    const answer = this.ask(key, false, send).finally(() => this.trading--);
    this.latestTrade = answer;
    return answer;
  }

  /** The last choice is to hold. One that was late has undone those that overtook it, so they are sent again. */
  async choose<Body extends ApiEnvelope>(path: string, key: string, send: () => Answer<Body>): Answer<Body> {
    const { userId } = ModelLocator;
    const own: Choice = { path, ask: () => this.ask(key, false, send) };
    this.choices.push(own);
    let answer = await this.ask(key, false, send);
    own.isGranted = answer.res?.code === ApiCode.Success;
    const later = this.choices.slice(this.choices.indexOf(own) + 1);
    const overtakers = later.filter((choice) => choice.path === path && choice.isGranted);
    while (this.choices[0]?.isGranted !== undefined) this.choices.shift();
    const isRefused = answer.isSucc && !own.isGranted;
    for (const choice of isRefused ? [] : overtakers)
      if (ModelLocator.userId === userId) answer = (await choice.ask()) as HttpReturn<Body>;
    return answer;
  }

  private async read<Body>(send: () => Answer<Body>): Promise<HttpReturn<Body>> {
    const { changes } = this;
    const answer = await send();
    // What was taken or answered meanwhile may still be in it, and would be offered again.
    if (answer.isSucc && changes !== this.changes) return this.read(send);
    if (this.trading > 0) this.hasOldAnswers = true;
    return answer;
  }
}
