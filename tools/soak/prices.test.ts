/** A rich player taps whatever costs something: no gold or diamonds go for a price that had not stood on the screen. */
import { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import { isFreeToPlay, showHosts, showTables } from '@/ui/hall/wayfinding';
import { type Errand, moveOn, RANKED_SEARCH, ROOMS, TOURNAMENTS, type Way } from './errands';
import { isInHall, Monkey } from './Monkey';
import { TASKS } from './occasions';
import { Purse } from './Purse';
import { bringNews } from './pastAndNews';
import { rounds } from './rounds';
import { shortenMatches } from './shortMatches';
import { launchVeteran } from './somePlayer';

/**
 * Four trips of 60 moves make 240 moves a round, in which odds of 0.02 bring about five pieces of
 * news.
 */
const MOVES = { aTrip: 60, trips: 4 };
const ODDS = { ofNews: 0.02, ofAMatch: 0.7 };

/**
 * Shared by the errands to the tables and to the hosts, so that a trip can go on from one match to
 * the next.
 */
const AFTER_A_MATCH: Way = {
  [UIID.Ludo]: [],
  [UIID.SettlementDialog]: ['nextBtn', 'newOpponentBtn', 'againBtn'],
  [UIID.GuideEntranceLvUp]: ['goBtn'],
};

const atTheTables = (type: GameMatchingType, mode: Parameters<typeof showTables>[1]): Errand => ({
  way: { ...AFTER_A_MATCH, [UIID.Schema]: ['playBtn'] },
  fromTheHall: () => showTables(type, mode),
});

const MATCHES: Errand[] = [
  atTheTables(GameMatchingType.Ordinary, GameMatchingMode.CLASSIC),
  atTheTables(GameMatchingType.Ordinary, GameMatchingMode.QUICK),
  atTheTables(GameMatchingType.Ordinary, GameMatchingMode.MAGIC),
  atTheTables(GameMatchingType.GoldRush, GameMatchingMode.GOLD_RUSH),
  {
    way: { ...AFTER_A_MATCH, [UIID.CrushSpouseView]: ['avatarBtn'], [UIID.CrushRoom]: ['crushPlayBtn'] },
    fromTheHall: showHosts,
  },
  RANKED_SEARCH,
  ...ROOMS,
  ...TOURNAMENTS,
];

rounds({ full: 100, sample: 1 }, async (round) => {
  const { chance } = round;
  const session = await launchVeteran(round, {
    prepare: ({ controls, userId }) => controls.setFreeMatches(userId, 0),
  });
  shortenMatches(session);
  // Nothing holds on to the purse, so whatever it does starts with its creation. It has to exist
  // before the first tap.
  new Purse(round, session);
  const monkey = new Monkey(round);
  for (let trip = 0; trip < MOVES.trips; trip++) {
    // `inTurn` goes by the round's index, so the match trips of one round share an errand: round 2
    // takes the third, the Magic tables, each time. The other trips draw a task at random.
    const errand = chance.happens(ODDS.ofAMatch) ? round.inTurn(MATCHES) : chance.pick(TASKS);
    // An errand starts only from the hall, with the player free to play. Otherwise the monkey
    // moves on from where it is.
    if (isInHall() && isFreeToPlay()) errand.fromTheHall?.();
    for (let move = 0; move < MOVES.aTrip; move++) {
      if (chance.happens(ODDS.ofNews)) bringNews(round, session);
      await moveOn(monkey, session, errand);
    }
    await monkey.goToTheHall();
  }
});
