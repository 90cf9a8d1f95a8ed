import { type ClockSource, deviceClock } from '@/engine/clock';
import { guard } from '@/engine/report';
import { type Account, Accounts } from './Accounts';
import { Chance } from './Chance';
import { type HttpRequest, type HttpResponse, Router } from './Router';
import { type Peer, Sockets } from './Sockets';
import { Store } from './Store';
import { dayOf } from './time';
import { Wallet } from './Wallet';

export interface ServerOptions {
  clock?: ClockSource;
  /** Makes everything that the server leaves to chance repeatable. */
  seed?: number;
  /** The face of each throw, in place of chance. */
  dice?: () => number;
  /** Where the state is kept. Without it, in memory. */
  dataDir?: string;
}

/** Adds its routes and handlers to the server, and returns what it offers to other features. */
export type Feature<Offer = void> = (server: Server) => Offer;

/** Stands between a request and its answer. `undefined` for a response cuts the connection. */
export type Interceptor = (
  path: string,
  answer: () => HttpResponse,
  respond: (response?: HttpResponse) => void,
) => void;

/** The stand-in game server, apart from its transports: the services that every feature builds on. */
export class Server {
  readonly store: Store;
  readonly accounts: Accounts;
  readonly api: Router;
  readonly sockets: Sockets;
  readonly wallet: Wallet;
  readonly chance: Chance;
  readonly now: () => number;
  /** For measuring waits: it never jumps, as the date may. */
  readonly uptime: () => number;
  intercept: Interceptor = (_path, answer, respond) => respond(answer());
  private readonly clock: ClockSource;
  private readonly offers = new Map<Feature<unknown>, unknown>();
  private readonly timers = new Set<() => void>();
  /** What has been said, and leaves once the state behind it is saved. */
  private readonly outbox: (() => void)[] = [];
  private tasksUnderWay = 0;

  constructor(readonly options: ServerOptions = {}) {
    this.clock = options.clock ?? deviceClock;
    this.now = () => this.clock.now();
    this.uptime = () => this.clock.uptime();
    this.chance = new Chance(options.seed ?? this.clock.random() * 2 ** 32);
    this.store = new Store(options.dataDir);
    this.accounts = new Accounts(this.store, this.now);
    this.api = new Router(this.accounts);
    this.sockets = new Sockets(this.accounts);
    this.wallet = new Wallet(this.sockets, this.now);
  }

  /** Installs a feature, once, and gives what it offers. */
  use<Offer>(feature: Feature<Offer>): Offer {
    if (!this.offers.has(feature)) this.offers.set(feature, feature(this));
    return this.offers.get(feature) as Offer;
  }

  /** Like `accounts.state`, but it starts afresh every day. */
  dailyState<T extends object>(name: string, initial: () => T): (account: Account) => T {
    const today = () => ({ day: dayOf(this.now()), state: initial() });
    const stored = this.accounts.state(name, today);
    return (account) => {
      const entry = stored(account);
      return (entry.day === dayOf(this.now()) ? entry : Object.assign(entry, today())).state;
    };
  }

  /** Calls back once, unless the server closes first. Returns the way to cancel. */
  after(ms: number, callback: () => void): () => void {
    const cancel = () => {
      this.timers.delete(cancel);
      stop();
    };
    const stop = this.clock.after(ms, () => {
      this.timers.delete(cancel);
      this.work(callback);
    });
    this.timers.add(cancel);
    return cancel;
  }

  serve(request: HttpRequest, respond: (response?: HttpResponse) => void): void {
    const respondOnceSaved = (response?: HttpResponse) => this.onceSaved(() => respond(response));
    this.work(() => this.intercept(this.api.announce(request), () => this.api.answer(request), respondOnceSaved));
  }

  /** Takes a new socket; the transport tells the result what happens on it. */
  accept(socket: Peer): { received(message: unknown): void; closed(): void } {
    const peer: Peer = {
      send: (message) => this.onceSaved(() => socket.send(message)),
      close: () => this.onceSaved(() => socket.close()),
    };
    this.sockets.opened(peer);
    return {
      received: (message) => this.work(() => this.sockets.received(peer, message)),
      closed: () => this.work(() => this.sockets.closed(peer)),
    };
  }

  close(): void {
    this.sockets.drop();
    for (const cancel of this.timers) cancel();
    this.store.close();
  }

  /**
   * Runs a task whole, saves what it changed, and only then lets its answers and pushes leave. So whatever a client has
   * been told survives the server being killed.
   */
  transact<T>(task: () => T): T {
    this.tasksUnderWay++;
    try {
      return task();
    } finally {
      if (--this.tasksUnderWay === 0) this.commit();
    }
  }

  private work(task: () => void): void {
    guard(() => this.transact(task));
  }

  private onceSaved(send: () => void): void {
    this.transact(() => this.outbox.push(send));
  }

  private commit(): void {
    this.store.save();
    while (this.outbox.length > 0) guard(() => this.outbox.shift()?.());
  }
}
