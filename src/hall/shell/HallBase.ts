/*
 * Runs the part of the hall that needs no particular menu: the opening, the switch between pages,
 * the back button, and the reactions to notices that HallViewMediator passes on. A subclass calls
 * prepare first and arrive once the first page is chosen. To change the page it calls turnTo,
 * which records the choice, and then showPage, which builds the page into contMc. Builds take time
 * and may overlap, so the counter in the shared hallPage tells a finished build whether it is
 * still wanted. While a page is being built, infoPage is null.
 */
import { clock, director, Layers, type Node } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { HallPageType, PlayerPosition } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import type { HallPageChange } from '@/model/Notices';
import type { ChatMsg } from '@/model/records/chatRecords';
import { PromptRed } from '@/model/redDots/PromptRed';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { TABizUtils } from '@/platform/analytics/TABizUtils';
import { TALaunchToLoginToHallPath } from '@/platform/analytics/TADefine';
import { NativeUtils } from '@/platform/NativeUtils';
import { buildPage, type HallPage, type HallParams, holdsChests, PAGE_POSITIONS } from '@/ui/hall/hallPages';
import { startHallMusic } from '@/ui/hall/music';
import { hallPage } from '@/ui/hall/rest';
import { Arrival, isMutelyFilling } from '@/ui/layers/Arrival';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { BaseReflection } from '@/ui/view/BaseReflection';
import { recommendPlay } from '../recommend/playRecommendation';
import { ChatBubble } from './ChatBubble';
import { HallViewMediator } from './HallViewMediator';

const CONNECTION_PATIENCE_SECONDS = 3;
const PAGES_WITH_BUBBLE = [HallPageType.Home, HallPageType.Collect, HallPageType.Rank];

/** What the hall does whatever its menu looks like. */
export abstract class HallBase extends BaseReflection<HallParams | undefined> {
  declare readonly contMc: Node;
  declare readonly hallChatMini: Node;

  /**
   * Prepare fills this with a shallow copy, so a later write to a field such as pageSub does not
   * change the caller's object.
   */
  cfg: HallParams = {};
  curPageEnum: HallPage = HallPageType.Home;
  /** The page that the page area holds. */
  infoPage: BaseReflection | null = null;
  /**
   * Null until the first answer arrives; guidePlayRecommend then asks for it instead of
   * recommending.
   */
  realTimeInfo: { playNum: number } | null = null;
  /** Each opening of the hall recommends other games once at most. */
  hasGuidePlayRecommend = false;

  abstract __pageChange(change: HallPageChange): void;
  abstract updateHalltg(): void;

  override initEvent(on: boolean): void {
    this.wire(on, director, 'show', () => NativeUtils.General.requestRoom());
    this.wire(on, this.node, 'capture:touch-start', () => {
      hallPage.touchedAt = clock.uptime();
      PopupSystem.Ins.makeWay();
    });
  }

  /**
   * Only a press meant for the hall counts. On the home page it offers the exit. A page that holds
   * chests uses up the press to remove them and stays open; from other pages the press leads home.
   */
  override handleBackEvent(id: UIID): void {
    if (id !== UIID.Hall) return;
    if (this.curPageEnum === HallPageType.Home) veltro.gui.open(UIID.ExitGame);
    else if (holdsChests(this.infoPage)) this.infoPage.destroyRankMatchChest();
    else this.goHome();
  }

  /**
   * The validity check is passed as a function because the hall may be closed while the request is
   * still running.
   */
  __reLogin(force = false): Promise<void> {
    return Apps.seatKeeper.resume(force, () => this.isValid);
  }

  notifyUpdateRedPoint(): void {
    if (this.curPageEnum === HallPageType.Friend) PromptRed.Ins.RedSocial.social = 0;
  }

  notifyChatMini({ type, msg }: { type: number; msg: ChatMsg }): void {
    if (type === 0 && PAGES_WITH_BUBBLE.includes(this.curPageEnum))
      this.hallChatMini.getComponent(ChatBubble)?.show(msg);
  }

  notifyUpdateChatData(): void {
    this.hallChatMini.getComponent(ChatBubble)?.refresh();
  }

  checkAlmsVerification(): void {
    Monetary.Ins.checkAlmsVerification();
  }

