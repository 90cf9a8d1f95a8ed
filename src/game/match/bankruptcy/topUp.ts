import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { LudoRoom } from '../LudoRoom';

/** How long the table waits for a bankrupt player. */
export const TOP_UP_SECONDS = 30;

/** Those that ask a bankrupt player. */
export function closeOwnDialogs(): void {
  veltro.gui.remove(UIID.AlmsGoldRushPopup);
  veltro.gui.remove(UIID.LudoBankruptChargeDialog);
  veltro.gui.remove(UIID.LudoBankruptDialog);
}

/** Tells the server that the player will not come back. */
export function refuseTopUp(): void {
  LudoRoom.inst.requestRefuseReplenish();
  closeOwnDialogs();
}
