import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { type InviteGameReq, MsgId } from '@/model/wire/ludo';
import type { Id } from '@/net/api/common';
import { netChannel } from '@/net/netChannel';
import { ProtoUtil } from '@/net/ProtoUtil';

/** `RaceMainProxy` holds those of the room that the player is in. */
export type TournamentIds = Pick<typeof Apps.raceMainProxy, 'raceId' | 'raceCfgId' | 'racePlayNo'>;

/** What the dialog that offers the players was opened with. */
export interface InvitationParams {
  /** The invitations are for a tournament: this one, or else the one that the player is in. */
  isRaceGame?: boolean;
  tournament?: TournamentIds;
  /** 1 when the dialog opened by itself, for the owner of a new private room. */
  source?: number;
}

export const isForNewRoom = ({ source }: InvitationParams) => source === 1;

/**
 * Calls a player to the room or the tournament that this one is in now. False without a line, of which the player is told;
 * else nothing comes back.
 */
export function sendInvitation(
  userId: Id,
  { isRaceGame, tournament }: InvitationParams = {},
  looks: Pick<InviteGameReq, 'inviterFrameId' | 'inviterPresetAvatar'> = {},
): boolean {
  if (!netChannel.checkGameConnected()) return false;
  const { user, roomId, entranceId, battleId } = ModelLocator;
  const parties = {
    inviterUserId: String(user.userId),
    inviterNickname: user.nickname,
    inviterAvatar: user.avatar,
    invitedUserId: String(userId),
  };
  if (isRaceGame) void ProtoUtil.sendSurely(MsgId.TourInviteGame, { ...parties, ...namesOf(tournament) });
  else void ProtoUtil.sendSurely(MsgId.InviteGame, { ...parties, ...looks, roomId, entranceId, battleId });
  return true;
}

function namesOf({ raceId, raceCfgId, racePlayNo }: TournamentIds = Apps.raceMainProxy) {
  return { tourRoomId: String(raceId), tournamentId: String(raceCfgId), tournamentPlayNo: String(racePlayNo) };
}
