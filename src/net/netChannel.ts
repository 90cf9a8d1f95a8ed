import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { netConfig } from './netConfig';
import { ProtoUtil } from './ProtoUtil';
import { NetChannelType, NetManager } from './socket/NetManager';
import { NetNodeGame } from './socket/NetNodeGame';

const RETRY_WAIT_SECONDS = 15;

/** The game socket, as the features see it. */
export class NetChannelManager {
  /** Absent until `gameCreate`. */
  game?: NetNodeGame;

  gameCreate(): NetNodeGame {
    this.game = new NetNodeGame();
    this.game.init();
    NetManager.getInstance().setNetNode(this.game, NetChannelType.Game);
    return this.game;
  }

  gameConnect(): void {
    NetManager.getInstance().connect({ url: netConfig.ws, autoReconnect: 0 }, NetChannelType.Game);
  }

  /** While a player is signed in, a new connection follows by itself. */
  gameClose(): void {
    NetManager.getInstance().close(undefined, undefined, NetChannelType.Game);
  }

  sendLogin(): void {
    ProtoUtil.send(MsgId.Login, { userId: ModelLocator.userId });
  }

  /** The gate before anything that needs the socket. When it answers false it has told the player why. */
  checkGameConnected(): boolean {
    if (ModelLocator.getIsConnectedServer()) return true;
    veltro.gui.open(UIID.GeneralDialog, {
      title: LanguageData.getLangByID('common_prompt_title_sys'),
      content: LanguageData.getLangByID('translate_604'),
      okWord: LanguageData.getLangByID('translate_606'),
      cancelWord: LanguageData.getLangByID('translate_605'),
      okFunc: retry,
    });
    return false;
  }
}

/** The channel reconnects by itself. What it waits for may have died in silence, so it begins anew. */
function retry(): void {
  if (ModelLocator.getIsConnectedServer()) {
    veltro.gui.remove(UIID.NetInvalidTips);
    return;
  }
  netChannel.gameClose();
  veltro.gui.waitOpen(0, false, RETRY_WAIT_SECONDS);
  // To a player who has met the dead line, the first connection too comes back: it is announced, and ends the wait.
  ModelLocator.isWSLogined = true;
}

export const netChannel = new NetChannelManager();
