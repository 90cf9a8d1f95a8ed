/*
 * Runs one lucky bag card, from its record to a paid draw. `fill` writes the record into the view
 * and can run again whenever a new record arrives. A tap on the buy button goes through `draw`,
 * which picks payment by advertisement or by currency; both end in `take`, which waits for the
 * answer, counts the draw and shows the egg. Cards tell each other of an opened bubble by a
 * notification, so that one is open at a time.
 */
import { setSubject } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { captioned, say } from '@/framework/language/say';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Money } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { Exceptionals } from '@/model/tables/Exceptionals';
import { UIID } from '@/model/UIID';
import { AdClass } from '@/net/api/rewards';
import type { LuckyBag } from '@/net/api/shop';
import { succeeds } from '@/net/http/ask';
import { slabPicture } from '@/ui/kit';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { type Answer, claim } from '@/ui/rewards/claim';
import { playRewardedAd, tellHostMessage } from '@/ui/rewards/playRewardedAd';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { BAG_KINDS, type BagKind } from './bagKinds';
import { BagCost, GOLD_BAG_LEVEL, UNLIMITED } from './bagTerms';
import { OddsBubble } from './OddsBubble';
import { BAG_CARD, type BagParams, RelatedShopLuckyBagItemGoods } from './ShopLuckyBagItemGoods.layout';

const { getLangByID } = LanguageData;

const NO_CHEST = -1;

const balanceOf = (money: Money) => (money === Money.Gold ? Monetary.Ins.coin : Monetary.Ins.diamond);

/** The card of one lucky bag: its cost, the draws left today, its odds, and the draw itself. */
export class ShopLuckyBagItemGoodsReflex extends RelatedShopLuckyBagItemGoods {
  private readonly bubble = new OddsBubble(this);

  override initUI(): void {
    this.fill();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { buyBtn: this.draw, infoBtn: this.toggleOdds, infoNode: () => this.bubble.close() });
  }

  /** A card that has not started yet fills itself when it does. */
  updateItemInfo(record: BagParams): void {
    this.params = record;
    if (this.created) this.fill();
  }

  updateInfo(): void {
    const { data } = this.params;
    // Written even without a record, since the lock depends on the player's level and not on the
    // server.
    this.buyLockTxt.string = say('translate_582', GOLD_BAG_LEVEL);
    if (!data) return;
    this.timesTxt.string =
      data.dailyLimit === UNLIMITED ? getLangByID('translate_335') : captioned('translate_334', data.remainDrawNum);
  }

  override lateUpdate(): void {
    // Checked in every frame, so the gold bag unlocks as soon as the level reaches 5, without a
    // new record.
    const locked = this.params.costType === BagCost.Gold && ModelLocator.user.level < GOLD_BAG_LEVEL;
    this.buyBtn.interactable = !locked;
    this.buyNor.active = !locked;
    this.buyLock.active = locked;
  }

  /** The bubble of the bag with this cost type has opened. */
  notifyInfoActive(costType: number): void {
    // The sender hears its own notification too, and has to keep the bubble it has just opened.
    if (costType !== this.params.costType) this.bubble.close();
  }

  private fill(): void {
    const { costType, data } = this.params;
    const kind = BAG_KINDS[costType];
    setSubject(this.node, data && `${data.drawId} for ${data.costAmount}`);
    this.updateInfo();
    // Without a record the empty list clears the rows of an earlier one.
    this.bubble.showOdds(data?.rewardContentList ?? []);
    // A cost type outside `BAG_KINDS` keeps the plain card with its count and odds, and `draw`
    // ignores its button.
    if (!kind) return;
    this.faceSpr.picture = slabPicture(kind.tone, BAG_CARD.h);
    this.titleTxt.string = getLangByID(kind.title);
    this.free.active = kind.money === undefined;
    this.numTxt.node.active = !this.free.active;
    this.numTxt.string = data ? Utils.Tool.indent(data.costAmount) : '';
    this.bubble.place(kind.bubble);
    void showWhenLoaded(this.iconBtnSpr, ResCtrl.Ins.getCommonSpriteAsync(kind.costIcon));
    // The pictures count from 1 and the cost types from 0: the gold bag, type 1, loads
    // `luckyBag-bag-2`.
    void showWhenLoaded(this.iconSpr, ResCtrl.Ins.getShopSpriteAsync(`luckyBag/luckyBag-bag-${costType + 1}`));
  }

  private toggleOdds(): void {
    if (!this.params.data) return;
    if (this.bubble.isOpen) {
      this.bubble.close();
      return;
    }
    this.bubble.open();
    Apps.facade.sendNotification(Notices.Shop.APP_UPDATE_SHOP_EGGINFOACTIVE, this.params.costType);
  }

  private async draw(): Promise<void> {
    const { costType, data } = this.params;
    const kind = BAG_KINDS[costType];
    if (!kind || !data) return;
    // The count alone decides, even when `dailyLimit` is UNLIMITED: a record with 0 left is
    // refused here, before any advertisement or payment.
    if (data.remainDrawNum === 0) return veltro.gui.toast(kind.usedUp, true);
    await (kind.money === undefined
      ? this.drawForAdvertisement(kind, data)
      : this.drawForMoney(kind, kind.money, data));
  }

  private drawForAdvertisement(kind: BagKind, { drawId }: LuckyBag): Promise<void> {
    const report = () => Apps.httpProxy.taskAdNotify(AdClass.LuckyBag, '', NO_CHEST, drawId);
    // `report` is called in here and not earlier, so the server hears of the advertisement only
    // when `playRewardedAd` claims the reward.
    const take = () => succeeds(this.take(kind, report()));
    return playRewardedAd(Exceptionals.AD_ID_FUDAI, { claim: take, tellFailure: tellHostMessage });
  }

  private async drawForMoney(kind: BagKind, money: Money, { costAmount, drawId }: LuckyBag): Promise<void> {
    // A balance that is too short ends the draw before any request goes out.
    if (!Monetary.Ins.consumptionVerification(costAmount, money)) return;
    // Read before the request, as the only measure of whether a lost answer still cost something.
    const before = balanceOf(money);
    const drawing = Apps.httpProxy.exchangeLuckyBag(drawId, Number(ModelLocator.userId));
    await this.take(kind, drawing).catch((message) => {
      // Without an answer the balances have been read again, and show whether it was paid for.
      if (message === undefined && balanceOf(money) !== before) veltro.gui.toast('shop_bag_unanswered', true);
    });
  }

  /**
   * Shared by both ways to pay. A refusal rejects at `claim`, so the lines after it are skipped
   * and no draw is counted.
   */
  private async take({ animation }: BagKind, drawing: Promise<Answer | undefined>): Promise<void> {
    // The prizes are paid for, so they show also when the egg cannot: it failed to load, or another is breaking.
    const breakEgg = (callback: () => void) =>
      veltro.gui.open(UIID.ShopLuckyBagEffect, { animation, callback }, { unasked: true, onAbandoned: callback });
    // A record that is read meanwhile knows of the draw already.
    const { data } = this.params;
    const answer = await claim(drawing, this, { leadUp: breakEgg });
    // Counts on the record held since before the request. If a newer one has replaced it, the
    // card's count is not lowered twice. UNLIMITED is -1 and is left alone.
    if (data && data.dailyLimit > 0) data.remainDrawNum--;
    // The record is counted even when the card is gone by now; only the view must not be touched.
    if (!this.isValid) return;
    // An answer without prizes still breaks the egg, with nothing to follow it.
    if (!answer) breakEgg(() => {});
    this.updateInfo();
  }
}
