/*
 * Plays tournaments from the lobby to the end, with the real screens driven by taps and the server
 * steered through the session's controls. A test launches a client, plans matches where it needs
 * them, creates and joins a room, then breaks the flow with reloads, a silent line or lost
 * network. What counts at the end is which screens are open and how much gold is left. Match plans
 * have to be set before the games begin.
 */
import { testPhone } from '@standins/phone/testing/testPhone';
import type { MatchPlan } from '@standins/server/match/plan';
import { QUICK_WIN } from '@standins/server/testing/plans';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { device, FRAME } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { Apps } from '@/model/Apps';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { arriveAt, isShown, launchClient, relaunch, type Session } from '@/startup/testing/launchClient';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  run,
  runUntil,
  tapOn,
  textOf,
  toasts,
} from '@/ui/testing/startUi';

const FINAL_WIN: MatchPlan = { ...QUICK_WIN, seats: [0, 1, 2, 3] };
/** The robot comes home with its third throw, by when the player's turns have run out. */
const LOSS: MatchPlan = {
  ...QUICK_WIN,
  pieces: { 301: [2, -5] },
  dice: { 0: [2, 2, 2], 2: [5, 5, 1] },
  turnSeconds: 2,
};

// The frame length is state shared through the engine's device, so it is put back when the tests
// are done.
beforeAll(() => void Object.assign(device, { frame: 0.05 }));
afterAll(() => void Object.assign(device, { frame: FRAME }));

/**
 * Waits on the interface itself; callers pass 60 where a stage of the tournament has to pass
 * first.
 */
const see = (path: string, seconds = 40) => runUntil(() => isVisible(path), seconds);
/**
 * Reads the server's side of the account, not the client's own count in Monetary.
 */
const goldOf = ({ controls, userId }: Session) => controls.account(userId).coin;

/** Creates the first kind, for 500 gold, and joins it from the created list for 1000. Gives its code. */
async function createAndJoin(session: Session, ...choices: string[]): Promise<string> {
  // The extra choices are tapped after the form opens and before its create button, so they shape
  // the room that is made.
  await openScreen(UIID.RaceRoomList);
  for (const path of ['createBtn', ...choices, 'RaceRoomCreate/container/createBtn', 'GreenBtn', 'joinBtn'])
    await tapOn(path, 0.6);
  await arriveAt(UIID.RaceMain);
  // An account starts with 5000: less 500 for creating and 1000 for joining, 3500 is left.
  expect([openScreens(), Monetary.Ins.coin]).toEqual([['Hall', 'RaceMain'], 3500]);
  return session.controls.tournament(session.userId)?.code ?? '';
}

/**
 * Nothing is tapped after the relaunch, so the client has to find its way to the screen by itself.
 */
async function reloadInto(id: UIID): Promise<void> {
  await relaunch();
  await arriveAt(id);
}

test('a champion finds the way back after every game and reload, and is paid the prize shown', async () => {
  const session = await launchClient({ account: { level: 9 } });
  const player = new HeadlessPlayer(session);
  // Plans are given in playing order: the group game, then the final. The group game gets turns of
  // 60 seconds, as a reload interrupts it.
  for (const plan of [{ ...QUICK_WIN, turnSeconds: 60 }, FINAL_WIN]) session.controls.planMatch(plan);
  await createAndJoin(session);
  await reloadInto(UIID.RaceMain);
  await runUntil(() => toasts().some((toast) => toast.endsWith('joined the Tournament')));
  await see('countdown', 60);
  expect([textOf('countdownTxt'), findNodes('seatNode/AvatarView').length]).toEqual(['10', 8]);

  await arriveAt(UIID.Ludo);
  await reloadInto(UIID.Ludo);
  // The reload has wiped the client's memory, so this id must have been restored along with the
  // match.
  expect(Apps.raceMainProxy.raceCfgId).toBe(1001);
  await player.playToTheEnd();
  await see('waitTipsNode');
  await reloadInto(UIID.RaceMain);

  // The final has to be under way before the gold is read, so that the difference covers that game
  // alone.
  await runUntil(() => player.truth?.entranceId === '70002', 60);
  const before = goldOf(session);
  await player.playToTheEnd();
  await see('RewardPopUp');
  await run(0.5);
  // The pop-up names the prize of 7000, while the account grows by 7500.
  expect([textOf('RewardPopUp'), goldOf(session) - before]).toEqual([expect.stringContaining('7000'), 7000 + 500]);
  veltro.gui.remove(UIID.RewardPopUp);
  await see('championNode');
  expect(textOf('winnerNameTxt')).toBe(session.controls.account(session.userId).nickname);
  await tapOn('RaceMain/closeBtn');

  await openScreen(UIID.RaceRoomList);
  for (const path of ['joinedBtn', 'completedBtn', 'GreenBtn']) await tapOn(path, 0.6);
  // Four play the final, so a champion leaves three who failed, and the finished room must still
  // show them.
  expect([isVisible('championNode'), findNodes('failedNode').length]).toEqual([true, 3]);
  await tapOn('RaceMain/closeBtn');
  expect(openScreens().at(-1)).toBe('RaceJoinedRoomList');
  // RaceMain has been closed twice by now, once from the finished list, yet only one quit message
  // may have gone out.
  expect(session.controls.messages(MsgId.TourRoomQuitGame)).toHaveLength(1);
});

