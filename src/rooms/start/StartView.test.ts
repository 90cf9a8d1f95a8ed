/*
 * Plays the start view against a scripted server. Each view test sets the reply for the room,
 * shows the view, taps buttons by name, and checks the screen, the requests and the shared model.
 * A reply that is replaced midway stands for a change in the room, which the view notices only
 * when it next fetches. The last test needs no server replies and checks just the bindings of a
 * dialog.
 */
import { beforeEach, expect, it } from 'vitest';
import { instantiate } from '@/engine';
import { ModelLocator } from '@/model/ModelLocator';
import type { RoomPlayer } from '@/net/api/rooms';
import { type Scripted, startScripted } from '@/startup/testing/scriptedClient';
import { findNodes, isVisible, openScreens, run, showView, tapOn, textOf, textsOf } from '@/ui/testing/startUi';
import { roomPlayer, roomRecord } from '../rooms.fixture';
import { StartViewReflex } from './StartViewReflex';
import { RelatedGameInviteDialog } from './spareViews.layout';

const READY = { readyStatus: 1 };
let net: Scripted;
const seat = (...playerList: RoomPlayer[]) => net.http.reply('/seat/room/info', roomRecord({ playerList }));

beforeEach(async () => {
  net = await startScripted('7');
  // With isRob set, the view posts a join as it opens and then clears the flag, so each test needs
  // it set afresh.
  Object.assign(ModelLocator, { roomId: '12345', isRob: true });
  net.http.reply('/seat/join').reply('/seat/game/start');
});

it('seats a guest at once, and posts one action at a time, whatever comes of it', async () => {
  ModelLocator.isMaster = false;
  // One ready player, the user without ready status, and a locked free seat. The fourth seat has
  // no record at all and must come out blank.
  seat(roomPlayer('8', { nickname: 'Anika Chowdhury', ...READY }), roomPlayer('7'), roomPlayer('', { lockStatus: 1 }));
  const view = await showView(StartViewReflex);
  await run(0.1);
  expect([textsOf('seatMc'), textsOf('visitorOperate')]).toEqual([
    ['Anika Ch...', 'P7'],
    ['Quit', 'Ready'],
  ]);
  expect([findNodes('sp-ready').length, findNodes('sp-lock').length]).toEqual([1, 1]);

  view.showCountdownAnim(100, 'autoQuit');
  net.http.hold('/seat/ready');
  // The first request is held, so the second tap is dropped and one request is recorded. Two waits
  // of 0.5 s make one tick: 100 becomes 99.
  for (const _ of [1, 2]) await tapOn('visitorReadyBtn', 0.5);
  expect([net.http.sentTo('/seat/ready'), textOf('timeRtx')]).toEqual([
    [{ userId: '7', roomId: '12345' }],
    'Please get ready within 99 s',
  ]);
  seat(roomPlayer('7', READY));
  // The held request gets no answer. After 40 s it has timed out, and the fetch that follows finds
  // the player ready.
  await run(40);
  expect([textsOf('visitorOperate'), isVisible('countdownMc'), view.httpRequesting]).toEqual([
    ['Cancel'],
    false,
    false,
  ]);
});

it('lets the owner start with two who are ready, and opens the match that then runs', async () => {
  seat(roomPlayer('7', READY));
  const view = await showView(StartViewReflex);
  await run(0.1);
  expect(view.masterStartBtn.interactable).toBe(false);
  // Set before the tap, because the fetch after the quit request is what brings in the second
  // ready player and enables the start.
  seat(roomPlayer('7', READY), roomPlayer('8', READY));
  await tapOn('masterQuitBtn');
  view.showCountdownAnim(5, 'startGame');
  // Two ticks take the count from 5 to 3, where the owner's quit button locks.
  await run(2.1);
  expect([view.masterQuitBtn.interactable, view.masterStartBtn.interactable]).toEqual([false, true]);

  net.http.reply('/seat/room/info', roomRecord({ gameStatus: 1, playNo: '18' }));
  await tapOn('masterStartBtn');
  expect([openScreens(), ModelLocator.battleId]).toEqual([['Ludo'], '18']);
});

it('binds the close button and the list of the spare invitation dialog', () => {
  const dialog = instantiate(RelatedGameInviteDialog).getComponent(RelatedGameInviteDialog);
  expect([dialog?.closeBtn.node.parent?.name, dialog?.scrollView.parent?.name]).toEqual(['panel', 'panel']);
});
