import { Component, input, type KeyPress, type Node } from '@/engine';
import { DEVELOPMENT_BUILD, settingIsOn } from '@/framework/settings';
import { RangeFloat } from '@/framework/utils/chance';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { DiceBetType } from '../DiceBetType';
import { Dice } from './Dice';
import { diceScene } from './diceScene.layout';
import { coinToss, facesOf, totalFor } from './totals';

const SECONDS = { beforeThrow: 0.05, secondDie: [0.1, 0.4] } as const;
/** For the keys 1 to 6: each option lost, then won. */
const FORCED_BETS = [DiceBetType.Small, DiceBetType.Seven, DiceBetType.Big];

/** Throws two dice for the last bet's verdict, while the interface is switched off, and then opens the result. */
export class DiceManager extends Component {
  static readonly layout = diceScene;
  static readonly SceneLeaveTime = 3;

  dice1: Dice | null = null;
  dice2: Dice | null = null;
  private scenery: Node | null = null;
  private throwing = false;

  override onLoad(): void {
    this.dice1 = this.node.child('Dice1')?.getComponent(Dice) ?? null;
    this.dice2 = this.node.child('Dice2')?.getComponent(Dice) ?? null;
    this.scenery = this.node.child('Scenery');
    if (DEVELOPMENT_BUILD && settingIsOn('DEVELOPER_CONTROLS')) input.on('key-down', this.onKeyDown, this);
  }

  /** However the scene goes, it never leaves the interface switched off. */
  override onDisable(): void {
    if (this.throwing) this.setThrowing(false);
  }

  override onDestroy(): void {
    input.offOwner(this);
  }

  /** `onResult` runs when the result has opened, or has failed to. */
  startDiceGame(onResult?: () => void): void {
    const { betType, betResult } = Apps.diceGameProxy;
    this.setThrowing(true);
    this.scheduleOnce(() => this.result(betType, betResult > 0), SECONDS.beforeThrow);
    this.scheduleOnce(() => {
      void veltro.gui.openAsync(UIID.DiceGameResultView).then(onResult);
      this.setThrowing(false);
    }, DiceManager.SceneLeaveTime);
  }

  result(bet: DiceBetType, won: boolean): void {
    const total = totalFor(bet, won);
    Apps.diceGameProxy.addBetRecord(total);
    this.startThrow(total);
  }

  startThrow(total: number): void {
    const [early, late] = coinToss() ? [this.dice1, this.dice2] : [this.dice2, this.dice1];
    if (!early || !late) return;
    const [first, second] = facesOf(total);
    veltro.audio.playEffect('audios/diceGame/throw');
    early.startThrow(first);
    this.scheduleOnce(() => late.startThrow(second), RangeFloat(...SECONDS.secondDie));
  }

  setDiceVisible(visible: boolean): void {
    for (const die of [this.dice1, this.dice2]) if (die) die.node.active = visible;
  }

  /** The scenery would be drawn in vain beneath the interface, so it shows only in its place. */
  private setThrowing(throwing: boolean): void {
    this.throwing = throwing;
    this.setDiceVisible(false);
    if (this.scenery) this.scenery.active = throwing;
    veltro.gui.camera.node.active = !throwing;
  }

  private onKeyDown({ key }: KeyPress): void {
    const index = Number(key) - 1;
    const bet = Number.isInteger(index) ? FORCED_BETS[Math.floor(index / 2)] : undefined;
    if (bet) this.result(bet, index % 2 === 1);
  }
}
