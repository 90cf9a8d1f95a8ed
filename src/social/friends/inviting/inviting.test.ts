/*
 * Checks what a suggestion row sends when its button is tapped and when the row shows the player
 * as invited. `showRow` mounts one row in a signed-in client, and the tests then compare the
 * messages that reached the server with the ids held in `ModelLocator` or `Apps.raceMainProxy` at
 * the moment of the tap.
 */
import { expect, it } from 'vitest';
import { mount } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { netChannel } from '@/net/netChannel';
import { pretendScreens } from '@/net/testing/spies';
import { startSignedIn } from '@/startup/testing/launchClient';
import { isVisible, openScreen, openScreens, run, startUi, tapOn, textOf, viewOf } from '@/ui/testing/startUi';
import { InviteeVO } from '../InviteeVO';
import type { InvitationParams } from './sendInvitation';
import { InviteRecentItem, InviteRecItem } from './suggestionRows';

/**
 * The row is filled by hand through `updateInfo`, without the dialog around it. The returned
 * `parties` are the fields that room and tournament invitations share, with the ids as text
 * although the invitee's is the number 8.
 */
async function showRow(row: typeof InviteRecentItem, cfg: InvitationParams) {
  const session = await startSignedIn({ account: { nickname: 'Ana' } });
  const player = new InviteeVO({ userId: 8, nickname: 'Bo', avatar: '', presetAvatar: 0, frameId: 0, onlineStatus: 0 });
  mount(row, veltro.gui.ui);
  viewOf(row).updateInfo(player, cfg);
  await run(0.1);
  return { ...session, parties: { inviterUserId: session.userId, inviterNickname: 'Ana', invitedUserId: '8' } };
}

it('invites to the room of the moment, again at each tap', async () => {
  const { controls, parties } = await showRow(InviteRecentItem, {});
  expect([textOf('InviteItem'), isVisible('invitedImg')]).toEqual(['Bo --', false]);
  // The room changes between the taps, and the second message has to name the new one. The mark
  // from the first tap must not block the second.
  for (const roomId of ['111111', '222222']) {
    Object.assign(ModelLocator, { roomId, entranceId: '40001', battleId: '17' });
    await tapOn('inviteBtn');
  }
  const sent = controls.messages(MsgId.InviteGame).map(({ record }) => record);
  expect(sent).toMatchObject([
    { roomId: '111111' },
    { ...parties, roomId: '222222', entranceId: '40001', battleId: '17' },
  ]);
  expect(isVisible('invitedImg')).toBe(true);
});

it('marks nobody as invited while there is no line', async () => {
  await showRow(InviteRecentItem, {});
  // `sendInvitation` now returns false before it builds a message, so the row keeps its button and
  // the player gets a dialog instead.
  ModelLocator.setIsConnectedServer(false);
  await tapOn('inviteBtn');
  expect([isVisible('invitedImg'), openScreens()]).toEqual([false, expect.arrayContaining(['GeneralDialog'])]);
});

// The tap succeeds as far as the client can tell. After the line is closed and the server answers
// again, the message has to arrive once, neither lost nor doubled.
it('repeats on the next line an invitation that a dead one has swallowed', async () => {
  const { controls } = await showRow(InviteRecentItem, {});
  controls.silence();
  await tapOn('inviteBtn');
  netChannel.gameClose();
  controls.restore();
  await run(5);
  expect(controls.messages(MsgId.InviteGame)).toHaveLength(1);
});

it('invites to a tournament with its three ids as text', async () => {
  const { controls, parties } = await showRow(InviteRecItem, { isRaceGame: true });
  // `raceCfgId` is a number here and must leave as '3'.
  Object.assign(Apps.raceMainProxy, { raceId: '123456', raceCfgId: 3, racePlayNo: '17' });
  await tapOn('inviteBtn');
  const record = { ...parties, tourRoomId: '123456', tournamentId: '3', tournamentPlayNo: '17' };
  expect(controls.messages(MsgId.TourInviteGame)).toMatchObject([{ record }]);
});

// Both conditions are needed: the row of recommended players and a `source` of 1. The other two
// cases each lack one of them.
it.each([
  [InviteRecItem, 1, 'PrivacyRoomInviteAutoRec'],
  [InviteRecItem, undefined, undefined],
  [InviteRecentItem, 1, undefined],
])('tells the player’s card its source only from a new room’s recommendations (%#)', async (row, source, told) => {
  await showRow(row, { source });
  const { opened } = pretendScreens();
  await tapOn('AvatarView');
  expect(opened).toEqual([[UIID.PlayerInfoNew, { viewedUserId: 8, source: told }]]);
});

it('closes the page for friends from outside by its button', async () => {
  await startUi();
  await openScreen(UIID.H5FriendInvite);
  await tapOn('backBtn');
  expect(openScreens()).toEqual([]);
});
