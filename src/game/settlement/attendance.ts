import { clock, input } from '@/engine';

/** When a match ended that the server had played for the player. */
let endedWithoutThem: number | undefined;

export function noteAttendance(isOnAuto: boolean): void {
  endedWithoutThem = isOnAuto ? clock.uptime() : undefined;
}

/** False for one who has put the phone down: no result may lead them on to another stake. */
export const isAttending = (): boolean => endedWithoutThem === undefined || input.touchedAt > endedWithoutThem;
