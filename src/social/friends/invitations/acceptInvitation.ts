/** What accepting sets going. It outlives the card, and acts on the game alone. */
import type { Node } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { FriendInviteType, GameMatchingType, Money } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { isVip } from '@/model/player/isVip';
import { isInNewcomerMatch } from '@/model/player/newcomerTable';
import type { BuddyVO } from '@/model/records/BuddyVO';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import { Answer } from '@/net/api/friends';
import { reloadRequests } from '@/net/dispatch/socialMessages';
import { ask, succeeds } from '@/net/http/ask';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { backToHall, isAtBoard } from '@/ui/match/backToHall';
import { enterRoom } from '@/ui/match/enterRoom';
import { joinRoom } from '@/ui/match/seatRequests';
import { showTournament } from '../../chat/playNow';
import { answerRequest, checkFriendLimit } from '../answerRequest';
import { canBeAccepted, kindOf, type Subject } from './invitationKinds';

const BY_INVITATION = 2;

/**
 * Typed by `Subject`, so a new subject without a handler does not compile. The handlers are
 * hoisted functions, which is why the table can stand above them.
 */
const ACCEPT: Record<Subject, (vo: BuddyVO, card: Node) => Promise<boolean>> = {
  friendship: acceptFriendship,
  room: __enterRoom,
  tournament: __enterRaceRoom,
};

/** False when the server has not taken the answer, so that it can be given again. */
export async function acceptInvitation(vo: BuddyVO, card: Node): Promise<boolean> {
  const kind = kindOf(vo);
  try {
    // A record of no known kind, or one that can no longer be accepted, counts as settled: nothing
    // is sent and the card may go.
    return !kind || !canBeAccepted(vo) || (await ACCEPT[kind.subject](vo, card));
  } catch (refusal) {
    // A rejection that carries a reason counts as an answer and gives true. One with undefined
    // gives false, which keeps the card for another try.
    return refusal !== undefined;
  }
}

async function acceptFriendship({ type, data }: BuddyVO): Promise<boolean> {
  const isPrompt = type === FriendInviteType.FRIEND_ASK;
  if (isPrompt && isInNewcomerMatch()) FirebaseAnalysis.analytics(FirebaseEventNames.newPlayer_friend_request_agree);
  // Without a fresh friends list nothing is sent, and the card stays usable.
  if (!(await succeeds(Apps.httpProxy.friendsList(false, ask)))) return false;
  // At the limit the result is true although no acceptance was sent, so the card closes.
  if (checkFriendLimit()) return true;
  if (!(await answerRequest(data, Answer.Accept))) return false;
  veltro.gui.toast('friend_added', true);
  if (isPrompt) void reloadRequests();
  return true;
}

async function __enterRoom({ data: { roomId = '', entranceId = '' } }: BuddyVO, card: Node): Promise<boolean> {
  const { entranceFee, gameType } = entranceOf(entranceId);
  // A fee that cannot be paid ends the invitation, as does the lack of VIP below. Both return
  // true, because the same tap would fail again.
  if (!Monetary.Ins.consumptionVerification(entranceFee, Money.Gold)) return true;
  const mayEnterVipRooms = ModelLocator.FreeVIP || isVip();
  if (gameType === GameMatchingType.VIP && !mayEnterVipRooms) {
    veltro.gui.toast('room_you_need_vip', true);
    veltro.gui.open(UIID.BuyVIP);
    return true;
  }

  // On failure the room list is told to update, and the reason is thrown on so that
  // `acceptInvitation` decides whether the card stays. The stack is then not removed.
  await enterRoom(card, joinRoom(roomId, BY_INVITATION), { entranceId }).catch((reason) => {
    Apps.facade.sendNotification(Notices.Room.APP_ROOM_UPDATE_LIST);
    throw reason;
  });
  // Removes the whole stack, with any other cards in it, once the room has been entered.
  veltro.gui.remove(UIID.InvitingMessageDialog);
  return true;
}

async function __enterRaceRoom({ data: { tourRoomId = '', tournamentId = '' } }: BuddyVO): Promise<boolean> {
  const { raceRoomListProxy } = Apps;
  // Without the configuration nothing is joined or paid here; the tournament is shown instead, and
  // the card is done.
  if (!raceRoomListProxy.getTournamentConfigById(tournamentId)) {
    // The card could not name its fee.
    await showTournament(tourRoomId);
    return true;
  }
  const joined = await raceRoomListProxy.tournamentJoin(tourRoomId, ModelLocator.userId);
  // Nothing has been stored or closed yet, so the card can simply be used again.
  if (!joined) return false;
  const roomId = String(joined.tournamentRoomId);
  // The ids are stored before the notice goes out, so that whoever handles it finds the joined
  // tournament in `ModelLocator`.
  ModelLocator.tournamentId = String(joined.tournamentId);
  ModelLocator.tournamentRoomId = roomId;
  veltro.gui.remove(UIID.InvitingMessageDialog);
  // A tournament's room opens over the hall, and would lie beneath a result.
  if (isAtBoard() || veltro.gui.has(UIID.RoomView)) backToHall();
  // Comes last, after any return to the hall, so that the room is not requested while the old
  // board or result is still open.
  Apps.facade.sendNotification(Notices.Race.APP_RACE_REQ_ENTER_ROOM, {
    battleId: String(joined.tournamentPlayNo),
    roomId,
  });
  return true;
}
