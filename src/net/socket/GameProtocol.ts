import { guard } from '@/engine/report';
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { ProtoUtil } from '../ProtoUtil';
import { NetProtocolProtobuf } from '../proto/NetProtocolProtobuf';

/** The game channel's codec, with its heartbeat. */
export class GameProtocol extends NetProtocolProtobuf {
  override onHeartbeat(): void {
    guard(async () => {
      await ProtoUtil.send(MsgId.HeartBeat, {}, true);
      endWarnings();
    });
  }
}

/** Takes down a match's warnings of silence. The hall shows none. */
export function endWarnings(): void {
  if (veltro.gui.has(UIID.Hall)) return;
  veltro.message.dispatchEvent(GameEvent.NetOpen);
  veltro.message.dispatchEvent(GameEvent.NetOpenPopUp);
}
