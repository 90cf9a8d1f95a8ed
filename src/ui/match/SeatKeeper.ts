import { clock } from '@/engine';
import { BaseProxy } from '@/framework/mvc/BaseProxy';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { leaveSeries } from '@/model/player/newcomerSeries';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { ApiCode, type ApiEnvelope } from '@/net/api/Api';
import type { MatchRequest, UserRoomInfo } from '@/net/api/match';
import { Routing } from '@/net/api/Routing';
import { askQuietly, succeeds } from '@/net/http/ask';
import { ProtoUtil } from '@/net/ProtoUtil';
import { type AccountKeeper, whileSignedIn } from '@/net/proxies/forgetAccount';
import { RECONNECTING, tellFailure } from '@/net/tellFailure';
import { isSeated } from './backToHall';
import { findPlace, insist, obtain, PATIENCE_MS } from './insist';
import { isInRoom, returnIfPlaying, returnToSeat } from './reEntry';
import { joinRoom, type Seat, type Take } from './seatRequests';
import { whileOnScreen } from './whileHere';

const { Matching, CancelMatch, LevelRoom, RoomRounds, SeatJoin, RandomJoin } = Routing.apis;

interface Search {
  request: MatchRequest;
  isPosted: boolean;
  /** Nothing comes of it any more. */
  isCancelled: boolean;
  /** Its result is known, mostly from the socket. */
  isOver: boolean;
  onReplaced?(): void;
}

/** A seat that takes longer is given up. It must not be paid for when the player has long turned to something else. */
const LONGEST_WISH_MS = 10_000;

const CANCELLED: ApiEnvelope<boolean> = { code: ApiCode.Success, data: true };

/** The server reads an invitation's entrance as a number here. */
const cancelOf = ({ request: { directAnchorId, entranceId, ...body } }: Search) => ({
  ...body,
  entranceId: directAnchorId ? Number(entranceId) : entranceId,
});

/** A player waits no longer than this for what has to reach the server. Then `meanwhile` tells them of the line, and holds. */
async function withinPatience<T, M>(work: Promise<T>, meanwhile: () => M, patienceMs = PATIENCE_MS): Promise<T | M> {
  const heard = await Promise.race([work.then((answer) => ({ answer })), whileSignedIn(clock.wait(patienceMs))]);
  return heard ? heard.answer : meanwhile();
}

/**
 * Every search for a match goes through here, and every seat that is taken or left. When an answer is lost, the keeper
 * finds out where the player sits, and then leads them back, cancels or leaves. Until it knows, nothing new begins.
 * A newcomer who calls off a search, leaves a match or sits down in a room has ended their first matches.
 * Who repeats what: "What a bad line has lost" in ARCHITECTURE.md.
 */
export class SeatKeeper extends BaseProxy implements AccountKeeper {
  private latest?: Search;
  /** The seat that the player asked for last, if they have not searched for a match since. No other counts. */
  private wish?: symbol;
  /** Settles once the server's word on everything so far is known. */
  private known: Promise<unknown> = Promise.resolve();

  forgetAccount(): void {
    if (this.latest) this.latest.isCancelled = true;
    this.latest = undefined;
    this.wish = undefined;
    this.known = Promise.resolve();
  }

  /**
   * True once the server searches; what it finds is told on the socket. False if the search was cancelled before that, be it
   * while it waited to be `ready`. Rejects when there is no search; unless it was not ready, the player has been told why.
   * `onReplaced` is called when another search takes its place.
   */
  async search(
    request: MatchRequest,
    ready: Promise<unknown> = Promise.resolve(),
    onReplaced?: () => void,
  ): Promise<boolean> {
    const earlier = this.latest;
    const search: Search = { request, isPosted: false, isCancelled: false, isOver: false, onReplaced };
    this.latest = search;
    this.wish = undefined;
    earlier?.onReplaced?.();
    // The server itself lets one invitation take the place of another.
    if (earlier && !(earlier.request.directAnchorId && request.directAnchorId))
      void this.inTurn(() => this.takeBack(earlier));
    if (request.directAnchorId) this.endWithScreen(search);
    try {
      await ready;
      await this.inTurn(async () => {
        if (!search.isCancelled) await this.post(search);
      });
    } catch (reason) {
      if (!search.isCancelled) throw reason;
    }
    return !search.isCancelled;
  }

