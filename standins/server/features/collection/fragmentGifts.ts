/*
 * Moves single fragments between friends and keeps lists of what was received and sent. A player's
 * gift passes the checks, leaves the sender's wallet, and then goes through `receive`, which
 * grants it and notes it for the friend. Robots' gifts also end in `receive`, but cost the robot
 * nothing and are noted only for the person. Three events can make a robot give: a new friendship,
 * coming online, and the minute visits; the day's `fromRobots` list holds them to one gift per
 * robot.
 */
import { PROPS } from '@/model/tables/shipped';
import type { FragmentGiftRecord } from '@/net/api/backpack';
import type { Account } from '../../core/Accounts';
import { id, integer, oneOf, optional, positive } from '../../core/checks';
import { randomFragment } from '../../core/fragments';
import { refuse } from '../../core/Refusal';
import { item, type Reward } from '../../core/rewards';
import type { Server } from '../../core/Server';
import { MINUTE, SECOND } from '../../core/time';
import { company } from '../company';
import { friends } from '../friends/friends';
import { builtItem } from './unlocking';

const [RECEIVED, SENT] = [1, 2] as const;
const GIFTS_PER_DAY = 4;
const RECORDS_KEPT = 200;
const LARGEST_PAGE = 50;
const ROBOT_GIVES_AFTER_MS = 5 * SECOND;
/** So many of a player's robot friends, the oldest, give every day. */
const DAILY_ROBOTS = 3;
const COMMON = 1;

/** Friends give each other their surplus fragments, one at a time, and both keep a record. */
export function fragmentGifts(server: Server): void {
  const { api, accounts, wallet, chance } = server;
  const circle = server.use(friends);
  const today = server.dailyState('fragmentGiftsToday', () => ({ sent: 0, fromRobots: [] as string[] }));
  /** By type, newest first. */
  const recordsOf = accounts.state('fragmentGifts', () => ({
    [RECEIVED]: [] as FragmentGiftRecord[],
    [SENT]: [] as FragmentGiftRecord[],
  }));

  function note(records: FragmentGiftRecord[], { nickname }: Account, { subId }: Reward): void {
    records.unshift({
      id: (records[0]?.id ?? 0) + 1,
      createTime: server.now(),
      friendNickname: nickname,
      propId: subId,
    });
    // The newest stays first, so ids go on rising after the cut: record 201 drops record 1.
    records.splice(RECORDS_KEPT);
  }

  function receive(friend: Account, giver: Account, fragment: Reward): void {
    wallet.grant(friend, fragment);
    note(recordsOf(friend)[RECEIVED], giver, fragment);
  }

  api.route('/user/backpack/sendFragment', { propId: integer, receiveUserId: id }, ({ account, body }) => {
    const fragment = item(builtItem(body.propId).subId);
    const friend = accounts.get(body.receiveUserId);
    if (!circle.areFriends(account, friend)) refuse('This player is not your friend.');
    if (!wallet.owns(account, body.propId)) refuse('You do not own this item yet.');
    if (today(account).sent >= GIFTS_PER_DAY) refuse('You cannot send any more fragments today.');
    // Spending comes before the count and the records, so that a refusal for want of fragments
    // leaves them as they were.
    wallet.spend(account, fragment);
    today(account).sent++;
    note(recordsOf(account)[SENT], friend, fragment);
    receive(friend, account, fragment);
  });

  const page = { type: oneOf(RECEIVED, SENT), limit: positive, latestId: optional(integer) };
  api.route('/user/backpack/propRecord', page, ({ account, body: { type, limit, latestId } }) => {
    // Without a `latestId`, or with 0, the page starts at the newest; with 40 it starts at 39.
    const older = recordsOf(account)[type].filter((record) => !latestId || record.id < latestId);
    return older.slice(0, Math.min(limit, LARGEST_PAGE));
  });

  /** Buying leaves no surplus, so robots choose what the player owns: that gives the player something to give. */
  function giveAsRobot(robot: Account, person: Account): void {
    const { fromRobots } = today(person);
    if (!robot.robot || person.robot || person.leftAlone) return;
    // The friendship is checked at the moment of giving, because it can end during the delay.
    if (!circle.areFriends(robot, person) || fromRobots.includes(robot.userId)) return;
    fromRobots.push(robot.userId);
    const owned = Object.entries(PROPS).filter(([propId, row]) => row.fragments && wallet.owns(person, Number(propId)));
    // A player who owns nothing that is built from fragments gets a random one.
    receive(person, robot, owned.length > 0 ? item(chance.pick(owned)[1].subId) : randomFragment(chance, COMMON));
  }

  function giveDaily(person: Account): void {
    const robots = circle.friendsOf(person).filter(({ robot }) => robot);
    // The cut comes before the check of today's gifts, so a fourth robot does not move up once the
    // first three have given.
    for (const robot of robots.slice(0, DAILY_ROBOTS)) giveAsRobot(robot, person);
  }

  circle.befriended.on((asker, asked) => {
    // Between two people the asked one lands in `robot`, and nothing is planned.
    const [robot, person] = asker.robot ? [asker, asked] : [asked, asker];
    if (robot.robot) server.after(ROBOT_GIVES_AFTER_MS, () => giveAsRobot(robot, person));
  });
  server.sockets.online.on(giveDaily);
  server.use(company).nowAndThen(MINUTE, giveDaily);
}
