import { LevelLogger } from '../log/LevelLogger';
import type { BaseProxy } from './BaseProxy';
import type { CommandClass } from './Command';
import type { Mediator } from './Mediator';
import { type BodyOf, type NoticeArgs, type NoticeName, Notification } from './Notification';

interface Observer {
  /** A mediator, or the facade itself for a command binding. */
  owner: object;
  notify(notice: Notification): void;
}

/** The hub between proxies, commands and mediators. Delivery is synchronous, in the order of registration. */
export class Facade {
  private readonly observers = new Map<NoticeName, Set<Observer>>();
  private readonly commands = new Map<NoticeName, CommandClass>();
  private readonly proxies = new Map<string, BaseProxy>();
  private readonly mediators = new Set<Mediator>();

  sendNotification<N extends NoticeName>(name: N, ...[body, type]: NoticeArgs<N>): void {
    const observers = this.observers.get(name);
    if (!observers?.size) {
      LevelLogger.debug(`[Facade] nobody hears ${name}`);
      return;
    }
    const notice = new Notification(name, body as BodyOf<N>, type);
    for (const observer of [...observers]) {
      // An earlier observer may have closed this one's screen.
      if (observers.has(observer)) observer.notify(notice);
    }
  }

  /** Binding a name again replaces the class and keeps its place among the observers. */
  registerCommand<N extends NoticeName>(name: N, command: CommandClass<NoInfer<N>>): void {
    if (!this.commands.has(name)) this.observe(name, { owner: this, notify: (notice) => this.execute(notice) });
    this.commands.set(name, command);
  }

  removeCommand(name: NoticeName): void {
    this.commands.delete(name);
    this.unobserve(name, this);
  }

  registerProxy(proxy: BaseProxy): void {
    this.proxies.set(proxy.proxyName, proxy);
    proxy.initializeNotifier(this);
    proxy.onRegister();
  }

  retrieveProxy<P extends BaseProxy = BaseProxy>(name: string): P | null {
    return (this.proxies.get(name) as P | undefined) ?? null;
  }

  allProxies(): BaseProxy[] {
    return [...this.proxies.values()];
  }

  removeProxy(name: string): void {
    const proxy = this.proxies.get(name);
    this.proxies.delete(name);
    proxy?.onRemove();
  }

  /** Several views may each have a mediator of one name; a second one of that name for the same view is ignored. */
  registerMediator(mediator: Mediator): void {
    if (this.named(mediator.mediatorName).some(({ view }) => view === mediator.view)) return;
    this.mediators.add(mediator);
    mediator.initializeNotifier(this);
    const observer: Observer = { owner: mediator, notify: (notice) => mediator.handleNotification(notice) };
    for (const name of mediator.listNotificationInterests()) this.observe(name, observer);
    mediator.onRegister();
  }

  /** The live mediator of that name that registered last. */
  retrieveMediator<M extends Mediator = Mediator>(name: string): M | null {
    return (this.named(name).at(-1) as M | undefined) ?? null;
  }

  hasMediator(name: string): boolean {
    return this.named(name).length > 0;
  }

  /** Removes that very mediator, or, given a name, the one that `retrieveMediator` finds. */
  removeMediator(which: Mediator | string): void {
    const mediator = typeof which === 'string' ? this.retrieveMediator(which) : which;
    if (!mediator || !this.mediators.delete(mediator)) return;
    for (const name of mediator.listNotificationInterests()) this.unobserve(name, mediator);
    mediator.onRemove();
  }

  private named(name: string): Mediator[] {
    return [...this.mediators].filter(({ mediatorName }) => mediatorName === name);
  }

  private execute(notice: Notification): void {
    const Bound = this.commands.get(notice.name);
    if (!Bound) return;
    const command = new Bound();
    command.initializeNotifier(this);
    command.execute(notice);
  }

  private observe(name: NoticeName, observer: Observer): void {
    this.observers.set(name, (this.observers.get(name) ?? new Set<Observer>()).add(observer));
  }

  private unobserve(name: NoticeName, owner: object): void {
    const observers = this.observers.get(name);
    for (const observer of observers ?? []) if (observer.owner === owner) observers?.delete(observer);
  }
}
