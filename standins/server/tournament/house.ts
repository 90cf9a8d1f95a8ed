import type { Account } from '../core/Accounts';
import type { Server } from '../core/Server';
import { SECOND } from '../core/time';
import { robots } from '../features/robots';
import { type Flow, Script } from '../match/Script';
import { PLAYERS, TOURNAMENT_KINDS } from './kinds';
import { register } from './register';
import { freeSeatsOf, isClosed, isRunning, type Tournament, takesPlayers } from './Tournament';

const NAMES = [
  'Lucky Sixes Cup',
  'Golden Dice Open',
  'Night Owls League',
  'Desert Kings Cup',
  'Rookie Rumble',
  'Crown Clash',
  'Monsoon Masters',
  'Blitz Brawl',
  'Tea Time Trophy',
  'Star Square Showdown',
  'Home Run Derby',
  'Four Colours Cup',
  'Weekend Warriors',
  'Pawn Stars Open',
  'Double Six Classic',
  'Last Piece Standing',
  'Sunrise Sprint',
  'Grand Bazaar Cup',
];
/** More recruit than the lobby's page holds. */
const STOCK = { recruiting: 13, running: 3 };
/** In the order of the kinds: most rooms are within a new player's means. */
const KIND_WEIGHTS = [6, 2, 1, 2];
const MINUTES = { least: 10, most: 150 };
const GATHERING_MS = 42 * SECOND;

/** The robots' part in tournaments: they host public rooms, and fill those in which a person waits. */
export function house(server: Server) {
  const { accounts, chance } = server;
  const book = server.use(register);
  const cast = server.use(robots);
  const gathering = new WeakSet<Tournament>();

  const playersOf = ({ players }: Tournament) => accounts.among(players);
  const hosted = () => book.all().filter((one) => !isClosed(one) && accounts.find(one.hostId)?.robot);

  function addRobots(tournament: Tournament, count: number): void {
    for (const robot of cast.pick(count, playersOf(tournament))) book.enrol(tournament, robot);
  }

  function fill(tournament: Tournament): void {
    if (takesPlayers(tournament)) addRobots(tournament, freeSeatsOf(tournament));
  }

  /** A public room always finds its players in the end. A private one that is short does not start. */
  function endRecruitment(tournament: Tournament): void {
    if (tournament.isPublic) fill(tournament);
    else if (takesPlayers(tournament)) book.disband(tournament);
  }

  function host(robot: Account, players: number): void {
    const taken = hosted().map(({ name }) => name);
    const name = chance.shuffled(NAMES).find((one) => !taken.includes(one)) ?? robot.nickname;
    const kind = chance.pick(TOURNAMENT_KINDS, KIND_WEIGHTS);
    const minutes = chance.between(MINUTES.least, MINUTES.most);
    const tournament = book.open(robot, { kind, name, minutes, isPublic: true });
    book.enrol(tournament, robot);
    addRobots(tournament, players - 1);
  }

  /** Only as someone looks, so that a server whose players ignore tournaments runs none. */
  function restock(): void {
    const recruiting = hosted().filter(takesPlayers).length;
    const running = hosted().filter(isRunning).length;
    const some = (count: number) => cast.pick(Math.max(count, 0));
    for (const robot of some(STOCK.recruiting - recruiting)) host(robot, chance.between(1, PLAYERS - 2));
    for (const robot of some(STOCK.running - running)) host(robot, PLAYERS);
  }

  /** One robot thinks better of it, and the others come one by one, for as long as a person waits. */
  function* gather(tournament: Tournament): Flow {
    const pause = GATHERING_MS / (freeSeatsOf(tournament) + 2);
    let hasLostOne = false;
    yield pause;
    while (takesPlayers(tournament) && tournament.audience.length > 0) {
      const leaver = playersOf(tournament).findLast(({ robot }) => robot);
      if (leaver && !hasLostOne) {
        book.withdraw(tournament, leaver);
        hasLostOne = true;
      } else addRobots(tournament, 1);
      yield pause;
    }
    gathering.delete(tournament);
  }

  book.opened.on((tournament) => {
    server.after(tournament.recruitEndTime - server.now(), () => endRecruitment(tournament));
  });

  book.enrolled.on((tournament, player) => {
    if (player.robot || !tournament.isPublic || gathering.has(tournament)) return;
    gathering.add(tournament);
    new Script(server).play(gather(tournament));
  });

  return { restock, fill, endRecruitment, hosted };
}
