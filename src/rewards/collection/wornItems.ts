/*
 * Keeps the worn item of each class on the device, in the user record and for some classes also in
 * storage. `wearOnDevice` writes the record before it sends the notice, so whoever redraws the
 * portrait on it can read the new id.
 */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { CollectType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import type { UserRecord } from '@/model/records/modelRecords';

interface Slot {
  field: keyof UserRecord & ('frame' | 'locally' | `${string}Equip`);
  storageKey?: string;
  onPortrait?: boolean;
}

/** Where the rest of the client looks for the worn item of each class. */
const SLOTS: Record<CollectType, Slot> = {
  [CollectType.Frame]: { field: 'frame', storageKey: 'frameEquip', onPortrait: true },
  [CollectType.Dice]: { field: 'diceEquip', storageKey: 'diceEquip' },
  [CollectType.Board]: { field: 'chessboardEquip', storageKey: 'chessboardEquip' },
  [CollectType.Token]: { field: 'chessEquip', storageKey: 'chessEquip' },
  [CollectType.Avatar]: { field: 'locally', onPortrait: true },
};

export const wornOnDevice = (propClass: CollectType): number => ModelLocator.user[SLOTS[propClass].field];

/**
 * Sends no request, so telling the server is up to the caller. An avatar has no storage key and
 * lives in the record alone.
 */
export function wearOnDevice(propClass: CollectType, propId: number): void {
  const { field, storageKey, onPortrait } = SLOTS[propClass];
  ModelLocator.user[field] = propId;
  if (storageKey) veltro.storage.set(storageKey, propId);
  if (onPortrait) Apps.facade.sendNotification(Notices.Home.APP_HOME_AVATAR_UPDATE);
}
