/** What rooms ask of the entrance table. */
import { veltro } from '@/framework/veltro';
import { GameMatchingType } from '@/model/EnumLocator';
import type { EntranceRow } from '@/model/tables/rows';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { TableUtils } from '@/model/tables/TableUtils';

/** A room at an entrance that this version lacks cannot be played in. When it answers false it has said so. */
export function isKnownEntrance(entranceId: string): boolean {
  if (entranceOf(entranceId).data) return true;
  veltro.gui.toast('room_table_unknown', true);
  return false;
}

/** The first entrance whose row holds these values. */
export function findEntrance(wanted: Partial<EntranceRow>): string | undefined {
  const conditions = Object.entries(wanted).map(([field, value]) => ({ [field]: value }));
  return TableUtils.Query.keysResult('QueriesShowings', conditions) || undefined;
}

/** In the order of their ids. */
export const vipEntrances = () =>
  TableUtils.Query.keysResults('QueriesShowings', [{ gameType: GameMatchingType.VIP }]).map(entranceOf);
