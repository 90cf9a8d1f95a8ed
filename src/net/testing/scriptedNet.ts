import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { NetMessageController } from '../dispatch/NetMessageController';
import { installNet } from '../installNet';
import { netChannel } from '../netChannel';
import { HttpProxy } from '../proxies/HttpProxy';
import { RedProxy } from '../proxies/RedProxy';
import { transports } from '../transports';
import { ScriptedHttp } from './ScriptedHttp';
import { ScriptedSocket } from './ScriptedSocket';

/**
 * Puts the real client, with fresh proxies, in front of a scripted server. For tests and stories alike:
 *
 *     const { http, socket } = scriptedNet();
 *     http.reply('/sign/getSignInfo', signInfo);
 *     socket.push(MsgId.CapitalChangeNotify, { currentCoin: 0 });
 *
 * Unless `connected` is false, the socket is open and counts as logged in.
 */
export function scriptedNet({ connected = true } = {}) {
  const http = new ScriptedHttp();
  const socket = new ScriptedSocket();
  transports.http = http.transport;
  transports.socket = socket.transport;
  installNet();
  Apps.facade.registerProxy(new HttpProxy());
  Apps.facade.registerProxy(new RedProxy());

  // The node of an earlier call must not go on beating.
  netChannel.game?.rejectReconnect();
  netChannel.game?.resetNetOffClosed();
  NetMessageController.Ins.stopListening();
  const node = netChannel.gameCreate();
  NetMessageController.Ins.listenTo(node);
  ModelLocator.isConnectedServer = connected;
  if (connected) {
    netChannel.gameConnect();
    socket.accept();
  }
  return { http, socket, node };
}
