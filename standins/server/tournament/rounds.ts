import { MsgId, TournamentTransferStatusEnum as Status } from '@/model/wire/ludo';
import type { Account } from '../core/Accounts';
import type { Server } from '../core/Server';
import { DAY, MINUTE, SECOND } from '../core/time';
import type { Match } from '../match/Match';
import { matches } from '../match/matches';
import { type Flow, Script } from '../match/Script';
import { PLAYERS } from './kinds';
import { gameDataOf } from './records';
import { register } from './register';
import { freeSeatsOf, type Game, gamesOf, isOver, type Tournament, winnersOf } from './Tournament';

interface Round {
  status: number;
  entranceId: number;
  battleType: number;
}

const GROUPS = PLAYERS / 2;
const GROUP_ROUND: Round = { status: Status.RUNNING_GROUP, entranceId: 70001, battleType: 0 };
const FINAL_ROUND: Round = { status: Status.RUNNING_FINAL, entranceId: 70002, battleType: 1 };

/** Milliseconds. */
const PACE = {
  /** For the eighth player's room to open, which would otherwise miss the countdown. */
  lastArrival: 2 * SECOND,
  countdown: 12 * SECOND,
  /** The result page stays for eleven seconds, unless its player has closed it and so stays at the table. */
  wayBack: 20 * SECOND,
  /** To read the groups' results. */
  interval: 4 * SECOND,
  robotGame: { least: 2 * MINUTE, most: 6 * MINUTE },
  /** Between the robots' results, while people only wait for them. */
  hurried: 5 * SECOND,
};

/** Runs a full tournament from its draw to its champion. Games between robots are not played, only decided. */
export function rounds(server: Server) {
  const { accounts, sockets, chance } = server;
  const tables = server.use(matches);
  const book = server.use(register);
  const scripts = new WeakMap<Tournament, Script>();
  const playedAt = new Map<Match, { tournament: Tournament; game: Game }>();
  /** Called to a game, and not yet back in the room. */
  const away = new WeakSet<Account>();

  const gameFor = (players: string[]): Game => ({
    battleId: tables.newBattleId(),
    roomId: '',
    players,
    finishingOrder: [],
  });
  const isAtTable = ({ roomId }: Game) => roomId !== '';

  /** People are kept apart for as long as there are groups. */
  function drawGroups({ players }: Tournament): Game[] {
    const people = book.peopleAmong(players).map(({ userId }) => userId);
    const seeds = [...chance.shuffled(people), ...chance.shuffled(players.filter((one) => !people.includes(one)))];
    return Array.from({ length: GROUPS }, (_, group) => gameFor(seeds.filter((_, seed) => seed % GROUPS === group)));
  }

  function callTo({ battleId, roomId, entranceId }: Match, person: Account): void {
    away.add(person);
    sockets.push(person, MsgId.TourRoomGameStartNotify, { battleId, gRoomId: roomId, entranceId });
  }

  function seat(tournament: Tournament, game: Game, entranceId: number): void {
    const people = book.peopleAmong(game.players);
    const players = [...people, ...accounts.among(game.players).filter(({ robot }) => robot)];
    if (people.length === 0 || players.length < 2) return;
    const match = tables.start({ entranceId, players, battleId: game.battleId });
    game.roomId = match.roomId;
    playedAt.set(match, { tournament, game });
    for (const person of people) callTo(match, person);
  }

  function decide(tournament: Tournament, game: Game, finishingOrder: string[]): void {
    if (isOver(game)) return;
    game.finishingOrder = finishingOrder;
    const { battleType } = game === tournament.final ? FINAL_ROUND : GROUP_ROUND;
    book.tell(tournament, MsgId.TourRoomBattleGameDataNotify, { ...gameDataOf(game), battleType });
    scripts.get(tournament)?.nudge();
  }

  /** Ends the first game that is under way with no person in it. The order keeps the final's seats in the groups'. */
  function decideRobotGame(tournament: Tournament): void {
    const isPlaying = [GROUP_ROUND.status, FINAL_ROUND.status].includes(tournament.status);
    const game = gamesOf(tournament).find((one) => !isOver(one) && !isAtTable(one));
    if (!isPlaying || !game) return;
    const hasAccount = (userId: string) => Number(accounts.find(userId) !== undefined);
    const order = chance.shuffled(game.players).sort((a, b) => hasAccount(b) - hasAccount(a));
    decide(tournament, game, order);
  }

  function* playRound(tournament: Tournament, script: Script, round: Round, games: Game[]): Flow {
    yield PACE.countdown;
    book.announce(tournament, round.status);
    for (const game of games) seat(tournament, game, round.entranceId);
    const { least, most } = PACE.robotGame;
    const stopTimers = games
      .filter((game) => !isAtTable(game))
      .map(() => server.after(chance.between(least, most), () => decideRobotGame(tournament)));
    const isDone = () => games.every(isOver);
    const peopleOnlyWait = () =>
      book.peopleAmong(tournament.players).length > 0 && games.filter(isAtTable).every(isOver);
    while (!isDone()) {
      const isHurried = yield* script.until(
        () => isDone() || peopleOnlyWait(),
        () => DAY,
      );
      if (isHurried && !(yield* script.until(isDone, () => PACE.hurried))) decideRobotGame(tournament);
    }
    for (const stop of stopTimers) stop();
  }

  /** The client reads a bracket by the status that it holds, so each follows its status. */
  function* play(tournament: Tournament, script: Script): Flow {
    const people = book.peopleAmong(tournament.players);
    if (people.length > 0) yield PACE.lastArrival;
    tournament.startTime = server.now();
    tournament.groups = drawGroups(tournament);
    book.announce(tournament, Status.READY_TO_START);
    const groupBracket = tournament.groups.map(({ players }) => ({ userId: players }));
    book.tell(tournament, MsgId.TourRoomBracketInfoNotify, { groupBracket });
    yield* playRound(tournament, script, GROUP_ROUND, tournament.groups);

    yield* script.until(
      () => !people.some((person) => away.has(person)),
      () => PACE.wayBack,
    );
    yield PACE.interval;
    tournament.final = gameFor(winnersOf(tournament.groups));
    book.announce(tournament, Status.READY_FINAL);
    book.tell(tournament, MsgId.TourRoomBracketInfoNotify, { finalsBracket: { userId: tournament.final.players } });
    yield* playRound(tournament, script, FINAL_ROUND, [tournament.final]);

    book.complete(tournament);
  }

  book.enrolled.on((tournament) => {
    if (freeSeatsOf(tournament) > 0) return;
    const script = new Script(server);
    scripts.set(tournament, script);
    script.play(play(tournament, script));
  });

  tables.ended.on((match, outcomes) => {
    const place = playedAt.get(match);
    if (!place) return;
    playedAt.delete(match);
    const placed = outcomes.map(({ seat }) => seat.userId);
    decide(place.tournament, place.game, [...new Set([...placed, ...place.game.players])]);
  });

  /** The tournament's game that the player is in just now. */
  function matchOf(account: Account): Match | undefined {
    const match = tables.placeOf(account)?.match;
    return match && playedAt.has(match) ? match : undefined;
  }

  function cameBack(tournament: Tournament, account: Account): void {
    away.delete(account);
    scripts.get(tournament)?.nudge();
  }

  return { matchOf, callTo, cameBack, decideRobotGame };
}
