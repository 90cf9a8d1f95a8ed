/** Ranked searches, with drops, outages, reloads and kills: each ends, no seat is left, and the books are right. */
import { RANKED_SEARCH } from './errands';
import { Outing } from './Outing';
import { rounds } from './rounds';

rounds({ full: 100, sample: 1 }, async (round) => {
  const outing = await Outing.begin(round);
  await outing.pursue(RANKED_SEARCH, () => outing.ledger.matchesEnded > 0);
  await outing.goHomeAndCount();
});
