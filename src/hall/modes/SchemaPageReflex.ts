/*
 * Runs one entrance card: it fills in the terms and pictures, counts the player's tickets, and
 * checks connection, level, ticket and balance before it asks for a search. The search itself is
 * not made here; the card sends its entrance id as a notice and goes into its waiting state. Cards
 * are reused for other entrances, so whatever arrives late is compared with the params it was
 * asked for and dropped if they have changed. The table row must be loaded before anything that
 * reads prices or limits.
 */
import { Animation, type Node, Skeleton, setSubject } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingMode, GameMatchingType, GoodsType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { Exceptionals } from '@/model/tables/Exceptionals';
import { seatPriceOf } from '@/model/tables/seatPrice';
import { TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import { AdClass } from '@/net/api/rewards';
import { succeeds } from '@/net/http/ask';
import { netChannel } from '@/net/netChannel';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { NativeUtils } from '@/platform/NativeUtils';
import { admission, bandOf, bandText } from '@/ui/match/entrances';
import { whileHere } from '@/ui/match/whileHere';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { playRewardedAd } from '@/ui/rewards/playRewardedAd';
import { cardPictures, lookOf } from './cardLook';
import { heroSpine, scenePicture } from './modeArt';
import { poolLimitOf } from './pool';
import { type EntranceCardParams, RelatedSchemaPage } from './SchemaPage.layout';

const { General } = NativeUtils;

const TEXTS = {
  tooPoor: 'translate_311',
  tooRich: 'translate_310',
  locked: 'translate_330',
};
/**
 * Indexed by the card's place in the list and used only in the analytics event: index 1 gives
 * magic_2500_match.
 */
const MAGIC_FEES = ['500', '2500', '10k', '50k', '100k'];
const HEAP_SCALE = 0.65;

/** One stake of mode selection: what it costs and pays, and the checks before its search. */
export class SchemaPageReflex extends RelatedSchemaPage {
  /**
   * One object for the card's whole life, loaded anew by initUI for each entrance.
   */
  private readonly tqs = new TableQueriesShowings();
  /** The count of tickets has been asked for and is no longer awaited. */
  private initCoupon = false;
  /**
   * Stays 0 until a count succeeds, so an unknown number of tickets is treated as none.
   */
  private couponNum = 0;
  /**
   * The latest count of tickets, which press waits for. It starts out resolved, so that a press
   * before any count does not hang.
   */
  private counting = Promise.resolve();
  /**
   * True while a search is awaited; watchAd reads it before it gives the buttons back.
   */
  private waiting = false;

  private get isGoldRush(): boolean {
    return this.params.type === GameMatchingType.GoldRush;
  }

  private get needCoupon(): boolean {
    return seatPriceOf(this.tqs).ticket !== undefined;
  }

  override initUI(params: EntranceCardParams): void {
    setSubject(this.node, params.pid);
    // Has to precede showTerms, showChest and the ticket count, which all read this row.
    this.tqs.init(params.pid);
    this.face.name = `entrance-${params.pid}`;
    this.initCoupon = false;
    this.couponNum = 0;
    this.showTerms();
    this.__performanceBtn(true);
    void this.showChest(params);
    void this.showArt(params);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      playBtn: this.__playClickHandler,
      play2Btn: this.__playClickHandler,
      infoBtn: this.onClickInfoBtn,
      infoQipao: this.onClickInfoQipao,
    });
  }

  /**
   * Keeps the promise as well as returning it, so that press can wait for the same count.
   */
  override reload(): Promise<void> {
    this.counting = this.countCoupons(this.params);
    return this.counting;
  }

  /** Makes this the card of another entrance. */
  refill(params: EntranceCardParams): void {
    // The new object is what makes answers for the earlier entrance stale, so it is set before
    // anything new is asked for.
    this.params = params;
    // A card not yet created has no nodes to fill; it just keeps the params.
    if (!this.created) return;
    this.initUI(params);
    void this.reload();
  }

  hop(): void {
    void this.face.getComponent(Animation)?.play('animation');
  }

  /**
   * Stopping in mid-hop would leave the face raised and tilted, so both are set back to 0.
   */
  stopAnimation(): void {
    this.face.getComponent(Animation)?.stop();
    this.face.y = 0;
    this.face.angle = 0;
  }

  /** True for the idle state, false for the wait on a search. */
  __performanceBtn(idle: boolean): void {
    this.waiting = !idle;
    this.waitingMc.active = !idle;
    this.matchingMc.active = !idle;
    // The pool belongs to Gold Rush alone and makes room for the searching line during a wait.
    this.poolMc.active = idle && this.isGoldRush;
    this.enablePlay(idle);
  }

  /** For the screen's opener. It waits for the tickets, and leaves an advertisement to the player's own tap. */
  async press(): Promise<void> {
    const { params } = this;
    // Taken before the wait, so that it speaks of the moment the press was asked for.
    const isHere = whileHere();
    await this.counting;
    // A table that needs a ticket counts as paid with at least one. Otherwise nothing happens,
    // since going on would start an advertisement.
    const isPaid = !this.needCoupon || this.couponNum > 0;
    if (isPaid && isHere() && this.stillShows(params)) this.__playClickHandler();
  }

  __playClickHandler(): void {
    const { index, mode } = this.params;
    const { entranceFee = 0, bets = 0 } = this.tqs;
    // Reported before the connection check, so taps made while offline are included.
    if (this.isGoldRush) FirebaseAnalysis.analytics(`goldrush_${bets}_match`);
    else General.analytics({ mode_2_players: `match_${entranceFee}` }, `mode_2_match_${entranceFee}`);
    if (!netChannel.checkGameConnected()) return;
    if (mode === GameMatchingMode.MAGIC) FirebaseAnalysis.analytics(`magic_${MAGIC_FEES[index]}_match`);

    if (this.isGoldRush) this.playGoldRush();
    else this.checkMatching();
  }

  /**
   * The order matters: level first, then a ticket, then the advertisement. Until the count is over
   * a tap does nothing, or a player who owns a ticket might be shown an advertisement. The balance
   * is checked before the advertisement too, so that nobody watches one for a table that would
   * refuse them.
   */
  private playGoldRush(): void {
    if (ModelLocator.user.level < ModelLocator.defaultInitCfg.goldRushUnlockLevel) veltro.gui.toast(TEXTS.locked, true);
    else if (!this.needCoupon || this.couponNum > 0) this.checkMatching();
    else if (this.initCoupon && this.check61000Matching()) void this.watchAd();
  }

  private checkMatching(): void {
    if (this.check61000Matching()) this.askForMatch();
  }

  /** Whether the table admits the balance. If not, says why and shows the way on. */
  private check61000Matching(): boolean {
    const verdict = admission(this.tqs);
    if (verdict === 'too-poor') {
      veltro.gui.toast(TEXTS.tooPoor, true);
      veltro.gui.open(UIID.ShopQuick, GoodsType.Gold);
    } else if (verdict === 'too-rich') {
      veltro.gui.toast(TEXTS.tooRich, true);
      Apps.facade.sendNotification(Notices.Schema.AUTO_JUMP);
    }
    return verdict === 'admitted';
  }

  private askForMatch(): void {
    // The buttons are switched off before the notice is sent, so a second tap cannot ask again.
    this.__performanceBtn(false);
    Apps.facade.sendNotification(Notices.Schema.APP_SCHEMA_MATCHING, this.params.pid);
  }

  private async watchAd(): Promise<void> {
    const { params } = this;
    this.enablePlay(false);
    await playRewardedAd(Exceptionals.AD_ID_GOLDRUSH_MATCHING, { claim: () => this.claimEntry(params) });
    // The claim may already have started a search, and the buttons must then stay off.
    if (this.isValid && !this.waiting) this.enablePlay(true);
  }

  private async claimEntry(params: EntranceCardParams): Promise<void> {
    const granted = await succeeds(Apps.httpProxy.taskAdNotify(AdClass.GoldRushEntry));
    if (!granted) return;
    FirebaseAnalysis.analytics('ad_goldrush_ad_play');
    // The balance is checked a second time, as it may have changed during the advertisement. A
    // card that has meanwhile become another entrance starts nothing.
    if (this.stillShows(params)) this.checkMatching();
  }

  /**
   * The picture area starts a game just as the button does, so the two are switched together.
   */
  private enablePlay(enabled: boolean): void {
    this.playBtn.interactable = enabled;
    this.play2Btn.interactable = enabled;
  }

  private onClickInfoBtn(): void {
    this.infoQipao.active = !this.infoQipao.active;
  }

  private onClickInfoQipao(): void {
    this.infoQipao.active = false;
  }

  private showTerms(): void {
    const { indent, stringFormat } = Utils.Tool;
    const { entranceFee = 0, bets = 0, winAwardList = [], expAward = [], limitFee, rankPoint } = this.tqs;
    // Every entrance begins with its price; for one that takes tickets, countCoupons changes this
    // when the count is known.
    this.showPayment(this.priceMc);
    this.priceTxt.string = indent(entranceFee);
    // Gold Rush shows the base score here, the other modes the first win award, or 0 if the row
    // has none.
    this.winTxt.string = indent(this.isGoldRush ? bets : (winAwardList[0] ?? 0));
    if (this.isGoldRush) this.expTxt.string = bandText(bandOf(limitFee));
    else this.expTxt.string = limitFee ? bandText(bandOf(limitFee)) : indent(expAward[0] ?? 0);
    // The line tells who may play, in gold, or else what experience a win brings.
    this.iconGold.active = this.isGoldRush || Boolean(limitFee);
    this.iconStar.active = !this.iconGold.active;
    this.stakeCaption.active = this.isGoldRush;
    this.poolTxt.string = stringFormat(LanguageData.getLangByID('modes_pool'), indent(poolLimitOf(this.tqs)));
    this.rankPointNode.active = (rankPoint ?? 0) > 0;
    this.rankPointTxt.string = String(rankPoint ?? '');
  }

  /** The play button shows one way of paying. */
  private showPayment(shown: Node): void {
    for (const way of [this.priceMc, this.adMc, this.freeTxt.node, this.playTxt.node]) way.active = way === shown;
  }

  private async showChest(params: EntranceCardParams): Promise<void> {
    const { chestDrop, chestRate } = this.tqs;
    this.infoQipao.active = false;
    // Gold Rush, a missing chest and a rate of 0 all hide the chest, and no icon is fetched.
    if (this.isGoldRush || !chestDrop || !chestRate) {
      this.chestNode.active = false;
      return;
    }
    this.chestTxt.string = '1';
    this.chestRateTxt.string = `${chestRate}%`;
    const icon = await ResCtrl.Ins.getCommonSpriteAsync(`props/icon-prop-chest-${chestDrop}`);
    if (!this.stillShows(params)) return;
    this.chestIconSpr.spriteFrame = icon;
    this.chestNode.active = true;
  }

  /**
   * Waits for all the pictures and sets them in one go, so the card does not show a mixture of two
   * modes. Tiers count from 1, so the card at index 0 uses tier 1 for its scene and for the hero's
   * skin.
   */
  private async showArt(params: EntranceCardParams): Promise<void> {
    const tier = params.index + 1;
    const { look, name } = lookOf(params.mode);
    const pictures = cardPictures(params.mode, tier);
    // The prize lies in another atlas, and the card must not stand bare while that is fetched.
    void this.showPrizeIcon(params, tier);
    const frames = await Promise.all(pictures.map(([, picture]) => ResCtrl.Ins.getSpriteSchemaAsync(picture)));
    if (!this.stillShows(params)) return;
    // Promise.all keeps the order of its input, so frame and sprite share an index.
    for (const [index, [sprite]] of pictures.entries()) this[sprite].spriteFrame = frames[index];
    this.modeTxt.string = LanguageData.getLangByID(name);
    this.sceneSpr.picture = scenePicture(look, tier);
    Object.assign(this.hero.getOrAddComponent(Skeleton), {
      source: heroSpine(look),
      skin: `${tier}`,
      animation: 'idle',
    });
  }

  private async showPrizeIcon(params: EntranceCardParams, tier: number): Promise<void> {
    // The number runs one ahead of the tier: the first card, tier 1, takes new-gold-2.
    const name = this.isGoldRush ? 'icon-goldrush-board' : `new-gold-${tier + 1}`;
    const prize = await ResCtrl.Ins.getCommonSpriteAsync(`icon/${name}`);
    if (!this.stillShows(params)) return;
    this.goldIconSpr.spriteFrame = prize;
    this.goldIconSpr.node.scale = this.isGoldRush ? 1 : HEAP_SCALE;
  }

  private async countCoupons(params: EntranceCardParams): Promise<void> {
    const { ticket } = seatPriceOf(this.tqs);
    // A table without a ticket keeps its price, and initCoupon stays false.
    if (!ticket) return;
    const owned = await Apps.collectsProxy.getProp(ticket, ModelLocator.userId).then(
      (prop) => Number(prop?.propNum ?? 0),
      () => undefined,
    );
    if (!this.stillShows(params)) return;
    // Set after a failed read as well, because the waiting is over either way. The count then
    // remains 0.
    this.initCoupon = true;
    if (owned === undefined) return;
    this.couponNum = owned;
    this.showPayment(owned > 0 ? this.freeTxt.node : this.adMc);
  }

  /** An answer may arrive after the card has gone, or has become that of another entrance. */
  private stillShows(params: EntranceCardParams): boolean {
    // Compares the object and not the pid, so even a refill with the same entrance makes older
    // answers stale.
    return this.isValid && this.params === params;
  }
}
