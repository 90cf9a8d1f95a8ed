import type { Facade } from './Facade';
import type { NoticeArgs, NoticeName } from './Notification';

/** What proxies, mediators and commands have in common: the way to the facade that they were registered with. */
export class Notifier {
  /** What a proxy or mediator registers under: the name of its class, unless that gives another. */
  static get NAME(): string {
    // biome-ignore lint/complexity/noThisInStatic: each class has its own
    return this.name;
  }

  private hub: Facade | undefined;

  get facade(): Facade {
    if (!this.hub) throw new Error(`${this.constructor.name} is not registered with a facade`);
    return this.hub;
  }

  /** Called by the facade. The link outlives a removal, so that a late reply can still send its notice. */
  initializeNotifier(facade: Facade): void {
    this.hub = facade;
  }

  sendNotification<N extends NoticeName>(name: N, ...args: NoticeArgs<N>): void {
    this.facade.sendNotification(name, ...args);
  }
}