test('one who loses on AUTO, and whose line is dead until the end, catches up, closes the room and is not led back', async () => {
  const session = await launchClient({ account: { level: 9 } });
  const { controls, userId } = session;
  controls.planMatch(LOSS);
  controls.fillTournament(await createAndJoin(session));
  await see('trust_item_1/Lit', 60);
  await see('eliminatedTipsNode', 60);
  // The player may have been drawn into either seat of the pair.
  expect(isVisible('seatNode1/failedNode') || isVisible('seatNode2/failedNode')).toBe(true);
  controls.silence(userId);
  // Watches the server's record, because the client hears nothing while its line is silent.
  await runUntil(() => controls.tournament(userId)?.status === 6, 60);
  controls.restore();
  // The line is restored before the socket drops, so that the new connection can hear how things
  // stand.
  controls.dropSocket(userId);
  await see('championNode', 60);
  await tapOn('RaceMain/closeBtn');
  await reloadInto(UIID.Hall);
  // Leaves time for a late return to the room, which the next line would then catch.
  await run(2);
  expect(isShown(UIID.RaceMain)).toBe(false);
});

test('a private room is shared, takes only the robot that is invited, stays short and gives everything back', async () => {
  const phone = testPhone();
  const session = await launchClient({ phone });
  const code = await createAndJoin(session, 'rectTypeBtn', 'dropDownType/Item_1');
  for (const path of ['codePasteBtn', 'shareBtn', 'friendBtn', 'publicBtn']) await tapOn(path);
  // The code must have been copied, and the share sheet opened just once over the four taps.
  expect([phone.person.done, phone.person.sheets]).toEqual([expect.arrayContaining([['copy', code]]), ['Share']]);
  for (const path of ['shareBtn', 'buddyBtn', 'recPlayerBtn']) await tapOn(path, 0.6);
  await tapOn(findNodes('inviteBtn', findNode('RoomInvite'))[0] ?? 'inviteBtn');
  veltro.gui.remove(UIID.RoomInviteDialog);
  // A minute is long enough for uninvited robots to show up; the count must stay at the player and
  // the one invited.
  await run(60);
  expect(textOf('playerNumTxt')).toBe('2');
  session.controls.endRecruitment(code);
  await see('acceptBtn');
  await run(0.4);
  await tapOn('acceptBtn', 0.6);
  // Both payments come back: 3500 + 500 + 1000 = 5000.
  expect([openScreens(), Monetary.Ins.coin, session.controls.tournament(session.userId)]).toEqual([
    ['Hall'],
    5000,
    undefined,
  ]);
});

test('one who was away when the room was disbanded is told once, and led out of it', async () => {
  const session = await launchClient();
  const { controls, network, userId } = session;
  const code = await createAndJoin(session, 'rectTypeBtn', 'dropDownType/Item_1');
  // The room ends while the client is unreachable, so it can learn of that only after the network
  // returns.
  network.setReachable(false);
  controls.endRecruitment(code);
  network.setReachable(true);
  await see('acceptBtn');
  // A second reconnection while the message is up gives it a chance to be repeated. One tap must
  // still clear everything down to the hall.
  controls.dropSocket();
  await run(5);
  expect(textOf('GeneralDialog')).toContain('Tournament has been disbanded');
  await tapOn('acceptBtn', 1);
  expect([openScreens(), Monetary.Ins.coin, controls.tournament(userId)]).toEqual([['Hall'], 5000, undefined]);
});
