/**
 * A new player's first matches. Their rewards have been promised, so neither a restart nor a lost request ends the series,
 * but only the player who leaves it: the device keeps how far each account has come.
 */
import { veltro } from '@/framework/veltro';
import { StorageKey } from '../EnumLocator';
import { ModelLocator } from '../ModelLocator';
import { entranceOf } from '../tables/TableQueriesShowings';

interface Progress {
  /** The next match, as an index into `newPlayerEntranceIdList`. Without one the series is over. */
  next?: number;
  /** The finished matches whose rewards the server has yet to give. */
  owed: readonly number[];
}

const entry = () => StorageKey.NewcomerSeries + ModelLocator.userId;
const progress = (): Progress => veltro.storage.getJson<Progress>(entry(), { owed: [] });
const keep = (change: Partial<Progress>) => veltro.storage.set(entry(), { ...progress(), ...change });

/** The table of the next match. Empty after the last one. */
export function newcomerEntrance(): string {
  const { defaultInitCfg, newPlayerGameIndex } = ModelLocator;
  return String(defaultInitCfg.newPlayerEntranceIdList[newPlayerGameIndex] ?? '');
}

/** For every login: the one that has made the account begins the series, and any later one finds it where it was. */
export function followSeries(): void {
  if (ModelLocator.isRegister) keep({ next: 0 });
  const { next } = progress();
  ModelLocator.isRegister = next !== undefined;
  ModelLocator.finishedNewPlayerGame = false;
  ModelLocator.newPlayerGameIndex = next ?? ModelLocator.newPlayerGameIndex;
}

/** Whether the player has a next match in it. */
export const isInSeries = (): boolean =>
  ModelLocator.isRegister && !ModelLocator.finishedNewPlayerGame && entranceOf(newcomerEntrance()).data !== undefined;

/** A match of the series is over, and its reward is due. */
export function countNewcomerMatch(): void {
  const owed = [...owedRewards(), ModelLocator.newPlayerGameIndex++];
  if (ModelLocator.isRegister) keep({ next: isInSeries() ? ModelLocator.newPlayerGameIndex : undefined, owed });
}

/** For a player who would rather go home. Call it before anything is asked of the server: the game may be closed meanwhile. */
export function leaveSeries(): void {
  if (!ModelLocator.isRegister || ModelLocator.finishedNewPlayerGame) return;
  ModelLocator.finishedNewPlayerGame = true;
  keep({ next: undefined });
}

export const owedRewards = (): readonly number[] => progress().owed;

export const settleReward = (match: number) => keep({ owed: owedRewards().filter((other) => other !== match) });
