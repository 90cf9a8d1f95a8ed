/*
 * Sets the cast of robots to work at a person's first login, after a match, at every login, and on
 * timers while the person is online. It acts through `friends`, `freeGold` and `roomInvitations`,
 * so its requests and gifts land in the same state as those of players. Accounts that are
 * `leftAlone` are passed over by `company` for the welcome and the timers, and by checks here for
 * the rest.
 */
import { OnlineStatus } from '@/model/records/players';
import type { Account } from '../../core/Accounts';
import type { Server } from '../../core/Server';
import { MINUTE, SECOND } from '../../core/time';
import { matches } from '../../match/matches';
import { roomInvitations } from '../../rooms/invitations';
import { company } from '../company';
import { isOfTheCast, robots } from '../robots';
import { seating } from '../seating';
import { freeGold } from './freeGold';
import { friends } from './friends';
import { PASTIMES, presence } from './presence';

/** One more than the friend list shows before it folds. */
const FIRST_REQUESTS = 3;
const ASKS_AFTER_A_MATCH = { probability: 0.3, afterMs: 8 * SECOND };
const INVITES_MS = 3 * MINUTE;
const CHANGES_PASTIME_MS = 10 * SECOND;

/** How robots keep a person company: they ask for friendship, give gold, invite, and come and go. */
export function friendlyRobots(server: Server): void {
  const { chance, sockets } = server;
  const { welcome, nowAndThen } = server.use(company);
  const cast = server.use(robots).all;
  const circle = server.use(friends);
  const gifts = server.use(freeGold);
  const { statusOf, setPastime } = server.use(presence);

  // None from Facebook, or accepting it would take the place of the offer to connect.
  welcome('friendRequests', (person) => {
    const strangers = cast.filter((robot) => robot.accountType !== 'facebook' && circle.areStrangers(robot, person));
    // `leaveRequest` adds without looking for a duplicate, so the filter for strangers has to come
    // first.
    for (const robot of strangers.slice(0, FIRST_REQUESTS)) circle.leaveRequest(robot, person);
  });

  function askAfterMatch(robot: Account, person: Account): void {
    if (person.leftAlone || !chance.happens(ASKS_AFTER_A_MATCH.probability)) return;
    server.after(ASKS_AFTER_A_MATCH.afterMs, () => {
      // Eight seconds later the two may be friends already or the person's list full, and
      // `request` would refuse.
      if (circle.areStrangers(robot, person) && !circle.isFull(person)) circle.request(robot, person);
    });
  }

  server.use(matches).ended.on((match) => {
    const robot = match.seats.find(({ account }) => isOfTheCast(account))?.account;
    if (robot) for (const { account } of match.people) askAfterMatch(robot, account);
  });

  function giveDailyGold(person: Account): void {
    if (person.robot || person.leftAlone) return;
    for (const robot of cast) if (gifts.canSend(robot, person)) gifts.send(robot, person);
  }

  sockets.online.on(giveDailyGold);
  // The login gives the day's gold at once; the timer catches a new day or a new friend while the
  // person stays online. `canSend` keeps the repeats from giving twice.
  nowAndThen(MINUTE, giveDailyGold);

  const { isFree } = server.use(seating);
  const { hostAndInvite } = server.use(roomInvitations);

  nowAndThen(INVITES_MS, (person) => {
    const idle = circle
      .friendsOf(person)
      .filter((friend) => isOfTheCast(friend) && statusOf(friend) === OnlineStatus.InHall);
    if (idle.length > 0 && isFree(person)) hostAndInvite(chance.pick(idle), person);
  });

  // Each person's timer changes one robot, so with two people online the cast changes about twice
  // as often.
  nowAndThen(CHANGES_PASTIME_MS, () => setPastime(chance.pick(cast), chance.pick(PASTIMES)));
}
