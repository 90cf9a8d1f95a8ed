/** Random taps and back presses from the hall: no error, never an empty screen, and always a way back. */
import { Monkey } from './Monkey';
import { rounds } from './rounds';
import { launchSomePlayer } from './somePlayer';

const MOVES = { aTrip: 50, trips: 4 };

rounds({ full: 20_000 / (MOVES.aTrip * MOVES.trips), sample: 2 }, async (round) => {
  await launchSomePlayer(round);
  const monkey = new Monkey(round);
  for (let trip = 0; trip < MOVES.trips; trip++) {
    for (let move = 0; move < MOVES.aTrip; move++) await monkey.move();
    await monkey.goToTheHall();
    round.count('returns to the hall');
  }
});
