/** Rooms from end to end: the whole client against the stand-in. */
import { testPhone } from '@standins/phone/testing/testPhone';
import { QUICK_WIN } from '@standins/server/testing/plans';
import { expect, test } from 'vitest';
import { clock } from '@/engine';
import { veltro } from '@/framework/veltro';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { succeeds } from '@/net/http/ask';
import { arriveAt, isShown, launchClient, relaunch, type Session } from '@/startup/testing/launchClient';
import { enterRoom } from '@/ui/match/enterRoom';
import { createRoomWith, joinAnyRoom, joinRoom } from '@/ui/match/seatRequests';
import {
  findNode,
  inBackground,
  isVisible,
  openScreen,
  openScreens,
  pressBack,
  run,
  runUntil,
  tapOn,
  textOf,
  toasts,
  typeInto,
  viewOf,
} from '@/ui/testing/startUi';
import { RoomView } from './room/RoomView';
import { MEMBER, ROBOTS } from './rooms.fixture';

/**
 * Waits for each control in turn, so one list may lead through several screens: a later control
 * need not exist until an earlier tap has brought it up. Being visible is not taken as enough, and
 * 0.6 seconds more pass before the tap.
 */
async function tapAll(...controls: string[]): Promise<void> {
  for (const control of controls) {
    await runUntil(() => isVisible(control));
    await run(0.6);
    await tapOn(control);
  }
}

/**
 * The two waits need this order. Straight after the drop the flag may still be true, and waiting
 * for true alone would end at once, before the client had noticed anything.
 */
async function dropSocket({ controls }: Session): Promise<void> {
  controls.dropSocket();
  await runUntil(() => !ModelLocator.isConnectedServer);
  await runUntil(() => ModelLocator.isConnectedServer);
  await run(1);
}

/**
 * Leaves the result dialog open on the page after nextBtn, from which okBtn leads back to the room
 * and closeBtn to the hall.
 */
async function winToTheRoomPage(session: Session): Promise<void> {
  await new HeadlessPlayer(session).playUntil(() => isShown(UIID.SettlementDialog));
  await tapAll('nextBtn');
  await run(1);
}

async function winInOwnRoom(session: Session): Promise<string> {
  const { controls, userId } = session;
  const roomId = controls.openRoom(userId, '40001');
  controls.seatRobot(roomId);
  // Planned before the room screen opens, because a full and ready room counts down and starts the
  // match with no tap from here.
  controls.planMatch(QUICK_WIN);
  Apps.pageProxy.openRoom({ roomId, entranceId: '40001', fromPlayMsg: '1' });
  await arriveAt(UIID.Ludo);
  await winToTheRoomPage(session);
  return roomId;
}

test('a private room lives through its matches, dropped sockets and reloads, with voice paid once', async () => {
  const phone = testPhone();
  const session = await launchClient({ phone });
  const { controls, userId } = session;
  // Keeps just the notes about the voice channel, in the order they came, so that joining twice
  // would show as two entries.
  const notes = () => phone.person.done.flatMap(([, note]) => (/voice channel/.test(String(note)) ? [note] : []));
  await tapAll('privacyBtn', 'confirmBtn', 'recPlayerBtn');
  await tapOn(findNode('inviteBtn', findNode('scrollViewRec/View/Content').children[0]));
  await tapAll('closeBtn');
  const { roomId } = ModelLocator;
  await tapOn(viewOf(RoomView).voiceBtn, 0.6);
  await tapAll('acceptBtn');
  await runUntil(() => isVisible('restTimeTxt'));
  await dropSocket(session);

  controls.planMatch(QUICK_WIN);
  await arriveAt(UIID.Ludo);
  await run(2);
  // The socket was dropped between paying and this check. One note and a balance of 40 show that
  // the return neither announced nor charged the voice a second time.
  expect([notes(), isVisible('voiceTog/On'), controls.account(userId).diamond]).toEqual([
    ['You joined the voice channel.'],
    true,
    40,
  ]);
  await winToTheRoomPage(session);
  await dropSocket(session);
  expect(openScreens()).toEqual(['Ludo', 'SettlementDialog']);

  controls.planMatch(QUICK_WIN);
  await tapAll('okBtn');
  expect([textOf('codeTxt'), ModelLocator.battleId]).toEqual([roomId, controls.roomOf(userId)?.playNo]);
  // The first reload falls in the room, so the room is awaited before its match. The second falls
  // in the match, which has to come back with the voice joined again.
  await relaunch();
  await arriveAt(UIID.RoomView);
  await arriveAt(UIID.Ludo);
  await relaunch();
  await arriveAt(UIID.Ludo);
  await run(2);
  expect([ModelLocator.roomId, notes().at(-1)]).toEqual([roomId, 'You joined the voice channel.']);

  await winToTheRoomPage(session);
  await tapAll('closeBtn');
  await arriveAt(UIID.Hall);
  await run(1);
  expect([controls.roomOf(userId), veltro.gui.has(UIID.RoomView)]).toEqual([undefined, false]);
}, 60_000);

