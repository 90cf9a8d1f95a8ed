import { veltro } from '@/framework/veltro';
import { StorageKey } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';

/** Closes the match screen, and leaves no record of a match to return to. */
export function leaveTutorialMatch(destination: UIID.Hall | UIID.Login): void {
  veltro.storage.set(StorageKey.MatchRecord, '');
  veltro.gui.remove(UIID.Ludo);
  veltro.gui.request(destination);
}
