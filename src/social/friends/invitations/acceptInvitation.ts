/** What accepting sets going. It outlives the card, and acts on the game alone. */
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
import { ask, succeeds } from '@/net/http/ask';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { backToHall, isAtBoard } from '@/ui/match/backToHall';
import { showTournament } from '../../chat/playNow';
import { answerRequest, checkFriendLimit, reloadRequests } from '../answerRequest';
import { canBeAccepted, kindOf, type Subject } from './invitationKinds';

const BY_INVITATION = 2;

const ACCEPT: Record<Subject, (vo: BuddyVO) => Promise<void>> = {
  friendship: acceptFriendship,
  room: __enterRoom,
  tournament: __enterRaceRoom,
};

export function acceptInvitation(vo: BuddyVO): void {
  const kind = kindOf(vo);
  if (kind && canBeAccepted(vo)) ACCEPT[kind.subject](vo).catch(console.warn);
}

async function acceptFriendship({ type, data }: BuddyVO): Promise<void> {
  const isPrompt = type === FriendInviteType.FRIEND_ASK;
  if (isPrompt && isInNewcomerMatch()) FirebaseAnalysis.analytics(FirebaseEventNames.newPlayer_friend_request_agree);
  if (!(await succeeds(Apps.httpProxy.friendsList(false, ask))) || checkFriendLimit()) return;
  if (!(await answerRequest(data, Answer.Accept))) return;
  veltro.gui.toast('friend_added', true);
  if (isPrompt) await reloadRequests();
}

async function __enterRoom({ data: { roomId = '', entranceId } }: BuddyVO): Promise<void> {
  const { entranceFee, gameType } = entranceOf(entranceId);
  if (!Monetary.Ins.consumptionVerification(entranceFee, Money.Gold)) return;
  const mayEnterVipRooms = ModelLocator.FreeVIP || isVip();
  if (gameType === GameMatchingType.VIP && !mayEnterVipRooms) return veltro.gui.open(UIID.BuyVIP);

  const takeSeat = () => Apps.httpProxy.roomSeat(roomId, BY_INVITATION);
  const seat = await Apps.seatKeeper.sit(takeSeat, () => true).catch(() => undefined);
  if (!seat) return Apps.facade.sendNotification(Notices.Room.APP_ROOM_UPDATE_LIST);
  veltro.gui.remove(UIID.InvitingMessageDialog);
  Apps.pageProxy.openRoom({ roomId, entranceId: seat.entranceId });
}

async function __enterRaceRoom({ data: { tourRoomId = '', tournamentId = '' } }: BuddyVO): Promise<void> {
  // The card could not name its fee.
  if (!Apps.raceRoomListProxy.getTournamentConfigById(tournamentId)) return showTournament(tourRoomId);
  const joined = await Apps.raceRoomListProxy.tournamentJoin(tourRoomId, ModelLocator.userId).catch(() => undefined);
  if (!joined) return;
  const roomId = String(joined.tournamentRoomId);
  ModelLocator.tournamentId = String(joined.tournamentId);
  ModelLocator.tournamentRoomId = roomId;
  veltro.gui.remove(UIID.InvitingMessageDialog);
  // A tournament's room opens over the hall, and would lie beneath a result.
  if (isAtBoard() || veltro.gui.has(UIID.RoomView)) backToHall();
  Apps.facade.sendNotification(Notices.Race.APP_RACE_REQ_ENTER_ROOM, {
    battleId: String(joined.tournamentPlayNo),
    roomId,
  });
}
