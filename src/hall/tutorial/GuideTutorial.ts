import { TimeUtils } from '@/framework/time/TimeUtils';
import { veltro } from '@/framework/veltro';
import { type TutorialScript, tutorialSlot } from '@/game/match/tutorial';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import type { ChooseChessReq } from '@/model/wire/ludo';
import { GuideGroupTutorial } from '@/ui/guides/GuideConfigTutorial';
import { GuideController } from '@/ui/guides/GuideController';
import { TUTORIAL } from '@/ui/guides/tutorialCast';
import {
  capture,
  deploy,
  NEST_PIECES,
  opening,
  pickDie,
  type Scene,
  throwSix,
  throwToDeploy,
  throwToWin,
  WINNER,
  win,
} from './script';

const { roomId, battleId, entranceId, userIdPlayer } = TUTORIAL;

/** The player's three moves, each by how many come before it. */
const MOVE = { deploy: 0, capture: 1, win: 2 };
const THROWS_BEFORE_DEPLOYING = 2;

/**
 * No player reaches it, as nothing but its story starts it: a short Blitz match on the ordinary match screen, with this class
 * in the server's place. The player always wins.
 */
export class GuideTutorial implements TutorialScript {
  static readonly Ins = new GuideTutorial();

  /** Started from the developer's entry. */
  isTest = false;

  private clickDiceTimes = 0;
  private clickChessTimes = 0;
  /** The piece that the player brought out. */
  private hunter = 0;

  get PlayerTrueUserId(): string {
    return GuideController.Ins.playerTrueUserId;
  }

  initTutorialDataNewAccount(): void {
    this.takeOver(false);
    ModelLocator.matchingMode = false;
    veltro.gui.open(UIID.Ludo);
  }

  /** Goes by the road of a found match. */
  initTutorialDataTest(): void {
    this.takeOver(true);
    const found = { respCode: { errCode: 'SUCC' }, battleId, entranceId, gRoomId: roomId } as const;
    Apps.facade.sendNotification(Notices.Game.APP_GAME_MATCH_MSG_NOTIFY_RESP, found);
  }

  ExecuteTutorial(): Promise<void> {
    this.clickDiceTimes = 0;
    this.clickChessTimes = 0;
    this.hunter = 0;
    veltro.gui.get(UIID.Ludo)?.once('destroyed', endIfRunning);
    return play(opening());
  }

  sendThrowDiceReq(): Promise<void> {
    return this.onClickDice();
  }

  sendChooseChessReq({ choosedChessId = 0 }: ChooseChessReq): Promise<void> {
    return this.ExecuteTutorialClickChess(choosedChessId);
  }

  showChooseChess(): Promise<void> {
    return play(this.clickChessTimes === MOVE.win ? pickDie() : undefined);
  }

  private onClickDice(): Promise<void> {
    const throws = [
      () => throwSix(GuideGroupTutorial.Guide2Dice),
      throwToDeploy,
      () => throwSix(GuideGroupTutorial.Guide4Dice),
      () => throwToWin(this.hunter),
    ];
    return play(throws[this.clickDiceTimes++]?.());
  }

  private ExecuteTutorialClickChess(piece: number): Promise<void> {
    const scene = this.sceneOfMove(piece);
    if (scene) this.clickChessTimes++;
    return play(scene);
  }

  /** Undefined for a move that the script has no place for just now. */
  private sceneOfMove(piece: number): Scene | undefined {
    if (this.clickChessTimes === MOVE.win) return piece === WINNER ? win(this.hunter) : undefined;
    if (this.clickDiceTimes !== THROWS_BEFORE_DEPLOYING) return undefined;
    if (this.clickChessTimes === MOVE.capture) return piece === this.hunter ? capture(piece) : undefined;
    if (this.clickChessTimes !== MOVE.deploy || !NEST_PIECES.includes(piece)) return undefined;
    this.hunter = piece;
    return deploy(piece);
  }

  private takeOver(isTest: boolean): void {
    const guides = GuideController.Ins;
    this.isTest = isTest;
    if (ModelLocator.user.userId !== userIdPlayer) guides.playerTrueUserId = ModelLocator.user.userId;
    guides.isGuideTutorial = true;
    tutorialSlot.running = () => (guides.isGuideTutorial ? this : undefined);
    ModelLocator.user.userId = userIdPlayer;
    Object.assign(ModelLocator, { userId: userIdPlayer, roomId, battleId, entranceId });
  }
}

/** The match can also be left by its menu or a lost connection, and the player must not keep the lent id then. */
function endIfRunning(): void {
  if (ModelLocator.userId === userIdPlayer) GuideController.Ins.guideTutorialFinish();
}

/** A scene is cut short when the tutorial has ended during one of its waits. */
async function play(scene: Scene | undefined): Promise<void> {
  for (const seconds of scene ?? []) {
    await TimeUtils.waitForSeconds(seconds);
    if (!GuideController.Ins.isGuideTutorial) return;
  }
}
