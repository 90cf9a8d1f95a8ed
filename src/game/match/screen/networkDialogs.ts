import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import type { EventHandlers } from '@/ui/view/BaseReflection';

type Dialog = UIID.NetOffDialog | UIID.ReconnectDialog;

const opens = (dialog: Dialog) => () => {
  if (!veltro.gui.has(UIID.Hall)) veltro.gui.open(dialog);
};

const closes = (dialog: Dialog) => () => {
  if (veltro.gui.has(UIID.Hall)) return;
  veltro.gui.remove(dialog);
  ModelLocator.netOff = false;
};

const closeNetOff = closes(UIID.NetOffDialog);
const closeReconnect = closes(UIID.ReconnectDialog);

/** What the match screen shows while the server is silent. The hall has its own way of saying so. */
export const NETWORK_DIALOGS: EventHandlers = {
  [GameEvent.NetOff]: opens(UIID.NetOffDialog),
  [GameEvent.NetOpen]: closeNetOff,
  [GameEvent.NetOffPopUp]: opens(UIID.ReconnectDialog),
  [GameEvent.NetOpenPopUp]: closeReconnect,
  /** The next heartbeat can be three seconds away, while the player's turn runs. */
  [GameEvent.LoginSuccessWs]() {
    closeNetOff();
    closeReconnect();
  },
};
