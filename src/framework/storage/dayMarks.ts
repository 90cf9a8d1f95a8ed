/** Once-a-day marks of this device. They hold the day of the month alone. */
import { clock } from '@/engine';
import { veltro } from '../veltro';

const today = () => String(clock.date().getDate());

export const isNewDay = (key: string): boolean => veltro.storage.get(key, '-1') !== today();

export function markToday(key: string): void {
  veltro.storage.set(key, today());
}