  /**
   * The server's answer. Nothing when it no longer counts: a match has been found, or another search has begun. On a dead
   * line the search counts as cancelled; a match that it finds all the same opens by itself.
   */
  async cancelSearch(request: MatchRequest): Promise<ApiEnvelope<boolean> | undefined> {
    leaveSeries();
    const search = this.latest;
    if (search && !search.isPosted) {
      search.isCancelled = true;
      return CANCELLED;
    }
    const cancel = this.hold(insist(CancelMatch, request, returnIfPlaying));
    const reply = await withinPatience(cancel, () => tellFailure(RECONNECTING) ?? CANCELLED);
    if (reply && reply.code !== ApiCode.Success) tellFailure(reply.message);
    else if (search && reply) search.isCancelled = true;
    return search === this.latest ? reply : undefined;
  }

  /** For a sign-out, while its token still holds. Nobody waits for the answer. */
  abandonSearch(): void {
    const { latest } = this;
    if (latest && !latest.isOver && !latest.isCancelled) void veltro.http.postAsync(CancelMatch, cancelOf(latest));
  }

  /** The socket has told the result of the search, perhaps before its request was answered. */
  noteResult(): void {
    if (this.latest) this.latest.isOver = true;
  }

  /**
   * Sits down by what was `found`, and rejects as it does. Gives nothing when the player has gone elsewhere meanwhile, or when
   * it takes too long: then the seat is given up again, before it can cost anything.
   */
  async sit(found: Take | Promise<Take | undefined>, isWanted: () => boolean): Promise<Seat | undefined> {
    const wish = Symbol();
    this.wish = wish;
    const stillWanted = () => this.wish === wish && isWanted();
    const giveUp = () => {
      if (!stillWanted()) return undefined;
      this.wish = undefined;
      return tellFailure();
    };
    const take = await found;
    if (!take) return undefined;
    // The last seat is given back first, which takes two answers. A join that came later would take the player out of this one.
    const joined = veltro.http.asked.arrived(SeatJoin, RandomJoin);
    await withinPatience(Promise.all([this.known, joined]), giveUp, 2 * LONGEST_WISH_MS);
    if (!stillWanted()) return undefined;
    const seat = await withinPatience(this.hold(this.keep(take(stillWanted), stillWanted)), giveUp, LONGEST_WISH_MS);
    if (seat?.isNew) return this.sit(joinRoom(seat.roomId), isWanted);
    if (seat) leaveSeries();
    return seat;
  }

  /** Leaves a room. A match that has begun there before the server heard of it is paid for, so the player is taken to it. */
  leaveRoom(roomId: string): Promise<boolean> {
    return this.leave(roomId, returnIfPlaying);
  }

  /** Leaves a match, also one that goes on. False if the server refuses, and nothing if it will hear of it only later. */
  leaveMatch(roomId: string): Promise<boolean | undefined> {
    leaveSeries();
    const left = this.leave(roomId, () => false);
    return withinPatience(left, () => tellFailure(RECONNECTING));
  }

  /** Gives nothing when the server did not say. */
  async askWhereSeated(force: boolean): Promise<UserRoomInfo | undefined> {
    const { known } = this;
    await known;
    const { appId, gameId } = ModelLocator;
    const seat = await askQuietly(RoomRounds, { appId, gameId, ...(force && { force }) }).then(
      (place) => place ?? {},
      () => undefined,
    );
    // By now the player may have sat down elsewhere, or have left.
    return seat && known !== this.known ? this.askWhereSeated(force) : seat;
  }

  /**
   * Leads the player back to wherever the server has them seated. One who has gone on meanwhile, as to an offline match, is
   * fetched only for a seat that costs: in a match, or in a room.
   */
  async resume(force: boolean, isStillThere: () => boolean): Promise<void> {
    const seat = await whileSignedIn(this.askWhereSeated(force));
    if (seat && !returnIfPlaying(seat) && (isInRoom(seat) || isStillThere())) returnToSeat(seat);
  }

