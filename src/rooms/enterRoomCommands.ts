import { Command } from '@/framework/mvc/Command';
import type { Notification } from '@/framework/mvc/Notification';
import { ModelLocator } from '@/model/ModelLocator';
import { MsgId } from '@/model/wire/ludo';
import { ProtoUtil } from '@/net/ProtoUtil';
import { isAtBoard } from '@/ui/match/backToHall';

/** Joins a room on the game socket. */
export class ReqEnterRoomCmd extends Command<'APP_GAME_REQ_ENTER_ROOM'> {
  execute({ body }: Notification<'APP_GAME_REQ_ENTER_ROOM'>): void {
    const { battleId, roomId } = body;
    void ProtoUtil.send(MsgId.EnterRoom, { userId: ModelLocator.userId, battleId, gRoomId: roomId });
  }
}

/** Keeps the battle id of every `EnterRoom` reply, be it a room's or a public match's. A late refusal leaves the match in play. */
export class RespEnterRoomCmd extends Command<'APP_GAME_RESP_ENTER_ROOM'> {
  execute({ body }: Notification<'APP_GAME_RESP_ENTER_ROOM'>): void {
    const isRefused = (body.respCode?.errCode ?? 'SUCC') !== 'SUCC';
    if (!(isRefused && isAtBoard())) ModelLocator.battleId = body.battleId ?? '';
  }
}
