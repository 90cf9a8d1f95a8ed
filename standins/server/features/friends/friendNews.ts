import { MsgId } from '@/model/wire/ludo';
import type { Account } from '../../core/Accounts';
import type { Server } from '../../core/Server';
import { SECOND } from '../../core/time';
import { redPoints } from '../hall/redPoints';
import { freeGold } from './freeGold';
import { friends } from './friends';
import { presence } from './presence';

const SUBSCRIBE = 1;
const LOOK_EVERY_MS = SECOND;

/** What a player hears of friends without asking: the red point, and while subscribed, their comings and goings. */
export function friendNews(server: Server): void {
  markWhatWaits(server);
  reportPresence(server);
}

/** Counts the requests and gifts that have come since the player last looked, and that still wait. */
function markWhatWaits(server: Server): void {
  const { marks, acknowledged, changed } = server.use(redPoints);
  const { askersOf, requested, befriended } = server.use(friends);
  const { giftsFor, given } = server.use(freeGold);
  const newsOf = server.accounts.state('friendNews', () => ({ unseen: 0 }));

  function mark(_from: Account, to: Account): void {
    newsOf(to).unseen++;
    changed(to);
  }

  requested.on(mark);
  given.on(mark);
  befriended.on((_asker, asked) => changed(asked));
  marks.set('friendPoint', (account) => Math.min(newsOf(account).unseen, askersOf(account).length + giftsFor(account)));
  acknowledged.on((account, module) => {
    if (module === 'friend') newsOf(account).unseen = 0;
  });
}

/** It looks instead of listening, since presence changes with every socket, venue and robot. */
function reportPresence(server: Server): void {
  const { sockets } = server;
  const { friendsOf } = server.use(friends);
  const { statusFor } = server.use(presence);
  const nextLooks = new Map<Account, () => void>();

  function look(watcher: Account, before?: Map<Account, number>): void {
    const now = new Map(friendsOf(watcher).map((friend) => [friend, statusFor(watcher, friend)]));
    for (const [friend, status] of now) {
      if ((before?.get(friend) ?? status) === status) continue;
      sockets.push(watcher, MsgId.FriendStatusNotify, { userId: Number(friend.userId), status });
    }
    const cancel = server.after(LOOK_EVERY_MS, () => look(watcher, now));
    nextLooks.set(watcher, cancel);
  }

  function unsubscribe(watcher: Account): void {
    nextLooks.get(watcher)?.();
    nextLooks.delete(watcher);
  }

  sockets.on(MsgId.FriendStatusSubscribe, (watcher, { subscribeStatus }) => {
    if (subscribeStatus !== SUBSCRIBE) unsubscribe(watcher);
    else if (!nextLooks.has(watcher)) look(watcher);
  });
  sockets.offline.on(unsubscribe);
}
