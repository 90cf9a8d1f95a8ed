/*
 * Shows one item of a list at a time and carries out what the player chooses to do with it.
 * `index` picks the row, and `draw` hands that row to the picture, the main button and the
 * purchase. Server answers, pushed counts, gifts and changes of the worn item alter the rows in
 * place and may come in any order; two sets record what is under way, so that late news is neither
 * counted twice nor drawn over an unlock. A wait can outlast the dialog or the shown item, hence
 * the checks before drawing.
 */
import { clock } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import type { PropChangeNotifyResp } from '@/model/wire/ludo';
import type { FragmentGift, WornChange } from '../../payloads';
import { asCount, type CollectEntry, fragmentsHeld, isOwned, isReadyToUnlock, itemRow, tableWords } from '../entries';
import { showItemIn } from '../icon/PropsViewReflex';
import { collectPicture, fragmentBadge, lookOf } from '../looks';
import { type CollectDialogParams, RelatedCollectPropDialog } from './CollectPropDialog.layout';
import { CollectPropDialogMediator } from './CollectPropDialogMediator';
import { earnFragment } from './earnFragment';
import { FragmentPurchase } from './FragmentPurchase';
import { Lockable, MainButton } from './MainButton';

/**
 * Chooses which of the two button groups is visible. The mode is not stored anywhere else than in
 * the groups' `active` flags.
 */
export enum CollectDialogMode {
  Normal,
  Buy,
}

const HINT_DATE_KEY = 'BuyFragDate';
/**
 * The picture's `y`, which depends on whether the line of spare fragments is shown with it.
 */
const ICON_Y = { alone: 40, overFragments: 55 };

/** True once on each day. */
function takeDailyHint(): boolean {
  const today = clock.date().toLocaleDateString();
  const last = veltro.storage.get(HINT_DATE_KEY);
  // Must follow the read above, or the stored day would equal today at every call and the hint
  // would not appear.
  veltro.storage.set(HINT_DATE_KEY, today);
  return last !== today;
}

/** One item, large, with what can be done about it: wear it, unlock it, get its fragments or give one away. */
export class CollectPropDialog extends RelatedCollectPropDialog {
  /**
   * Kept within the list by `turnTo`, which wraps at both ends.
   */
  private index = 0;
  /** The item whose picture is shown. */
  private propId = 0;
  private readonly main = new MainButton(this);
  private readonly purchase = new FragmentPurchase(this);
  /** The rows whose unlocking the server has yet to answer. */
  private readonly unlocking = new Set<CollectEntry>();
  /** The gifts on their way that no pushed count has taken off yet. */
  private readonly uncountedGifts = new Set<FragmentGift>();

  private get entry(): CollectEntry | undefined {
    // Undefined for an empty list: `turnTo` then computes a remainder by 0, which is NaN and finds
    // no row.
    return this.params.list[this.index];
  }

