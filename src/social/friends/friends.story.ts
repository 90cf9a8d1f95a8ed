/*
 * Sets up one scene per entry for the gallery: each entry prepares an account or data on the
 * stage, then opens a screen or adds a view directly. Scenes that show the friends page share two
 * helpers, one that signs in a player with friends and one that opens the page and waits for a
 * named node. Signing in comes first wherever a scene needs an account, because the later server
 * calls and proxies work for that player. Waiting for a node by name keeps a tap or a picture from
 * coming before the content exists.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { clock, stopTweens } from '@/engine';
import { Apps } from '@/model/Apps';
import { FriendInviteType, HallPageType } from '@/model/EnumLocator';
import { BuddyVO, type Invitation } from '@/model/records/BuddyVO';
import { PopupMode, PopupType } from '@/model/records/popupMessages';
import { UIID } from '@/model/UIID';
import { FRIENDS_LIST, MORE_FRIENDS } from '@/ui/hall/wayfinding';
import { column, dialogPanel, embed } from '@/ui/kit';
import { addView } from '@/ui/view/addView';
import { FriendAddSucReflex } from './banner/FriendAddSucReflex';
import { BuddiesGameReflex } from './buddies/BuddiesGameReflex';
import { PRIVATE_ENTRANCE, robot, robots, VIP_ENTRANCE } from './friends.fixture';
import { InviteeVO } from './InviteeVO';
import { BuddyListItemReflex } from './invitations/BuddyListItemReflex';
import { InviteRecentItem, InviteRecItem } from './inviting/suggestionRows';
import { RelatedFriendsView } from './page/FriendsView.layout';

const { GAME, FRIEND_ASK, GAME_ASK, GAME_RACE_ASK } = FriendInviteType;

/**
 * Shared by the game cards below, which spread it and add a room or tournament. A later key wins,
 * which is how the VIP card replaces the nickname.
 */
const omar = { inviterUserId: robot(2), inviterNickname: 'Omar', inviterPresetAvatar: 106002 };

/**
 * Gives Mira eight friends, robots 1 to 8, and five open requests, from robots 9 to 13. The ranges
 * must not overlap, or a friend would also be asking for friendship.
 */
async function signInWithFriends(stage: Stage): Promise<void> {
  const userId = await stage.signIn({ nickname: 'Mira' });
  await stage.server.makeFriends(userId, ...robots(1, 8));
  await stage.server.leaveFriendRequests(userId, ...robots(9, 13));
  // Gold goes both ways with different friends: robot 1 has sent some to Mira, and Mira has sent
  // some to robot 3. The other six friends have neither.
  await stage.server.sendFreeGold(robot(1), userId);
  await stage.server.sendFreeGold(userId, robot(3));
}

/**
 * The `until` node shows that the content has arrived; the wait after it gives the page time to
 * settle. An undefined `pageSub` names no sub-page.
 */
async function openPage(stage: Stage, pageSub: number | undefined, until: string): Promise<void> {
  await stage.open(UIID.Hall, { pageEnum: HallPageType.Friend, pageSub });
  await stage.find(until);
  await stage.wait(0.8);
}

