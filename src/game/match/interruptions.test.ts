/** The real client and the real referee, with something going wrong between them. */
import { isDeepStrictEqual } from 'node:util';
import type { MatchPlan } from '@standins/server/match/plan';
import { QUICK_WIN } from '@standins/server/testing/plans';
import { describe, expect, it, vi } from 'vitest';
import { Layers, OPAQUE } from '@/engine';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { launchClient, relaunch, startSignedIn } from '@/startup/testing/launchClient';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import { inBackground, isVisible, openScreens, run, runUntil, tapOn, textOf, typeInto } from '@/ui/testing/startUi';
import { HeadlessPlayer } from './testing/HeadlessPlayer';
import { drawnBoard, shownGame } from './testing/matchScreen';

/**
 * Seat 2 is the player's and seat 0 the rival's. A piece is placed by area and cell: 301 at [2, 3]
 * reads "2_3" on the drawn board.
 */
const PLAN: MatchPlan = {
  seats: [2, 0],
  first: 2,
  quiet: true,
  pieces: { 301: [2, 3], 302: [3, 1], 101: [0, 4] },
  dice: { 2: [5, 2, 4, 1], 0: [4, 1, 2] },
};

async function sitDown(plan = PLAN, entranceId = 10006): Promise<HeadlessPlayer> {
  const player = new HeadlessPlayer(await launchClient({ account: { coin: 5000, diamond: 50 } }));
  // The later checks expect Ludo to be the one open screen, which a hall left behind it would
  // spoil.
  veltro.gui.remove(UIID.Hall);
  await player.sitDown(entranceId, plan);
  return player;
}

/**
 * Grows with each piece chosen, so a test can tell a new move by comparing the count with an
 * earlier one.
 */
const choicesOf = ({ session }: HeadlessPlayer) => session.controls.messages(MsgId.ChooseChess).length;

/**
 * Throws by a tap and stops where a piece must be chosen, leaving that choice to the caller.
 */
async function reachChoice(player: HeadlessPlayer): Promise<void> {
  await player.awaitPhase('THROW_DICE');
  await tapOn('throwBtn');
  await player.awaitPhase('CHOSSE_CHESS');
}

/** The player makes another move by taps, and at their next throw the board is the referee's. */
async function expectPlayToGoOn(player: HeadlessPlayer): Promise<void> {
  // Taken first, so that a choice made before the interruption does not pass for the new one.
  const before = choicesOf(player);
  await player.playUntil(() => choicesOf(player) > before, 60);
  await player.awaitPhase('THROW_DICE');
  expect(drawnBoard()).toEqual(player.truth?.chessMap);
  expect([openScreens(), isVisible('throwBtn')]).toEqual([['Ludo'], true]);
}

/**
 * Each entry plays a fresh match up to the point where the interruption strikes. The short times,
 * 0.1 after the throw and 0.3 after the piece is tapped, end the step while the die or the piece
 * is still moving.
 */
const MOMENTS: Record<string, (player: HeadlessPlayer) => Promise<unknown>> = {
  'before the first turn': () => run(),
  'before the throw': (player) => player.awaitPhase('THROW_DICE'),
  'as the die rolls': (player) => player.awaitPhase('THROW_DICE').then(() => tapOn('throwBtn', 0.1)),
  'in the re-throw window': (player) => player.playUntil(() => isVisible('rethrowBtn')),
  'before the choice': reachChoice,
  'as the piece walks': (player) =>
    reachChoice(player)
      .then(() => player.tapPiece(301))
      .then(() => run(0.3)),
  'on the rival’s turn': (player) =>
    player.playUntil(() => player.truth?.prompt?.phase === 'CHOSSE_CHESS' && player.truth.turn === 0),
};