  /**
   * A request that was only late has moved a player who has gone on. Whoever searches or waits in a room does so again, or hears
   * that it is gone. Any other seat would keep them from their next match, or fetch them.
   */
  async rightSeat(): Promise<void> {
    const seat = await whileSignedIn(this.askWhereSeated(false));
    const { latest } = this;
    const { userId, roomId, battleId } = ModelLocator;
    const isSeen = isSeated() && roomId === seat?.roomId;
    if (!seat || isSeen || Number(seat.gameStatus) > 0) return;
    const waits = () => veltro.gui.has(UIID.RoomView) && ModelLocator.roomId === roomId;
    if (seat.roomId && isInRoom(seat)) await this.leaveRoom(seat.roomId);
    if (waits()) {
      await succeeds(this.sit(joinRoom(roomId), waits));
      if (waits()) void ProtoUtil.send(MsgId.EnterRoom, { userId, battleId, gRoomId: roomId });
    } else if (latest?.isPosted && !latest.isOver && !latest.isCancelled)
      await succeeds(this.inTurn(() => this.post(latest)));
  }

  /**
   * A host takes her time, and her match costs diamonds, so a player who leaves the screen on which they have asked her
   * calls that off. If the match has begun by then, it is paid for, and its notice opens it all the same.
   */
  private endWithScreen(search: Search): void {
    const { calls } = veltro.gui;
    const isOnScreen = whileOnScreen();
    const follow = () => {
      const isOpen = search === this.latest && !search.isOver && !search.isCancelled;
      if (isOpen && isOnScreen()) return;
      calls.off('left', follow);
      if (isOpen) void this.cancelSearch(cancelOf(search));
    };
    calls.on('left', follow);
  }

  /** What the server still searches would stand in the way of the next search, or find a match that nobody waits for. */
  private async takeBack(earlier: Search): Promise<void> {
    if (earlier.isCancelled || earlier.isOver) return;
    earlier.isCancelled = true;
    if (earlier.isPosted) await insist(CancelMatch, cancelOf(earlier), returnIfPlaying);
  }

  private async post(search: Search, isRepeat = false): Promise<void> {
    const { request } = search;
    const isOnScreen = whileOnScreen();
    search.isPosted = true;
    const answer = askQuietly(Matching, request, (reply) => reply ?? {});
    const failure = await whileSignedIn(answer).then(
      () => undefined,
      (reply: ApiEnvelope) => reply,
    );
    if (search.isOver || !(failure || search.isCancelled)) return;
    // Without a code the search may run all the same, and so it may when its cancel has overtaken it.
    const mayRun = failure?.code === undefined;
    if (mayRun && returnIfPlaying(await findPlace())) return;
    const isLost = mayRun && !isRepeat && search === this.latest && isOnScreen();
    if (failure && !isLost && !search.isCancelled) tellFailure(failure.message);
    if (mayRun) await insist(CancelMatch, cancelOf(search), returnIfPlaying);
    if (isLost && !search.isCancelled && !search.isOver) return this.post(search, true);
    search.isOver = true;
    throw failure?.message;
  }

  private async keep(taken: Promise<Seat | undefined>, isWanted: () => boolean): Promise<Seat | undefined> {
    const seat = await whileSignedIn(taken);
    if (!seat || isWanted()) return seat;
    await this.leaveRoom(seat.roomId);
    // That seat has cost them the one in the room that they are still in.
    if (veltro.gui.has(UIID.RoomView)) void this.rightSeat();
    return undefined;
  }

  private leave(roomId: string, isSettledBy: (place: UserRoomInfo) => boolean): Promise<boolean> {
    const hasLeft = (place: UserRoomInfo) => place.roomId !== roomId;
    const leave = obtain(LevelRoom, { roomId }, (place) => hasLeft(place) || isSettledBy(place));
    return succeeds(this.hold(leave));
  }

  private inTurn<T>(begin: () => Promise<T>): Promise<T> {
    return this.hold(this.known.then(begin));
  }

  private hold<T>(work: Promise<T>): Promise<T> {
    this.known = Promise.allSettled([this.known, work]);
    return work;
  }
}
