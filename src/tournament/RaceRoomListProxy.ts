/*
 * Keeps what the tournament lobby shows and sends its requests. A query goes through one of three
 * `RoomPages`, which stores the rooms by status. The getters read that store without asking the
 * server, so they give an empty list until a query for their status has answered. The kinds of
 * tournament are fetched separately and outlive a change of account, while the rooms do not.
 * Searching stores nothing here, and joining has a second way to its result when the first answer
 * is lost.
 */
import { BaseProxy } from '@/framework/mvc/BaseProxy';
import { Apps } from '@/model/Apps';
import type { Id } from '@/net/api/common';
import { Routing } from '@/net/api/Routing';
import {
  RaceRoomStatus,
  type TournamentConfigEntry,
  type TournamentJoinReply,
  type TournamentRoomInfo,
} from '@/net/api/tournament';
import { ask, askQuietly, stamped } from '@/net/http/ask';
import { type AccountKeeper, whileSignedIn } from '@/net/proxies/forgetAccount';
import { RoomPages } from './RoomPages';

const { apis } = Routing;
const { Dissolve, Recruiting, Running, Completed } = RaceRoomStatus;
const DEFAULT_FEE = '10000';

/** The tournament lobby: the kinds of tournament, the three lists of rooms, searching and joining. */
export class RaceRoomListProxy extends BaseProxy implements AccountKeeper {
  /** The room that the detail pop-up shows. */
  CurRoomDataDetaile?: TournamentRoomInfo;
  /** The room that was picked from a search. */
  CurSearchRoomData?: TournamentRoomInfo;

  TournamentConfig: TournamentConfigEntry[] = [];
  /**
   * The statuses named here decide what is kept. A query for another status is still sent and
   * gives its rooms to the caller, but a getter would not find them afterwards.
   */
  readonly open = new RoomPages(apis.tournamentQueryRoom, [Dissolve, Recruiting, Running, Completed]);
  readonly created = new RoomPages(apis.tournamentQueryCreated, [Recruiting, Running, Completed]);
  readonly joined = new RoomPages(apis.tournamentQueryJoined, [Running, Completed]);

  get RoomListDissolve(): TournamentRoomInfo[] {
    return this.open.roomsOf(Dissolve);
  }

  get RoomListRecruiting(): TournamentRoomInfo[] {
    return this.open.roomsOf(Recruiting);
  }

  get RoomListRunning(): TournamentRoomInfo[] {
    return this.open.roomsOf(Running);
  }

  get RoomListCompleted(): TournamentRoomInfo[] {
    return this.open.roomsOf(Completed);
  }

  get RoomCreatedListRecruiting(): TournamentRoomInfo[] {
    return this.created.roomsOf(Recruiting);
  }

  get RoomCreatedListRunning(): TournamentRoomInfo[] {
    return this.created.roomsOf(Running);
  }

  get RoomCreatedListCompleted(): TournamentRoomInfo[] {
    return this.created.roomsOf(Completed);
  }

  get RoomJoinedListRunning(): TournamentRoomInfo[] {
    return this.joined.roomsOf(Running);
  }

  get RoomJoinedListCompleted(): TournamentRoomInfo[] {
    return this.joined.roomsOf(Completed);
  }

  /** Some of these hold the codes of private rooms. */
  forgetAccount(): void {
    // `TournamentConfig` is left out on purpose of this list: once filled, it serves the next
    // account without another request.
    for (const pages of [this.open, this.created, this.joined]) pages.clear();
    this.CurRoomDataDetaile = undefined;
    this.CurSearchRoomData = undefined;
  }

  /** Asks until a reply has held an entry, and never after. */
  async fetchTournamentConfig(by = askQuietly): Promise<TournamentConfigEntry[]> {
    // When the request rejects, nothing is assigned, so the list stays empty and the next call
    // asks again. Two calls made before the first reply both send a request.
    if (this.TournamentConfig.length === 0)
      this.TournamentConfig = (await by(apis.getTournamentConfig, stamped())) ?? [];
    return this.TournamentConfig;
  }

  getOpenEntranceAry(): TournamentConfigEntry[] {
    return this.TournamentConfig.filter(({ isOpen }) => isOpen === 1);
  }

  /**
   * Ids are compared as text, so 1001 finds an entry whose id is '1001'.
   */
  getTournamentConfigById(id: Id): TournamentConfigEntry | undefined {
    return this.TournamentConfig.find((entry) => String(entry.id) === String(id));
  }

  /**
   * The first open kind with this fee, or undefined when there is none. The comparison is strict
   * and with text, so the fee has to be exactly '10000'.
   */
  getDefaultEntrance(): TournamentConfigEntry | undefined {
    return this.getOpenEntranceAry().find(({ entranceFee }) => entranceFee === DEFAULT_FEE);
  }

  tournamentQueryRoom = (status: RaceRoomStatus, page = 1) => this.open.query(status, page);
  tournamentQueryCreated = (status: RaceRoomStatus, page = 1) => this.created.query(status, page);
  tournamentQueryJoined = (status: RaceRoomStatus, page = 1) => this.joined.query(status, page);
  /**
   * Goes on from the page kept for the status: after page 2 it asks for page 3. With nothing kept
   * it asks for page 2, as though the first had been received.
   */
  getNewPageTournamentQueryRoom = (status: RaceRoomStatus) => this.open.queryNext(status);
  getNewPageTournamentQueryRoomCreated = (status: RaceRoomStatus) => this.created.queryNext(status);
  getNewPageTournamentQueryRoomJoined = (status: RaceRoomStatus) => this.joined.queryNext(status);

  async tournamentSearch(code: Id): Promise<TournamentRoomInfo[] | undefined> {
    const search = stamped({ tournamentRoomId: Number(code) });
    return (await ask(apis.tournamentSearch, search))?.tournamentRoomList;
  }

  /** The server checks the balance. If its answer is lost, the player may have paid and be in all the same. */
  tournamentJoin(roomCode: Id, userId: Id): Promise<TournamentJoinReply | undefined> {
    const entry = stamped({ tournamentRoomId: Number(roomCode), userId: Number(userId) });
    // A refusal with a code is thrown on unchanged. Only an undefined one, which means that no
    // answer came, leads to the question where the player is seated. If that names this very room,
    // the join counts as done and the reply is put together from the seat. Another room, or no
    // seat, throws the undefined on.
    const joined = ask(apis.tournamentJoin, entry).catch(async (refusal) => {
      const seat = refusal === undefined ? await Apps.seatKeeper.askWhereSeated(true) : undefined;
      if (!seat || seat.tournamentRoomId !== String(roomCode)) throw refusal;
      const { tournamentId = 0, tournamentRoomId, tournamentPlayNo = '' } = seat;
      return { tournamentId, tournamentRoomId, tournamentPlayNo };
    });
    return whileSignedIn(joined);
  }
}
