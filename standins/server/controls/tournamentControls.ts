import { refuse } from '../core/Refusal';
import type { Server } from '../core/Server';
import { house } from '../tournament/house';
import { register } from '../tournament/register';
import { rounds } from '../tournament/rounds';

/** Controls over tournaments, each of which is named by its code. */
export function tournamentControls(server: Server) {
  const book = server.use(register);
  const { fill, endRecruitment } = server.use(house);
  const named = (code: string) => book.withCode(code) ?? refuse('There is no such tournament.');

  return {
    /** Robots take every free seat, which starts it. */
    fillTournament: (code: string) => fill(named(code)),
    endRecruitment: (code: string) => endRecruitment(named(code)),
    /** Ends one game between robots. */
    decideRobotGame: (code: string) => server.use(rounds).decideRobotGame(named(code)),
    /** The tournament whose room the player has not closed. */
    tournament: (userId: string) => structuredClone(book.followedBy(server.accounts.get(userId))),
  };
}
