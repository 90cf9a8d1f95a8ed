import { clock, type TimerId } from '@/engine/clock';
import { transports } from '@/net/transports';

export interface AnalyticsOptions {
  appId: string;
  /** Where batches are posted. */
  endpoint: string;
  batchSize: number;
  /** The longest that an entry waits for its batch, in milliseconds. */
  batchInterval: number;
}

interface Entry {
  type: 'track' | 'track_first' | 'user_set';
  event?: string;
  time: number;
  accountId?: string;
  properties: object;
}

/** While the service cannot be reached, only this many of the newest entries are kept. */
const MAX_BACKLOG = 200;
const POST_TIME_LIMIT = 10_000;
const FIRST_SERVER_ERROR = 500;

/** Collects events and posts them to the analytics service in batches. */
export class AnalyticsClient {
  private queue: Entry[] = [];
  private timer?: TimerId;
  private failing = false;

  constructor(private readonly options: AnalyticsOptions) {}

  add(entry: Omit<Entry, 'time'>): void {
    this.queue = [...this.queue, { ...entry, time: clock.now() }].slice(-MAX_BACKLOG);
    if (this.queue.length >= this.options.batchSize && !this.failing) this.flush();
    else this.flushLater();
  }

  async flush(): Promise<void> {
    clock.clear(this.timer);
    this.timer = undefined;
    const batch = this.queue.splice(0);
    if (batch.length === 0) return;
    this.failing = !(await this.post(batch));
    if (!this.failing) return;
    this.queue = [...batch, ...this.queue].slice(-MAX_BACKLOG);
    this.flushLater();
  }

  private flushLater(): void {
    this.timer ??= clock.setTimeout(() => this.flush(), this.options.batchInterval);
  }

  private async post(events: Entry[]): Promise<boolean> {
    const { appId, endpoint } = this.options;
    const aborter = new AbortController();
    const limit = clock.setTimeout(() => aborter.abort(), POST_TIME_LIMIT);
    try {
      const { status } = await transports.http({
        method: 'POST',
        url: endpoint,
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify({ appId, events }),
        signal: aborter.signal,
      });
      // A batch that the service refuses would be refused again.
      return status < FIRST_SERVER_ERROR;
    } catch {
      return false;
    } finally {
      clock.clear(limit);
    }
  }
}
