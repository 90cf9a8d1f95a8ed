/** Tournaments, with drops, outages, reloads and kills: each ends, no seat is left, and the books are right. */
import { TOURNAMENTS } from './errands';
import { Outing } from './Outing';
import { rounds } from './rounds';

rounds({ full: 100, sample: 1 }, async (round) => {
  const outing = await Outing.begin(round);
  await outing.pursue(round.inTurn(TOURNAMENTS), () => outing.ledger.tournamentsEnded.length > 0);
  await outing.goHomeAndCount();
});
