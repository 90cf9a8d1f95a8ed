interface Entry<Args extends unknown[]> {
  handler: (...args: Args) => void;
  context: unknown;
  once: boolean;
}

/** The handlers of one event of one object, called in the order of registration. */
export class Listener<Args extends unknown[] = []> {
  private entries: readonly Entry<Args>[] = [];

  on(handler: (...args: Args) => void, context?: unknown): void {
    this.entries = [...this.entries, { handler, context, once: false }];
  }

  once(handler: (...args: Args) => void, context?: unknown): void {
    this.entries = [...this.entries, { handler, context, once: true }];
  }

  off(handler: (...args: Args) => void, context?: unknown): void {
    this.entries = this.entries.filter((entry) => entry.handler !== handler || entry.context !== context);
  }

  clear(): void {
    this.entries = [];
  }

  /** Handlers added meanwhile wait for the next fire. */
  fire(...args: Args): void {
    const fired = this.entries;
    for (const { handler, context } of fired) handler.apply(context, args);
    this.entries = this.entries.filter((entry) => !(entry.once && fired.includes(entry)));
  }
}
