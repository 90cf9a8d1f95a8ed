/*
 * Shows the result of an online match as two pages in a page view and leads the player out of it.
 * Opening picks the background, adds the player's own page at index 0 and the page for
 * `ModelLocator.gameType` at index 1, then plays the win or loss effect. A `SettlementNext` event
 * turns to the second page and from then on allows swiping. Closing removes the dialog first and
 * then sends the notices that let the room be left and the hall make its offers.
 */
import { type ComponentClass, PageView } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingType } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import type { GameResultNotifyResp } from '@/model/wire/ludo';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import type { BaseReflection } from '@/ui/view/BaseReflection';
import { announce, either } from '../look/effects';
import { SettlementMyselfPageReflex } from '../myself/SettlementMyselfPageReflex';
import { isWin, type PageParams } from '../outcome';
import { SettlementCrushPageReflex } from '../pages/SettlementCrushPageReflex';
import { SettlementGoldRushPageReflex } from '../pages/SettlementGoldRushPageReflex';
import { SettlementNewerPageReflex } from '../pages/SettlementNewerPageReflex';
import { SettlementOrdinaryPageReflex } from '../pages/SettlementOrdinaryPageReflex';
import { SettlementVIP2PrivatePageReflex } from '../pages/SettlementVIP2PrivatePageReflex';
import { SettlementRankMatchPageReflex } from '../ranked/SettlementRankMatchPageReflex';
import { RelatedSettlementDialog } from './SettlementDialog.layout';

type Page = ComponentClass<BaseReflection<PageParams>>;

const { Ordinary, Crush, VIP, Privacy, Rank, GoldRush } = GameMatchingType;
/**
 * Used both for the scroll and for the touch lock, so that the lock ends together with the turn.
 */
const TURN_SECONDS = 0.3;
const RELIEF_DELAY = 1;

/**
 * Also consulted for backgrounds and on closing: a type missing here gets no second page, no
 * change of ground and no play recommendation.
 */
const GAME_PAGES: Partial<Record<GameMatchingType, Page>> = {
  [Ordinary]: SettlementOrdinaryPageReflex,
  [GoldRush]: SettlementGoldRushPageReflex,
  [Rank]: SettlementRankMatchPageReflex,
  [Crush]: SettlementCrushPageReflex,
  [VIP]: SettlementVIP2PrivatePageReflex,
  [Privacy]: SettlementVIP2PrivatePageReflex,
};

const isNewcomerMatch = () => ModelLocator.gameType === Ordinary && ModelLocator.newPlayerGaming;

/** The result of an online match: the player's own page, then the page of the game type with the way on. */
export class SettlementDialog extends RelatedSettlementDialog {
  private turning = false;

  /**
   * The order of the two pages counts, since `onNext` scrolls to index 1 and treats index 0 as the
   * player's own page.
   */
  override initUI(result: GameResultNotifyResp): void {
    const params = { ...result, isWin: isWin(result) };
    this.initBackground(params.isWin);
    this.addPage(SettlementMyselfPageReflex, params);
    this.addGamePage(params);
    // Called by hand because no scroll has ended yet. Without it a newcomer would see the close
    // button on the first page.
    this.onScrollEndedHandler();
    announce(this.pageView, params.isWin);
    // The delay lets the result be seen before an offer of alms covers it.
    if (!params.isWin) this.scheduleOnce(() => Monetary.Ins.almsVerification(), RELIEF_DELAY);
  }

  override initEvent(on: boolean): void {
    this.wireEvents(on, { [GameEvent.SettlementNext]: this.onNext });
    this.wire(on, this.pageView, 'scroll-ended', this.onScrollEndedHandler);
  }

  /** The back key does what the X does, and leads a newcomer on while that is hidden. */
  override normalDo(): void {
    if (this.closeBtn.node.active) this.closeScreen();
    else this.onNext();
  }

  /** A double tap on Next must not land on the arriving page, where it would start a paid match. */
  override admitsTouch(): boolean {
    return !this.turning;
  }

  private get pages(): PageView {
    return this.pageView.getOrAddComponent(PageView);
  }

  private initBackground(won: boolean): void {
    const { gameType } = ModelLocator;
    either(won, [this.bgWin], [this.bgLose]);
    // Ranked matches and types without a page keep what the layout sets up: the ordinary ground,
    // not greyed.
    if (gameType === Rank || !GAME_PAGES[gameType]) {
      console.warn(`Game type ${gameType} has no result background of its own`);
      return;
    }
    either(gameType === GoldRush, [this.bgGoldRush], [this.bgOrdinary]);
    for (const ground of [this.bgGoldRush, this.bgOrdinary]) ground.grey = !won;
  }

  private addGamePage(params: PageParams): void {
    // The newcomer's page takes precedence, as such a match also has the type Ordinary and would
    // otherwise get the ordinary page.
    const page = isNewcomerMatch() ? SettlementNewerPageReflex : GAME_PAGES[ModelLocator.gameType];
    if (page) this.addPage(page, params);
    else console.warn(`Game type ${ModelLocator.gameType} has no result page`);
  }

  private addPage(page: Page, params: PageParams): void {
    this.content.addReflexSync(page, params);
    this.pages.keepInRange();
  }

  /** A newcomer is led to the page with the next round before being shown the way out. */
  private onScrollEndedHandler(): void {
    if (isNewcomerMatch()) this.closeBtn.node.active = this.pages.currentPage !== 0;
  }

  private onNext(): void {
    // Touches are locked only if the page really turns. When the timer's Next arrives on page 1,
    // there is no turn to guard.
    this.turning = this.pages.currentPage === 0;
    this.scheduleOnce(() => {
      this.turning = false;
    }, TURN_SECONDS);
    // Lifts the layout's `enabled: false`; it stays lifted, so the player can swipe back and forth
    // afterwards.
    this.pages.enabled = true;
    this.pages.scrollToPage(1, TURN_SECONDS);
  }

  override closeScreen(): void {
    const { gui } = veltro;
    const { facade } = Apps;
    const { gameType } = ModelLocator;
    // Read before the dialog is removed, because the event at the end names the page the player
    // left from: index 1 gives `quickplay_checkout_return2`.
    const { currentPage } = this.pages;
    gui.remove(UIID.SettlementDialog);
    facade.sendNotification(Notices.Room.APP_ROOM_SETTLEMENTQUIT);
    if (GAME_PAGES[gameType]) {
      ModelLocator.canGuidePlayRecommend = true;
      facade.sendNotification(Notices.Hall.APP_HALL_GUIDEPLAYRECOMMEND);
    }
    Monetary.Ins.enableAlmsVerification = true;
    // The flag above is raised in any case, but the check itself is asked for only when a hall is
    // there.
    if (gui.has(UIID.Hall)) facade.sendNotification(Notices.Hall.APP_HALL_ALMS_VERIFICATION);
    if (gameType === Ordinary) FirebaseAnalysis.analytics(`quickplay_checkout_return${currentPage + 1}`);
  }
}
