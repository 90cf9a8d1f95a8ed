import { CAMPS, CampIndex } from '@/game/rules/LudoDefine';
import { ENTRANCES, rowOf } from '@/model/tables/shipped';
import { GameStatus, MsgId, type Requests } from '@/model/wire/ludo';
import type { RequestId } from '@/net/proto/messages';
import { RewardType } from '@/ui/rewards/RewardType';
import type { Account } from '../core/Accounts';
import { refuse } from '../core/Refusal';
import type { Server } from '../core/Server';
import { Signal } from '../core/Signal';
import { SUCCESS } from '../core/Sockets';
import { MINUTE } from '../core/time';
import { relief } from '../features/relief';
import { seating } from '../features/seating';
import { dealCards } from './cards';
import { fees } from './fees';
import { Match } from './Match';
import { followPlan, type MatchPlan } from './plan';
import { closeTable, playMatch } from './referee';
import { cancelTrust, chooseChess, enter, refuseReplenish, reThrowDice, throwDice } from './requests';
import { Seat } from './Seat';
import { settlement, tellResult } from './settlement';

export interface MatchOrder {
  entranceId: string | number;
  players: readonly Account[];
  /** The seat of each player. Without it they are drawn, two players facing each other. */
  seats?: readonly number[];
  /** For a match that belongs to a room. */
  roomId?: string;
  battleId?: string;
  /** Whose board a VIP room plays on. */
  ownerId?: string;
  /** The player who was invited to a paid match, and pays nothing. */
  hostId?: string;
}

/** Long enough for likes, the advertisement bonus and a player who comes back to the result. */
const KEEP_FINISHED_MS = 10 * MINUTE;
const TIME_LIMITS: Record<string, number> = { 70001: 10 * MINUTE };
const FACING = [CampIndex.Red, CampIndex.Yellow];

const inSeatOrder = (a: Seat, b: Seat) => a.sitNo - b.sitNo;
/** A public match's room has a number of nine digits, made from the end of the battle's. */
const roomIdOf = (battleId: string) => battleId.slice(-9).replace(/^0/, '8');