test('a reload on the result comes back to it, and waiting there leads to the room', async () => {
  const session = await launchClient();
  const { controls, userId } = session;
  const roomId = await winInOwnRoom(session);
  await relaunch();
  await arriveAt(UIID.SettlementDialog);
  await tapAll('nextBtn');
  // Nothing is tapped after nextBtn, so the room has to open by itself, within 30 seconds.
  await runUntil(() => isShown(UIID.RoomView), 30);
  await run(2);
  expect([textOf('codeTxt'), ModelLocator.battleId]).toEqual([roomId, controls.roomOf(userId)?.playNo]);
}, 60_000);

test('"Again" leads to the room also when the line is down for a moment', async () => {
  const session = await launchClient({ phone: testPhone() });
  const { controls, network, userId } = session;
  const roomId = await winInOwnRoom(session);
  // The line goes down before the tap, so "Again" has to begin without it. It is back after a
  // second, and the 5 seconds that follow leave time for another attempt.
  network.setReachable(false);
  await tapOn('okBtn', 1);
  network.setReachable(true);
  await run(5);
  expect([openScreens(), controls.roomOf(userId)?.roomId]).toEqual([['Hall', 'RoomView'], roomId]);
}, 60_000);

test('a match that has come and gone while a guest was away shows its result, and leads back to the room', async () => {
  const { controls, userId } = await launchClient();
  const roomId = controls.openRoom(ROBOTS.omar, '40001');
  controls.planMatch(QUICK_WIN);
  void enterRoom(veltro.gui.root, joinRoom(roomId));
  await arriveAt(UIID.RoomView);
  await run(1);
  // The guest is made ready without a tap, and the owner is a robot, so the match can begin and
  // end within these 180 seconds with nobody at the phone.
  await inBackground(180);
  await arriveAt(UIID.SettlementDialog);
  expect([openScreens(), controls.match(userId)?.roomId]).toEqual([['Ludo', 'SettlementDialog'], roomId]);
  await tapAll('nextBtn', 'okBtn');
  await arriveAt(UIID.RoomView);
}, 60_000);

test('a member hosts for a stake, and quitting the match leads through the lobby to the hall', async () => {
  const { controls, userId } = await launchClient({ account: { ...MEMBER, coin: 60_000 } });
  await tapAll('vipRoomBtn', 'hostBtn', 'peopleTog4', 'classicTog', 'addBtn', 'confirmBtn');
  await arriveAt(UIID.RoomView);
  for (const _ of [1, 2, 3]) controls.seatRobot(ModelLocator.roomId);
  await arriveAt(UIID.Ludo);
  await run(3);
  // Of the 60,000 coins 10,000 are left, so a stake of 50,000 was taken, and taken once.
  expect([controls.match(userId)?.entranceId, controls.account(userId).coin]).toEqual(['30112', 10_000]);
  await tapAll('foldBtn', 'quitBtn', 'acceptBtn');
  await arriveAt(UIID.VIP);
  await run(1);
  expect(openScreens()).toEqual(['VIP']);

  // Two taps with no time between them must end in one room, the one in which the server has
  // seated the player.
  await tapOn('randomBtn', 0);
  await tapOn('randomBtn', 0);
  await arriveAt(UIID.RoomView);
  await run(1);
  expect([openScreens(), textOf('codeTxt')]).toEqual([['VIP', 'RoomView'], controls.roomOf(userId)?.roomId]);
  await tapAll('foldBtn', 'quitBtn');
  await pressBack(1);
  expect([isShown(UIID.Hall), isShown(UIID.VIP), controls.roomOf(userId)]).toEqual([true, false, undefined]);
}, 60_000);

test('a guest who cancels in a full room is counted down and put out, also after a reload', async () => {
  const { controls } = await launchClient();
  const roomId = controls.openRoom(ROBOTS.omar, '40003');
  // The owner and two robots leave one of the four seats free. The guest who takes it fills the
  // room, and being made ready unasked sets the start countdown going.
  for (const _ of [1, 2]) controls.seatRobot(roomId);
  await openScreen(UIID.PrivacyJoin);
  typeInto('codeIpt', roomId);
  await tapAll('confirmBtn');
  await runUntil(() => isVisible('restTimeTxt'));
  await tapAll('actionBtn');
  expect(textOf('readyTimeTxt')).toBe('10s');
  await relaunch();
  await arriveAt(UIID.RoomView);
  // One second more than the 10 of the countdown. The reload must not make the guest ready again,
  // or the start countdown would take the place of the removal.
  await runUntil(() => !veltro.gui.has(UIID.RoomView), 11);
  expect([toasts(), openScreens()]).toEqual([['You were removed for not getting ready.'], ['Hall']]);
});

