/*
 * Holds the steps of the scripted match as data, one list for each group, built with the `press`
 * and `pointOut` helpers. The controller picks a list by group and hands it to the overlay, which
 * walks it in order. Targets are named by scene paths put together from a few shared prefixes, so
 * a renamed node in the game view breaks its step without a type error. The steps are made once
 * and kept, so a change to one lasts until it is overwritten.
 */
import { GuideConfig, pointOut, press } from './GuideConfig';
import { GuideHighlightShape, GuideStepFullScreen, GuideStepHighlight } from './GuideStep';
import { TUTORIAL } from './tutorialCast';

export enum GuideGroupTutorial {
  Guide1Dice = 0,
  Guide2Dice = 1,
  GuideHaveNum = 2,
  GuideMoveHit = 3,
  GuideObsRemoveAnd3Dice = 4,
  Guide4Dice = 5,
  GuideSelectWinChess = 6,
  GuideWin = 7,
}

const { Rect, Circle, roundRect } = GuideHighlightShape;

const GAME = 'root/gui/LayerUI/LudoView/gameCont/GameView';
const BOARD = `${GAME}/chessboardLayer/ChessboardView`;
const SEAT = `${GAME}/playerLayer/PlayerView/seatPlayer_0`;
const BUBBLE_Y = 112;

const CONTINUE = { guiderContinueBtnShow: true };
const TAP_ANYWHERE = { ...CONTINUE, clickScreenToNext: true };
/**
 * One area tied to no node, a 136 by 136 square at the middle of the screen. Its count of 1
 * replaces the node paths, so its step can pass an empty list.
 */
const FINISH_CELL = {
  customHLNum: 1,
  customHLPosition: [{ x: 0, y: 0 }],
  customHLShape: [Rect],
  customHLSize: [{ width: 136, height: 136 }],
};

const piece = (id: number) => `${BOARD}/piecesMc/PieceItem_${id}`;
/**
 * Leaving out `shape` keeps the target's reset flag false, while passing even Rect, which is 0,
 * sets it, because the helper tests for undefined.
 */
const show = (path: string, text: string, shape?: GuideHighlightShape) =>
  pointOut(path, text, BUBBLE_Y, { ...TAP_ANYWHERE, shape });
const throwDie = (text: string) =>
  press(`${SEAT}/node-touzi/throwBtn`, text, BUBBLE_Y, { ...CONTINUE, shape: roundRect });

/** The steps of the scripted match. The script decides what follows each group. */
export class GuideConfigTutorial extends GuideConfig<GuideGroupTutorial> {
  constructor() {
    super({
      [GuideGroupTutorial.Guide1Dice]: [
        Object.assign(new GuideStepFullScreen(), { isWelcomeGuide: true }),
        show(`${BOARD}/chessboardMc/boardBg/${TUTORIAL.chessboardCampNodeName}`, 'guide_game_camp'),
        show(piece(101), 'guide_game_Blitz', Circle),
        throwDie('guide_game_dice_start'),
      ],
      [GuideGroupTutorial.Guide2Dice]: [throwDie('guide_game_great')],
      [GuideGroupTutorial.GuideHaveNum]: [
        show(`${SEAT}/dice-list/view`, 'guide_game_dices'),
        press([piece(103), piece(104)], 'guide_game_click_camp_piece', BUBBLE_Y, { shape: Circle }),
      ],
      [GuideGroupTutorial.GuideMoveHit]: [press(piece(103), 'guide_game_click_piece1', BUBBLE_Y, { shape: Circle })],
      [GuideGroupTutorial.GuideObsRemoveAnd3Dice]: [
        show(`${BOARD}/chessboardMc/camp_0/layout-gp/layout-pass/step--1`, 'guide_game_abstacle'),
        pointOut([], 'guide_game_end_area', -260, { ...TAP_ANYWHERE, ...FINISH_CELL }),
        throwDie('guide_game_dice1'),
      ],
      [GuideGroupTutorial.Guide4Dice]: [throwDie('guide_game_dice2')],
      [GuideGroupTutorial.GuideSelectWinChess]: [
        press(piece(102), 'guide_game_move', BUBBLE_Y, { ...CONTINUE, shape: Circle }),
      ],
      [GuideGroupTutorial.GuideWin]: [
        press(`${BOARD}/chooseMc/chooseDiceList/DiceView`, 'guide_game_move', BUBBLE_Y, {
          ...CONTINUE,
          shape: roundRect,
        }),
      ],
    });
  }

  /** The capture is made by whichever piece the player has brought out. */
  aimCaptureAt(pieceId: number): void {
    // Changes the kept step in place, so it must run before the overlay shows that step. For piece
    // 104 the path then ends in `PieceItem_104`. The list still holds one path, which keeps it in
    // line with the shape lists.
    const [step] = this.getGuideSteps(GuideGroupTutorial.GuideMoveHit) ?? [];
    if (step instanceof GuideStepHighlight) step.buttonPath = [piece(pieceId)];
  }
}
