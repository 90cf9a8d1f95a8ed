/*
 * Keeps the figures of a Gold Rush match and writes them to the board's labels.
 * `updateGoldRushConf` gives the number of pieces needed, from which `updateCompoundPieces`
 * subtracts those that have arrived, so the configuration has to come first for a correct count.
 * The rate kept by `updateSharedRate` also enters the price of giving up. Outside Gold Rush the
 * update methods return at once and that price is 0.
 */
import { instantiate, Label, type Node, OPAQUE, stopTweens, tween } from '@/engine';
import { ModelLocator } from '@/model/ModelLocator';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import type { GameConfResp } from '@/model/wire/ludo';
import { STAKES_FOR_QUITTING } from '../../rules/online';
import { isGoldRush } from '../entrance';
import type { RelatedChessboardView } from './ChessboardView.layout';

const FLOAT = { seconds: 0.5, rise: 30, leftY: 50, rateY: -6 };
const WOBBLE = { degrees: 18, seconds: 0.1, rest: 0.2 };
const GAP_UNDER_BAR = 10;

const URGENT = { fontSize: 28, color: '#FF0000', outlineColor: '#FEDF23' };
const CALM = { fontSize: 21, color: '#FEDF23', outlineColor: '#7D0B01' };

/**
 * Returns the tween unstarted, so that a caller can append steps. Earlier tweens are stopped
 * because the label for the piece count is reused, and an older float would fight over its height
 * and opacity.
 */
function float(node: Node, fromY: number) {
  stopTweens(node);
  node.y = fromY;
  node.opacity = OPAQUE;
  return tween(node).to(FLOAT.seconds, { opacity: 0, y: fromY + FLOAT.rise });
}

function wobble(node: Node): void {
  const plan = tween(node);
  // Swings through 18, 0, -18 and 0 degrees at 0.1 s each, then rests for 0.2 s, so a round takes
  // 0.6 s. It goes on until `stopTweens` is called on the node.
  for (const side of [1, 0, -1, 0]) plan.to(WOBBLE.seconds, { angle: side * WOBBLE.degrees });
  plan.delay(WOBBLE.rest).repeatForever().start();
}

/** The stakes of a Gold Rush: the bets, the shared rate, and how many pieces must still come home. */
export class GoldRushHud {
  private readonly entrance = entranceOf(ModelLocator.entranceId);
  private compoundMaxPieces = 0;
  /**
   * Starts at -1 so that the first update cannot look like a fall: with 4 needed and 1 arrived, 3
   * is not below -1 and nothing floats.
   */
  private left = -1;
  private rate = 1;
  /** The match screen's, from which the bets hang. It lies lower on a phone with a notch. */
  topBar?: Node;

  constructor(private readonly view: RelatedChessboardView) {}

  get CompoundBets(): number {
    return this.entrance.bets ?? 0;
  }

  get CompoundConfigId(): number {
    return Number(this.entrance.id);
  }

  getGiveUpLostCoin(): number {
    // With bets of 100 and a rate of 3, this gives 300 times `STAKES_FOR_QUITTING`.
    return isGoldRush() ? this.CompoundBets * this.rate * STAKES_FOR_QUITTING : 0;
  }

  /** The board keeps no takings: the server counts them, and the result tells them. */
  getCompoundEarnCoin(): number {
    return 0;
  }

  getSelfCompoundEarnCoin(): number {
    return this.getCompoundEarnCoin();
  }

  parseLeftPieceCount(): number {
    // Both the initial -1 and a surplus of arrivals read as 0.
    return Math.max(this.left, 0);
  }

  updateGoldRushConf({ finishNeedChessNumInBleed = 0 }: GameConfResp): void {
    if (!isGoldRush()) return;
    this.compoundMaxPieces = finishNeedChessNumInBleed;
    this.view.compoundBetsTxt.string = String(this.CompoundBets);
  }

  updateCompoundPieces(arrived: number): void {
    if (!isGoldRush()) return;
    const { compoundSharedRate, compoundLeftPieceTxt: count, compoundLeftPieceChangeTxt } = this.view;
    const left = this.compoundMaxPieces - arrived;
    compoundSharedRate.active = true;
    // Compares with the former count, so it must run before `left` is overwritten. A redraw with
    // an unchanged count floats nothing.
    if (arrived > 0 && left < this.left) float(compoundLeftPieceChangeTxt.node, FLOAT.leftY).start();
    this.left = left;
    Object.assign(count, left === 0 || left === 1 ? URGENT : CALM, { string: String(left) });
    // The wobble never ends by itself and may be stopped at a tilt, so every update stops it and
    // straightens the label. Only a count of exactly 1 starts it again.
    stopTweens(count.node);
    count.node.angle = 0;
    if (left === 1) wobble(count.node);
  }

  updateSharedRate(value: number): void {
    if (!isGoldRush()) return;
    const former = this.rate;
    // A rate below 1 counts as 1. Going from 1 to 3 shows `x3` and floats `+2`.
    this.rate = Math.max(1, value);
    this.view.compoundSharedRate.active = true;
    this.view.compoundSharedRateTxt.string = `x${this.rate}`;
    if (this.rate > 1) this.floatRateChange(this.rate - former);
  }

  followTopBar(): void {
    const { compound, compoundBets } = this.view;
    // The bar's bounds are in world space and must be converted to the space of `compound` before
    // they can place its child.
    if (compound.active && this.topBar) compoundBets.y = compound.toLocal(this.topBar.worldBounds).y - GAP_UNDER_BAR;
  }

  private floatRateChange(change: number): void {
    // Each change floats on its own copy, which is destroyed at the end, so changes in quick
    // succession do not cut each other off.
    const label = instantiate(this.view.compoundSharedRateChangeTxt.node);
    this.view.compoundSharedRate.addChild(label);
    label.getOrAddComponent(Label).string = `+${change}`;
    label.active = true;
    float(label, FLOAT.rateY)
      .call(() => label.destroy())
      .start();
  }
}
