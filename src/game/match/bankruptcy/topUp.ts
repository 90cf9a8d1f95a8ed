import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { ProtoUtil } from '@/net/ProtoUtil';

/** How long the table waits for a bankrupt player. */
export const TOP_UP_SECONDS = 30;

/** Tells the server that the player will not come back, and closes the two dialogs that asked. */
export function refuseTopUp(): void {
  ProtoUtil.send(MsgId.RefuseReplenish, { battleId: ModelLocator.battleId, userId: ModelLocator.user.userId });
  veltro.gui.remove(UIID.LudoBankruptDialog);
  veltro.gui.remove(UIID.LudoBankruptChargeDialog);
}
