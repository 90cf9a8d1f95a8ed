import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { MsgId } from '@/model/wire/ludo';
import type { Id } from '@/net/api/common';
import { ProtoUtil } from '@/net/ProtoUtil';

/** What the dialog that offers the players was opened with. */
export interface InvitationParams {
  /** The invitations are for the current tournament room. */
  isRaceGame?: boolean;
  /** 1 when the dialog opened by itself, for the owner of a new private room. */
  source?: number;
}

export const isForNewRoom = ({ source }: InvitationParams) => source === 1;

/** Calls a player to the room or the tournament that this one is in now. Nothing comes back. */
export function sendInvitation(userId: Id, { isRaceGame }: InvitationParams = {}): void {
  const { user, roomId, entranceId, battleId } = ModelLocator;
  const parties = {
    inviterUserId: String(user.userId),
    inviterNickname: user.nickname,
    inviterAvatar: user.avatar,
    invitedUserId: String(userId),
  };
  if (isRaceGame) ProtoUtil.send(MsgId.TourInviteGame, { ...parties, ...currentTournament() });
  else ProtoUtil.send(MsgId.InviteGame, { ...parties, roomId, entranceId, battleId });
}

function currentTournament() {
  const { raceId, raceCfgId, racePlayNo } = Apps.raceMainProxy;
  return { tourRoomId: String(raceId), tournamentId: String(raceCfgId), tournamentPlayNo: String(racePlayNo) };
}
