/*
 * Serves the tournament lobby over the API. Each route finds its rooms in the register, refuses
 * through refuseWith whatever the rules forbid, and answers with records built from what is left.
 * Money moves in the register, which does not ask whether the payer has enough or the room has a
 * seat, so the checks here must come before open, enrol and withdraw. Rooms of the house are
 * topped up when the first page of the public list is asked for.
 */
import { StringUtil } from '@/framework/utils/StringUtil';
import { TournamentTransferStatusEnum as Status } from '@/model/wire/ludo';
import {
  RaceHttpErrCodeDefine as Code,
  RaceRoomStatus,
  RaceRoomType,
  RaceTicketType,
  type TournamentConfigEntry,
} from '@/net/api/tournament';
import { RewardType } from '@/ui/rewards/RewardType';
import type { Account } from '../core/Accounts';
import { id, integer, optional, positive, text, typed } from '../core/checks';
import type { Server } from '../core/Server';
import { codes } from '../features/codes';
import { seating } from '../features/seating';
import { house } from './house';
import { creationCostOf, feeOf, TOURNAMENT_KINDS, tournamentKinds } from './kinds';
import { detailOf, idsOf, roomInfoOf } from './records';
import { refuseWith } from './refusals';
import { register } from './register';
import { freeSeatsOf, isClosed, isRecruiting, isRunning, type Tournament, takesPlayers } from './Tournament';

/** Taller than the list on the tallest phone, or no pull would reach the next page. */
const PAGE_SIZE = 10;
const LONGEST_NAME = 24;
const VIP_ONLY = 1;
const QUERY = { tournamentStatus: integer, page: positive };

/**
 * A full tournament is listed as running even if its status still says recruiting: with 7 of 8
 * players it is under Recruiting, with 8 under Running. An open tournament is thus under exactly
 * one of the two.
 */
const STAGES: Partial<Record<number, (tournament: Tournament) => boolean>> = {
  [RaceRoomStatus.Dissolve]: ({ status }) => status === Status.DISMISSED,
  [RaceRoomStatus.Recruiting]: takesPlayers,
  [RaceRoomStatus.Running]: isRunning,
  [RaceRoomStatus.Completed]: ({ status }) => status === Status.COMPLETED,
};

/**
 * Diamonds have no entry: requireMeans falls back to their code.
 */
const CANNOT_PAY: Partial<Record<number, Code>> = {
  [RaceTicketType.Ticket]: Code.INSUFFICIENT_TICKETS_TOURNAMENTS,
  [RaceTicketType.Gold]: Code.INSUFFICIENT_COIN_TOURNAMENTS,
};

const offers = (list: string, choice: number) => JSON.parse(list).includes(choice);

/** Refuses unless players can still come and go. */
function requireOpenDoors(tournament: Tournament): void {
  // Dismissed comes first, because such a tournament is not recruiting either and would be
  // reported as started. The seats come last: a full room may still have the recruiting status.
  if (tournament.status === Status.DISMISSED) refuseWith(Code.TOURNAMENT_DISMISSED);
  if (!isRecruiting(tournament)) refuseWith(Code.TOURNAMENT_ALREADY_STARTED);
  if (freeSeatsOf(tournament) === 0) refuseWith(Code.TOURNAMENT_PLEASE_WAIT);
}

