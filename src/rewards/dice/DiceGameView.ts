/*
 * Runs the betting screen, from choosing an option and an amount to showing the verdict. A tap on
 * play hands both to the proxy, and once the server has settled the bet the dice scene plays the
 * throw and opens the result. The scene adds its total to the proxy's record, whose event redraws
 * the list here. The stepper holds the amount and the proxy the last verdict; this class keeps
 * just the chosen option and the scene's manager.
 */
import { instantiate, Label, type Node, Prefab, Sprite } from '@/engine';
import { say } from '@/framework/language/say';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GoodsType } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { slabPicture } from '@/ui/kit';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { UIConfigData } from '@/ui/UIConfigData';
import { CurrencyMenu } from '@/ui/widgets/CurrencyMenu';
import { BetBigChangeNum, BetStepper } from './BetStepper';
import { DiceBetType, MaxBetNum, MinBetNum, UNLOCK_LEVEL, winningBetOf } from './DiceBetType';
import { DiceGameBetItem } from './DiceGameBetItem';
import { RelatedDiceGameView } from './DiceGameView.layout';
import { OPTIONS } from './options.layout';
import type { DiceManager } from './scene/DiceManager';

const loadPrefab = (address: string) => veltro.res.loadAsync('res', address, Prefab);
const loadScene = () => loadPrefab('diceGame/diceGame');

/** "Lucky 7": a bet on whether two dice fall below, on or above seven. */
export class DiceGameView extends RelatedDiceGameView {
  private betType = DiceBetType.Small;
  /**
   * Starts from the amount that the proxy remembers. A held button counts up for moreBtn and down
   * for the other, and showAmount redraws whatever depends on the amount.
   */
  private readonly stepper = new BetStepper(
    Apps.diceGameProxy.lastBetNum,
    this,
    (button) => (button === this.moreBtn.node ? 1 : -1),
    () => this.showAmount(),
  );
  /**
   * Null until the first settled bet has built the scene, which later bets reuse.
   */
  private manager: DiceManager | null = null;

  override initUI(): void {
    // The tiles must know their options before select, which marks a tile by comparing them.
    for (const [index, { bet }] of OPTIONS.entries()) this.betItems[index]?.setBetType(bet);
    this.select(DiceBetType.Small);
    this.showAmount();
    this.records.onItemRender = (item, index) => showTotal(item, Apps.diceGameProxy.betRecord[index]);
    this.showRecord();
    this.lockTxt.string = say('translate_583', UNLOCK_LEVEL);
    this.initBalances();
    // Both loads start early and are not awaited, so the screen can be used meanwhile; buildScene
    // asks for its prefab again and waits for it.
    void loadScene();
    void loadPrefab(UIConfigData[UIID.DiceGameResultView].prefab);
  }

  override initEvent(on: boolean): void {
    const { stepper } = this;
    this.wireEvents(on, { [GameEvent.DiceGameResult]: this.showRecord });
    this.wireTaps(on, {
      bigLessBtn: () => stepper.step(-BetBigChangeNum),
      bigMoreBtn: () => stepper.step(BetBigChangeNum),
      startBtn: this.onClickStart,
      ruleBtn: () => veltro.gui.open(UIID.DiceGameRuleView),
      closeBtn: this.close,
    });
    for (const tile of this.betItems) this.wireTap(on, tile, () => this.select(tile.betType));
    // These two follow the touch itself rather than a tap, because holding them keeps stepping. A
    // cancelled touch ends the hold just as a lifted finger does.
    for (const { node } of [this.lessBtn, this.moreBtn]) {
      this.wire(on, node, 'touch-start', (touch) => stepper.gestures.handleTouchBegin(node, touch));
      for (const end of ['touch-end', 'touch-cancel'] as const)
        this.wire(on, node, end, (touch) => stepper.gestures.handleTouchEnd(node, touch));
    }
  }

  /**
   * Compared anew in each frame, so reaching UNLOCK_LEVEL swaps the lock for the button while the
   * screen is open.
   */
  override lateUpdate(): void {
    this.lockSign.active = ModelLocator.user.level < UNLOCK_LEVEL;
    this.startBtn.node.active = !this.lockSign.active;
  }

  /** The scene goes with the screen, whoever closes that, and switches the interface on as it goes. */
  override destroying(): void {
    this.stepper.gestures.destroy();
    this.manager?.node.destroy();
  }

  /** A throw is short, and its result must be seen. */
  override normalDo(): void {
    // The interface camera is off during a throw, and closing is ignored for that time.
    if (veltro.gui.camera.node.active) this.close();
  }

