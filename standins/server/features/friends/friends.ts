/*
 * Holds who is friends with whom and which requests are open, and offers this to gold, news and
 * robots through the returned object. `leaveRequest` is the bare recording of a request and `link`
 * the bare friendship; `deliver` and `accept` build on them and tell the players. Lists change
 * before a signal or push goes out, so listeners of `requested` and `befriended` see the new
 * state. A request is stored only with the asked, a friendship with both.
 */
import { PopupType } from '@/model/records/popupMessages';
import { MsgId } from '@/model/wire/ludo';
import { Answer, Friendship } from '@/net/api/friends';
import type { Account } from '../../core/Accounts';
import { id, oneOf, typed } from '../../core/checks';
import { refuse } from '../../core/Refusal';
import type { Server } from '../../core/Server';
import { Signal } from '../../core/Signal';
import { SUCCESS } from '../../core/Sockets';
import { SECOND } from '../../core/time';
import { profiles } from '../profiles';
import { presence } from './presence';

const LIMITS = { plain: 30, vip: 50 };
const MOST_RECOMMENDED = 50;
const ROBOT_ANSWERS_AFTER_MS = 3 * SECOND;

/** Who is whose friend, and who has asked. Robots accept after a moment. */
export function friends(server: Server) {
  const { api, accounts, sockets, wallet } = server;
  const cards = server.use(profiles);
  const { statusFor } = server.use(presence);
  /** User ids, oldest first. */
  const circleOf = accounts.state('friends', () => ({ friends: [] as string[], askedBy: [] as string[] }));
  const requested = new Signal<[asker: Account, asked: Account]>();
  const befriended = new Signal<[asker: Account, asked: Account]>();

  const friendsOf = (account: Account) => accounts.among(circleOf(account).friends);
  const askersOf = (account: Account) => accounts.among(circleOf(account).askedBy);
  const areFriends = (one: Account, other: Account) => circleOf(one).friends.includes(other.userId);
  const limitOf = (account: Account) => (wallet.vipTypeOf(account) > 0 ? LIMITS.vip : LIMITS.plain);
  // Robots have no limit. A person is full at 30 friends with VIP type 0, and at 50 above it.
  const isFull = (account: Account) => !account.robot && friendsOf(account).length >= limitOf(account);
  const hasAsked = (asker: Account, asked: Account) => circleOf(asked).askedBy.includes(asker.userId);
  const applyIdOf = (asker: Account, asked: Account) => asker.userId + asked.userId;

  // Identity comes first, or players would be `None` to themselves and turn up in their own
  // recommendations. `Asked` means that the viewer has asked; a request the other way gives
  // `None`, which is why `areStrangers` looks in both directions.
  function friendshipOf(viewed: Account, viewer: Account): Friendship {
    if (viewed === viewer) return Friendship.Oneself;
    if (areFriends(viewer, viewed)) return Friendship.Friends;
    return hasAsked(viewer, viewed) ? Friendship.Asked : Friendship.None;
  }

  /** Two players who are not friends, and of whom neither has asked. */
  const areStrangers = (one: Account, other: Account) =>
    friendshipOf(other, one) === Friendship.None && !hasAsked(other, one);

  function dropRequest(asker: Account, asked: Account): void {
    const circle = circleOf(asked);
    circle.askedBy = circle.askedBy.filter((userId) => userId !== asker.userId);
  }

  /** Asks nobody and tells nobody. */
  function link(asker: Account, asked: Account): void {
    // Both directions are cleared, since a caller can link two players with a request open either
    // way. An existing friendship is not looked for, and a second call would list each player
    // twice.
    dropRequest(asker, asked);
    dropRequest(asked, asker);
    circleOf(asker).friends.push(asked.userId);
    circleOf(asked).friends.push(asker.userId);
  }

  function forget(account: Account, friend: Account): void {
    const circle = circleOf(account);
    circle.friends = circle.friends.filter((userId) => userId !== friend.userId);
  }

  function tellOfFriend(account: Account, friend: Account): void {
    const { userId: toUserId, nickname, avatar, presetAvatar } = cards.summaryOf(friend);
    const content = JSON.stringify({ toUserId, nickname, avatar, presetAvatar });
    sockets.push(account, MsgId.PopupMsgNotify, { ...SUCCESS, popupType: PopupType.FriendAdded, content });
  }

  function accept(asker: Account, asked: Account): void {
    link(asker, asked);
    tellOfFriend(asker, asked);
    befriended.emit(asker, asked);
  }

  function requireRoom(account: Account, other: Account): void {
    if (isFull(account)) refuse('Your friend list is full.');
    if (isFull(other)) refuse('This player’s friend list is full.');
  }

  /** Asking twice is asking once, and two who ask each other are friends. */
  function request(asker: Account, asked: Account): void {
    if (asker === asked) refuse('You cannot add yourself.');
    if (areFriends(asker, asked)) refuse('You are already friends.');
    requireRoom(asker, asked);
    if (hasAsked(asked, asker)) {
      accept(asked, asker);
      // `accept` has told only the first to ask, so this tells the other. With A's request open
      // and B now asking, A gets B's looks and B gets A's.
      tellOfFriend(asker, asked);
    } else if (!hasAsked(asker, asked)) deliver(asker, asked);
  }

  /** A request that waits in the list, with no card to announce it. */
  function leaveRequest(asker: Account, asked: Account): void {
    // No check for a duplicate: callers rule out an earlier request first, or the asker would be
    // listed twice.
    circleOf(asked).askedBy.push(asker.userId);
    requested.emit(asker, asked);
  }

  function deliver(asker: Account, asked: Account): void {
    leaveRequest(asker, asked);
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

  // The timer is not kept, so it looks again when it fires. By then a friendship made another way
  // may have removed the request, or the asker's list may be full, and the request is then dropped
  // without a message.
  function answerLater(asker: Account, robot: Account): void {
    server.after(ROBOT_ANSWERS_AFTER_MS, () => {
      if (!hasAsked(asker, robot)) return;
      if (isFull(asker)) dropRequest(asker, robot);
      else accept(asker, robot);
    });
  }

  api.route('/friend/addFriend', { userId: typed }, ({ account, body }) => request(account, accounts.get(body.userId)));

  api.route('/friend/remove', { userId: id }, ({ account, body }) => {
    const friend = accounts.get(body.userId);
    if (!areFriends(account, friend)) refuse('This player is not your friend.');
    // Both lists must change: `areFriends` reads only the first player's, so a one-sided removal
    // would leave the two disagreeing.
    forget(account, friend);
    forget(friend, account);
  });

  // Shuffles first, then sorts people before robots. The sort is stable, so each group keeps its
  // random order, and the cut to 50 comes last, so robots fill only the places that people leave.
  api.route('/friend/recommend', {}, ({ account }) =>
    server.chance
      .shuffled(accounts.all().filter((other) => !other.host && areStrangers(account, other)))
      .sort((one, other) => Number(one.robot) - Number(other.robot))
      .slice(0, MOST_RECOMMENDED)
      .map(cards.summaryOf),
  );

  api.route('/friend/listApply', {}, ({ account }) =>
    askersOf(account).map((asker) => {
      const { userId, ...looks } = cards.summaryOf(asker);
      return { ...looks, applyId: applyIdOf(asker, account), fromUserId: String(userId) };
    }),
  );

  api.route(
    '/friend/updateApply',
    { fromUserId: id, status: oneOf(Answer.Accept, Answer.Refuse) },
    ({ account, body }) => {
      const asker = accounts.get(body.fromUserId);
      if (!hasAsked(asker, account)) refuse('This request is no longer open.');
      // Comes before the check for room, so that a full list does not keep a player from refusing.
      if (body.status === Answer.Refuse) return dropRequest(asker, account);
      requireRoom(account, asker);
      return accept(asker, account);
    },
  );

  // `freeGold` replaces `canSendGold` on this object, and the friend list reads it through `offer`
  // at each call. Taking the function out beforehand would keep the default, which shows no friend
  // as open to a gift.
  const offer = {
    friendsOf,
    askersOf,
    areFriends,
    areStrangers,
    limitOf,
    isFull,
    request,
    leaveRequest,
    link,
    requested,
    /** A request has been accepted. */
    befriended,
    /** The free gold knows better. */
    canSendGold: (_giver: Account, _friend: Account): boolean => false,
  };

  api.route('/friend/list', {}, ({ account }) => ({
    friendsLimit: limitOf(account),
    friends: friendsOf(account).map((friend) => ({
      ...cards.summaryOf(friend),
      onlineStatus: statusFor(account, friend),
      vipType: wallet.vipTypeOf(friend),
      accountType: friend.accountType,
      canSendFreeCoin: offer.canSendGold(account, friend),
    })),
  }));

  cards.relationOf = (viewed, viewer) => ({ friendShipStatus: friendshipOf(viewed, viewer) });

  // The requests that a restart of the server interrupted.
  for (const robot of accounts.all().filter(({ robot }) => robot)) {
    // The wait starts over in full, since the time a request has already stood is not stored.
    for (const asker of askersOf(robot)) answerLater(asker, robot);
  }

  return offer;
}
