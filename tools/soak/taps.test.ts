/** Random taps, swipes, typing and back presses from the hall: no error, never an empty screen, and always a way back. */
import { Monkey } from './Monkey';
import { bringNews } from './pastAndNews';
import { rounds } from './rounds';
import { launchSomePlayer, launchVeteran } from './somePlayer';

const MOVES = { aTrip: 50, trips: 5 };
const ODDS = { ofAVeteran: 0.8, ofNews: 0.02 };

rounds({ full: 50_000 / (MOVES.aTrip * MOVES.trips), sample: 2 }, async (round) => {
  const { chance } = round;
  const session = await (chance.happens(ODDS.ofAVeteran) ? launchVeteran : launchSomePlayer)(round);
  const monkey = new Monkey(round);
  for (let trip = 0; trip < MOVES.trips; trip++) {
    for (let move = 0; move < MOVES.aTrip; move++) {
      if (chance.happens(ODDS.ofNews)) bringNews(round, session);
      await monkey.move();
    }
    await monkey.goToTheHall();
    round.count('returns to the hall');
  }
});
