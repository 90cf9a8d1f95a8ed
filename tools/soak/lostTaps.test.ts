/**
 * A player taps anything while requests that have a price are lost on their way there or back, or answered late: none is
 * under way twice or repeated blindly, each loss is told, and the books agree in the end.
 */
import { ModelLocator } from '@/model/ModelLocator';
import { BadLine, type Fate, isTrade } from './BadLine';
import { expectTheSameBooks } from './books';
import { Monkey } from './Monkey';
import { bringNews } from './pastAndNews';
import { rounds } from './rounds';
import { launchVeteran } from './somePlayer';

const MOVES = { aTrip: 50, trips: 4 };
const ODDS = { ofNews: 0.02, ofAFault: 0.5 };
const FATES: Fate[] = ['lost on its way', 'carried out unanswered', 'answered late'];

rounds({ full: 100, sample: 1 }, async (round) => {
  const { chance } = round;
  const session = await launchVeteran(round);
  const line = new BadLine(session.network);
  const monkey = new Monkey(round);
  const fateOf = (request: string) => {
    if (!isTrade(request)) return undefined;
    const fate = chance.happens(ODDS.ofAFault) ? chance.pick(FATES) : undefined;
    if (fate) round.note(`${request} is ${fate}`);
    round.count(fate ? `trades ${fate}` : 'trades answered');
    return fate;
  };
  for (let trip = 0; trip < MOVES.trips; trip++) {
    line.fateOf = fateOf;
    for (let move = 0; move < MOVES.aTrip; move++) {
      if (chance.happens(ODDS.ofNews)) bringNews(round, session);
      await monkey.move();
    }
    line.fateOf = undefined;
    await monkey.goToTheHall();
    if (ModelLocator.userId) await expectTheSameBooks(session);
    round.count('books compared');
  }
});