  guidePlayRecommend(): void {
    if (this.hasGuidePlayRecommend || !ModelLocator.canGuidePlayRecommend) return;
    // If recommendPlay returns false, the flag stays false and a later notice can try again.
    if (this.realTimeInfo) this.hasGuidePlayRecommend = recommendPlay(this.realTimeInfo.playNum);
    else this.askRealTimeInfo();
  }

  onRealTimeInfo(record: HallBase['realTimeInfo'] | undefined): void {
    if (!record || !this.isValid) return;
    // The record must be stored before the next call, which would otherwise find null and ask the
    // server again.
    this.realTimeInfo = record;
    this.guidePlayRecommend();
  }

  private askRealTimeInfo(): void {
    Apps.httpProxy.realTimeInfo().then((record) => this.onRealTimeInfo(record), console.warn);
  }

  protected abstract goHome(): void;

  /** The opening, up to the home page. */
  protected prepare(params: HallParams = {}): void {
    this.register(HallViewMediator);
    this.cfg = { ...params };
    ModelLocator.chatInputMsg = '';
    ModelLocator.curPlayerPosition = PlayerPosition.HallHome;
    // With a last touch at minus infinity, a newly opened hall does not count as touched a moment
    // ago.
    Object.assign(hallPage, { current: this.curPageEnum, choice: 0, touchedAt: Number.NEGATIVE_INFINITY });
    this.languageLayout(veltro.language.current);
  }

  /** The opening, once the first page is chosen. */
  protected arrive(): void {
    void this.__reLogin();
    Apps.redProxy.applyFriendsList(true).catch(console.warn);
    Apps.redProxy.redPoint();
    this.startMusic();
    this.askRealTimeInfo();
    this.checkAlmsVerification();
    Monetary.Ins.enableAlmsVerification = true;
    TABizUtils.appLaunchToLoginToHall(TALaunchToLoginToHallPath.OPEN_HALL);
    FirebaseAnalysis.analytics(FirebaseEventNames.OPEN_HALL);
    this.scheduleOnce(() => ModelLocator.warnIfDisconnected(), CONNECTION_PATIENCE_SECONDS);
  }

  protected startMusic(): void {
    startHallMusic();
  }

  /** Makes a page the current one. The last one stays in sight until it is there, unless it is opened anew. */
  protected turnTo(page: HallPage): void {
    // From Shop to Collect the old page stays, apart from its nodes on the WINGS layer. From Shop
    // to Shop, or to Home, the page area is emptied at once.
    const lastStays = page !== HallPageType.Home && page !== this.curPageEnum;
    for (const last of [...this.contMc.children]) if (!lastStays || last.layer === Layers.WINGS) last.destroy();
    this.curPageEnum = page;
    // The higher number makes each showPage that is still running out of date.
    Object.assign(hallPage, { current: page, choice: hallPage.choice + 1 });
    this.infoPage = null;
    if (!PAGES_WITH_BUBBLE.includes(page)) this.hallChatMini.active = false;
    ModelLocator.curPlayerPosition = PAGE_POSITIONS[page] ?? ModelLocator.curPlayerPosition;
  }

  /** Fills the page area with the current page, unless another is chosen meanwhile. */
  protected async showPage(params?: unknown): Promise<void> {
    // Read before the first await, so that it belongs to this call even if the player chooses
    // again during the build.
    const { choice } = hallPage;
    let isAwaited = true;
    const isWanted = () => this.isValid && choice === hallPage.choice;
    veltro.gui.notify.watchOpening(() => isWanted() && (isAwaited || isMutelyFilling(this.infoPage?.node)));
    const view = await buildPage(this.curPageEnum, params);
    if (!view) isAwaited = false;
    // A page that comes too late was never added to contMc, so it has to be destroyed here.
    if (!isWanted()) return view?.node.destroy();
    this.infoPage = view;
    if (!view) return this.failPage();
    this.contMc.addChild(view.node);
    view.node.addComponent(Arrival, {
      onArrived: () => {
        isAwaited = false;
        this.onPageArrived(view.node);
      },
    });
  }

  protected onPageArrived(page: Node): void {
    for (const last of this.contMc.children.filter((node) => node !== page)) last.destroy();
  }

  /** The menu must not mark a page that is not there. */
  protected failPage(): void {
    veltro.gui.tellOpenFailure();
    // A failed home page must not call goHome, which would start the same build again and could
    // repeat without end.
    if (this.curPageEnum !== HallPageType.Home) this.goHome();
  }
}
