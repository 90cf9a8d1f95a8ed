/** Random taps, swipes, typing and back presses: no error, never an empty screen, and always a way to the hall. */

import { coldStart, type Session } from '@/startup/testing/launchClient';
import { isFreeToPlay } from '@/ui/hall/wayfinding';
import { moveOn } from './errands';
import { isInHall, Monkey } from './Monkey';
import { getReady, OCCASIONS, TASKS } from './occasions';
import { bringNews } from './pastAndNews';
import { type Round, rounds } from './rounds';
import { shortenMatches } from './shortMatches';
import { launchSomePlayer, launchVeteran } from './somePlayer';

const MOVES = { aTrip: 50, trips: 5 };
/**
 * Each number is a chance between 0 and 1. The veteran's is drawn once a newcomer is ruled out, so
 * veterans make up 0.92 * 0.85, about 78% of the rounds. News is drawn before every move: 0.02
 * over 250 moves comes to about five times a round.
 */
const ODDS = { ofANewcomer: 0.08, ofAVeteran: 0.85, ofShortMatches: 0.7, ofNews: 0.02, ofAnOccasion: 0.5 };

/** A newcomer starts at the login screen, and has no session yet. */
async function launchAnyone(round: Round, monkey: Monkey): Promise<Session | undefined> {
  const { chance } = round;
  if (chance.happens(ODDS.ofANewcomer)) {
    // A newcomer's matches are shortened without a draw, while players with a session get short
    // ones in 0.7 of their rounds.
    await coldStart({ prepare: shortenMatches });
    await monkey.awaitFirstScreen();
    return undefined;
  }
  const session = await (chance.happens(ODDS.ofAVeteran)
    ? launchVeteran(round, { prepare: getReady })
    : launchSomePlayer(round));
  if (chance.happens(ODDS.ofShortMatches)) shortenMatches(session);
  return session;
}

// 50_000 / (50 * 5) gives 200 rounds, so the full run stays at 50,000 moves when MOVES changes.
rounds({ full: 50_000 / (MOVES.aTrip * MOVES.trips), sample: 2 }, async (round) => {
  const { chance } = round;
  const monkey = new Monkey(round);
  const session = await launchAnyone(round, monkey);
  for (let trip = 0; trip < MOVES.trips; trip++) {
    const errand = chance.pick(chance.happens(ODDS.ofAnOccasion) ? OCCASIONS : TASKS);
    // If the trip doesn't begin in the hall, this opening is skipped, but the errand still steers
    // the moves below.
    if (session && isInHall() && isFreeToPlay()) errand.fromTheHall?.();
    for (let move = 0; move < MOVES.aTrip; move++) {
      if (session && chance.happens(ODDS.ofNews)) bringNews(round, session);
      if (session) await moveOn(monkey, session, errand);
      else await monkey.move();
    }
    await monkey.goToTheHall();
    round.count('returns to the hall');
  }
});