  override initUI({ index }: CollectDialogParams): void {
    this.register(CollectPropDialogMediator);
    this.turnTo(index);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      leftBtn: () => this.turnTo(this.index - 1),
      rightBtn: () => this.turnTo(this.index + 1),
      mainBtn: this.__verifyClickHandler,
      giftBtn: this.openGifts,
      // The count and the cost were already set by the last `draw`, so only the groups change
      // here.
      buyBtn: () => this.setMode(CollectDialogMode.Buy),
      cancelBtn: () => this.setMode(CollectDialogMode.Normal),
      minusBtn: () => this.purchase.step(-1),
      plusBtn: () => this.purchase.step(1),
      confirmBtn: () => this.purchase.confirm(),
    });
  }

  override lateUpdate(): void {
    this.purchase.refreshButtons();
  }

  /**
   * The rows keep their order. An unlock or a purchase that nobody answered shows here, and is not offered again. At first
   * the list is the page's own.
   */
  override async reload(isFirst = false): Promise<void> {
    if (isFirst) return;
    const record = await Apps.collectsProxy.honorList(this.params.type, true).catch(() => undefined);
    // A failed reading leaves the rows as they are, and the dialog may have closed during the
    // wait.
    if (!record || !this.isValid) return;
    // The counts just read replace the rows' own, so a gift that succeeds later must not be taken
    // off them again.
    this.uncountedGifts.clear();
    for (const { config } of this.params.list) {
      config.unlock = isOwned(record, config.propId);
      config.debris = fragmentsHeld(record, config.propId);
    }
    // Drawing now would cut the celebration short; `unlock` draws when it is over.
    if (this.main.lockable !== Lockable.JustUnlocked) this.draw();
  }

  notifySendGiftStart(gift: FragmentGift): void {
    // Held by identity: the success must bring the same object for `delete` to find it.
    this.uncountedGifts.add(gift);
  }

  notifySendGiftSuc(gift: FragmentGift): void {
    const entry = this.params.list.find(({ config }) => config.propId === gift.propId);
    // With 3 held this leaves 2. If a pushed count came first, the gift is no longer in the set
    // and nothing is subtracted.
    if (entry && this.uncountedGifts.delete(gift)) this.setHeld(entry, entry.config.debris - 1);
  }

  notifyPropChange({ propId, propNum }: PropChangeNotifyResp): void {
    // The notice names the fragment, not the item, so it is matched against the `subId` of each
    // row's item.
    const entry = propId && this.params.list.find(({ config }) => itemRow(config.propId).subId === Number(propId));
    if (!entry) return;
    for (const gift of this.uncountedGifts) if (gift.propId === entry.config.propId) this.uncountedGifts.delete(gift);
    this.setHeld(entry, propNum);
  }

  notifyWornChange({ propClass, propId }: WornChange): void {
    if (propClass !== this.params.type) return;
    for (const entry of this.params.list) entry.selected = entry.config.propId === propId;
    this.draw();
  }

  private turnTo(index: number): void {
    const { length } = this.params.list;
    // The length is added because a remainder keeps its sign: with 5 rows, going left from 0 gives
    // (-1 + 5) % 5 = 4.
    this.index = (index + length) % length;
    // Comes before `draw`: with the purchase closed, `offer` starts again at all the missing
    // fragments, and the hint that `draw` may show is not hidden again.
    this.setMode(CollectDialogMode.Normal);
    this.draw();
  }

  private setHeld(entry: CollectEntry, count: number | undefined): void {
    entry.config.debris = asCount(count);
    // The count that an unlock leaves must neither show the item short again nor cut its celebration short.
    const isBeingUnlocked = this.unlocking.has(entry) || this.main.lockable === Lockable.JustUnlocked;
    // A row that is not shown just keeps its new count until it is drawn.
    if (entry === this.entry && !isBeingUnlocked) this.turnTo(this.index);
  }

  private setMode(showMode: CollectDialogMode): void {
    this.normalGroup.active = showMode === CollectDialogMode.Normal;
    this.buyGroup.active = showMode === CollectDialogMode.Buy;
    this.bubble.active = false;
  }

  private draw(): void {
    const { entry } = this;
    if (!entry) return;
    this.showItem(entry);
    this.showSurplus(entry);
    this.main.show(entry);
    const canBuy = this.purchase.offer(entry);
    this.buyBtn.node.active = canBuy;
    if (!canBuy) this.setMode(CollectDialogMode.Normal);
    // The day's hint is used up only when it can be shown: `takeDailyHint` does not run if nothing
    // can be bought or the bubble is already there.
    this.bubble.active ||= canBuy && takeDailyHint();
  }

  private showItem(entry: CollectEntry): void {
    const { id, propName, getWay, quality, subId } = itemRow(entry.config.propId);
    const look = lookOf(quality);
    // Repeated draws of the same item leave its picture running instead of starting it again.
    if (id !== this.propId) showItemIn(this.iconMc, id);
    this.propId = id;
    this.qualitySpr.picture = collectPicture(`card-${look.grade}`);
    Object.assign(this.titleTxt, { string: tableWords(propName), outlineColor: look.title });
    Object.assign(this.wayTxt, { string: tableWords(getWay), outlineColor: look.text });
    this.wayTxt.node.active = !isReadyToUnlock(entry);
    this.heldTxt.outlineColor = look.text;
    const badge = fragmentBadge(itemRow(subId ?? 0).quality);
    for (const sprite of [this.heldBadgeSpr, this.neededBadgeSpr, this.buyBadgeSpr]) sprite.picture = badge;
  }

  private showSurplus({ config: { unlock, debris } }: CollectEntry): void {
    // Fragments count as spare only once the item is owned; before that they go towards the
    // unlock.
    const hasSurplus = unlock && debris > 0;
    this.fragmentLine.active = hasSurplus;
    this.giftBtn.node.active = hasSurplus;
    this.iconMc.y = hasSurplus ? ICON_Y.overFragments : ICON_Y.alone;
    this.heldTxt.string = `X${debris}`;
  }

  private async __verifyClickHandler(): Promise<void> {
    const { entry, main } = this;
    if (!entry) return;
    // The rows follow by `notifyWornChange`.
    if (main.lockable === Lockable.Wear) this.params.okFunc(entry.config.propId);
    else if (main.lockable === Lockable.Unlock) await this.unlock(entry);
    else if (main.allowAdExchange) await earnFragment(entry.config.propId);
  }

  private async unlock(entry: CollectEntry): Promise<void> {
    const { config } = entry;
    // Marked before the wait, so that a count pushed ahead of the reply is stored but not drawn.
    this.unlocking.add(entry);
    const record = await Apps.collectsProxy.HonorSynthesis(config.propId).catch(() => undefined);
    this.unlocking.delete(entry);
    if (record) {
      Object.assign(config, { unlock: true, debris: fragmentsHeld(record, config.propId) });
      // Called even if the dialog has closed, since the page needs the result too.
      this.params.unlockFunc(record);
    }
    const isShown = () => this.isValid && entry === this.entry;
    if (record && isShown()) await this.main.celebrate();
    // Checked again, as the player may have paged on during the celebration. After a refusal this
    // also draws any count held back meanwhile.
    if (isShown()) this.draw();
  }

  private openGifts(): void {
    const config = this.entry?.config;
    if (config) veltro.gui.open(UIID.SendGift, { propId: config.propId, remainFragNum: config.debris });
  }
}
