/*
 * Writes a message's time in milliseconds as text: the clock time for today, with the date in
 * front for another day.
 */
import { clock } from '@/engine';

/**
 * Longer numbers lose their leading digits: 123 at width 2 gives 23.
 */
export const PrefixInteger = (value: number, width: number): string => String(value).padStart(width, '0').slice(-width);

/** In the device's time zone. Only today's times are padded. */
export function timeMarker(time: number): string {
  const date = new Date(time);
  const [hours, minutes] = [date.getHours(), date.getMinutes()];
  if (date.toDateString() === new Date(clock.now()).toDateString())
    return `${PrefixInteger(hours, 2)}:${PrefixInteger(minutes, 2)}`;
  return `${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()} ${hours}:${minutes}`;
}