  /** Lasts until the result opens, since another bet would overwrite the verdict unseen. */
  async onClickStart(): Promise<void> {
    const { amount } = this.stepper;
    // A balance equal to the amount is enough. With 300 against a bet of 500 the shop opens and
    // nothing is sent.
    if (Monetary.Ins.coin < amount) {
      veltro.gui.open(UIID.ShopQuick, GoodsType.Gold);
      return;
    }
    let shown: Promise<unknown> | undefined;
    // The proxy calls back before its promise resolves, so `shown` is set by the time it is
    // awaited. After a refused bet it stays undefined and the wait ends at once.
    await Apps.diceGameProxy.diceGamePlay(amount, this.betType, () => {
      if (this.isValid) shown = this.showVerdict();
    });
    await shown;
  }

  /**
   * Comes in the order of OPTIONS, from which the layout made the tiles; initUI relies on that
   * when it pairs them by index.
   */
  private get betItems(): DiceGameBetItem[] {
    return this.tiles.getComponentsInChildren(DiceGameBetItem);
  }

  private get records(): VirtualList {
    return this.recordList.getOrAddComponent(VirtualList);
  }

  /** The bet is settled, so without the scene its result opens all the same. */
  private async showVerdict(): Promise<unknown> {
    // A failed load leaves null here, so the next settled bet tries to build the scene again.
    this.manager ??= await this.buildScene();
    const { manager } = this;
    if (!this.isValid) return undefined;
    return manager
      ? new Promise<void>((resolve) => manager.startDiceGame(resolve))
      : veltro.gui.openAsync(UIID.DiceGameResultView);
  }

  private async buildScene(): Promise<DiceManager | null> {
    const prefab = await loadScene();
    if (!prefab) console.warn('The dice scene could not be loaded');
    // Checked after the load, since a screen closed meanwhile would no longer be there to destroy
    // the scene. Null sends showVerdict straight to the result.
    if (!prefab?.view || !this.isValid) return null;
    const scene = instantiate(prefab);
    veltro.game.root.addChild(scene);
    // Its class comes with the prefab, so that the scene's code loads with the scene.
    return scene.getComponent(prefab.view as typeof DiceManager);
  }

  private initBalances(): void {
    const menu = this.currencyMenu.getOrAddComponent(CurrencyMenu);
    menu.onClickGold = () => veltro.gui.open(UIID.ShopQuick, GoodsType.Gold);
    menu.onClickDiamond = () => veltro.gui.open(UIID.ShopQuick, GoodsType.Diamond);
  }

  private select(bet: DiceBetType): void {
    this.betType = bet;
    for (const tile of this.betItems) tile.setSelected(tile.betType === bet);
    // The badge is chosen here and not through payoutFactor, so a changed payout needs a change in
    // this place too.
    this.x3.active = bet === DiceBetType.Seven;
    this.x2.active = !this.x3.active;
  }

  private showAmount(): void {
    const { amount } = this.stepper;
    this.betTxt.string = String(amount);
    for (const tile of this.betItems) tile.setBetNum(amount);
    this.lessBtn.node.grey = amount <= MinBetNum;
    this.moreBtn.node.grey = amount >= MaxBetNum;
    // At 5000 the large step down would reach 0, so it needs more than that: 6000 can go to 1000.
    // Upwards 95000 may still step, to exactly 100000, but 95500 may not.
    this.bigLessBtn.interactable = amount > BetBigChangeNum;
    this.bigMoreBtn.interactable = amount + BetBigChangeNum <= MaxBetNum;
  }

  private showRecord(): void {
    this.records.numItems = Apps.diceGameProxy.betRecord.length;
  }

  private close(): void {
    // Saves the amount of the last settled bet, not the one on display, which may never have been
    // played.
    Apps.diceGameProxy.saveLastBet();
    veltro.gui.remove(UIID.DiceGameView);
  }
}

/** In the colour of the option that it wins. */
function showTotal(item: Node, total: number | undefined): void {
  // A 9 gets the green of Big and a 7 the orange of Seven. An index without a total gives an empty
  // text on a slate chip.
  const [chip, num] = [item.getComponentInChildren(Sprite), item.getComponentInChildren(Label)];
  const option = OPTIONS.find(({ bet }) => total && bet === winningBetOf(total));
  if (num) num.string = String(total ?? '');
  if (chip) chip.picture = slabPicture(option?.tone ?? 'slate', item.h);
}