describe.each([
  ['a dropped socket', ({ session }: HeadlessPlayer) => session.controls.dropSocket()],
  ['a reload', () => relaunch()],
])('after %s', (_, interrupt) => {
  it.each(Object.keys(MOMENTS))('%s, the same board returns and play goes on', async (moment) => {
    const player = await sitDown();
    await MOMENTS[moment]?.(player);
    await interrupt(player);
    // Sitting down sent the first EnterRoom, so a second one shows that the client has come back
    // to the room.
    await runUntil(() => player.session.controls.messages(MsgId.EnterRoom).length > 1);
    await run(0.2);
    expect(shownGame()?.roomEntered).toBe(true);
    expect(ModelLocator.chessMap).toEqual(player.truth?.chessMap);
    await expectPlayToGoOn(player);
    // AUTO never had to be cancelled, so the interruption did not cost the player a turn.
    expect(player.session.controls.messages(MsgId.CancelTrust)).toEqual([]);
  });
});

it('a reload leads straight back to the board, and shows neither a hall nor an empty screen on the way', async () => {
  await sitDown();
  await relaunch();
  await runUntil(() => shownGame()?.node.layerInHierarchy === Layers.UI);
  expect(shownGame()?.chessboard.node.opacity).toBe(OPAQUE);
  // Loading is put in beforehand, so the result is the same whether or not that screen is still
  // open at the first look. The set keeps the order in which screens appeared.
  const seen = new Set<string>(['Loading']);
  await runUntil(() => {
    for (const screen of openScreens()) seen.add(screen);
    return shownGame()?.roomEntered;
  });
  expect([...seen]).toEqual(['Loading', 'Ludo']);
});

describe('a move that is', () => {
  it('refused is taken back, and the player chooses again', async () => {
    const player = await sitDown();
    await reachChoice(player);
    // An offer the referee would not make: 301 stands on cell 3 of its area, and this sends it to
    // RED cell 1 for a five. The client plays it on the strength of the push, and the referee
    // turns it down.
    const wrong = { chessId: 301, moveItem: [{ choosedNum: 5, targetArea: 'RED' as const, targetGridIndex: 1 }] };
    player.session.controls.push(player.session.userId, MsgId.MoveableChessListNotify, { moveableChess: [wrong] });
    await run(0.1);
    await player.tapPiece(301);
    await run(2.5);
    // Back on the cell where the plan put it.
    expect(drawnBoard()[301]).toBe('2_3');
    await expectPlayToGoOn(player);
  });

  // Whichever piece the referee moves for the player, at least one of the two cases has tapped
  // another, so the client must undo its own move and not just keep it.
  it.each([301, 302])('late (piece %i) gives way to the one played for the player', async (pid) => {
    const player = await sitDown();
    await reachChoice(player);
    await run(7.5);
    // The tap comes about 7.5 seconds into the choice and travels 2.6 more, so it arrives some
    // 10.1 seconds in, when the referee has already moved. The delay is lifted straight after, so
    // that it holds back this one choice and not the play that follows.
    player.session.network.latencyMs = 2600;
    await player.tapPiece(pid);
    player.session.network.latencyMs = 0;
    await runUntil(() => isVisible('trustTip'));
    await expectPlayToGoOn(player);
  });

  it.each([301, 302])('lost (piece %i) does too', async (pid) => {
    const player = await sitDown();
    await reachChoice(player);
    // The silence covers just the tap: the choice is lost, while what the referee sends after the
    // restore gets through.
    player.session.controls.silence();
    await player.tapPiece(pid);
    await run(0.1);
    player.session.controls.restore();
    await runUntil(() => isVisible('trustTip'));
    await expectPlayToGoOn(player);
  });
});

it('a re-throw is counted; a missed throw turns AUTO on, and a tap turns it off', async () => {
  const player = await sitDown();
  await player.playUntil(() => isVisible('rethrowBtn'));
  expect(textOf('countTxt')).toBe('8/8');
  await tapOn('rethrowBtn', 1.2);
  // One re-throw takes one of the eight and 3 of the 50 diamonds that sitDown gives the account.
  expect([textOf('countTxt'), textOf('diamondTxt')]).toEqual(['7/8', '47']);
  await player.playUntil(() => choicesOf(player) > 0);
  await runUntil(() => isVisible('trustTip'));
  await tapOn('trustTip');
  expect(isVisible('trustTip')).toBe(false);
  await expectPlayToGoOn(player);
});

