/*
 * Brings players into rooms: it sends invitations, supplies the room cards shown in chat, and
 * suggests whom to ask. Inviting and browsing friends both set deadlines on the room, which keep
 * robots out of its free seats meanwhile. When a match ends, its seats feed each person's list of
 * recent companions, and the suggestion route later reads that list. The returned functions let
 * other features open a room with its owner seated and invite someone into it.
 */
import { ChatType, WireMsgType } from '@/model/records/chatRecords';
import { OnlineStatus } from '@/model/records/players';
import { type InviteMessageData, MsgId } from '@/model/wire/ludo';
import type { Account } from '../core/Accounts';
import type { Server } from '../core/Server';
import { SUCCESS } from '../core/Sockets';
import { MINUTE, SECOND } from '../core/time';
import { chatCards } from '../features/chat/chatCards';
import { chatter } from '../features/chat/chatter';
import { inviterOf, profiles } from '../features/profiles';
import { robots } from '../features/robots';
import { seating } from '../features/seating';
import { matches } from '../match/matches';
import { lobby } from './lobby';
import type { Room } from './Room';
import { DUEL } from './roomPaths';
import { roomRobots } from './roomRobots';
import { rooms } from './rooms';
import { roomTalk } from './roomTalk';

/**
 * Limits the stored companions and the list of active players alike.
 */
const SUGGESTED = 8;
const CHOOSING_MS = MINUTE;
/** An invitation's card is gone after ten seconds. */
const ANSWERING_MS = 15 * SECOND;

/** What a room's card in the chat shows. */
export function cardDataOf({ roomId, entranceId, members }: Room): InviteMessageData {
  // User ids are strings on accounts but numbers on the card, so each must be numeric.
  return { roomId, entranceId, inviteSeatData: members.map(({ account }) => ({ userId: Number(account.userId) })) };
}

const cardOrNothing = (room: Room | undefined) => room && cardDataOf(room);

/** Invitations to a room, its cards in the chat, and whom to suggest for one. */
export function roomInvitations(server: Server) {
  const { api, accounts, sockets } = server;
  const { all, placeOf, open, seat } = server.use(rooms);
  const { answerInvitation, advertise } = server.use(roomRobots);
  const { openHouseRoom } = server.use(lobby);
  const { on } = server.use(roomTalk);
  const { summaryOf } = server.use(profiles);
  const { fellowsOf } = server.use(seating);
  const { decline } = server.use(chatter);
  const cast = server.use(robots);
  /** User ids, the latest first. */
  const recentOf = accounts.state('playedWith', () => ({ userIds: [] as string[] }));

  const isInHall = (account: Account) => summaryOf(account).onlineStatus === OnlineStatus.InHall;

  // The list of friends has opened or closed.
  on(MsgId.FriendStatusSubscribe, (room, _member, { subscribeStatus }) => {
    // One deadline serves the whole room, so the latest message from any member decides. Closing
    // the list sets 0, which has always passed.
    room.choosingUntil = subscribeStatus ? server.uptime() + CHOOSING_MS : 0;
  });

  function invite(room: Room, inviter: Account, invited: Account): void {
    // Someone already seated is not asked again, and the room's deadline stays as it was.
    if (room.memberOf(invited)) return;
    // `Math.max` keeps a later deadline from being cut short. An invitation at 100 s holds the
    // seats until 115 s, and a second one at 105 s until 120 s.
    room.friendsUntil = Math.max(room.friendsUntil, server.uptime() + ANSWERING_MS);
    // The invited player's `/game/room/invitePlay` looks in this set to find the room, so without
    // the entry it would create a new one.
    room.invited.add(invited);
    if (invited.robot) answerInvitation(room, invited, () => decline(invited, inviter));
    sockets.push(invited, MsgId.InviteGameNotify, {
      ...SUCCESS,
      roomId: room.roomId,
      entranceId: room.entranceId,
      ...inviterOf(inviter),
    });
  }

  /** A room with this robot or person in the owner's seat. It closes after a while unless a person sits there. */
  function host(owner: Account, entranceId = DUEL): Room {
    const room = open(owner, entranceId);
    // Opening a room only names its owner; taking a seat is a separate step.
    seat(room, owner);
    return room;
  }

  /** The host opens a room, and the player gets its invitation card. */
  function hostAndInvite(owner: Account, invited: Account, entranceId = DUEL): Room {
    const room = host(owner, entranceId);
    invite(room, owner, invited);
    return room;
  }

  on(MsgId.InviteGame, (room, { account }, { invitedUserId }) => {
    const invited = accounts.find(invitedUserId);
    if (invited) invite(room, account, invited);
  });

  server.use(chatCards).rooms = {
    shared(sender, battleId) {
      // The card is given only while `battleId` is still the room's next battle. `playNo` changes
      // when a match starts, so an id from before that yields nothing.
      const room = placeOf(sender)?.room;
      return room?.playNo === battleId ? cardDataOf(room) : undefined;
    },
    open: (roomId) => cardOrNothing(all.get(roomId)),
    anyOfHouse: () => cardOrNothing(openHouseRoom()),
  };

  on(MsgId.Chat, (room, _member, { chatType, messageType }) => {
    if (chatType === ChatType.PublicChat && messageType === WireMsgType.RoomInvite) advertise(room);
  });

  server.use(matches).ended.on(({ seats }) => {
    // Robots keep no list of their own, but they do appear in the lists of the people they played
    // with.
    for (const { account } of seats.filter((seat) => !seat.account.robot)) {
      const recent = recentOf(account);
      const fellows = seats.flatMap(({ userId }) => (userId === account.userId ? [] : [userId]));
      // A `Set` keeps the first occurrence, so the newest companions lead and nobody is listed
      // twice. After a match with B and C, a stored C, D becomes B, C, D.
      recent.userIds = [...new Set([...fellows, ...recent.userIds])].slice(0, SUGGESTED);
    }
  });

  api.route('/game/listRecUserInfo', {}, ({ account }) => {
    // The player and those currently seated with them are left out of both lists.
    const seated = [account, ...fellowsOf(account)];
    const isElsewhere = (other: Account) => !seated.includes(other);
    const recent = accounts.among(recentOf(account).userIds).filter(isElsewhere);
    // Online accounts come before robots, so robots fill whatever places remain among the eight.
    // Recent companions are skipped here, since the reply lists them separately.
    const active = [...sockets.everyoneOnline(), ...cast.pick(cast.all.length)].filter(
      (other) => isElsewhere(other) && !recent.includes(other) && isInHall(other),
    );
    return { recentPlayers: recent.map(summaryOf), recPlayers: active.slice(0, SUGGESTED).map(summaryOf) };
  });

  return { invite, host, hostAndInvite };
}
