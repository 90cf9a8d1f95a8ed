import { TickerRunning } from './Ticker';

type OnPeriod = ((count: number) => void) | null;
type OnComplete = (() => void) | null;

const tickers = new Map<number, TickerRunning>();
let lastId = 0;

/** Millisecond timers by id, independent of any view. Ids start at 1; one that is not in use is ignored. */
export class TimerUtil {
  static timeout(ms: number, callback?: OnComplete, context?: unknown): number {
    return TimerUtil.timer(ms, 1, null, callback, context);
  }

  /** Calls back every period, without end, with the count 1, 2, 3 and so on. */
  static update(ms: number, callback?: OnPeriod, context?: unknown): number {
    return TimerUtil.timer(ms, 0, callback, null, context);
  }

  static timer(ms: number, repeat: number, update?: OnPeriod, complete?: OnComplete, context?: unknown): number {
    const id = ++lastId;
    const finish = () => {
      TimerUtil.clear(id);
      complete?.call(context);
    };
    const ticker = new TickerRunning(ms, repeat, update, finish, context);
    tickers.set(id, ticker);
    ticker.start();
    return id;
  }

  static clear(id: number): void {
    tickers.get(id)?.dispose();
    tickers.delete(id);
  }

  /** Starts the period and the count anew. */
  static reset(id: number): void {
    tickers.get(id)?.reset();
  }

  /** Changes the period. */
  static delay(id: number, ms: number): void {
    const ticker = tickers.get(id);
    if (ticker) ticker.delay = Math.abs(ms);
  }
}
