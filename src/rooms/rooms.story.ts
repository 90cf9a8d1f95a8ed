import type { AccountChanges } from '@standins/server/controls/accountControls';
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { EditBox } from '@/engine';
import { Apps } from '@/model/Apps';
import { GameMatchingType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { addView } from '@/ui/view/addView';
import { VIPListItem } from './lobby/VIPListItem';
import { MEMBER, ROBOTS, roomPlayer, roomRecord } from './rooms.fixture';
import { StartViewReflex } from './start/StartViewReflex';
import { RelatedGameInviteDialog, RelatedLonRoomView } from './start/spareViews.layout';

const [DUEL, FOUR, VIP_FOUR] = ['40001', '40004', '30112'];
const RICH_MEMBER = { ...MEMBER, coin: 240_000 };

/**
 * Signs in before opening, and then gives the screen 0.6 seconds to settle.
 */
async function open(stage: Stage, id: UIID.PrivacyCreateDialog | UIID.VIP): Promise<void> {
  await stage.signIn(RICH_MEMBER);
  await stage.open(id);
  await stage.wait(0.6);
}

/** The player's own room, with so many robots in it. */
async function host(stage: Stage, entranceId: string, robots: number, account: AccountChanges = {}): Promise<string> {
  // The account argument is spread last, so a story can override the name or the coins.
  const userId = await stage.signIn({ nickname: 'Mira', ...RICH_MEMBER, ...account });
  const roomId = await stage.server.openRoom(userId, entranceId);
  for (let seated = 0; seated < robots; seated++) await stage.server.seatRobot(roomId);
  // The flag fromPlayMsg keeps the owner from being asked whom to invite, which would cover the
  // room. Waiting for the owner's mark afterwards makes sure that the seats have been filled in.
  Apps.pageProxy.openRoom({ roomId, entranceId, fromPlayMsg: '1' });
  await stage.find('nickname/vipHomeowner');
  await stage.wait(0.6);
  return userId;
}

/**
 * The room has no robots, so that all of them are free to be listed as friends. One is passed as
 * already invited, and the story is ready once that mark is found.
 */
async function inviteDialog(stage: Stage): Promise<void> {
  await stage.server.makeFriends(await host(stage, DUEL, 0), ...Object.values(ROBOTS));
  await stage.open(UIID.RoomInviteDialog, { invited: ROBOTS.omar });
  await stage.find('invitedTog');
}

export default {
  privateCreate: (stage) => open(stage, UIID.PrivacyCreateDialog),
  async privateCode(stage) {
    await open(stage, UIID.PrivacyCreateDialog);
    await stage.tap('joinBtn');
    await stage.find('codeIpt');
  },
  async roomOfFour(stage) {
    await host(stage, FOUR, 2);
    await stage.tap('seat_1/optionsBtn');
    await stage.tap('shareBtn');
  },
  // One robot beside the host fills the room, which is what sets the countdown going.
  async roomCountingDown(stage) {
    await host(stage, DUEL, 1);
    await stage.find('restTimeTxt');
  },
  // The player is a guest here, so a second account has to own the room. Its name is long and
  // holds markup, which shows how the seat copes with both.
  async vipRoomOfAGuest(stage) {
    await stage.signIn({ nickname: 'Mira', ...RICH_MEMBER });
    const { userId: ownerId } = await stage.server.createAccount(crypto.randomUUID(), {
      nickname: 'Anika <b>Chowdhury</b> the Third',
      equipment: { avatar: 106003, frame: 102001, dice: 103000, board: 104002, token: 105000 },
      ...RICH_MEMBER,
    });
    const roomId = await stage.server.openRoom(ownerId, VIP_FOUR);
    // The player's seat is taken before the robots come: owner, player and two robots make four.
    await Apps.httpProxy.roomSeat(roomId);
    for (const _ of [1, 2]) await stage.server.seatRobot(roomId);
    // With autoReady false the player stays unready in a full room, so the countdown to the
    // removal appears instead of the one to the match.
    Apps.pageProxy.openRoom({ roomId, entranceId: VIP_FOUR, autoReady: false });
    await stage.find('readyTimeTxt');
  },
  async roomMenu(stage) {
    await host(stage, VIP_FOUR, 0);
    await stage.tap('foldBtn');
  },
  async link(stage) {
    await stage.signIn(RICH_MEMBER);
    // The room is opened first, as its id is awaited inside the argument; the lookup itself is
    // left running, and the wait for the accept button follows it.
    void Apps.pageProxy.interRoom(await stage.server.openRoom(ROBOTS.omar, VIP_FOUR));
    await stage.find('acceptBtn');
  },
  // Needs neither sign-in nor room, since the dialog draws itself from these parameters alone.
  kick: (stage) =>
    stage.open(UIID.KickPopUp, {
      roomId: '1',
      gameType: GameMatchingType.VIP,
      playerUserId: '1',
      playerNickName: 'Omar',
    }),
  inviteFriends: inviteDialog,
  async inviteSuggestions(stage) {
    await inviteDialog(stage);
    await stage.tap('recPlayerBtn');
  },
  lobby: (stage) => open(stage, UIID.VIP),
  async lobbyFilter(stage) {
    await open(stage, UIID.VIP);
    for (const path of ['switchBtn', 'entryGroup/tog-2', 'entryGroup/tog-4']) await stage.tap(path);
  },
  async lobbyEmpty(stage) {
    // Has to be set before the lobby opens, or its first search would get the usual list.
    stage.reply('/game/room/search', []);
    await open(stage, UIID.VIP);
  },
  async vipCreate(stage) {
    await open(stage, UIID.VIP);
    await stage.tap('hostBtn');
    await stage.find('subBtn');
  },
  async vipCode(stage) {
    await open(stage, UIID.VIP);
    await stage.tap('searchBtn');
    const box = (await stage.find('codeIpt')).getComponent(EditBox);
    // Typing happens between focus and blur, so the story ends with a filled box that is no longer
    // being edited.
    box?.focus();
    box?.type('48213');
    box?.blur();
  },
  async spareRow(stage) {
    await stage.signIn();
    // Shows a single row on its own, with one seated player and without the lobby around it.
    addView(stage.node, VIPListItem).setData(roomRecord({ entranceId: VIP_FOUR, playerList: [roomPlayer('7')] }), 0);
  },
  async startView(stage) {
    const userId = await stage.signIn({ nickname: 'Mira' });
    const roomId = await stage.server.openRoom(ROBOTS.omar, FOUR);
    // Filled in before the view is created, so that it can already read them while it starts. The
    // countdown is then called by hand.
    Object.assign(ModelLocator, { userId, roomId, isMaster: false, isRob: true });
    const view = addView(stage.node, StartViewReflex);
    await stage.find('visitorReadyBtn');
    view.showCountdownAnim(30, 'autoQuit');
  },
  // Both are bare layout classes, so no server state or sign-in is prepared for them.
  spareLayouts(stage) {
    stage.show(RelatedLonRoomView);
    stage.show(RelatedGameInviteDialog);
  },
} satisfies Stories;
