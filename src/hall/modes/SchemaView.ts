/*
 * Fills a row of cards for the chosen mode and player count, and carries a chosen entrance as far
 * as its search. The field `choice` steers the view: the opening parameters settle it, the tabs
 * replace it, and both the scenery and the cards are set from it. A search starts in
 * schemaMatching, which locks the screen, waits for userEquip and then hands over to
 * searchFromMatchScreen. If the request fails, matching(false) unlocks the screen again. Filling
 * and equipping are asynchronous, so the screen may have changed by the time they finish.
 */
import { type Color, clock, PageView } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingMode, GameMatchingType, GoodsType, TypePerson } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { Monetary } from '@/model/Monetary';
import { isInSeries, leaveSeries } from '@/model/player/newcomerSeries';
import { TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import type { MatchMsgNotifyResp } from '@/model/wire/ludo';
import { ask, succeeds } from '@/net/http/ask';
import { matchRequestOf } from '@/net/matchRequest';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { closeToHall } from '@/ui/match/backToHall';
import { getEntranceId, getIdList, type ModeChoice } from '@/ui/match/entrances';
import { searchFromMatchScreen } from '@/ui/match/searchFromMatchScreen';
import { whileHere } from '@/ui/match/whileHere';
import { CardRow } from './CardRow';
import { choiceOf, goldRushSeats, openingChoice, rememberChoice, type SchemaParams } from './choice';
import { SchemaMediator } from './SchemaMediator';
import { RelatedSchemaView } from './SchemaView.layout';

const { QUICK, MAGIC, GOLD_RUSH } = GameMatchingMode;
const { P2, P4 } = TypePerson;

/**
 * An entry here lets updateMode change the scenery. A mode added without a background effect of
 * its own would be tinted with all three effects off.
 */
const TINTS: { [Mode in GameMatchingMode]?: Color } = {
  [QUICK]: '#91e1d5',
  [MAGIC]: '#9a8fde',
  [GOLD_RUSH]: '#f5e897',
};
const NOT_OPEN_YET = { [P2]: 'translate_556', [P4]: 'translate_557' };
const RULES_SEEN = 'HasGoldRush';

/**
 * Uses nothing of the view, so it can still be called once the view is destroyed.
 */
const reportSearch = (begun: boolean) =>
  FirebaseAnalysis.analytics(begun ? FirebaseEventNames.MATCH_SUCCESS : FirebaseEventNames.MATCH_FAIL);

/** Where the player picks the mode and the stake of a public match, and where its search begins. */
export class SchemaView extends RelatedSchemaView {
  /** False while a search is starting. */
  toggle = true;

  private choice = choiceOf(QUICK, P2);
  declare private row: CardRow;
  /** The entrance that is being asked for. */
  private readonly tqs = new TableQueriesShowings();

  override initUI(params: SchemaParams): void {
    const pageView = this.pageViewer.getOrAddComponent(PageView);
    // The row has to exist before languageLayout runs below, since that sets the row's direction.
    this.row = new CardRow(pageView, this.content, { left: this.arrowLeftBtn.node, right: this.arrowRightBtn.node });
    this.__fringe(this.fringeMc);
    this.register(SchemaMediator);
    this.matchingBg.active = false;
    // Comes before showFirstCards, which takes the entrances to load from `choice`.
    this.setupMode(openingChoice(params));
    this.languageLayout(veltro.language.current);
    void this.showFirstCards(params);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      closeBtn: this.__closeClickHandler,
      close2Btn: this.__closeClickHandler,
      goldZone: () => veltro.gui.open(UIID.ShopQuick, GoodsType.Gold),
      diamondZone: () => veltro.gui.open(UIID.ShopQuick, GoodsType.Diamond),
      arrowLeftBtn: () => this.row.turn(-1),
      arrowRightBtn: () => this.row.turn(1),
      // Keeps the current player count, so a choice for four stays at four; one without a count
      // becomes two.
      switchBlitzBtn: () => this.jumpTo(QUICK, this.choice.person ?? P2),
      switchMagicBtn: () => this.jumpTo(MAGIC, P2),
      switch2PBtn: () => this.switchToPerson(P2),
      switch4PBtn: () => this.switchToPerson(P4),
    });
    this.wire(on, this.pageViewer, 'page-turning', () => this.row.fadeArrows());
    this.wireEvents(on, { [GameEvent.RespMatchingMsgNotify]: this.onMessageRespMatchingMsgNotify });
  }

  override lateUpdate(): void {
    this.row.scaleCards();
  }

  override handleBackEvent(): void {
    this.__closeClickHandler();
  }

  override destroying(): void {
    // Closing on Gold Rush leaves the stored choice alone, whereas updateEntrance stores whatever
    // the tabs select, Gold Rush included.
    if (this.created && this.choice.mode !== GOLD_RUSH) rememberChoice(this.choice);
  }

  jumpTo(mode: GameMatchingMode, person: TypePerson): void {
    this.updateEntrance(choiceOf(mode, person));
  }

  autoJump(): void {
    this.row.show(getEntranceId(this.choice, Monetary.Ins.coin));
  }

  /** One may be granted or used while the cards are open. */
  countCoupons(): void {
    for (const card of this.row.cards) card.reload();
  }

  /**
   * A second call during a search is dropped by `toggle`. The entrance is loaded first because
   * __requestMatching reads its game type at once, before its first await.
   */
  schemaMatching(pid: number): void {
    if (!this.toggle) return;
    this.tqs.init(pid);
    this.matching(true);
    void this.__requestMatching();
  }

  /** The close button waits in the overlay meanwhile, and is seen only if that is. */
  matching(on: boolean): void {
    this.toggle = !on;
    this.closeBtn.node.setParent(on ? this.matchingBg : this.areaMc, true);
    this.closeBtn.interactable = !on;
    this.close2Btn.interactable = !on;
    if (on) return;
    // The button changed parents with its place on screen kept, so its height within areaMc is set
    // again.
    this.closeBtn.node.y = 0;
    for (const card of this.row.cards) card.__performanceBtn(true);
  }

  override languageLayout(language: string): void {
    super.languageLayout(language);
    this.row.rightToLeft = Utils.Tool.isMirrorLayoutByLanguage(language);
    const { uiLayout } = this.content;
    if (uiLayout) uiLayout.horizontalDirection = this.row.rightToLeft ? 'rtl' : 'ltr';
  }

  /**
   * With pid '12' and no reason, card 12 is shown and pressed. With 'matchFail' it is shown but
   * left unpressed, and the dialog opens. Without a pid, or when the row has no such card,
   * autoJump picks one by the player's coins.
   */
  private async showFirstCards({ pid, reason }: SchemaParams): Promise<void> {
    if (!(await this.__showView())) return;
    // The callback runs on a later tick, so the dialog and the analytics below come before the
    // jump or the press.
    this.scheduleOnce(() => {
      const wanted = pid === undefined ? undefined : this.row.show(Number(pid));
      // Pressing any other card would spend gold on a table that the player did not choose.
      if (!wanted) this.autoJump();
      else if (!reason) void wanted.press();
    });
    if (reason === 'matchFail') veltro.gui.open(UIID.MatchTipDialog);
    const { OPEN_GOLD_RUSH_MATCH, OPEN_QUICK_PLAY_MATCH } = FirebaseEventNames;
    FirebaseAnalysis.analytics(this.choice.mode === GOLD_RUSH ? OPEN_GOLD_RUSH_MATCH : OPEN_QUICK_PLAY_MATCH);
  }

  private async __showView(): Promise<boolean> {
    // A false result also stops showFirstCards, so no card is chosen and no opening is reported.
    if (!(await this.row.fill(getIdList(this.choice), this.choice))) return false;
    if (this.choice.mode === GOLD_RUSH && !veltro.storage.getBoolean(RULES_SEEN)) {
      veltro.storage.set(RULES_SEEN, 'true');
      veltro.gui.open(UIID.CompoundGuideDialog);
    }
    return true;
  }

  /**
   * If goldRushOpenEntrance is 1, a tap on four players in Gold Rush only shows translate_557 and
   * `choice` stays as it was; at 0 both counts pass. Tapping the count already chosen does not
   * reload the cards.
   */
  private switchToPerson(person: TypePerson): void {
    if (this.choice.mode === GOLD_RUSH && !goldRushSeats(person)) veltro.gui.toast(NOT_OPEN_YET[person], true);
    else if (person !== this.choice.person) this.updateEntrance({ ...this.choice, person });
  }

  /**
   * The new choice is stored without waiting for the cards, so it is kept even if filling them
   * fails.
   */
  private updateEntrance(choice: ModeChoice): void {
    this.setupMode(choice);
    void this.__showView();
    rememberChoice(choice);
  }

  private setupMode(choice: ModeChoice): void {
    // Assigned first because switchMode reads the field, while its neighbours take arguments.
    this.choice = choice;
    this.updatePerson(choice.person);
    this.switchMode();
    this.updateMode(choice.mode);
  }

  private updatePerson(person: TypePerson | undefined): void {
    this.switch2PBtnState.active = person === P2;
    this.switch4PBtnState.active = person === P4;
  }

  /** Gold Rush switches between player counts, the others between modes. */
  private switchMode(): void {
    this.switchGoldrush.active = this.choice.mode === GOLD_RUSH;
    this.switchQuickPlay.active = !this.switchGoldrush.active;
  }

  /** Classic has neither a tab nor a look of its own, and leaves the scenery as it was. */
  private updateMode(mode: GameMatchingMode): void {
    // Both tabs are set ahead of the early return, so a mode without a tint still clears them.
    this.switchBlitzBtnState.active = mode === QUICK;
    this.switchMagicBtnState.active = mode === MAGIC;
    const tint = TINTS[mode];
    if (!tint) return;
    this.bgSpr.color = tint;
    this.bgEffectBlitz.active = mode === QUICK;
    this.bgEffectBlitzMagic.active = mode === MAGIC;
    this.bgEffectBlitzGoldRush.active = mode === GOLD_RUSH;
  }

  /**
   * The start time is taken before userEquip, so it includes that wait. A newPlayerGame of false
   * in the parameters wins even during the series, because only a missing value falls through to
   * the check.
   */
  private async __requestMatching(): Promise<void> {
    const opening = {
      startMatchingTime: clock.uptime(),
      newPlayerGame: this.params.newPlayerGame ?? (isInSeries() && this.tqs.gameType === GameMatchingType.Ordinary),
      onAnswer: reportSearch,
    };
    FirebaseAnalysis.analytics(FirebaseEventNames.REQUEST_MATCH);
    const isHere = whileHere();
    const isEquipped = await succeeds(Apps.httpProxy.userEquip(ask));
    // A player who has left meanwhile, or has gone on to a room above this, no longer wants the match.
    if (!this.isValid) return;
    // Success leaves the screen locked, as the search is now under way; only the other branch
    // releases it.
    if (isEquipped && isHere()) searchFromMatchScreen(this.tqs, opening);
    else this.matching(false);
  }

  /**
   * Without data in the answer the search counts as still running and the screen stays as it is. A
   * confirmed cancellation is reported even if the view has gone.
   */
  private async __unMatched(): Promise<void> {
    const answer = await Apps.seatKeeper.cancelSearch(matchRequestOf(this.tqs));
    if (!answer?.data) return;
    FirebaseAnalysis.analytics(FirebaseEventNames.CANCEL_MATCH);
    if (this.isValid) this.matching(false);
  }

  private onMessageRespMatchingMsgNotify({ respCode }: MatchMsgNotifyResp): void {
    // A message without a respCode counts as a failure too, and unlocks the screen.
    if (respCode?.errCode !== 'SUCC') this.matching(false);
  }

  private __closeClickHandler(): void {
    // While the overlay is up, closing cancels the search and the view stays open.
    if (this.matchingBg.active) {
      void this.__unMatched();
      return;
    }
    // A lost search has led here, and the hall lies beneath.
    if (this.params.reason) leaveSeries();
    closeToHall(UIID.Schema);
  }
}
