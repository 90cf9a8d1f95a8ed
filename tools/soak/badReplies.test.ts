/** A player with everything unlocked taps anything while replies are spoilt, refused or cut: no error, and a way back. */
import type { PathFault } from '@standins/server/controls/networkControls';
import { transports } from '@/net/transports';
import { Monkey } from './Monkey';
import { spoilReplies } from './nonsense';
import { bringNews } from './pastAndNews';
import { rounds } from './rounds';
import { launchVeteran } from './somePlayer';

/**
 * That makes 200 moves a round, with a way back to the hall after every 50.
 */
const MOVES = { aTrip: 50, trips: 4 };
const ODDS = { ofNews: 0.02, ofAFault: 0.15 };
const FAULTS: PathFault[] = [
  { network: 'cut' },
  { network: 'stall' },
  { code: 500 },
  { code: 409, message: 'Not now' },
  { status: 502 },
  { delayMs: 4000 },
];

rounds({ full: 100, sample: 1 }, async (round) => {
  const { chance } = round;
  const session = await launchVeteran(round);
  const { controls, network } = session;
  const monkey = new Monkey(round);
  for (let trip = 0; trip < MOVES.trips; trip++) {
    spoilReplies(round, session, { whole: 0.05, fields: 0.4 });
    for (let move = 0; move < MOVES.aTrip; move++) {
      if (chance.happens(ODDS.ofNews)) bringNews(round, session);
      if (chance.happens(ODDS.ofAFault)) {
        const fault = chance.pick(FAULTS);
        round.note(`the next request meets ${JSON.stringify(fault)}`);
        round.count('failed requests');
        // `times: 1` spends the fault on a single request, whatever its path, so one draw never
        // blocks the rest of the trip.
        controls.failPath('*', { ...fault, times: 1 });
      }
      await monkey.move();
    }
    // From here to the hall, replies come through the network's own transport again, so a player
    // who cannot get back is really stuck and not just held up by one more spoilt reply. The next
    // trip spoils them anew.
    controls.restore();
    transports.http = network.http;
    await monkey.goToTheHall();
  }
});
