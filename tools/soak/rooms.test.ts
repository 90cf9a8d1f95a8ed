/** Private and VIP rooms, with drops, outages, reloads and kills: each ends, no seat is left, and the books are right. */
import { ROOMS } from './errands';
import { Outing } from './Outing';
import { rounds } from './rounds';

rounds({ full: 200, sample: 1 }, async (round) => {
  const outing = await Outing.begin(round);
  await outing.pursue(round.inTurn(ROOMS), () => outing.ledger.matchesEnded > 0);
  await outing.goHomeAndCount();
});
