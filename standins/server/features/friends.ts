/*
 * Keeps friendships and open requests in per-account state and serves them through the friend
 * routes and socket pushes. `request` either settles a request at once through `accept` or records
 * it through `deliver`. A recorded one stays in the asked account's `askedBy` until the addressee
 * answers by route or, for a robot, until the timer of `answerLater` fires. A request is stored
 * only with the asked, a friendship with both.
 */
import { PopupType } from '@/model/records/popupMessages';
import { MsgId } from '@/model/wire/ludo';
import type { Account } from '../core/Accounts';
import { id, oneOf } from '../core/checks';
import { refuse } from '../core/Refusal';
import type { Server } from '../core/Server';
import { SUCCESS } from '../core/Sockets';
import { SECOND } from '../core/time';
import { profiles } from './profiles';

/**
 * Counts on from 1, so `Friends` is 2 and `Asked` is 3. The numbers go out as `friendShipStatus`,
 * so reordering the members would change what is reported.
 */
enum Friendship {
  None = 1,
  Friends,
  Asked,
}

const [ACCEPT, REFUSE] = [1, 2] as const;
const LIMITS = { plain: 30, vip: 50 };
const ROBOT_ANSWERS_AFTER_MS = 3 * SECOND;

/** Who is whose friend, and who has asked. Robots accept after a moment. */
export function friends(server: Server) {
  const { api, accounts, sockets, wallet } = server;
  const cards = server.use(profiles);
  /** User ids, oldest first. */
  const circleOf = accounts.state('friends', () => ({ friends: [] as string[], askedBy: [] as string[] }));

  const living = (userIds: string[]) => userIds.flatMap((userId) => accounts.find(userId) ?? []);
  const friendsOf = (account: Account) => living(circleOf(account).friends);
  const limitOf = (account: Account) => (wallet.vipTypeOf(account) > 0 ? LIMITS.vip : LIMITS.plain);
  // Robots are never full. A player with VIP type 0 is full at 30 friends who still have an
  // account, one with a higher type at 50.
  const isFull = (account: Account) => !account.robot && friendsOf(account).length >= limitOf(account);
  const hasAsked = (asker: Account, asked: Account) => circleOf(asked).askedBy.includes(asker.userId);
  const applyIdOf = (asker: Account, asked: Account) => asker.userId + asked.userId;

  // Seen from the viewer: once A has asked B, A sees `Asked` on B, while B still sees `None` on A.
  function friendshipOf(viewed: Account, viewer: Account): Friendship {
    if (circleOf(viewer).friends.includes(viewed.userId)) return Friendship.Friends;
    return hasAsked(viewer, viewed) ? Friendship.Asked : Friendship.None;
  }

  function dropRequest(asker: Account, asked: Account): void {
    const circle = circleOf(asked);
    circle.askedBy = circle.askedBy.filter((userId) => userId !== asker.userId);
  }

  // Callers check for room and an open request first; nothing here stops a second entry for the
  // same friend. Only the asker gets the popup, with the looks of the asked.
  function accept(asker: Account, asked: Account): void {
    dropRequest(asker, asked);
    circleOf(asker).friends.push(asked.userId);
    circleOf(asked).friends.push(asker.userId);
    const { userId: toUserId, nickname, avatar, presetAvatar } = cards.summaryOf(asked);
    const content = JSON.stringify({ toUserId, nickname, avatar, presetAvatar });
    sockets.push(asker, MsgId.PopupMsgNotify, { ...SUCCESS, popupType: PopupType.FriendAdded, content });
  }

  // The first account is the one who acts, because the messages address it as "you".
  function requireRoom(account: Account, other: Account): void {
    if (isFull(account)) refuse('Your friend list is full.');
    if (isFull(other)) refuse('This player’s friend list is full.');
  }

  /** Asking twice is asking once, and two who ask each other are friends. */
  function request(asker: Account, asked: Account): void {
    if (asker === asked) refuse('You cannot add yourself.');
    if (friendshipOf(asked, asker) === Friendship.Friends) refuse('You are already friends.');
    requireRoom(asker, asked);
    if (hasAsked(asked, asker)) accept(asked, asker);
    else if (!hasAsked(asker, asked)) deliver(asker, asked);
  }

  function deliver(asker: Account, asked: Account): void {
    circleOf(asked).askedBy.push(asker.userId);
    if (asked.robot) answerLater(asker, asked);
    sockets.push(asked, MsgId.AddFriendNotify, {
      ...SUCCESS,
      applyId: applyIdOf(asker, asked),
      fromUserId: asker.userId,
      nickname: asker.nickname,
      avatar: asker.avatar,
      fromPresetAvatar: asker.equipment.avatar,
      fromFrameId: asker.equipment.frame,
      applyTime: server.now(),
    });
  }

  // The timer's cancel function is not kept, so the state is checked again when it fires. By then
  // the request may be settled, or the asker may have filled the last place, and then the request
  // is dropped without a message.
  function answerLater(asker: Account, robot: Account): void {
    server.after(ROBOT_ANSWERS_AFTER_MS, () => {
      if (!hasAsked(asker, robot)) return;
      if (isFull(asker)) dropRequest(asker, robot);
      else accept(asker, robot);
    });
  }

  api.route('/friend/addFriend', { userId: id }, ({ account, body }) => request(account, accounts.get(body.userId)));

  api.route('/friend/listApply', {}, ({ account }) =>
    living(circleOf(account).askedBy).map((asker) => {
      const { userId, ...looks } = cards.summaryOf(asker);
      return { ...looks, applyId: applyIdOf(asker, account), fromUserId: String(userId) };
    }),
  );

  api.route('/friend/updateApply', { fromUserId: id, status: oneOf(ACCEPT, REFUSE) }, ({ account, body }) => {
    const asker = accounts.get(body.fromUserId);
    if (!hasAsked(asker, account)) refuse('This request is no longer open.');
    // Refusing comes before the check for room, so a player with a full list can still clear
    // requests.
    if (body.status === REFUSE) return dropRequest(asker, account);
    requireRoom(account, asker);
    return accept(asker, account);
  });

  api.route('/friend/list', {}, ({ account }) => ({
    friendsLimit: limitOf(account),
    friends: friendsOf(account).map((friend) => ({
      ...cards.summaryOf(friend),
      vipType: wallet.vipTypeOf(friend),
      accountType: friend.accountType,
    })),
  }));

  cards.relationOf = (viewed, viewer) => ({ friendShipStatus: friendshipOf(viewed, viewer) });

  // The requests that a restart of the server interrupted.
  for (const robot of accounts.all().filter(({ robot }) => robot)) {
    for (const asker of living(circleOf(robot).askedBy)) answerLater(asker, robot);
  }

  return { friendsOf, request };
}