export default {
  async publicChat(stage) {
    await signInWithFriends(stage);
    await openPage(stage, undefined, 'ChatRoom');
  },

  async list(stage) {
    await signInWithFriends(stage);
    await openPage(stage, FRIENDS_LIST, 'itemFriend');
  },

  // Opens the same sub-page as the list, but the account has no friends made for it, so the node
  // to wait for is the empty state.
  async noFriends(stage) {
    await stage.signIn();
    await openPage(stage, FRIENDS_LIST, 'noFriend');
  },

  async facebookFriends(stage) {
    // The friends must be listed before the tap, and the Facebook rows are awaited separately
    // because they come after it.
    await signInWithFriends(stage);
    await openPage(stage, FRIENDS_LIST, 'itemFriend');
    await stage.tap('facebookBtn');
    await stage.find('FriendFbListItem');
    await stage.wait(0.6);
  },

  // Same tap as in the scene above, but from an account without friends, which leads to the offer
  // instead of rows. `layoutFb` is the row inside the offer's button.
  async facebookOffer(stage) {
    await stage.signIn();
    await openPage(stage, FRIENDS_LIST, 'noFriend');
    await stage.tap('facebookBtn');
    await stage.find('layoutFb');
  },

  async more(stage) {
    await stage.signIn();
    // A second account gives the page someone to suggest. Its nickname is long and contains bold
    // tags, so the row shows how it deals with width and with markup in a name.
    await stage.server.createAccount(crypto.randomUUID(), { nickname: 'Maximiliana <b>the</b> Magnificent' });
    await openPage(stage, MORE_FRIENDS, 'MoreFriendItem');
  },

  // Stacks five cards without a server invitation behind them: a friend request, two private asks,
  // a race ask and a plain game invitation. They differ in type and room, so each shows its own
  // variant.
  async cards(stage) {
    await stage.signIn();
    const [tournament] = await Apps.raceRoomListProxy.fetchTournamentConfig();
    const invitations: [FriendInviteType, Invitation][] = [
      [FRIEND_ASK, { fromUserId: robot(1), nickname: 'Amira', fromPresetAvatar: 106001 }],
      [GAME_ASK, { ...omar, entranceId: PRIVATE_ENTRANCE }],
      [GAME_ASK, { ...omar, inviterNickname: 'Maximiliana the Magnificent', entranceId: VIP_ENTRANCE }],
      [GAME_RACE_ASK, { ...omar, tournamentId: String(tournament?.id) }],
      [GAME, { ...omar, entranceId: PRIVATE_ENTRANCE }],
    ];
    const stack = stage.show(column('Cards', { gap: 24 }));
    for (const [index, [type, data]] of invitations.entries()) {
      // Every card gets a deadline ten seconds ahead of the engine clock. Index 2, the VIP card
      // with the long name, is the one marked as answered.
      const waits = { deadline: clock.now() + 10_000, isAnswered: index === 2 };
      // The two fields are set on the finished record, after its constructor, so they replace
      // whatever it put there.
      const vo = Object.assign(new BuddyVO(data, type), waits);
      addView(stack, BuddyListItemReflex, { vo, index });
    }
  },

  async invited(stage) {
    const userId = await stage.signIn();
    await stage.open(UIID.Hall);
    // The hall is already open when the three requests come in. Each is awaited before the next,
    // so they are sent in the order 1, 2, 3.
    for (const asker of robots(1, 3)) await stage.server.askFriendship(asker, userId);
    await stage.find('acceptBtn');
    await stage.wait(0.6);
  },

  async banner(stage) {
    await stage.signIn();
    const content = { toUserId: robot(3), nickname: 'Priya', presetAvatar: 106003 };
    const banner = { popupMode: PopupMode.Server, popupType: PopupType.FriendAdded, content } as const;
    const { panel } = addView(stage.node, FriendAddSucReflex, banner);
    await stage.wait(0.6);
    // Stops the panel's running tweens after 0.6 seconds, so they cannot move it on while the
    // scene is being looked at.
    stopTweens(panel);
  },

  async suggestions(stage) {
    await stage.signIn();
    const rows = column('Rows', { gap: 0 }, embed('Recent', InviteRecentItem), embed('Active', InviteRecItem));
    const panel = stage.show(dialogPanel('Panel', { h: 320 }, rows));
    const players = await Apps.friendsProxy.recommends();
    // Rows and players are paired by position. A row beyond the end of the batch stays as it was
    // built. The first row shows a player not yet invited, and later ones an invited player.
    for (const [index, row] of panel.getComponentsInChildren(InviteRecentItem).entries()) {
      const player = players[index];
      if (player) row.updateInfo(Object.assign(new InviteeVO(player.data), { invited: index > 0 }));
    }
  },

  async buddies(stage) {
    await signInWithFriends(stage);
    // The view is added straight to the stage's node, without opening a screen for it.
    await stage.node.addReflex(BuddiesGameReflex);
    await stage.find('FriendsBuddiesItem');
  },

  async requestsDialog(stage) {
    await signInWithFriends(stage);
    // Awaited before the dialog opens, so that the request list has been asked for by then.
    await Apps.redProxy.applyFriendsList(true);
    await stage.open(UIID.DialogFriendInvite, FriendInviteType.FRIEND);
  },

  // A fresh account has no game invitations, so the dialog shows its empty state.
  async noInvitations(stage) {
    await stage.signIn();
    await stage.open(UIID.DialogFriendInvite, GAME);
  },

  async moreDialog(stage) {
    await stage.signIn();
    await stage.open(UIID.DialogFriendMore);
    await stage.find('FriendMoreItem');
    // The first batch must be on screen before the button is tapped; the scene ends on what the
    // tap brings.
    await stage.tap('anotherBtn');
  },

  facebookGuide: (stage) => stage.open(UIID.FacebookGuide),
  inviteFromOutside: (stage) => stage.open(UIID.H5FriendInvite),
  // Shows the bound layout class itself, without the page's own logic filling it.
  plainFrame: (stage) => stage.show(RelatedFriendsView),
} satisfies Stories;