test('a link asks and seats, and the room goes out again by the share sheet and the clipboard', async () => {
  const phone = testPhone();
  const { controls } = await launchClient({ phone });
  const roomId = controls.openRoom(ROBOTS.omar, '40003');
  phone.emit('ResponseRoom', roomId);
  await tapAll('acceptBtn', 'codeBtn', 'shareBtn', 'shareFriendBtn');
  expect(phone.person.done).toContainEqual(['copy', roomId]);
  expect(phone.person.sheets).toHaveLength(1);
  controls.closeRoom(roomId);
  await run(5);
  expect([openScreens(), toasts()]).toEqual([['Hall'], []]);

  // The phone hands a link over as the game comes to the front.
  Reflect.get(phone, 'calls').RequestRoom = () => phone.emit('ResponseRoom', roomId);
  // The same link now leads to a closed room, so coming back to the front must give exactly one
  // message.
  await inBackground(15);
  await run(0.5);
  expect(toasts()).toHaveLength(1);
});

test.each([
  ['a random room', joinAnyRoom],
  ['the room of a friend who was challenged', createRoomWith(ROBOTS.amira)],
])('%s takes no stake that the player has not been told', async (_where, take) => {
  // The coins would cover a stake like the 50,000 above, so a balance that stays at 60,000 means
  // that none was taken, not that none could be paid.
  const { controls, userId } = await launchClient({ account: { ...MEMBER, coin: 60_000 } });
  controls.inviteToRoom(ROBOTS.amira, userId, '30001');
  void enterRoom(veltro.gui.root, take);
  await arriveAt(UIID.RoomView);
  await run(20);
  expect(controls.account(userId).coin).toBe(60_000);
});

test('whoever has gone to another room keeps their seat there, although a join that they gave up comes later', async () => {
  const { controls, userId } = await launchClient();
  const [first = '', second = ''] = ['Ben', 'Zoe'].map((name) =>
    controls.openRoom(controls.createAccount(name).userId, '40003'),
  );
  const enter = async (code: string) => {
    await tapAll('joinBtn');
    typeInto('codeIpt', code);
    await tapOn('confirmBtn', 1);
  };
  // Just the first join is held up, for 8 seconds. The player backs out of it and enters the
  // second room meanwhile, and the 20 seconds at the end outlast the delay.
  controls.failPath('/seat/join', { delayMs: 8000, times: 1 });
  await tapAll('privacyBtn');
  await enter(first);
  await pressBack();
  await enter(second);
  await run(20);
  expect([textOf('codeTxt'), controls.roomOf(userId)?.roomId]).toEqual([second, second]);
});

test('whoever calls off an invitation to another room, whose seat they have by then, keeps their own', async () => {
  const { controls, userId } = await launchClient();
  const roomId = controls.openRoom(controls.createAccount('Ben').userId, '40003');
  void enterRoom(veltro.gui.root, joinRoom(roomId));
  await arriveAt(UIID.RoomView);
  controls.inviteToRoom(ROBOTS.amira, userId, '40001');
  await runUntil(() => isVisible('BuddyListItem'));
  await run(0.6);
  controls.failPath('/seat/join', { delayMs: 2000, times: 1 });
  // One second after accepting, the join still has a second of its 2 to go when the dialog is
  // closed. The 5 seconds then outlast it.
  await tapOn('acceptBtn', 1);
  await tapOn('dialogPanel/closeBtn', 5);
  expect([textOf('codeTxt'), controls.roomOf(userId)?.roomId]).toEqual([roomId, roomId]);
});

test('of two rooms that were tapped the later one is entered, also where the other takes longer to find', async () => {
  const { controls } = await launchClient();
  const [first = '', second = ''] = [ROBOTS.amira, ROBOTS.omar].map((owner) => controls.openRoom(owner, '40001'));
  // The room tapped first is found only after 1000 ms, while the other's join, held up for 2000
  // ms, is still under way. So the earlier tap catches up late and must still lose.
  const found = clock.wait(1000).then(() => joinRoom(first));
  controls.failPath('/seat/join', { delayMs: 2000, times: 1 });
  const entries = [found, joinRoom(second)].map((take) => succeeds(enterRoom(veltro.gui.root, take)));
  await run(8);
  expect([await Promise.all(entries), textOf('codeTxt')]).toEqual([[false, true], second]);
});

test('an invitation that is accepted as another room opens leads to its own', async () => {
  const { controls, network, userId } = await launchClient();
  controls.inviteToRoom(ROBOTS.amira, userId, '40001');
  await runUntil(() => isVisible('BuddyListItem'));
  await run(0.6);
  // The latency stretches the opening of the other room, so that the tap on acceptBtn falls into
  // the middle of it.
  network.latencyMs = 100;
  void enterRoom(veltro.gui.root, joinRoom(controls.openRoom(ROBOTS.omar, '40003')));
  await runUntil(() => veltro.gui.has(UIID.RoomView));
  await run(0.1);
  await tapOn('acceptBtn', 3);
  network.latencyMs = 0;
  expect(textOf('codeTxt')).toBe(controls.roomOf(userId)?.roomId);
});
