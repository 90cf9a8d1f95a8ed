/*
 * Records who liked whom and fills the likes region of the card. The route and the region share
 * one state for each account, which is also offered to other features.
 */
import { Region } from '@/net/api/friends';
import { id } from '../../core/checks';
import { refuse } from '../../core/Refusal';
import type { Server } from '../../core/Server';
import { profiles } from '../profiles';
import { likesBefore } from './pasts';

/** The likes on a player's card: one from each other player. */
export function likes(server: Server) {
  const { api, accounts } = server;
  // The count is kept apart from the names because a robot starts with likes that have no sender,
  // so it may exceed the length of the list.
  const likesOf = accounts.state('likes', (account) => ({ count: likesBefore(account), from: [] as string[] }));

  api.route('/like/likeUser', { targetUserId: id }, ({ account, body }) => {
    const target = accounts.get(body.targetUserId);
    const received = likesOf(target);
    if (target === account) refuse('You cannot like yourself.');
    if (received.from.includes(account.userId)) refuse('You already like this player.');
    received.from.push(account.userId);
    received.count++;
  });

  server.use(profiles).regions.set(Region.Likes, (viewed, viewer) => {
    const { count, from } = likesOf(viewed);
    return { userLikeInfo: { hasLiked: from.includes(viewer.userId), likeTotalCount: count } };
  });

  return { likesOf };
}
