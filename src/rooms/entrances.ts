/** What rooms ask of the entrance table. */
import { veltro } from '@/framework/veltro';
import { entranceOf } from '@/model/tables/TableQueriesShowings';

/** A room at an entrance that this version lacks cannot be played in. When it answers false it has said so. */
export function isKnownEntrance(entranceId: string): boolean {
  if (entranceOf(entranceId).data) return true;
  veltro.gui.toast('screen_not_available', true);
  return false;
}
