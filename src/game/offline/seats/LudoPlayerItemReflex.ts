/*
 * Shows one player's turn and turns taps into requests to the agent. A turn runs from enter, which
 * offers a throw, through startDraw and endDraw for each roll, to exit, which drops everything the
 * turn had built up. The seat keeps its own count of throws, a rolling flag and the list of
 * possible moves, and taps are checked against these before a request goes out. Results come back
 * through the sync methods, which overwrite that state. In Gold Rush the seat also shows the purse
 * and the effects tied to it.
 */
import { clock, instantiate, Layout, Skeleton, Sprite, stopTweens } from '@/engine';
import { veltro } from '@/framework/veltro';
import { slabPicture } from '@/ui/kit';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { BoardPicture } from '../../board/boardArt';
import { CompoundEffect, EffectCompound } from '../../board/CompoundEffect';
import { FLAMING_STREAK, floatCoinChange } from '../../board/coinFlight';
import { bobPointer, pulseDie, zoomHeadIn, zoomHeadOut } from '../../board/motions';
import { SkinnedDie } from '../../board/SkinnedDie';
import { CampIndex, DiceIndex, RobotType } from '../../rules/LudoDefine';
import { colorOfCamp2 } from '../../rules/LudoHelper';
import { type MoveList, movesOf } from '../../rules/robot';
import type { LudoPieceItemReflex } from '../board/LudoPieceItemReflex';
import { type CoinEntry, type MatchEvents, type PlayerData, UIEvent } from '../channel/EventDefine';
import { LudoChannel } from '../channel/LudoChannel';
import { LudoAgent } from '../client/LudoAgent';
import { RelatedLudoPlayerItem } from './LudoPlayerItem.layout';
import { SeatCountdown } from './SeatCountdown';
import { figureOf, frameOf } from './seatLook';

/** An amount stays over the portrait: all around it are the name, the purse and the dice. */
const AMOUNT_RISE = 16;
/**
 * A tap this soon after the last throw is dropped, even when throws are left.
 */
const THROW_INTERVAL_MS = 1000;
/** More dice than this are drawn smaller. */
const DICE_THAT_FIT = 5;

/**
 * Names a die in the row by its value so that removeDice can find it. Equal dice share a name, and
 * a removal takes just one of them.
 */
const dieName = (value: number) => `die-${value}`;

/** One player's seat: it shows whose turn it is, and turns taps into throws and moves. */
export class LudoPlayerItemReflex extends RelatedLudoPlayerItem {
  camp = CampIndex.Min;
  info?: PlayerData;
  /**
   * Set in onLoad, like the other declared fields, so none of them can be used before that.
   */
  declare compoundEffectCoinTransfer: CompoundEffect;

  declare private compoundEffectFlame: CompoundEffect;
  declare private compoundEffectBankrupt: CompoundEffect;
  declare private countdown: SeatCountdown;
  declare private arrowRestY: number;
  declare private die: SkinnedDie;
  /**
   * Throws the seat may still make. A tap lowers it at once, and endDraw then replaces it with the
   * count it is given.
   */
  private throws = 0;
  /**
   * True from startDraw to endDraw or exit; meanwhile neither the die nor a piece answers a tap.
   */
  private rolling = false;
  /**
   * Minus infinity lets the first tap pass the interval check at any uptime.
   */
  private touchAt = Number.NEGATIVE_INFINITY;
  private moveList: MoveList = {};
  /**
   * Number of gains in a row; an update that does not raise the coins sets it back to 0.
   */
  private earnCoinCount = 0;

  get coin(): number {
    return this.info?.compoundCoin ?? 0;
  }

  private get isRobot(): boolean {
    return this.info?.robotType === RobotType.Robot;
  }

