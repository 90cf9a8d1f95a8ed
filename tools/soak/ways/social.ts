/** Friends, letters, gifts and the player's own card. */
import { friends } from '@standins/server/features/friends/friends';
import { UIID } from '@/model/UIID';
import { FRIENDS_LIST, MORE_FRIENDS, showFriendsPage } from '@/ui/hall/wayfinding';
import { textsOf } from '@/ui/testing/startUi';
import { inReach, meanwhile, pressIn, type Way, write } from './moves';
import { hasMoreGold, hasPaid, isTold, opens, sees } from './places';
import { AMIRA, after, OMAR, type Player, PRIYA } from './players';

/**
 * Typed by `writeIt` and looked for by `isWritten`, so both must use this one text.
 */
const LETTER = 'Shall we play?';
/**
 * Shared by the three ways that write; the letter to a host spreads it after the moves that reach
 * the chat.
 */
const writeIt = [write('EditBox', LETTER), 'SendBtn'];
/**
 * Goes by the texts on show and does not ask the server.
 */
const isWritten = () => textsOf().includes(LETTER);

/**
 * Ids are strings among the players, but the card takes a number, hence the conversion. The id
 * must be known when the table is built, so 'a new name' cannot use this: the player's own id is
 * there only once a player is passed in.
 */
const atCardOf = (userId: string) => after(opens(UIID.PlayerInfoNew, { viewedUserId: Number(userId) }));
const showFriends = () => showFriendsPage({ pageSub: FRIENDS_LIST });
/**
 * A move and not part of the start, so the request arrives while the way is under way and
 * `acceptBtn` then answers it.
 */
const priyaAsks = meanwhile(({ controls, userId }) => controls.askFriendship(PRIYA, userId));
/**
 * Asks the server's own list of friends, so a change on the screen alone does not end the way.
 */
const knowsPriya = ({ server, userId }: Player) =>
  server
    .use(friends)
    .friendsOf(server.accounts.get(userId))
    .some((friend) => friend.userId === PRIYA);

/**
 * Amira stands as the sender and the player as the receiver, both ids turned into numbers.
 */
function showConversation({ userId }: Player): void {
  const params = { sender: { userId: Number(AMIRA) }, receiver: { userId: Number(userId) }, chatType: 0 };
  // The cast switches off type checking for `params`, so a renamed field would not show up at
  // compile time.
  showFriendsPage({ pageSub: 1, params: params as never });
}

export const SOCIAL: Record<string, Way> = {
  'accept a friend who asks': { from: after(), moves: [priyaAsks, 'acceptBtn'], until: knowsPriya },
  'ask for friendship': { from: atCardOf(PRIYA), moves: ['addFriendBtn'], until: () => !inReach('addFriendBtn') },
  'add a recommended player': {
    from: after(() => showFriendsPage({ pageSub: MORE_FRIENDS })),
    moves: ['addBtn'],
    until: isTold(/request sent/),
  },
  'remove a friend': { from: atCardOf(OMAR), moves: ['deleteFriendBtn'], until: () => !inReach('deleteFriendBtn') },
  'take a friend’s gold': {
    from: after(({ controls, userId }) => controls.sendFreeGold(OMAR, userId), showFriends),
    moves: ['goldReceiveBtn'],
    until: hasMoreGold,
  },
  'send gold to a friend': { from: after(showFriends), moves: ['goldBtn'], until: isTold(/sent/) },
  'challenge a friend': {
    from: after(showFriends),
    moves: [pressIn('FriendListItem', 'Omar', 'battleBtn')],
    until: sees(UIID.RoomView, UIID.Ludo),
  },
  'a gift for a friend': { from: atCardOf(OMAR), moves: ['giftBtn', 'giftItemBtn'], until: hasPaid },
  'like a player': {
    from: atCardOf(OMAR),
    moves: ['greateBtn'],
    // Any opacity but 255 ends the way. A button out of reach does too, since `undefined` also
    // differs from 255.
    until: () => inReach('greateBtn')?.opacity !== 255,
  },
  'a new name': {
    from: after((player) => opens(UIID.PlayerInfoNew, { viewedUserId: Number(player.userId) })()),
    moves: ['editBtn', 'nickEditBtn', write('nickIpt', 'Mira II'), 'confirmBtn'],
    until: isTold(/success/),
  },
  'a letter to a friend': { from: after(showConversation), moves: writeIt, until: isWritten },
  'a line in the hall’s chat': { from: after(() => showFriendsPage({})), moves: writeIt, until: isWritten },
  'a letter to a host': {
    from: after(),
    moves: ['crushBtn', pressIn('CrusherItem', 'Greta', 'avatarBtn'), 'CrushRoom/chatBtn', ...writeIt],
    until: isWritten,
  },
  'the voice of a host': {
    from: after(),
    moves: ['crushBtn', pressIn('CrusherItem', 'Valeria', 'avatarBtn'), 'crushVoiceBtn'],
    until: hasPaid,
  },
};
