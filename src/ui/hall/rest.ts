import { clock, input } from '@/engine';
import { veltro } from '@/framework/veltro';
import { HallPageType } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import type { ViewParams } from '../layers/types';

const A_MOMENT = 1;
const A_LOOK = 2;
const LOOK_MS = 500;
const IDLE_MS = 3000;

/** The page that the hall shows, how many were chosen by then, and when the player last touched it. The hall keeps this. */
export const hallPage = { current: HallPageType.Home, choice: 0, touchedAt: Number.NEGATIVE_INFINITY };

/** The player is in a match or its room, or looks at how it ended. */
export const isPlaying = (): boolean => veltro.gui.isAt('board', 'room', 'result');

/** False also once the player has begun something, be it with a tap, on another page, or in a search. */
export function restsInHall(): boolean {
  const { front } = veltro.gui;
  const isBusy = clock.uptime() - hallPage.touchedAt < IDLE_MS || veltro.gui.has(UIID.SystemRankMatching);
  return hallPage.current === HallPageType.Home && !isBusy && !isPlaying() && (!front || front.id === UIID.Hall);
}

/** For what comes from outside while the game starts. */
export async function untilThere(): Promise<void> {
  while (veltro.gui.isUnderWay) await clock.wait(LOOK_MS);
}

/** The player is in the hall or at the tables, and not just passing through on the way to another place. */
export function isAtRest(): boolean {
  const { place } = veltro.gui;
  const at = place?.config.place;
  return !place || ((at === 'hall' || at === 'tables') && place.secondsSeen >= A_MOMENT);
}

/** How a match ended comes before anything that it has brought, unless the player is in a hurry. */
const hasLookedAt = ({ secondsSeen }: ViewParams): boolean =>
  secondsSeen >= A_LOOK || input.touchedAt > clock.uptime() - secondsSeen * 1000;

/** Whoever has looked at a result, or has anything open wherever they are, has time for a reward. */
export function hasTime(): boolean {
  const { front, place } = veltro.gui;
  if (!place || front !== place || isAtRest()) return true;
  return place.config.place === 'result' ? hasLookedAt(place) : ['hall', 'room'].includes(place.config.place ?? '');
}
