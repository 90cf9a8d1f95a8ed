import { instantiate, type Label, type Node, tween, Widget } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { queueCollectibles } from './handOn';
import { RelatedRewardEffectPopUp } from './RewardEffectPopUp.layout';
import { type RewardEffectParams, RewardType, totalOf } from './RewardType';

const COPIES = 20;
const BURST_REACH = 145;
const SECONDS = { burst: 0.3, launchStep: 0.025, flight: 0.4, swell: 0.1, whole: 1.7 };

/** One currency's way from the middle of the screen into its counter. */
interface Stream {
  grant: number;
  /** Already includes the grant. */
  balance: number;
  template: Node;
  icon: Node;
  counter: Label;
  landingSound?: string;
}

/** Granted gold and diamonds burst out and fly into a top bar, whose counters run up to the new balances. */
export class RewardEffectPopUp extends RelatedRewardEffectPopUp {
  override initUI({ goldNum, diamondNum, stillToCome = [] }: RewardEffectParams): void {
    // The bar goes as far down as the counters that it hides.
    this.__fringe(this.fringeMc);
    this.menuTop.getOrAddComponent(Widget).top = this.fringeMc.h;
    // A grant of both sounds as gold alone.
    const diamondsOnly = goldNum <= 0 && diamondNum > 0;
    this.playAni({
      grant: goldNum,
      balance: Monetary.Ins.coin - totalOf(stillToCome, RewardType.Gold),
      template: this.goldObj,
      icon: this.gold,
      counter: this.goldTxt,
      landingSound: 'audios/hall/get_gold_fly',
    });
    this.playAni({
      grant: diamondNum,
      balance: Monetary.Ins.diamond - totalOf(stillToCome, RewardType.Diamond),
      template: this.diamondObj,
      icon: this.diamond,
      counter: this.diamondTxt,
      landingSound: diamondsOnly ? 'audios/hall/get_diamond_fly' : undefined,
    });
    veltro.audio.playEffect(diamondsOnly ? 'audios/hall/get_diamond_show' : 'audios/hall/get_gold_show');
    this.scheduleOnce(() => veltro.gui.remove(UIID.RewardEffectPopUp, true), SECONDS.whole);
  }

  /** Stays above the next pop-up of the queue, whose backdrop would hide the counters. It takes no input. */
  override update(): void {
    this.node.siblingIndex = -1;
  }

  /** Whoever closes it. Within that call, so that clearing for a match finds the collectibles in the queue. */
  override destroying(): void {
    queueCollectibles(this.params.rewards);
  }

  private playAni(stream: Stream): void {
    this.count(stream, 0);
    if (!(stream.grant > 0)) return;
    for (let index = 0; index < COPIES; index++) this.launch(stream, index);
  }

  private launch(stream: Stream, index: number): void {
    const copy = instantiate(stream.template);
    const scatter = () => Utils.Tool.RangeFloat(-1, 1) * BURST_REACH;
    copy.scale = 0;
    copy.active = true;
    this.node.addChild(copy);
    tween(copy)
      .to(SECONDS.burst, { scale: 1, x: scatter(), y: scatter() }, { easing: 'sineOut' })
      .delay(index * SECONDS.launchStep)
      .call(() => this.fly(copy, stream, index + 1))
      .start();
  }

  private fly(copy: Node, stream: Stream, nth: number): void {
    const shrink = tween(copy).to(SECONDS.flight, { scale: 0.8 });
    const travel = tween(copy).to(SECONDS.flight, { worldPosition: stream.icon.worldPosition }, { easing: 'quintIn' });
    tween(copy)
      .parallel(shrink, travel)
      .call(() => {
        this.land(stream, nth);
        copy.destroy();
      })
      .start();
  }

  private land(stream: Stream, nth: number): void {
    this.count(stream, nth);
    if (nth === 1 || nth === COPIES)
      tween(stream.icon)
        .to(SECONDS.swell, { scale: nth === 1 ? 1.2 : 1 })
        .start();
    if (stream.landingSound) veltro.audio.playEffect(stream.landingSound);
  }

  private count({ grant, balance, counter }: Stream, landed: number): void {
    counter.string = Utils.Tool.indent(Math.max(balance - grant, 0) + Math.floor((landed * grant) / COPIES));
  }
}
