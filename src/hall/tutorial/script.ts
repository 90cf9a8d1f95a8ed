/** The scripted match, scene by scene. A scene yields the seconds that it waits. */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { GuideGroupTutorial as Group } from '@/ui/guides/GuideConfigTutorial';
import { GuideController } from '@/ui/guides/GuideController';
import * as send from './messages';

/**
 * Nothing in a scene is sent until something steps through it, and each wait is a point where it
 * may be dropped with the rest unsent.
 */
export type Scene = Generator<number, void>;

/** The player may bring out either of these. */
export const NEST_PIECES = [103, 104];
export const WINNER = 102;
/**
 * Stands on `AMBUSH`, one cell past `START`, so a piece fresh from the nest takes it with a 1.
 */
const VICTIM = 301;

const START: send.Place = ['RED', 2];
const AMBUSH: send.Place = ['RED', 3];
const HOME_STRETCH: send.Place = ['RED', 0];
const FINISH: send.Place = ['RED', -6];
const VICTIM_NEST: send.Place = ['YELLOW', 13];
/**
 * Knows only the two pieces of `NEST_PIECES`: any id but 103 gets cell 16.
 */
const nestOf = (piece: number): send.Place => ['RED', piece === 103 ? 15 : 16];

const OPENING: send.Board = {
  101: START,
  [WINNER]: HOME_STRETCH,
  103: nestOf(103),
  104: nestOf(104),
  [VICTIM]: AMBUSH,
  302: ['YELLOW', 14],
  303: ['YELLOW', 15],
  304: ['YELLOW', 16],
};

/**
 * Later keys win over `OPENING`. For hunter 104, piece 104 is on red 3 and 301 on yellow 13, while
 * 103 keeps its nest at red 15.
 */
const afterCapture = (hunter: number): send.Board => ({ ...OPENING, [hunter]: AMBUSH, [VICTIM]: VICTIM_NEST });

/** With a 6 and a 1 in hand. */
const sixOrOne = (bySix: number, byOne: number) =>
  [
    [6, bySix],
    [1, byOne],
  ] as const;

const turn = send.playerRoundStatusNotifyCustom;
const show = (group: Group) => void GuideController.Ins.checkGuideTutorial(group);
const block = () => void GuideController.Ins.EnableGuideViewBlock(true);

/**
 * The moves go out a second before the choice opens, and the guide step comes last, when the
 * player can act on it.
 */
function* offerChoice(moves: send.Moves, group: Group): Scene {
  send.MoveableChessListNotify(moves);
  yield 1;
  turn('CHOSSE_CHESS_START', 'RETHROW_DICE_END');
  show(group);
}

export function* opening(): Scene {
  send.enterRoom();
  send.gameConf();
  send.gameRoomDataNotify(OPENING);
  send.obstaclesNotify(true, true, true, true);
  send.GameStatusNotify('GAMING');
  yield 1;
  turn('THROW_DICE_START');
  show(Group.Guide1Dice);
}

/**
 * A 6 earns another throw, so the dice open again without a choice of piece; `next` is the guide
 * step for that throw.
 */
export function* throwSix(next: Group): Scene {
  turn('THROW_DICE_END');
  send.ThrowDiceNotify(6);
  turn('RETHROW_DICE_START');
  yield 1;
  turn('THROW_DICE_START', 'RETHROW_DICE_END');
  show(next);
}

/**
 * Adds a 1 to the 6 already in hand. It is a plain function, so it sends at once when called
 * within a scene.
 */
function throwOne(): void {
  block();
  turn('THROW_DICE_END');
  send.ThrowDiceNotify(6, 1);
}

/**
 * Targets are the cell plus the die: 101 stands on 2 and reaches 8 or 3. The nest pieces have an
 * entry for the 6 only, which brings them to the start at 2.
 */
export function* throwToDeploy(): Scene {
  throwOne();
  yield* offerChoice(
    { 101: sixOrOne(8, 3), [WINNER]: sixOrOne(6, 1), 103: [[6, 2]], 104: [[6, 2]] },
    Group.GuideHaveNum,
  );
}

/**
 * Leaving the nest spends the 6, so the move reports `[1]` as what is left. With that 1 the hunter
 * goes from 2 to 3, where the victim stands. Piece 101 also stands on 2 but is not offered, so the
 * capture is left to the hunter.
 */
export function* deploy(hunter: number): Scene {
  block();
  turn('CHOSSE_CHESS_END');
  send.MoveChessNotify(hunter, 'EXIT_NEST', nestOf(hunter), START, [1]);
  // Told before `offerChoice`, which ends by showing the step for this capture.
  GuideController.Ins.guideDataTutorial.aimCaptureAt(hunter);
  yield* offerChoice({ [WINNER]: [[1, 1]], [hunter]: [[1, 3]] }, Group.GuideMoveHit);
}

export function* capture(hunter: number): Scene {
  turn('CHOSSE_CHESS_END');
  send.MoveChessNotify(hunter, 'NORMAL', START, AMBUSH);
  // For a moment hunter and victim share red 3; the victim is sent home only after the wait.
  send.ChessDataNotify({ ...OPENING, [hunter]: AMBUSH });
  yield 0.7;
  send.MoveChessNotify(VICTIM, 'BE_HITTED', AMBUSH, VICTIM_NEST);
  yield 0.7;
  show(Group.GuideObsRemoveAnd3Dice);
  yield 0.7;
  send.obstaclesNotify(false, true, true, true);
  send.ChessDataNotify(afterCapture(hunter));
  turn('THROW_DICE_START');
}

/**
 * The hunter now stands on 3 and so reaches 9 or 4. The winner stands on 0 of the home stretch,
 * and the 6 takes it to the finish at -6.
 */
export function* throwToWin(hunter: number): Scene {
  throwOne();
  turn('RETHROW_DICE_START');
  yield 1;
  yield* offerChoice(
    { 101: sixOrOne(8, 3), [WINNER]: sixOrOne(-6, 1), [hunter]: sixOrOne(9, 4) },
    Group.GuideSelectWinChess,
  );
}

export function* pickDie(): Scene {
  block();
  yield 0.5;
  show(Group.GuideWin);
}

export function* win(hunter: number): Scene {
  turn('CHOSSE_CHESS_END');
  send.MoveChessNotify(WINNER, 'NORMAL', HOME_STRETCH, FINISH);
  yield 1;
  // The winner's key comes last, as `afterCapture` still has that piece on the home stretch.
  const lastBoard = { ...afterCapture(hunter), [WINNER]: FINISH };
  send.ChessDataNotify(lastBoard);
  send.ChessDataNotify(lastBoard);
  send.PlayerStatusNotify(1);
  send.GameStatusNotify('SETTLING');
  yield 2;
  veltro.gui.open(UIID.GuideTutorialFinishPopUp);
  // Has to follow the last `yield`: a scene is dropped at its next wait once the tutorial has
  // ended.
  GuideController.Ins.guideTutorialFinish();
  // A failed report is only logged, and the pop-up is open by then.
  Apps.httpProxy.finishGuideReport().catch(console.warn);
}