/** All matches: starts them for whoever has gathered the players, and hands each request to the right one. */
export function matches(server: Server) {
  const { sockets, wallet, chance } = server;
  const { admit, charge } = server.use(fees);
  const { settle, settleWith, settling, ended } = server.use(settlement);
  const all = new Map<string, Match>();
  const started = new Signal<[match: Match]>();
  /** For the next matches to start, in order. */
  const plans: MatchPlan[] = [];
  const counter = server.store.section('matches', { last: 0 });

  /** Nineteen digits, which is more than a number can hold: a client that parsed one would be found out. */
  const newBattleId = () => `17${String(++counter.last).padStart(17, '0')}`;
  const close = (match: Match) => closeTable(match, () => settle(match));

  /** The player's seat in a match that has not been paid out, and that the player has not left. */
  function placeOf(account: Account): { match: Match; seat: Seat } | undefined {
    for (const match of all.values()) {
      const seat = match.seatOf(account);
      if (seat && !seat.left && match.stage !== 'over') return { match, seat };
    }
    return undefined;
  }

  /** One who is out of a Gold Rush match only watches it, and is free to go. */
  const isPlaying = (account: Account) => placeOf(account)?.seat.eliminated === false;

  function leave(account: Account): void {
    const place = placeOf(account);
    if (!place) return;
    const { match, seat } = place;
    seat.watching = false;
    seat.gaveUp = match.running && seat.inPlay;
    if (seat.gaveUp) match.goldRush?.chargeQuitter(seat);
    seat.left = true;
    if (match.decided || match.people.length === 0) close(match);
    else match.script.nudge();
  }

  /** Charges the fees, or refuses before charging any. Play begins when everyone has sent `EnterRoom`. */
  function start({ players, hostId, ...order }: MatchOrder): Match {
    const entrance = rowOf(ENTRANCES, order.entranceId) ?? refuse('There is no such table.');
    const pays = ({ userId }: Account | Seat) => userId !== hostId;
    for (const account of players.filter(pays)) admit(account, entrance);
    for (const account of players) if (!account.robot) leave(account);
    const plan = plans.shift() ?? {};
    const sitNos = plan.seats ?? order.seats ?? chance.shuffled<number>(players.length === 2 ? FACING : CAMPS);
    const seats = players.map((account, index) => new Seat(account, sitNos[index] ?? index));
    const { battleId = newBattleId(), roomId = roomIdOf(battleId), ownerId = '' } = order;
    for (const seat of seats.filter(pays)) {
      const price = charge(battleId, seat.account, entrance);
      if (price.rewardType === RewardType.Gold) seat.feePaid = price.reward;
    }
    const identity = { battleId, roomId, ownerId, hostId, entrance, entranceId: String(order.entranceId) };
    const match = new Match(server, identity, seats.toSorted(inSeatOrder));
    for (const seat of seats) match.goldRush?.layPool(seat);
    dealCards(match);
    followPlan(match, plan);
    run(match);
    return match;
  }

  function run(match: Match): void {
    all.set(match.battleId, match);
    match.script.play(playMatch(match, () => settle(match)));
    const timeLimit = TIME_LIMITS[match.entranceId];
    if (timeLimit) server.after(timeLimit, () => close(match));
    started.emit(match);
  }

  /** Hears a message from the players of the battle that it names, until that battle is paid out. */
  function on<Id extends RequestId>(cmd: Id, handle: (match: Match, seat: Seat, record: Requests[Id]) => void): void {
    sockets.on(cmd, (account, record) => {
      const place = placeOf(account);
      if (place && Reflect.get(record, 'battleId') === place.match.battleId) handle(place.match, place.seat, record);
    });
  }

  on(MsgId.ThrowDice, throwDice);
  on(MsgId.ReThrowDice, reThrowDice);
  on(MsgId.ChooseChess, chooseChess);
  on(MsgId.CancelTrust, cancelTrust);
  on(MsgId.RefuseReplenish, refuseReplenish);
  on(MsgId.QuitGame, (match, seat) => {
    const { account } = seat;
    const hasPlace = seat.rank > 0;
    // The result is due within seconds.
    if (hasPlace && match.decided) return;
    leave(account);
    if (hasPlace) settleWith(match, seat);
    // A second window would stay at a board on which nothing moves any more.
    sockets.pushElsewhere(account, MsgId.GameStatusNotify, { status: 'END' });
  });

  server.use(seating).venues.unshift({
    binds: (account) => (isPlaying(account) ? 'You are already in a match.' : undefined),
    whereIs(account) {
      const match = isPlaying(account) ? placeOf(account)?.match : undefined;
      return (
        match && {
          roomId: match.roomId,
          playNo: match.battleId,
          entranceId: match.entranceId,
          gameStatus: GameStatus.GAMING,
        }
      );
    },
    enter(account, { battleId }) {
      const place = placeOf(account);
      if (!place || (place.seat.eliminated && battleId !== place.match.battleId)) return false;
      enter(place.match, place.seat);
      return true;
    },
    revisit(account, { battleId = '' }) {
      const match = all.get(battleId);
      const seat = match?.seatOf(account);
      if (!match || !seat || seat.left) return false;
      if (seat.toldResult) sockets.push(account, MsgId.EnterRoom, { ...SUCCESS, battleId });
      else enter(match, seat);
      seat.watching = true;
      // Again, for the first telling may have gone into a socket that was already dead.
      tellResult(match, seat);
      return true;
    },
    leave(account, roomId) {
      // A client that came back through the hall does not know the room's id.
      const isOfAnotherMatch = [...all.values()].some((old) => old.stage === 'over' && old.roomId === roomId);
      if (!isOfAnotherMatch || roomId === placeOf(account)?.match.roomId) leave(account);
    },
  });

  /** A new socket knows nothing of the match until it asks. */
  function lostSight(account: Account): void {
    const place = placeOf(account);
    if (place) place.seat.watching = false;
  }

  sockets.online.on(lostSight);
  sockets.offline.on(lostSight);
  server.accounts.removed.on(leave);
  ended.on((match) =>
    server.after(KEEP_FINISHED_MS, () => all.get(match.battleId) === match && all.delete(match.battleId)),
  );
  wallet.granted.on((account, { rewardType }) => {
    const place = placeOf(account);
    if (rewardType === RewardType.Gold) place?.match.goldRush?.revive(place.seat);
  });
  wallet.onTable = (account) => {
    const place = account.robot ? undefined : placeOf(account);
    return (place?.seat.inPlay && place.match.goldRush?.poolOf(place.seat)) || 0;
  };
  server.use(relief).isRuined = (account) => placeOf(account)?.seat.bankrupt === true;

  return { start, leave, on, placeOf, isPlaying, newBattleId, all, plans, started, settling, ended };
}
