/** Random taps, swipes, typing and back presses: no error, never an empty screen, and always a way to the hall. */

import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { coldStart, type Session } from '@/startup/testing/launchClient';
import { FRIENDS_LIST, isFreeToPlay, showFriendsPage, showRankPage } from '@/ui/hall/wayfinding';
import { Monkey } from './Monkey';
import { bringNews } from './pastAndNews';
import { type Round, rounds } from './rounds';
import { shortenMatches } from './shortMatches';
import { launchSomePlayer, launchVeteran } from './somePlayer';

const MOVES = { aTrip: 50, trips: 5 };
const ODDS = { ofANewcomer: 0.08, ofAVeteran: 0.85, ofShortMatches: 0.7, ofNews: 0.02, ofAFarDoor: 0.4 };
/** Doors that luck alone seldom finds. */
const FAR_DOORS = [
  showRankPage,
  () => showFriendsPage({ pageSub: FRIENDS_LIST }),
  () => veltro.gui.open(UIID.RaceRoomList),
  () => veltro.gui.open(UIID.LofMatch),
];

/** A newcomer starts at the login screen, and has no session yet. */
async function launchAnyone(round: Round, monkey: Monkey): Promise<Session | undefined> {
  const { chance } = round;
  if (chance.happens(ODDS.ofANewcomer)) {
    await coldStart({ prepare: shortenMatches });
    await monkey.awaitFirstScreen();
    return undefined;
  }
  const session = await (chance.happens(ODDS.ofAVeteran) ? launchVeteran : launchSomePlayer)(round);
  if (chance.happens(ODDS.ofShortMatches)) shortenMatches(session);
  return session;
}

rounds({ full: 50_000 / (MOVES.aTrip * MOVES.trips), sample: 2 }, async (round) => {
  const { chance } = round;
  const monkey = new Monkey(round);
  const session = await launchAnyone(round, monkey);
  for (let trip = 0; trip < MOVES.trips; trip++) {
    for (let move = 0; move < MOVES.aTrip; move++) {
      if (session && chance.happens(ODDS.ofNews)) bringNews(round, session);
      await monkey.move();
    }
    await monkey.goToTheHall();
    round.count('returns to the hall');
    if (isFreeToPlay() && chance.happens(ODDS.ofAFarDoor)) chance.pick(FAR_DOORS)();
  }
});