  override onLoad(): void {
    super.onLoad();
    this.faceTheBoard();
    // Read after faceTheBoard, which may flip the pointer to the die's other side: the layout's
    // -74 stays for a bottom seat and becomes 74 for a top one.
    this.arrowRestY = this.arrowSpine.y;
    this.die = new SkinnedDie(this.touziSpine.getOrAddComponent(Skeleton), this.touziSuper.getOrAddComponent(Skeleton));
    this.countdown = new SeatCountdown(this, this.timeTxt, this.range.getOrAddComponent(Sprite));
    this.compoundEffectFlame = new CompoundEffect(EffectCompound.Flame, this.node);
    this.compoundEffectBankrupt = new CompoundEffect(EffectCompound.Bankrupt, this.node);
    this.compoundEffectCoinTransfer = new CompoundEffect(EffectCompound.CoinTransfer, this.node);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { throwBtn: this.onDiceDraw });
  }

  reset(): void {
    this.exit();
    this.earnCoinCount = 0;
    this.touchAt = Number.NEGATIVE_INFINITY;
    this.node.active = false;
  }

  init(info: PlayerData): void {
    this.camp = info.camp;
    // Kept by reference, so the later coin and rate updates write into the caller's object.
    this.info = info;
    this.node.active = true;
    this.nicknameTxt.string = info.nickname;
    this.namePlate.getOrAddComponent(Sprite).picture = slabPicture(colorOfCamp2(info.camp), this.namePlate.h);
    this.avatarSpr.picture = figureOf(info);
    this.frameSpr.picture = frameOf(info);
    this.backgroundSpr.picture = BoardPicture.dieBackground(info.camp);
    this.compound.active = LudoAgent.inst.isGoldRush;
    this.compoundCoinTxt.string = String(this.coin);
    void this.die.wear(ResCtrl.Ins.defaultDiceId);
  }

  /**
   * The throw is added to what is left, so the count is right only if exit has brought it to 0
   * since the last turn.
   */
  enter(): void {
    this.syncDiceList([]);
    this.addThrows(1);
  }

  /**
   * Ends the turn from any state. Clearing the rolling flag matters when a roll is cut short,
   * since a flag left set would block taps on the next turn.
   */
  exit(): void {
    this.throws = 0;
    this.rolling = false;
    this.moveList = {};
    this.compoundEffectCoinTransfer.exit(true);
    this.hideActionDice();
    this.syncDiceList([]);
    this.endCD();
    this.die.skeleton.clear();
    this.die.hideSix();
    this.touzi.active = false;
    zoomHeadOut(this.avatarContainer);
  }

  /**
   * The throws that a move has earned. They come when the piece has stopped: by then the turn may have passed, or a
   * throw's result may have counted them already, so the seat never takes more than the referee still allows.
   */
  grantThrows(count: number): void {
    // With 2 earned, 2 allowed and 1 already counted here, only 1 is added. Without a board to
    // ask, nothing is allowed and nothing is added.
    const allowed = LudoAgent.inst.impl?.board.playerOf(this.camp)?.throws ?? 0;
    const owed = Math.min(count, allowed - this.throws);
    if (owed > 0) this.addThrows(owed);
  }

  startDraw(): void {
    // A second call during a roll must not restart the sound and the loop.
    if (this.rolling) return;
    this.rolling = true;
    veltro.audio.playEffect('audios/game/game_dice');
    this.hideActionDice();
    void this.die.skeleton.play('loop', true);
  }

  /**
   * The count, the prompt and the row are updated before the wait, so the game can go on while the
   * die is still slowing down.
   */
  async endDraw(diceList: readonly number[], throws: number): Promise<void> {
    this.endCD();
    this.throws = throws;
    this.rolling = false;
    if (throws > 0) this.showActionDice();
    else this.hideActionDice();
    this.syncDiceList(diceList);

    // The last value is taken as the throw just made; an empty list has no face to show.
    const face = diceList.at(-1);
    // If the slowing animation does not report that it played, the face and the six's celebration
    // are skipped.
    if (!(await this.die.skeleton.play('decline'))) return;
    if (face === DiceIndex.Six) this.showSuperDice();
    if (face) this.die.showFace(face);
  }

  syncMoveList(moveList: MoveList): void {
    this.moveList = moveList;
  }

  movable(): boolean {
    return movesOf(this.moveList).length > 0;
  }

  isMovablePiece(pid: number): boolean {
    return this.diceFor(pid).length > 0;
  }

  /**
   * One usable die moves the piece at once, while several, say 2 and 6, ask the player to choose
   * beside the piece. No usable die leaves diceNum undefined, and the tap is ignored.
   */
  clickPiece({ camp, pid, node }: LudoPieceItemReflex): void {
    const dice = this.diceFor(pid);
    const [diceNum] = dice;
    if (this.isRobot || this.rolling || diceNum === undefined) return;
    if (dice.length === 1) LudoAgent.inst.requestMovePiece({ camp, pid, diceNum });
    else LudoChannel.ui.emit(UIEvent.ChooseDice, node.worldPosition, camp, pid, dice);
  }

  syncDiceList(dice: readonly number[]): void {
    this.diceList.destroyAllChildren();
    // Ten dice are drawn at 5 / 10 = half size. An empty list divides to Infinity, which the
    // minimum turns into 1.
    this.diceList.scale = Math.min(1, DICE_THAT_FIT / dice.length);
    for (const value of dice) {
      const die = instantiate(this.diceTemplate);
      die.name = dieName(value);
      // The copy inherits the template's inactive state, so it must be switched on.
      die.active = true;
      die.getOrAddComponent(Sprite).picture = BoardPicture.dieFace(value);
      this.diceList.addChild(die);
    }
  }

  removeDice(value: number): void {
    this.diceList.child(dieName(value))?.destroy();
  }

  startCD(seconds: number, onEnd?: () => void): void {
    this.countdown.start(seconds, onEnd);
  }

  endCD(): void {
    this.countdown.clear();
  }

  syncCompoundCoin({ coin, fund, brokens }: CoinEntry): void {
    if (!this.info) return;
    // The getter reads the stored amount, so this must run before that is overwritten below. From
    // 100, updates of 120, 150 and 150 give streaks of 1, 2 and 0.
    this.earnCoinCount = coin > this.coin ? this.earnCoinCount + 1 : 0;
    if (this.earnCoinCount >= FLAMING_STREAK) void this.compoundEffectFlame.inc();
    else this.compoundEffectFlame.exit(true);

    this.info.compoundCoin = coin;
    this.info.compoundFund = fund;
    this.info.compoundBrokenCount = brokens;
    // Only the display drops the fraction; the stored amount keeps it.
    this.compoundCoinTxt.string = String(Math.trunc(coin));
    if (coin <= 0) void this.compoundEffectBankrupt.inc();
    else this.compoundEffectBankrupt.dec();
  }

  syncCompoundTempRate({ rate }: MatchEvents['CompoundTempRate']): void {
    if (this.info) this.info.compoundTempRate = rate;
  }

  showCoinChanged(amount: number): void {
    floatCoinChange(this.node, amount, AMOUNT_RISE);
  }

  /** Whichever corner the seat is in, its die lies toward the middle and its name toward the screen's edge. */
  private faceTheBoard(): void {
    // The bottom left seat gets signs 1 and 1 and stays as drawn. At (280, 458) both are -1, so
    // the die moves from x 124 to -124. Run it only once, as a second pass would mirror the parts
    // back, and keep seats off both axes, where a sign of 0 would collapse them.
    const [signX, signY] = [-Math.sign(this.node.x), -Math.sign(this.node.y)];
    for (const part of this.node.children) part.setPosition(part.x * signX, part.y * signY);
    this.arrowSpine.scale_y *= signY;
    // On the right side the dice row has to grow leftward, from its right end.
    if (signX > 0) return;
    this.diceList.anchor_x = 1;
    this.diceList.getOrAddComponent(Layout).horizontalDirection = 'rtl';
  }

  /** The die values that can move a piece, in ascending order. */
  private diceFor(pid: number): number[] {
    return movesOf(this.moveList)
      .filter((move) => move.pid === pid)
      .map((move) => move.diceNum);
  }

  private addThrows(count: number): void {
    this.throws += count;
    // During a roll the throw is only counted; the prompt is left to endDraw.
    if (!this.rolling) this.showActionDice();
  }

  private onDiceDraw(): void {
    // Robots do not throw by tap, and a person needs a throw left, a die at rest and the interval
    // behind them.
    if (this.isRobot || this.rolling || this.throws <= 0 || clock.uptime() - this.touchAt <= THROW_INTERVAL_MS) return;
    // The seat's state changes before the request. endDraw sets the count and clears the rolling
    // flag, so lines run after an answer would undo it.
    this.throws--;
    this.touchAt = clock.uptime();
    this.startDraw();
    this.endCD();
    LudoAgent.inst.requestThrowDice({ camp: this.camp });
  }

  private showActionDice(): void {
    veltro.audio.playEffect(this.camp === LudoAgent.inst.ownerCamp ? 'audios/begin_self' : 'audios/begin_other');
    this.touzi.active = true;
    this.setPrompt(true);
    if (!this.isRobot) bobPointer(this.arrowSpine, this.arrowRestY);
    zoomHeadIn(this.avatarContainer);
    this.die.rest();
    pulseDie(this.touziSpine);
  }

  private hideActionDice(): void {
    stopTweens(this.arrowSpine);
    stopTweens(this.touziSpine);
    // Stopping the pulse can leave the die at an in-between size.
    this.touziSpine.scale = 1;
    this.setPrompt(false);
  }

  private setPrompt(shown: boolean): void {
    this.touziLightSpine.active = shown;
    // The button is switched on for robots too, but onDiceDraw turns their taps away; only the
    // pointer is withheld.
    this.throwBtn.node.active = shown;
    this.arrowSpine.active = shown && !this.isRobot;
  }

  private showSuperDice(): void {
    veltro.audio.playEffect('audios/ludo_six');
    void this.die.celebrateSix();
  }
}
