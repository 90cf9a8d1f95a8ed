/** What has happened to a seasoned player, and what goes on happening. */
import { randomFragment } from '@standins/server/core/fragments';
import { chest, diamonds, experience, GOLD_RUSH_TICKET, gold, item, vipDays } from '@standins/server/core/rewards';
import { DAY } from '@standins/server/core/time';
import { WEEKLY_BOARDS } from '@standins/server/features/boards/weeks';
import { friends } from '@standins/server/features/friends/friends';
import { seating } from '@standins/server/features/seating';
import { TOURNAMENT_TICKET } from '@/net/api/tournament';
import type { Session } from '@/startup/testing/launchClient';
import { climbed, rankOf } from '@/ui/ranks/ladder';
import type { Round } from './rounds';

const FRIENDS = 6;
const FRAGMENT_DRAWS = 30;

/**
 * Accounts that are hosts are left out, so no friend or letter writer drawn from here is one.
 */
export const robotsOf = ({ server }: Session) => server.accounts.all().filter(({ robot, host }) => robot && !host);

/** Friends and their letters, fragments to spare, chests, tickets, a dan and places on the boards. */
export function giveAPast({ chance }: Round, session: Session): void {
  const { controls, userId } = session;
  // The ids are shuffled once and then cut: 0 to 5 become friends, 6 and 7 ask to be. The slices
  // do not overlap, so nobody is both.
  const robots = chance.shuffled(robotsOf(session)).map((robot) => robot.userId);
  const friendIds = robots.slice(0, FRIENDS);
  const fragments = Array.from({ length: FRAGMENT_DRAWS }, () => randomFragment(chance, chance.between(1, 3), 4));
  controls.makeFriends(userId, ...friendIds);
  controls.leaveFriendRequests(userId, ...robots.slice(FRIENDS, FRIENDS + 2));
  for (const friendId of friendIds.slice(0, 2)) {
    controls.sayTo(friendId, userId, 'Shall we play?');
    controls.sendFreeGold(friendId, userId);
  }
  controls.grant(userId, ...fragments, chest(1), chest(3), item(GOLD_RUSH_TICKET, 3), item(TOURNAMENT_TICKET, 3));
  if (chance.happens(0.5)) controls.grant(userId, vipDays(30));
  // Each board draws for itself between a score of 10 and one of 10 million, so the player can be
  // low on one and high on another.
  for (const board of WEEKLY_BOARDS) controls.setScore(userId, board, chance.pick([10, 10_000_000]));
  controls.setAccount(userId, { leftAlone: false, rank: climbed(rankOf(), chance.between(0, 120)) });
}

/**
 * A key also ends up in the message of a failed round, as in "after a letter", so it has to read
 * well there.
 */
const ANNOUNCED: Record<string, (round: Round, session: Session) => void> = {
  'a letter'({ chance }, session) {
    session.controls.sayTo(chance.pick(robotsOf(session)).userId, session.userId, 'Hello <b>there</b>');
  },
  'an invitation'(_round, { controls, server, userId }) {
    const [friend] = server.use(friends).friendsOf(server.accounts.get(userId));
    // The invitation comes only from a robot who is free. Otherwise nothing happens, though the
    // round has noted it.
    if (friend?.robot && server.use(seating).isFree(friend)) controls.inviteToRoom(friend.userId, userId);
  },
  experience: (_round, { controls, userId }) => controls.grant(userId, experience(5000)),
  'a windfall': (_round, { controls, userId }) => controls.grant(userId, gold(100_000), diamonds(500)),
  'a fragment': ({ chance }, { controls, userId }) => controls.grant(userId, randomFragment(chance, 1, 6)),
  ruin({ chance }, { controls, server, userId }) {
    // The account is set to what the wallet counts as on the table, and not to zero, so a player
    // with a stake in play keeps that much.
    const coin = server.wallet.onTable(server.accounts.get(userId));
    if (chance.happens(0.3)) controls.setAccount(userId, { coin });
  },
  'an offer for the bankrupt'({ chance }, { controls, server, userId }) {
    controls.setBankruptcyOffer(userId, server.now() - chance.between(0, DAY));
  },
  'an order to play': (_round, { controls, userId }) => controls.proposeMatch(userId, 10001),
  'a dropped line': (_round, { controls, userId }) => controls.dropSocket(userId),
  'the end of a season': (_round, { controls }) => controls.endSeason(),
};

/** Nobody is told when a week ends. Only here does it do so at another time than midnight. */
const NEWS: typeof ANNOUNCED = {
  ...ANNOUNCED,
  'the end of a week': (_round, { controls }) => controls.endWeek(),
};

/** Something befalls the player, unless the account has been deleted. */
export function bringNews(round: Round, session: Session, isAnnounced = false): void {
  // `find` gives nothing for a deleted account, and the news is dropped before anything is noted.
  if (!session.server.accounts.find(session.userId)) return;
  // Announced news is one of ten kinds. Without the flag the end of a week joins them as the
  // eleventh.
  const [name, bring] = round.chance.pick(Object.entries(isAnnounced ? ANNOUNCED : NEWS));
  // Noted first, so that a failure while the news is brought names it as the last step.
  round.note(name);
  // News that reads before it writes, as `ruin` does with the coins on the table, does both inside
  // one `transact`.
  session.server.transact(() => bring(round, session));
}
