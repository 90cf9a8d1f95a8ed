/*
 * Measures the distance between two instants, in either order, and turns seconds into countdown
 * texts. The day text puts the whole days in front and leaves the rest to the hour text.
 */
import { clock } from '@/engine/clock';
import { SECONDS_PER_DAY, SECONDS_PER_HOUR, SECONDS_PER_MINUTE, twoDigits } from './clockFields';

type Instant = number | Date;

/**
 * `new Date` copies the instant, so `setHours` leaves a caller's `Date` unchanged.
 */
const midnightOf = (instant: Instant) => new Date(instant).setHours(0, 0, 0, 0);

/** Differences between instants, and countdown texts that always show their hours. */
export class TimeUtil {
  /**
   * Counts midnights passed, not full 24 hours: 23:59 to 00:01 is 1.
   */
  static daysBetween(a: Instant, b: Instant = clock.now()): number {
    return TimeUtil.secsBetween(midnightOf(a), midnightOf(b)) / SECONDS_PER_DAY;
  }

  static secsBetween(a: Instant, b: Instant = clock.now()): number {
    return Math.abs(Number(b) - Number(a)) / 1000;
  }

  static sleep(ms: number): Promise<void> {
    return clock.wait(ms);
  }

  /** 00:05:09 */
  static FormatTimeToHHMMSS(seconds: number): string {
    // Hours do not wrap at 24: 90000 seconds give 25:00:00.
    return [seconds / SECONDS_PER_HOUR, (seconds % SECONDS_PER_HOUR) / SECONDS_PER_MINUTE, seconds % SECONDS_PER_MINUTE]
      .map((field) => twoDigits(Math.floor(field)))
      .join(':');
  }

  /** 1D 01:01:01 */
  static FormatTimeToDDHHMMSS(seconds: number): string {
    return `${Math.floor(seconds / SECONDS_PER_DAY)}D ${TimeUtil.FormatTimeToHHMMSS(seconds % SECONDS_PER_DAY)}`;
  }
}
