import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import type { UIID } from '@/model/UIID';
import type { TournamentJoinReply, TournamentRoomInfo } from '@/net/api/tournament';

interface Joining {
  /** The pop-up that asks. */
  popUp: UIID;
  room: TournamentRoomInfo | undefined;
  /** Whether the room is entered by the ids that the server answers, or by those of its record. */
  idsFrom: 'reply' | 'record';
}

/** Pays the fee and enters the room, also when the pop-up was closed meanwhile. The proxy tells of a refusal. */
export async function join({ popUp, room, idsFrom }: Joining): Promise<void> {
  if (!room) return veltro.gui.remove(popUp);
  const joined = await Apps.raceRoomListProxy.tournamentJoin(room.tournamentRoomId, ModelLocator.userId).then(
    (reply): TournamentJoinReply => reply ?? room,
    () => undefined,
  );
  if (!joined) return;
  ModelLocator.tournamentId = String(joined.tournamentId);
  ModelLocator.tournamentRoomId = String(joined.tournamentRoomId);
  veltro.gui.remove(popUp);
  const { tournamentPlayNo, tournamentRoomId } = idsFrom === 'reply' ? joined : room;
  const ids = { battleId: String(tournamentPlayNo), roomId: String(tournamentRoomId) };
  Apps.facade.sendNotification(Notices.Race.APP_RACE_REQ_ENTER_ROOM, ids);
}
