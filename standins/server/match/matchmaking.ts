import { CampIndex } from '@/game/rules/LudoDefine';
import { GameMatchingType } from '@/model/EnumLocator';
import type { EntranceRow } from '@/model/tables/rows';
import { ENTRANCES, rowOf } from '@/model/tables/shipped';
import { type MatchMsgNotifyResp, MsgId } from '@/model/wire/ludo';
import type { Account } from '../core/Accounts';
import { id, optional } from '../core/checks';
import { Refusal, refuse } from '../core/Refusal';
import type { Server } from '../core/Server';
import { failure, SUCCESS } from '../core/Sockets';
import { MINUTE } from '../core/time';
import { robots } from '../features/robots';
import { seating, type Venue } from '../features/seating';
import { fees } from './fees';
import { type MatchOrder, matches } from './matches';

interface Search {
  account: Account;
  entranceId: string;
  entrance: EntranceRow;
  since: number;
}

/** What becomes of a search that names its one opponent. */
interface DirectSearches {
  start(account: Account, entranceId: string, opponentId: string): void;
  cancel(account: Account): void;
}

/** A notice that comes sooner beats the match screen's set-up. */
const SHORTEST_SEARCH_MS = 1500;
const LONGEST_SEARCH_MS = MINUTE;
const LOOK_EVERY_MS = 500;
const NOBODY_FOUND = 'No match was found.';
const { Ordinary, Crush, Rank, GoldRush } = GameMatchingType;
const SEARCHABLE: number[] = [Ordinary, Crush, Rank, GoldRush];

/** People who search for the same table at the same time meet; after a while robots take the empty seats. */
export function matchmaking(server: Server) {
  const { api, sockets, accounts, chance } = server;
  const tables = server.use(matches);
  const { admit } = server.use(fees);
  const house = server.use(robots);
  const searches = new Map<Account, Search>();
  /** The notices of found matches that their players have not yet entered. */
  const unanswered = new Map<Account, MatchMsgNotifyResp>();
  /** Whether the player's screen may still show a search. It is saved, because a restart forgets the searches. */
  const beliefOf = accounts.state('search', () => ({ searching: false }));
  const patience = { robotsAfterMs: 4000 };
  const { venues, isFree, requireFree } = server.use(seating);
  const queue: Venue = { binds: (account) => (searches.has(account) ? 'You are searching for a match.' : undefined) };
  venues.push(queue);

  const ageOf = ({ since }: Search) => server.uptime() - since;
  const isReady = (search: Search) => ageOf(search) >= SHORTEST_SEARCH_MS && sockets.isOnline(search.account);

  function search(account: Account, entranceId: string): void {
    const entrance = rowOf(ENTRANCES, entranceId);
    if (!entrance?.Open || !SEARCHABLE.includes(entrance.gameType)) refuse('This table is not open.');
    requireFree(account, queue);
    admit(account, entrance);
    tables.leave(account);
    const wish = { account, entranceId, entrance, since: server.uptime() };
    searches.set(account, wish);
    beliefOf(account).searching = true;
    look(wish);
  }

  function look(own: Search): void {
    if (searches.get(own.account) !== own) return;
    const others = [...searches.values()].filter((other) => other !== own && other.entranceId === own.entranceId);
    const party = [own, ...others.filter(({ account }) => sockets.isOnline(account))].slice(
      0,
      own.entrance.entranceNum,
    );
    const isFull = party.length === own.entrance.entranceNum;
    if (party.every(isReady) && (isFull || ageOf(own) >= patience.robotsAfterMs)) seat(own, party);
    else if (ageOf(own) >= LONGEST_SEARCH_MS + patience.robotsAfterMs) giveUp(own, NOBODY_FOUND);
    server.after(LOOK_EVERY_MS, () => look(own));
  }

  /** One who is offline hears of it at the next login. */
  function giveUp({ account }: Pick<Search, 'account'>, reason: string): void {
    searches.delete(account);
    if (sockets.isOnline(account)) beliefOf(account).searching = false;
    sockets.push(account, MsgId.MatchMsgNotify, failure(account, reason));
  }

  /** The fee may have been spent, or another match begun, during the search. */
  function stillAdmitted(wish: Search): boolean {
    try {
      requireFree(wish.account, queue);
      admit(wish.account, wish.entrance);
      return true;
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      giveUp(wish, error.message);
      return false;
    }
  }

  function seat({ entranceId, entrance }: Search, party: Search[]): void {
    if (!party.every(stillAdmitted)) return;
    const people = party.map(({ account }) => account);
    for (const account of people) searches.delete(account);
    const players = [...people, ...freeRobots(entrance.entranceNum - people.length, people)];
    // A search shows the board with red in the player's corner, and for one of the people it can stay so.
    const others = players.length === 2 ? [CampIndex.Yellow] : [CampIndex.Green, CampIndex.Yellow, CampIndex.Blue];
    startAndTell({ entranceId, players, seats: [CampIndex.Red, ...chance.shuffled(others)] });
  }

  /** Starts a match, and tells its people that it has been found. */
  function startAndTell(order: MatchOrder): void {
    const { players } = order;
    const people = players.filter(({ robot }) => !robot);
    const { entranceId, roomId, battleId } = tables.start(order);
    const playerBasicInfo = players.map(({ userId }) => ({ userId }));
    const notice = { ...SUCCESS, entranceId, gRoomId: roomId, battleId, playerBasicInfo };
    for (const account of people) unanswered.set(account, notice);
    sockets.push(people, MsgId.MatchMsgNotify, notice);
  }

  /** A robot sits at two tables, or with a person who has its portrait, only when the house has run out. */
  function freeRobots(count: number, people: readonly Account[] = []): Account[] {
    const portraits = people.map(({ equipment }) => equipment.avatar);
    const unfit = house.all.filter((robot) => tables.placeOf(robot) || portraits.includes(robot.equipment.avatar));
    return house.pick(count, house.all.length - unfit.length >= count ? unfit : []);
  }

  api.route('/game/match', { entranceId: id, directAnchorId: optional(id) }, ({ account, body }) => {
    if (body.directAnchorId === undefined) return search(account, body.entranceId);
    offer.direct?.start(account, body.entranceId, body.directAnchorId);
    beliefOf(account).searching = true;
  });

  api.route('/game/cancelMatch', {}, ({ account }) => {
    offer.direct?.cancel(account);
    beliefOf(account).searching = false;
    return searches.delete(account) || !tables.isPlaying(account);
  });

  // A notice that went down with the socket would leave its player searching for a match that has begun.
  sockets.on(MsgId.EnterRoom, (account) => {
    unanswered.delete(account);
    beliefOf(account).searching = searches.has(account);
  });
  sockets.online.on((account) => {
    const notice = unanswered.get(account);
    if (notice && notice.battleId === tables.placeOf(account)?.match.battleId)
      sockets.push(account, MsgId.MatchMsgNotify, notice);
    else unanswered.delete(account);
    if (beliefOf(account).searching && isFree(account)) giveUp({ account }, NOBODY_FOUND);
  });

  accounts.removed.on((account) => searches.delete(account));

  /** Ends a search as if its time had run out. False when there is none. */
  function failSearch(account: Account): boolean {
    const wish = searches.get(account);
    if (wish) giveUp(wish, NOBODY_FOUND);
    return wish !== undefined;
  }

  const offer = {
    search,
    giveUp,
    startAndTell,
    failSearch,
    freeRobots,
    patience,
    direct: undefined as DirectSearches | undefined,
  };
  return offer;
}
