import type { OnlineStatus } from '@/model/records/players';
import type { Server } from '../core/Server';
import { freeGold } from '../features/friends/freeGold';
import { friends } from '../features/friends/friends';
import { presence } from '../features/friends/presence';

/** Controls over friendships. Any account will do as the other player, a robot's too. */
export function friendControls(server: Server) {
  const circle = server.use(friends);
  const account = (userId: string) => server.accounts.get(userId);

  return {
    askFriendship: (askerId: string, askedId: string) => circle.request(account(askerId), account(askedId)),
    /** Requests that wait in the list, with no card. */
    leaveFriendRequests(askedId: string, ...askerIds: string[]) {
      for (const askerId of askerIds) circle.leaveRequest(account(askerId), account(askedId));
    },
    /** Friends at once, unannounced. */
    makeFriends(userId: string, ...friendIds: string[]) {
      for (const friendId of friendIds) circle.link(account(userId), account(friendId));
    },
    /** Adds new players, who are offline, until the list has just so many places left. */
    fillFriendList(userId: string, placesLeft = 0) {
      const owner = account(userId);
      while (circle.friendsOf(owner).length < circle.limitOf(owner) - placesLeft)
        circle.link(owner, server.accounts.create());
    },
    sendFreeGold: (giverId: string, friendId: string) => server.use(freeGold).send(account(giverId), account(friendId)),
    /** 1 in the hall, 2 in a match, 3 offline; a real match overrules it. */
    setRobotPresence: (robotId: string, status: OnlineStatus) =>
      server.use(presence).setPastime(account(robotId), status),
  };
}
