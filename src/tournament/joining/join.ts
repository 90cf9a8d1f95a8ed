import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import type { TournamentJoinReply, TournamentRoomInfo } from '@/net/api/tournament';
import type { BaseReflection } from '@/ui/view/BaseReflection';
import { stayWhilePaying } from '../stayWhilePaying';

/**
 * Pays the fee and enters the room. The proxy tells of a refusal. The room is entered by the ids that the server answers, or by
 * those of its record.
 */
export async function join(popUp: BaseReflection, room: TournamentRoomInfo, idsFrom: 'reply' | 'record') {
  const answer = Apps.raceRoomListProxy.tournamentJoin(room.tournamentRoomId, ModelLocator.userId);
  void stayWhilePaying(popUp);
  const joined = await answer.then(
    (reply): TournamentJoinReply => reply ?? room,
    () => undefined,
  );
  if (!joined) return;
  ModelLocator.tournamentId = String(joined.tournamentId);
  ModelLocator.tournamentRoomId = String(joined.tournamentRoomId);
  if (popUp.isValid) veltro.gui.removeByNode(popUp.node);
  const { tournamentPlayNo, tournamentRoomId } = idsFrom === 'reply' ? joined : room;
  const ids = { battleId: String(tournamentPlayNo), roomId: String(tournamentRoomId) };
  Apps.facade.sendNotification(Notices.Race.APP_RACE_REQ_ENTER_ROOM, ids);
}