it('AUTO closes the chat, which would keep the way out of it from a tap, but not what was typed there', async () => {
  const player = await sitDown(PLAN, 50001);
  await player.awaitPhase('THROW_DICE');
  await tapOn('chatBtn');
  typeInto('chatIpt', 'One mome');
  await runUntil(() => isVisible('trustTip'));
  // The text has to outlive the chat screen, so it is looked for in the model.
  expect([openScreens(), ModelLocator.chatInputMsg]).toEqual([['Ludo'], 'One mome']);
  // A tap on this button ends AUTO as well, not just one on the tip.
  await tapOn('markBtn');
  expect(isVisible('trustTip')).toBe(false);
});

it('a match that was found as the socket died is entered on return', async () => {
  const player = new HeadlessPlayer(await startSignedIn());
  const { controls } = player.session;
  controls.planMatch(PLAN);
  await player.search(10006);
  await run(2);
  // From here the client hears nothing, so the match exists for the referee alone when
  // player.truth appears. The client can learn of it only after the socket has been dropped and
  // the silence lifted.
  controls.silence();
  await runUntil(() => player.truth);
  controls.dropSocket();
  controls.restore();
  await expectPlayToGoOn(player);
});

it('a search that fails while its screen still loads leads back to mode selection', async () => {
  const { controls, userId } = await startSignedIn();
  usePlainScreens(UIID.Hall, UIID.Schema);
  ModelLocator.matchingMode = true;
  // Not awaited, so that the failure arrives while the screen is loading. The half second
  // afterwards gives a late load the chance to show itself, and Ludo must still be absent.
  veltro.gui.open(UIID.Ludo);
  controls.push(userId, MsgId.MatchMsgNotify, { respCode: { errCode: 'FAIL' } });
  await run(0.5);
  expect([openScreens(), veltro.gui.has(UIID.Ludo)]).toEqual([['Hall', 'Schema'], false]);
});

it('minutes in the background are skipped: the board is drawn as it stands, and play goes on', async () => {
  const player = await sitDown();
  await reachChoice(player);
  await inBackground(180);
  // The limit of 3 is far below the 180 spent away, so the missed moves cannot be replayed at
  // their own pace.
  await runUntil(() => isDeepStrictEqual(drawnBoard(), player.truth?.chessMap), 3);
  // The choice went unanswered in the meantime, which put the player on AUTO.
  expect(isVisible('trustTip')).toBe(true);
  await expectPlayToGoOn(player);
});

it('a result that came while the socket was down is shown on return', async () => {
  const player = await sitDown(QUICK_WIN, 10001);
  usePlainScreens(UIID.SettlementDialog);
  await player.playUntil(() => choicesOf(player) > 0);
  player.session.network.setReachable(false);
  await runUntil(() => player.truth?.result);
  player.session.network.setReachable(true);
  await runUntil(() => veltro.gui.has(UIID.SettlementDialog));
  // The board behind the dialog must have caught up too: cell -6 is the end of the way home.
  expect(drawnBoard()[101]).toBe('0_-6');
});

it('a result that went into a dead socket is shown on return, and only once', async () => {
  const player = await sitDown(QUICK_WIN, 10001);
  const { controls } = player.session;
  usePlainScreens(UIID.SettlementDialog);
  await player.playUntil(() => player.truth?.stage === 'settling');
  // Silenced in the settling stage, before the result exists, so its one notice is lost and the
  // return has to bring it.
  controls.silence();
  await runUntil(() => player.truth?.result);
  controls.dropSocket();
  controls.restore();
  await runUntil(() => veltro.gui.has(UIID.SettlementDialog));

  // Watched only after the first showing, so a recorded call for this dialog would be a second
  // one. The entries are likewise counted before the next drop, to recognise the new return.
  const opened = vi.spyOn(PopupSystem.Ins, 'open');
  const entries = controls.messages(MsgId.EnterRoom).length;
  controls.dropSocket();
  await runUntil(() => controls.messages(MsgId.EnterRoom).length > entries);
  await run(0.5);
  expect(opened.mock.calls.map(([id]) => id)).not.toContain(UIID.SettlementDialog);
  // The popup system is a shared instance, and the spy would otherwise stay on it for later tests.
  opened.mockRestore();
});
