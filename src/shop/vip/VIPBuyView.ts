/*
 * Draws the membership screen from a record and keeps it current. The record comes from the
 * opening parameters, from the copy kept by the http proxy or from a reload, and draw hands it on
 * to the offer, the membership, the daily rewards and the drawer. Two countdowns run beside it:
 * the end of the discount asks the server again, while the one for the membership only rewrites
 * its text.
 */
import { say } from '@/framework/language/say';
import { SECONDS_PER_DAY } from '@/framework/time/clockFields';
import { TimeUtil } from '@/framework/time/TimeUtil';
import { Apps } from '@/model/Apps';
import { ProductView } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { PromptRed } from '@/model/redDots/PromptRed';
import { TableShopList } from '@/model/tables/TableShopList';
import { Routing } from '@/net/api/Routing';
import type { VipDetail } from '@/net/api/shop';
import { ask, succeeds } from '@/net/http/ask';
import { NativeUtils } from '@/platform/NativeUtils';
import { claim } from '@/ui/rewards/claim';
import { Countdown } from '@/ui/view/Countdown';
import { GiftDrawer } from './GiftDrawer';
import { VIP_PRODUCT } from './membership';
import { VIPBuyMediator } from './VIPBuyMediator';
import { RelatedVIPBuyView } from './VIPBuyView.layout';

/** A task's link brings parameters too, but no membership record. */
const hasRecord = (params?: Partial<VipDetail>) => params?.vipType !== undefined;

/** The screen of VIP membership: what it gives, how long it still runs, its daily reward and its price. */
export class VIPBuyView extends RelatedVIPBuyView {
  /**
   * Holds the record last drawn, which the delayed showOffer and a purchase read later.
   */
  private offer: Partial<VipDetail> = {};
  private readonly giftDrawer = new GiftDrawer(this);
  private readonly discountClock = new Countdown(this, {
    tick: (seconds) => this.showDiscountTime(seconds),
    end: () => this.reload(),
    runs: 'always',
  });
  private readonly memberClock = new Countdown(this, { tick: this.showTimeLeft, runs: 'always' });

  override initUI(record?: Partial<VipDetail>): void {
    this.register(VIPBuyMediator);
    // Keeps the claim button disabled until a record shows that there are days to claim.
    this.showDailyRewards(0);
    const kept = hasRecord(record) ? record : Apps.httpProxy.vip;
    if (kept) this.draw(kept);
    else this.comesFilled = true;
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      dailyBtn: this.claimDailyRewards,
      buyBtn: this.buy,
      discountBtn: this.buy,
      downBtn: () => this.giftDrawer.toggle(),
      upBtn: () => this.giftDrawer.slide(true),
    });
  }

  /** A failed request leaves the screen as it was. */
  override async reload(isFirst = false): Promise<void> {
    // The record from the parameters has just been drawn, so the first request can be skipped.
    // Later calls leave isFirst false and do ask the server.
    if (isFirst && hasRecord(this.params)) return;
    const record = await Apps.httpProxy.vipInfo(true, ask).catch(() => undefined);
    if (record && this.isValid) this.draw(record);
  }

  private draw(record: Partial<VipDetail>): void {
    const { discountVipRemainSec = 0, availableDays = 0, firstPurchase = false } = record;
    // Set before showOffer, which reads the field because it also runs again a second later
    // without arguments.
    this.offer = record;
    this.showOffer();
    // The store may quote its prices late.
    this.schedule(this.showOffer, 1);
    // Starts after showOffer, because a tick shows the countdown only while the discount button is
    // active.
    if (discountVipRemainSec > 0) this.discountClock.start(discountVipRemainSec);
    this.showMembership(record);
    this.showDailyRewards(availableDays);
    this.giftDrawer.show(firstPurchase);
  }

  private showOffer(): void {
    const { productId = '', price } = this.offer;
    const payment = Apps.paymentProxy;
    const isDiscount = productId === VIP_PRODUCT.discount;
    const { amount, currency } = payment.priceOf(productId, price);
    this.buyBtn.node.active = !isDiscount;
    this.discountBtn.node.active = isDiscount;
    // This can only hide the countdown. Showing it is left to the ticks, so it does not appear
    // without a time.
    this.countdown.active &&= isDiscount;
    this.priceTxt.string = payment.getProductPriceStrById(productId, price);
    this.discountTxt.string = amount;
    this.currencyTxt.string = currency;
    // The normal price is shown struck through on the discount button, whichever product is on
    // offer.
    this.fullPriceTxt.string = payment.getProductPriceStr(new TableShopList().init(VIP_PRODUCT.normal));
  }

  private showDiscountTime(seconds: number): void {
    this.countdown.active = this.discountBtn.node.active;
    this.timeTxt.string = TimeUtil.FormatTimeToHHMMSS(seconds);
  }

  private showMembership({ vipType, leftSeconds = 0 }: Partial<VipDetail>): void {
    // Without a vipType, any seconds left in the record are ignored and the player counts as no
    // member.
    const seconds = vipType ? leftSeconds : 0;
    this.gradeToggle.uiToggle?.setCheckedQuietly(Boolean(vipType));
    this.showTimeLeft(seconds);
    // The clock is needed only for the last day, when the text counts seconds. Stopping it
    // otherwise keeps an earlier countdown from overwriting the new text.
    if (seconds > 0 && seconds < SECONDS_PER_DAY) this.memberClock.start(seconds);
    else this.memberClock.stop();
  }

  private showTimeLeft(seconds: number): void {
    // Days are rounded up: 90,000 seconds are a little over one day and show as 2. Exactly 86,400
    // show as 1, and anything less as a running time.
    if (seconds >= SECONDS_PER_DAY) this.memberTxt.string = say('vip_days_left', Math.ceil(seconds / SECONDS_PER_DAY));
    else if (seconds > 0) this.memberTxt.string = say('vip_time_left', TimeUtil.FormatTimeToHHMMSS(seconds));
    else this.memberTxt.string = say('vip_you_are_not_vip');
  }

  private showDailyRewards(days: number): void {
    this.dailyBtn.interactable = days > 0;
    // The number appears from two days on, so 3 adds (3) and 1 adds nothing.
    this.dailyTxt.string = say('vip_daily_rewards') + (days > 1 ? `(${days})` : '');
  }

  private async claimDailyRewards(): Promise<void> {
    // A claim that fails changes nothing, so the button stays ready for another try.
    if (!(await succeeds(claim(ask(Routing.apis.ReceiveVIPRewards, {}), this)))) return;
    // The record is what the screen opens with.
    Object.assign(Apps.httpProxy.vip ?? {}, { availableDays: 0 });
    // The screen may have been closed during the request. The kept record and the red dot are
    // updated all the same, as both outlive it.
    if (this.isValid) this.showDailyRewards(0);
    Apps.redProxy.redPointAck(PromptRed.Ins.RedPoint.vipRedPoint);
  }

  private buy(): void {
    NativeUtils.General.analytics({ vip_activity: 'vip_buy' }, 'vip_buy');
    // Set before the purchase starts, so that the order names this screen and not the one that
    // last sold something.
    ModelLocator.curProductView = ProductView.VIPBuyView;
    Apps.paymentProxy.buy(this.offer.product ?? '');
  }
}
