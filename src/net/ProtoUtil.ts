import { Logger } from '@/framework/log/Logger';
import { ModelLocator } from '@/model/ModelLocator';
import { MsgId, type Requests } from '@/model/wire/ludo';
import { type MsgName, messageName, type RequestId } from './proto/messages';
import { whileSignedIn } from './proxies/forgetAccount';
import { NetChannelType, NetManager } from './socket/NetManager';
import type { WebSocketReturn } from './socket/netTypes';

const NAMES_BY_ID: ReadonlyMap<string, MsgName> = new Map(
  Object.values(MsgId).map((id) => [String(id), messageName(id)]),
);

/** The one way to send a message on the game socket. Who repeats what: "What a bad line has lost" in ARCHITECTURE.md. */
export class ProtoUtil {
  /** Every message's name, by the decimal text of its id. */
  static messages(): ReadonlyMap<string, MsgName> {
    return NAMES_BY_ID;
  }

  /**
   * A message sent while the socket is not working is lost. Only the heartbeat expects a reply, and only then does
   * the promise settle; the answers to all others come through the dispatcher.
   */
  static send<Id extends RequestId>(id: Id, params: Requests[Id], expectReply = false): Promise<WebSocketReturn> {
    const name = messageName(id);
    if (id !== MsgId.HeartBeat) Logger.logNet(`${name}Req`);
    const node = NetManager.getInstance().getNetNode(NetChannelType.Game);
    return node?.req(id, `${name}Req`, `${name}Resp`, params, expectReply) ?? new Promise(() => {});
  }

  /**
   * For what does no harm if it arrives twice. A line may have died unnoticed, so it goes out again if another line than this
   * one answers the next heartbeat. A player who sits in another room by then would call others to that one.
   */
  static async sendSurely<Id extends RequestId>(id: Id, params: Requests[Id]): Promise<void> {
    const node = NetManager.getInstance().getNetNode(NetChannelType.Game);
    const line = node?.line;
    const { roomId } = ModelLocator;
    void ProtoUtil.send(id, params);
    await whileSignedIn(ProtoUtil.send(MsgId.HeartBeat, {}, true));
    if (node?.line !== line && ModelLocator.roomId === roomId) await ProtoUtil.sendSurely(id, params);
  }
}
