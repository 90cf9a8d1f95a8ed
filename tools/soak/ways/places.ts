/** Where ways begin, and how a player tells that they have led somewhere. */
import type { MatchPlan } from '@standins/server/match/plan';
import { QUICK_WIN } from '@standins/server/testing/plans';
import { run, runUntil, tap } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { shownGame } from '@/game/match/testing/matchScreen';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { isShown } from '@/startup/testing/launchClient';
import { showRankPage } from '@/ui/hall/wayfinding';
import { findNodes, isVisible, tapOn, toasts } from '@/ui/testing/startUi';
import type { Player } from './players';

/** No turn is lost while the player waits for the line. */
const turnSeconds = 600;
/**
 * For ways that need a match to be running, not to end. Seats 0 and 2 are taken, and seat 0
 * begins.
 */
export const LONG_TURNS: MatchPlan = { quiet: true, seats: [0, 2], first: 0, turnSeconds };
/**
 * turnSeconds comes after the spread, so it wins over any that QUICK_WIN has.
 */
export const WIN: MatchPlan = { ...QUICK_WIN, turnSeconds };

/**
 * Returns a step, so that it can stand in the lists of having and after. Several plans are handed
 * over in the order given.
 */
export const plan =
  (...plans: MatchPlan[]) =>
  ({ controls }: Player) => {
    for (const one of plans) controls.planMatch(one);
  };

/**
 * A request does not mean that the screen is up yet, so the step waits until it is shown and then
 * a second more before anything is tapped.
 */
export const opens = (id: UIID, params?: unknown) => async () => {
  veltro.gui.request(id, params);
  await runUntil(() => isShown(id), 10);
  await run(1);
};

/**
 * The plan has to be made before the match is asked for. The wait is for both sides: the client
 * shows the game, and the server has a prompt for this player.
 */
export const inMatch =
  (matchPlan = LONG_TURNS) =>
  async ({ controls, userId }: Player) => {
    controls.planMatch(matchPlan);
    Apps.loginProxy.reqNoNewerMatching(10001);
    await runUntil(() => shownGame() && controls.match(userId)?.prompt);
    await run(2.5);
  };

/**
 * Plays a match that is already on, so the caller must have planned one that can be won and waited
 * for it to show. Which screen the result comes on depends on the kind of match, hence the
 * parameter.
 */
async function winMatch(player: Player, result: UIID): Promise<void> {
  await new HeadlessPlayer(player).playToTheEnd();
  await runUntil(() => isShown(result));
  await run(2);
}

export async function atResult(player: Player): Promise<void> {
  await inMatch(WIN)(player);
  await winMatch(player, UIID.SettlementDialog);
}

export async function atRankedResult(player: Player): Promise<void> {
  player.controls.planMatch(WIN);
  showRankPage();
  await run(1.5);
  await tapOn('matchBtn', 0.5);
  await runUntil(shownGame, 40);
  await winMatch(player, UIID.SettlementRankMatch);
}

/**
 * Changes the player it is given: room is kept for later steps, such as the robot that
 * atRoomResult seats there.
 */
export const inOwnRoom = (entranceId: string) => async (player: Player) => {
  player.room = player.controls.openRoom(player.userId, entranceId);
  Apps.pageProxy.openRoom({ roomId: player.room, entranceId, fromPlayMsg: '1' });
  await runUntil(() => isShown(UIID.RoomView));
  await run(2);
};

/** The room has played, and the result lies on the screen. */
export async function atRoomResult(player: Player): Promise<void> {
  await inOwnRoom('40001')(player);
  player.controls.planMatch(WIN);
  player.controls.seatRobot(player.room);
  // The condition also acts: at each check it looks for the button anew and taps the last one
  // found, until the game is shown. One tap need not be enough, and none is made once the match is
  // on.
  await runUntil(() => {
    const button = findNodes('actionBtn').at(-1);
    if (button && !shownGame()) tap(button);
    return shownGame();
  }, 40);
  await winMatch(player, UIID.SettlementDialog);
}

export async function inTournament(player: Player): Promise<void> {
  veltro.gui.request(UIID.RaceRoomList);
  // Each button is on a screen that the one before it leads to, so the order matters. The second
  // createBtn is given by its path, to tell it from the first.
  for (const button of ['createBtn', 'RaceRoomCreate/container/createBtn', 'GreenBtn', 'joinBtn']) {
    await runUntil(() => isVisible(button));
    await run(0.8);
    await tapOn(button, 0.8);
  }
  await runUntil(() => isShown(UIID.RaceMain));
  player.room = player.controls.tournament(player.userId)?.code ?? '';
  await run(1);
}

/** As in a tunnel, for a few seconds. */
export async function dropLine({ network }: Player): Promise<void> {
  // The walker awaits this as the beginning of a way, so the network is back before until is
  // asked.
  network.setReachable(false);
  await run(3);
  network.setReachable(true);
}

/**
 * Any one of the screens is enough.
 */
export const sees =
  (...screens: UIID[]) =>
  () =>
    screens.some(isShown);
/**
 * The pattern should not have the g flag, with which test() would start from where its last match
 * ended.
 */
export const isTold = (words: RegExp) => () => toasts().some((text) => words.test(text));
export const isOnline = () => ModelLocator.isConnectedServer;
/** The pieces are on the board. */
export const isPlaying = () => (shownGame()?.chessboard.camps.pieceNum ?? 0) > 0;
/**
 * had is read at the end of having, after all its steps, so what was won or spent on the way there
 * doesn't count.
 */
export const hasMoreGold = ({ had }: Player) => Monetary.Ins.coin > had.coin;
export const hasMoreDiamonds = ({ had }: Player) => Monetary.Ins.diamond > had.diamond;
export const hasPaid = ({ had }: Player) => Monetary.Ins.coin < had.coin || Monetary.Ins.diamond < had.diamond;
