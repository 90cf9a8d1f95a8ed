/*
 * Shows a host's wish and lets the other players send her the gift. `show` waits for the
 * catalogue, `take` picks the view and `draw` fills it. A tap goes through `give`: success sends
 * off the flight of the gift, a lack of money opens the shop, and neither touches the progress.
 */
import { Label, ProgressBar, setSubject } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingType, GoodsType, Money } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import type { GiftConfigItem } from '@/net/api/friends';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { kitPicture } from '@/ui/kit';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { give } from '../../friends/gifts/giving';
import { RelatedHostTask } from './WishBar.layout';
import { marksOf, progressOf, type Wish } from './wish';

const FROM_THE_WISH = 1;
const EVENTS: Record<number, string | undefined> = {
  [GameMatchingType.Crush]: 'crush_game_sent_gift',
  [GameMatchingType.Privacy]: 'privacy_gift_sent',
};

/**
 * Game types without an entry in EVENTS report nothing. The ending is appended to the name, as in
 * 'crush_game_sent_gift_recharge_open'.
 */
function report(ending = ''): void {
  const event = EVENTS[ModelLocator.gameType];
  if (event) FirebaseAnalysis.analytics(event + ending);
}

function offerTopUp(): void {
  veltro.gui.open(UIID.ShopQuick, GoodsType.Diamond);
  report('_recharge_open');
}

/**
 * Both ids are compared as strings, since callers pass numbers as well. A player without a seat
 * gives 0.
 */
const serverSeatOf = (userId: string | number) =>
  ModelLocator.seatInfoList.find((seat) => String(seat?.userId) === String(userId))?.sitNo ?? 0;

/** A host's wish and how far it has come. Everyone but she has a button that sends her the gift. */
export class WishBar extends RelatedHostTask {
  /** The wish on show, and the newest, which may still wait for the catalogue. */
  private wish?: Wish;
  private latest?: Wish;
  /** Absent when the catalogue does not have it. */
  private gift?: GiftConfigItem;

  override initEvent(on: boolean): void {
    this.wireTaps(on, { giftBtn: this.onClickGiftBtn });
  }

  /** Without the gift catalogue the bar stays as it is. */
  async show(wish: Wish | undefined): Promise<void> {
    // Calls can overlap. If B comes while A still waits for the catalogue, A's call resumes with
    // `latest` and so takes B, and an old wish cannot replace a newer one.
    this.latest = wish;
    const catalogue = await Apps.httpProxy.giftList().catch(() => null);
    // A failed catalogue still lets an absent wish through, so the bar can be hidden without one.
    // The node may have been destroyed during the wait.
    if (this.isValid && (catalogue !== null || !this.latest)) this.take(this.latest, catalogue ?? []);
  }

  /** The bar itself moves only when the server tells. */
  async onClickGiftBtn(): Promise<void> {
    // Kept in a local, because a notice may replace `this.wish` while `give` is awaited; the
    // flight must show the gift that was sent.
    const { wish } = this;
    if (!wish) return;
    report();
    const { roomId, battleId } = ModelLocator;
    // A gift the catalogue lacks is still handed on by its id, with a worth of 0.
    const gift = this.gift ?? { id: wish.giftId, giftWorth: 0, worthType: 0 };
    const order = { roomId, battleId, giftSource: FROM_THE_WISH };
    const isSent = await give({ gift, receiverId: wish.anchorId, order, onShort: offerTopUp });
    if (isSent && this.isValid) this.playGiftAnim(wish);
  }

  playGiftAnim({ anchorId, giftId }: Wish): void {
    const flight = { fromSeat: serverSeatOf(ModelLocator.user.userId), targetSeat: serverSeatOf(anchorId), id: giftId };
    Apps.facade.sendNotification(Notices.Player.APP_PLAYER_PLAY_GIFT, flight);
  }

  private take(wish: Wish | undefined, catalogue: readonly GiftConfigItem[]): void {
    this.wish = wish;
    // Without a wish this compares with undefined, matches nothing and clears the gift of the wish
    // before.
    this.gift = catalogue.find(({ id }) => String(id) === wish?.giftId);
    const isHers = wish?.anchorId === Number(ModelLocator.user.userId);
    // Without a wish `isHers` is false, so both views go off.
    this.hostView.active = isHers;
    this.playerView.active = wish !== undefined && !isHers;
    if (wish) this.draw(wish);
  }

  private draw(wish: Wish): void {
    this.bCountTxt.string = String(this.gift?.giftWorth ?? '');
    this.currencySpr.picture = kitPicture(this.gift?.worthType === Money.Diamond ? 'diamond' : 'coin');
    setSubject(this.giftBtn.node, wish.giftId);
    // The labels are paired with the marks by index, so the children must stand in the order of
    // MARKS. A target of 7 writes 1, 3, 4, 6, 7.
    const marks = marksOf(wish);
    for (const { children } of [this.marks1, this.marks2])
      for (const [index, mark] of children.entries()) mark.getOrAddComponent(Label).string = String(marks[index]);
    for (const bar of [this.progressBar1, this.progressBar2])
      bar.getOrAddComponent(ProgressBar).progress = progressOf(wish);
    // One load serves all three sprites, and nothing waits for it.
    const icon = ResCtrl.Ins.getGiftIconAsync(wish.giftId);
    for (const sprite of [this.giftIcon1Spr, this.giftIcon2Spr, this.bIcon1Spr]) void showWhenLoaded(sprite, icon);
  }
}