/** The tournaments' API: the lists, creating, searching, joining and leaving. */
export function tournamentLobby(server: Server) {
  const { api, accounts, wallet } = server;
  const book = server.use(register);
  const { restock } = server.use(house);
  const { requireFree } = server.use(seating);
  const looked = server.use(codes);
  server.use(tournamentKinds);

  const found = (tournament: Tournament | undefined) => tournament ?? refuseWith(Code.TOURNAMENT_ROOM_NOT_EXISTS);
  const withCode = (account: Account, code: string) => looked(account, book.withCode(code));
  const listOf = (rooms: Tournament[]) => ({ tournamentRoomList: rooms.map((room) => roomInfoOf(room, accounts)) });
  const newestFirst = () => book.all().reverse();

  // Pages count from 1, after the filter by stage: page 2 holds the matches with indexes 10 to 19.
  // A page past the end is empty, but a stage without a filter is refused.
  function pageOf(rooms: Tournament[], { tournamentStatus, page }: { tournamentStatus: number; page: number }) {
    const isAtStage = STAGES[tournamentStatus] ?? refuseWith(Code.TOURNAMENT_PARAM_ERROR);
    return listOf(rooms.filter(isAtStage).slice((page - 1) * PAGE_SIZE, page * PAGE_SIZE));
  }

  function requireMeans(host: Account, kind: TournamentConfigEntry): void {
    // Of the present kinds only 1003 asks for this.
    if (kind.creatorIdentity === VIP_ONLY && wallet.vipTypeOf(host) === 0) refuseWith(Code.TOURNAMENT_PARAM_ERROR);
    if (!wallet.canPay(host, creationCostOf(kind)))
      refuseWith(CANNOT_PAY[kind.ticketType] ?? Code.INSUFFICIENT_DIAMOND_TOURNAMENTS);
  }

  api.route('/tournament/queryRoom', QUERY, ({ body }) => {
    // Asking for a later page adds no rooms, which would shift the list while someone scrolls
    // through it.
    if (body.page === 1) restock();
    // People's rooms lead, so that the house's do not bury them.
    const isOfHouse = ({ hostId }: Tournament) => Number(accounts.find(hostId)?.robot === true);
    const rooms = book.all().filter(({ isPublic }) => isPublic);
    // People's rooms count as 0 and the house's as 1, so the difference puts people's first.
    // Within each part, the room that stops recruiting soonest leads.
    rooms.sort((a, b) => isOfHouse(a) - isOfHouse(b) || a.recruitEndTime - b.recruitEndTime);
    return pageOf(rooms, body);
  });

  api.route('/tournament/queryCreated', QUERY, ({ account, body }) => {
    const created = newestFirst().filter(({ hostId }) => hostId === account.userId);
    return pageOf(created, body);
  });

  api.route('/tournament/queryJoined', QUERY, ({ account, body }) => {
    const joined = newestFirst().filter(({ players }) => players.includes(account.userId));
    return pageOf(joined, body);
  });

  api.route('/tournament/search', { tournamentRoomId: typed }, ({ account, body }) => {
    const tournament = withCode(account, body.tournamentRoomId);
    // A closed tournament gives an empty list and not a refusal.
    return listOf(tournament && !isClosed(tournament) ? [tournament] : []);
  });

  api.route(
    '/tournament/create',
    { recruitmentTime: integer, tournamentId: integer, tournamentRoomName: optional(text), type: integer },
    ({ account, body: { recruitmentTime: minutes, tournamentId, tournamentRoomName = '', type } }) => {
      const kind = TOURNAMENT_KINDS.find((one) => one.id === tournamentId) ?? refuseWith(Code.TOURNAMENT_PARAM_ERROR);
      if (kind.isOpen !== 1) refuseWith(Code.TOURNAMENT_ALREADY_ENDED);
      // Both lists are JSON text in the kind: '[10,30,60]' lets 30 through and refuses 45. Without
      // this a client could choose any length of recruitment.
      if (!offers(kind.mode, type) || !offers(kind.recruitTime, minutes)) refuseWith(Code.TOURNAMENT_PARAM_ERROR);
      requireMeans(account, kind);
      // A name of spaces alone trims to nothing and gives way to the nickname. The limit applies
      // to either.
      const name = StringUtil.sub(tournamentRoomName.trim() || account.nickname, LONGEST_NAME);
      // Creating seats nobody. A host who wants to play joins like the others and pays the
      // entrance fee on top of the creation cost.
      return idsOf(book.open(account, { kind, name, minutes, isPublic: type === RaceRoomType.Public }));
    },
  );

  api.route('/tournament/join', { tournamentRoomId: id }, ({ account, body }) => {
    const tournament = found(withCode(account, body.tournamentRoomId));
    // Joining again is answered with the same ids and costs nothing. This stands before the doors
    // are checked, or a player could not return to a room that has filled up.
    if (book.followedBy(account) === tournament && !isClosed(tournament)) return idsOf(tournament);
    requireOpenDoors(tournament);
    requireFree(account);
    const fee = feeOf(tournament.kind);
    const isInGold = fee.rewardType === RewardType.Gold;
    if (!wallet.canPay(account, fee))
      refuseWith(isInGold ? Code.INSUFFICIENT_COIN_JOIN_TOURNAMENTS : Code.INSUFFICIENT_DIAMOND_JOIN_TOURNAMENTS);
    book.enrol(tournament, account);
    return idsOf(tournament);
  });

  api.route('/tournament/leave', { tournamentRoomId: id }, ({ account, body }) => {
    const tournament = found(withCode(account, body.tournamentRoomId));
    // The register refunds the fee to whoever is withdrawn without looking for them among the
    // players, so a stranger must be stopped here.
    if (!tournament.players.includes(account.userId)) refuseWith(Code.USER_NOT_IN_TOURNAMENT_ROOM);
    // Once the eighth player is in, nobody leaves by this route, even before the start. Otherwise
    // fees would be refunded for a tournament that goes on.
    requireOpenDoors(tournament);
    book.withdraw(tournament, account);
  });

  api.route('/tournament/queryTourDetail', { tournamentPlayNo: id }, ({ account, body }) => {
    const tournament = found(book.withPlayNo(body.tournamentPlayNo));
    const { isPublic, hostId, players, status } = tournament;
    // The host of a private room may look at it without playing in it.
    if (!isPublic && ![hostId, ...players].includes(account.userId)) refuseWith(Code.USER_NOT_IN_TOURNAMENT_ROOM);
    if (status === Status.DISMISSED) refuseWith(Code.TOURNAMENT_DISMISSED);
    // Details exist for completed tournaments only; one that recruits or runs is answered as if
    // there were none.
    return detailOf(found(status === Status.COMPLETED ? tournament : undefined), accounts);
  });
}
