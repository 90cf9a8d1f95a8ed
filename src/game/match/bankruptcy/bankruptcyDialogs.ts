/*
 * Runs the dialogs around a bankruptcy. The charge dialog fills three slots with gold, then starts
 * its countdown, with special packs shown above as an extra. Giving up goes through the question,
 * whereas the end of the countdown skips it; both end in refuseTopUp, which tells the server and
 * closes the player's dialogs. The wait dialog only watches and sends nothing.
 */
import { tween } from '@/engine';
import { veltro } from '@/framework/veltro';
import { ProductView } from '@/model/EnumLocator';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import type { PackGroup, SpecialPack } from '@/net/api/shop';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { ShopItemGoodsReflex } from '@/shop/goods/ShopItemGoodsReflex';
import { ShopGiftGradeMediator } from '@/shop/packs/ShopGiftGradeMediator';
import { Countdown } from '@/ui/view/Countdown';
import { popIn } from '@/ui/view/popUpMotion';
import { secondsText } from '../quit/captions';
import {
  type ChargeParams,
  RelatedLudoBankruptChargeDialog,
  RelatedLudoBankruptDialog,
  RelatedLudoBankruptWaitDialog,
  type WaitParams,
} from './bankruptcy.layout';
import { refuseTopUp, TOP_UP_SECONDS } from './topUp';

const CENTRING_SECONDS = 0.2;

const productView = ProductView.LudoBankruptChargeDialog;

/** Offers a bankrupt player gold for 30 seconds. The seats close it when the server reports a top-up. */
export class LudoBankruptChargeDialog extends RelatedLudoBankruptChargeDialog {
  protected override readonly place = 'embedded';

  override initUI({ configId }: ChargeParams): Promise<void> {
    this.register(ShopGiftGradeMediator);
    this.acknowledgeRedDot();
    return this.offerGold(entranceOf(configId).recommendedItems);
  }

  override initEvent(on: boolean): void {
    super.initEvent(on);
    this.wireTaps(on, { giveupBtn: this.onGiveup });
  }

  override uiAniOpen(): void {
    popIn(this);
  }

  /** The back key asks too: without this dialog the player could neither pay nor give up. */
  override normalDo(): void {
    this.onGiveup();
  }

  /**
   * Zero empties the caption and gives up on the player's behalf, without asking. It works just as
   * well while the question is open, since refuseTopUp closes that too.
   */
  countdown(left: number): void {
    this.bankruptCDTxt.string = left > 0 ? secondsText(left) : '';
    if (left <= 0) this.giveUp();
  }

  giveUp(): void {
    refuseTopUp();
  }

  onGiveup(): void {
    FirebaseAnalysis.analytics('goldrush_Bankrupt_giveup');
    veltro.gui.open(UIID.LudoBankruptDialog);
  }

  /**
   * Nothing left on sale means that the last pack was bought, so the dialog goes without a
   * refusal. It is removed directly for that reason, not through giveUp.
   */
  shopGiftGradeBuySuc(onSale: PackGroup | undefined): void {
    this.keepPacks(onSale);
    if (this.packMap.size === 0) veltro.gui.remove(UIID.LudoBankruptChargeDialog);
  }

  private async offerGold(goods: readonly number[] = []): Promise<void> {
    const slots = [this.shopItem1, this.shopItem2, this.shopItem3];
    // Any count other than three, also none at all, leaves the slots empty and the clock hidden.
    // No countdown starts then, so the player is not given up after 30 s.
    if (goods.length !== slots.length)
      return console.error(`Entrance ${this.params.configId} must recommend three goods`);
    await Promise.all(goods.map((good, index) => slots[index]?.addReflex(ShopItemGoodsReflex, { good, productView })));
    // The dialog may have been closed while the goods were loading, and a countdown must not start
    // on it then.
    if (!this.isValid) return;
    this.clock.active = true;
    // Starts only after the goods are in place, so loading does not eat into the 30 s. Time spent
    // away, as in a store, is not counted either.
    new Countdown(this, { tick: this.countdown, runs: 'awake' }).start(TOP_UP_SECONDS);
  }

  /** The packs are an extra. Without them, for whatever reason, the gold and the way out stay. */
  protected override followSale(packs: SpecialPack[], isFirst: boolean): void {
    // Only the first answer decides whether there is a pager at all; later ones go to the
    // inherited handling.
    if (!isFirst) super.followSale(packs, isFirst);
    else if (packs.length > 0) this.showPacks(packs, { productView, showCloseButton: false });
    else {
      this.pageView.active = false;
      // Without the pager above it, the panel glides from its place in the lower half to the
      // middle.
      tween(this.panel).to(CENTRING_SECONDS, { y: 0 }, { easing: 'quadOut' }).start();
    }
  }
}

/** Asks a bankrupt player whether to give up for good. */
export class LudoBankruptDialog extends RelatedLudoBankruptDialog {
  override initEvent(on: boolean): void {
    this.wireTaps(on, { btnExit: refuseTopUp, btnLookAt: this.uiAniClose });
  }
}

/** What the others see while a bankrupt player decides. */
export class LudoBankruptWaitDialog extends RelatedLudoBankruptWaitDialog {
  override initUI({ playerView }: WaitParams): void {
    const close = () => veltro.gui.remove(UIID.LudoBankruptWaitDialog);
    const tick = (left: number) => {
      this.waitSecTxt.string = secondsText(left);
      if (left < TOP_UP_SECONDS && playerView.isSelfBankrupt()) close();
    };
    // Runs on in the background, unlike the charge dialog's countdown.
    new Countdown(this, { tick, end: close, runs: 'always' }).start(TOP_UP_SECONDS);
  }
}
