/*
 * Drives the friends page and its requests dialog in a started client, with the server steered
 * through controls. showPage applies the caller's setup after signing in but before the page is
 * shown, so that the page's first requests already see it. Cards and rows are picked by player
 * name, and askers reads the names in the dialog from top to bottom.
 */
import { expect, it } from 'vitest';
import { FriendInviteType } from '@/model/EnumLocator';
import { PromptRed } from '@/model/redDots/PromptRed';
import { UIID } from '@/model/UIID';
import { pretendScreens } from '@/net/testing/spies';
import { type Session, startSignedIn } from '@/startup/testing/launchClient';
import { findNode, isVisible, openScreen, run, showView, tapOn, textOf, textsOf } from '@/ui/testing/startUi';
import { robot, robots } from '../friends.fixture';
import { partOfRow, readRows, rowsOf } from '../page/socialPage.fixture';
import { BuddiesGameReflex } from './BuddiesGameReflex';

/**
 * Follows the node names from the dialog down to a card, so a node renamed in the layout must be
 * renamed here too.
 */
const CARD = 'FriendInviteDialog/panel/scrollView/View/Content/BuddyListItem';
const askers = () => rowsOf(CARD).map((card) => textOf(findNode('nickTxt', card)));

async function showPage(before: (session: Session) => void): Promise<Session> {
  const session = await startSignedIn();
  before(session);
  await showView(BuddiesGameReflex);
  await run(0.3);
  return session;
}

it('lists the friends, and challenges only one in the lobby', async () => {
  await showPage(({ controls, userId }) => controls.makeFriends(userId, ...robots(3, 4)));
  expect([textOf('numTxt'), readRows('FriendsBuddiesItem')]).toEqual([
    'Number of friends: 2/30',
    ['Priya lobby', 'Ravi gaming'],
  ]);
  const { opened } = pretendScreens();
  // Both buttons are tapped, but only Priya's opens a screen: Ravi is in a game, so his button is
  // not interactable.
  for (const name of ['Ravi', 'Priya']) await tapOn(partOfRow('FriendsBuddiesItem', name, 'challengeBtn'));
  expect(opened).toEqual([[UIID.PrivacyCreateDialog, { invite: robot(3) }]]);
});

it('goes on waiting when one of its three requests fails', async () => {
  // The page does not display the recommendations itself, yet their failure keeps the spinner up
  // and the count empty.
  await showPage(({ controls }) => controls.failPath('/friend/recommend'));
  expect([isVisible('waitingMc'), textOf('numTxt')]).toEqual([true, '']);
});

it('answers requests in its dialog, and refuses them also with a full list', async () => {
  const { controls } = await showPage(({ controls, userId }) => {
    // Leaves one free place, so that accepting Omar fills the list to 30/30 and Priya is then
    // refused with no room left.
    controls.fillFriendList(userId, 1);
    controls.leaveFriendRequests(userId, ...robots(1, 3));
  });
  await tapOn('friendBtn');
  await tapOn(partOfRow(CARD, 'Omar', 'agreeBtn'));
  // Of three requests two remain, both as cards and in the count behind the red dot.
  expect([askers(), PromptRed.Ins.red.apply_friends_length]).toEqual([['Amira', 'Priya'], 2]);
  expect(textOf('numTxt')).toBe('Number of friends: 30/30');
  await tapOn(partOfRow(CARD, 'Priya', 'refuseBtn'));
  expect(controls.requests('/friend/updateApply').at(-1)?.body).toMatchObject({ fromUserId: robot(3), status: 2 });
  expect(askers()).toEqual(['Amira']);
});

it('keeps its rows when a prompt above it is closed', async () => {
  const { controls, userId } = await showPage((session) =>
    session.controls.leaveFriendRequests(session.userId, robot(1)),
  );
  await tapOn('friendBtn');
  // Puts a prompt over the dialog. Closing it raises the event that the dialog also listens to,
  // and Amira's card must survive that.
  controls.inviteToRoom(robot(2), userId);
  await run(0.5);
  await tapOn('dialogPanel/closeBtn');
  expect(askers()).toEqual(['Amira']);
});

it('has no invitations to games to list', async () => {
  // A friend request is left pending on purpose: the empty list then comes from the type GAME and
  // not from a lack of requests.
  await showPage(({ controls, userId }) => controls.leaveFriendRequests(userId, robot(1)));
  await openScreen(UIID.DialogFriendInvite, FriendInviteType.GAME);
  expect(textsOf('FriendInviteDialog')).toEqual(['No requests yet', 'Game invitation']);
});

it('reads the requests when a link leads straight to them, and lists each new one', async () => {
  const { controls, userId } = await startSignedIn();
  controls.leaveFriendRequests(userId, robot(1));
  // Null means not yet read, so the dialog has to fetch the requests before it can list Amira.
  PromptRed.Ins.applyFriends = null;
  await openScreen(UIID.DialogFriendInvite, FriendInviteType.FRIEND);
  expect(askers()).toEqual(['Amira']);
  // Arrives while the dialog is open, and must appear without reopening it.
  controls.askFriendship(robot(3), userId);
  await run(0.5);
  expect(askers()).toEqual(['Amira', 'Priya']);
});
