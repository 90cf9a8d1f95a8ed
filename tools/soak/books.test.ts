/** A player taps anything while the server is killed now and then: nothing is lost, paid twice or shown wrongly. */
import { matches } from '@standins/server/match/matches';
import { register } from '@standins/server/tournament/register';
import { isClosed } from '@standins/server/tournament/Tournament';
import { expect } from 'vitest';
import { ModelLocator } from '@/model/ModelLocator';
import type { ApiPath } from '@/net/api/Api';
import type { HttpCall } from '@/net/http/httpTransport';
import { transports } from '@/net/transports';
import type { Session } from '@/startup/testing/launchClient';
import { expectTheSameBooks, holdingsOf } from './books';
import { Monkey } from './Monkey';
import { MortalServer } from './MortalServer';
import { bringNews } from './pastAndNews';
import { type Round, rounds } from './rounds';
import { launchVeteran } from './somePlayer';

const MOVES = { aTrip: 40, trips: 4 };
const ODDS = { ofNews: 0.05, ofAKill: 0.02, ofADrop: 0.02 };
/** Each pays once, so the same request again must pay nothing. */
const CLAIMS: readonly string[] = [
  '/activityCode/exchange',
  '/chest/openChest',
  '/friend/receiveFreeCoin',
  '/index/receiveOfficialCoin',
  '/sign/dailySignIn',
  '/task/receiveReward',
  '/user/backpack/synthesis',
  '/vip/receiveDailyRewards',
] satisfies ApiPath[];

/**
 * Everyone but the robots is counted, not just the player at the screen, so a change to another
 * person's holdings shows too.
 */
const peoplesHoldings = ({ server }: Session) =>
  server.accounts
    .all()
    .filter(({ robot }) => !robot)
    .map(holdingsOf);

/** Gives the claims that the server has answered since it was last asked. */
function watchClaims(session: Session): () => HttpCall[] {
  const answered: HttpCall[] = [];
  transports.http = async (call) => {
    // The answer is awaited first, so a request that fails without one is not listed: it may never
    // have paid, and then a repeat could rightly do so.
    const answer = await session.network.http(call);
    if (CLAIMS.includes(new URL(call.url).pathname)) answered.push(call);
    return answer;
  };
  // Emptying the list hands each claim out once.
  return () => answered.splice(0);
}

function claimAgain(round: Round, session: Session, { method, url, headers, body }: HttpCall): void {
  const before = peoplesHoldings(session);
  // Only the path of the address is kept, since the request goes straight to the server and not
  // through the client's transport.
  const request = { method, url: new URL(url).pathname, headers: Object.fromEntries(new Headers(headers)), body };
  session.server.serve(request, () => round.count('claims made again'));
  expect(peoplesHoldings(session), `the books after a second ${request.url}`).toEqual(before);
}

/** A restart may return the stakes of what it ends, and must change nothing else. */
function kill(round: Round, disk: MortalServer, session: Session): void {
  const before = peoplesHoldings(session);
  // Read before the restart, which may end the very matches and tournaments that this looks for.
  const hasStakes = hasStakesOut(session);
  round.note('a kill');
  round.count('kills');
  disk.killAndRestart(session);
  if (!hasStakes) expect(peoplesHoldings(session), 'the books after a restart').toEqual(before);
}

/**
 * Any match that is not over counts, even one among robots, whereas an open tournament counts only
 * with a person as host or player. When this is true, `kill` skips its comparison, as returned
 * stakes would change the books.
 */
function hasStakesOut({ server }: Session): boolean {
  const { all, peopleAmong } = server.use(register);
  const isPlayed = [...server.use(matches).all.values()].some(({ stage }) => stage !== 'over');
  return isPlayed || all().some((one) => !isClosed(one) && peopleAmong([one.hostId, ...one.players]).length > 0);
}

rounds({ full: 60, sample: 1 }, async (round) => {
  const { chance } = round;
  const disk = new MortalServer(round);
  const session = await launchVeteran(round, { dataDir: disk.dataDir });
  const monkey = new Monkey(round);
  let takeClaims = watchClaims(session);
  for (let trip = 0; trip < MOVES.trips; trip++) {
    for (let move = 0; move < MOVES.aTrip; move++) {
      await monkey.move();
      const claims = takeClaims();
      // An answered claim always brings a kill, so its repeat below meets a restarted server,
      // which has to know from its stored data that the claim was paid.
      if (claims.length > 0 || chance.happens(ODDS.ofAKill)) {
        kill(round, disk, session);
        // `claims` was taken before the kill, so a new watcher with an empty list loses none of
        // them.
        takeClaims = watchClaims(session);
      } else if (chance.happens(ODDS.ofADrop)) session.controls.dropSocket();
      for (const claim of claims) claimAgain(round, session, claim);
      if (chance.happens(ODDS.ofNews)) bringNews(round, session);
    }
    await monkey.goToTheHall();
    // Without a user id there is no account to look up, so the comparison is left out for a player
    // who ends the trip signed out.
    if (ModelLocator.userId) await expectTheSameBooks(session);
    round.count('books compared');
  }
});
