import { Component, clock } from '@/engine';
import { StringUtil } from '../utils/StringUtil';
import { formatLocal, formatUTC } from './dates';
import { Timer } from './Timer';

interface Countdown {
  timer: Timer;
  /** The value stays in the caller's record, who may read and change it at any time. */
  seconds: { value: number };
  onSecond(): void;
  onComplete(): void;
  /** When the app went to the background. */
  startTime?: number;
}

/** `veltro.timer`: per-second countdowns that keep time across the background, the server's clock and date texts. */
export class TimerManager extends Component {
  readonly format = formatLocal;
  readonly formatUTC = formatUTC;

  private readonly countdowns = new Map<string, Countdown>();
  /** The server's time at game time 0. */
  private serverEpoch = clock.now() - clock.uptime();
  private readonly serverDate = new Date(0);
  private readonly clientDate = new Date(0);

  /** Counts a field down once a second. The callbacks run on `object`. Returns the id for `unRegister`. */
  register<Field extends string>(
    object: Record<NoInfer<Field>, number>,
    field: Field,
    onSecond?: (() => void) | null,
    onComplete?: (() => void) | null,
  ): string {
    const id = StringUtil.guid();
    this.countdowns.set(id, {
      timer: new Timer(1),
      seconds: {
        get value() {
          return object[field];
        },
        set value(seconds) {
          object[field] = seconds;
        },
      },
      onSecond: () => onSecond?.call(object),
      onComplete: () => {
        this.unRegister(id);
        onComplete?.call(object);
      },
    });
    return id;
  }

  unRegister(id: string): void {
    this.countdowns.delete(id);
  }

  override update(dt: number): void {
    for (const { timer, seconds, onSecond, onComplete } of this.countdowns.values()) {
      if (!timer.update(dt) || !(seconds.value > 0)) continue;
      seconds.value--;
      if (seconds.value === 0) onComplete();
      else onSecond();
    }
  }

  /** Notes the moment of going to the background. */
  save(): void {
    for (const countdown of this.countdowns.values()) countdown.startTime = this.getTime();
  }

  /** Takes the whole seconds since `save` off every countdown. */
  load(): void {
    const now = this.getTime();
    for (const countdown of this.countdowns.values()) {
      const { seconds, startTime = now } = countdown;
      countdown.startTime = undefined;
      seconds.value = Math.max(seconds.value - Math.floor((now - startTime) / 1000), 0);
      if (seconds.value === 0) countdown.onComplete();
    }
  }

  /** Milliseconds since launch, the background included. */
  getTime(): number {
    return clock.uptime();
  }

  setServerTime(ms: number): void {
    this.serverEpoch = ms - this.getTime();
  }

  /** Unmoved by changes to the device's clock. */
  getServerTime(): number {
    return Math.round(this.serverEpoch + this.getTime());
  }

  /** The same object on every call. */
  getServerDate(): Date {
    this.serverDate.setTime(this.getServerTime());
    return this.serverDate;
  }

  getClientTime(): number {
    return clock.now();
  }

  /** The same object on every call. */
  getClientDate(): Date {
    this.clientDate.setTime(this.getClientTime());
    return this.clientDate;
  }
}
