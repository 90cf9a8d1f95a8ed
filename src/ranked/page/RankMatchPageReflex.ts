/*
 * Shows the player's ranked record and turns taps on the match button into starting or cancelling
 * a search. The page first draws blanks or a record kept from before, then reload fetches a fresh
 * one and show spreads it over the fields. Until that fresh record has come, a tap on the idle
 * button only loads again. Whether a search is running is read from match.active, which
 * showSearching switches, so that call has to come before anything that depends on it. The
 * mediator calls startMatching, showIdle and openChests when the search or the results ask for
 * them.
 */
import { clock, setSubject, Widget } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { TimeUtil } from '@/framework/time/TimeUtil';
import { shortName } from '@/framework/utils/StringUtil';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ExternalLinks, GameMatchingMode, GameMatchingType, GoodsType } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import { TableUtils } from '@/model/tables/TableUtils';
import { UIID } from '@/model/UIID';
import type { UserRankRecord } from '@/net/api/ranked';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { followLink } from '@/platform/withoutHost';
import type { ChestHost } from '@/ui/hall/hallPages';
import { showShopPage } from '@/ui/hall/wayfinding';
import { ModuleManager } from '@/ui/ModuleManager';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { affordsRanked } from '@/ui/ranks/affordsRanked';
import { isLegend, numberOf } from '@/ui/ranks/ladder';
import { Countdown } from '@/ui/view/Countdown';
import { danName, danOf, NEVER_PLAYED, showEmblem } from '../look/emblem';
import { showOwnAvatar } from '../look/shared';
import { cancelSearch, startSearch } from '../search/rankedSearch';
import { HEADER_HEIGHT } from './pageHeader.layout';
import { breathe, popStreakBubble, showSearching } from './pageMotion';
import { NUMBER_Y, RelatedRankMatchPage } from './RankMatchPage.layout';
import { RankMatchPageReflexMediator } from './RankMatchPageReflexMediator';
import { openingHoursOf, type PriceTag, priceTagOf, winRateOf } from './standing';

/**
 * All three conditions together pick the ranked table; the first match gives its id.
 */
const RANKED_TABLE = [{ gameMode: GameMatchingMode.QUICK }, { gameType: GameMatchingType.Rank }, { entranceNum: 2 }];
const VISITED = 'FirstOpenRank';
const NICKNAME_LIMIT = 14;
const MINUTES_PER_HOUR = 60;

/** The hall's ranked page: the player's place on the ladder, and the one button that starts and cancels a search. */
export class RankMatchPageReflex extends RelatedRankMatchPage implements ChestHost {
  /**
   * May be a kept record from an earlier visit, so its presence alone doesn't mean that it is
   * fresh.
   */
  data?: UserRankRecord;
  /** The record on show is a fresh one, so its fee and its hours can be trusted. */
  dataInited = false;
  /**
   * Stands in when the tables hold no match.
   */
  pid = '50001';
  /**
   * Turned off by the mediator once a match answer comes with SUCC. From then on a tap during the
   * search does nothing.
   */
  canClickCancel = true;
  isMirrorLayout = false;
  readonly rankTimer = new Countdown(this, { tick: this.showTimeLeft, runs: 'always' });

  override initUI(): void {
    this.register(RankMatchPageReflexMediator);
    this.isMirrorLayout = Utils.Tool.isMirrorLayoutByLanguage(veltro.language.current);
    this.pid = TableUtils.Query.keysResults(TableQueriesShowings.TableName, RANKED_TABLE)[0] ?? this.pid;
    ModelLocator.rankMatchEntranceId = this.pid;
    this.__fringe(this.fringeMc);
    // The fringe has to be set up by the line before, as its height is added here: a fringe of 40
    // puts the standing's top at 310.
    this.standingArea.getOrAddComponent(Widget).top = HEADER_HEIGHT + this.fringeMc.h;
    breathe(this);
    // Blanks come first, so that a kept record can overwrite them further down.
    this.showBlank();
    // A search goes on while the player is elsewhere, so the page may open in the middle of one.
    // This must precede show, which greys the button only when idle.
    showSearching(this, ModelLocator.isRankMatching);
    guideFirstVisit();
    FirebaseAnalysis.analytics('rank_enter');
    ModuleManager.horseRaceLampMng.checkShowLamp(this.lampNode);
    showOwnAvatar(this.avatarMc);
    const { rankUserRankData: kept } = Apps.rankMatchProxy;
    // Shown at once to avoid an empty page, but dataInited stays false: its fee may be out of
    // date.
    if (kept) this.show(kept);
    else this.comesFilled = true;
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      danSpr: () => {
        FirebaseAnalysis.analytics('rank_stage');
        this.openLadder();
      },
      chestBtn: this.openChests,
      leadboardBtn: openLeaderboard,
      ruleBtn: () => veltro.gui.open(UIID.RankMatchGuide),
      matchBtn: this.onClickMatchBtn,
      goldZone: () => showShopPage(GoodsType.Gold),
      diamondZone: () => showShopPage(GoodsType.Diamond),
      settingBtn: () => veltro.gui.open(UIID.Setting, false),
      joinUsBtn: () => followLink(ExternalLinks.ChatGroup),
      giftDanBtn: () => veltro.gui.open(UIID.ShopGiftDan),
      extraWinStreakBtn: this.toggleStreakTip,
      extraWinStreakTip: this.toggleStreakTip,
    });
  }

  /**
   * Lets the hall's back key close the chests first and leave the page only at the next press.
   */
  haveRankMatchChest(): boolean {
    return this.chestHost.children.length > 0;
  }

  destroyRankMatchChest(): void {
    this.chestHost.destroyAllChildren();
  }

  startMatching(): void {
    // The same handler cancels when a search is running, so a request to start is dropped in that
    // case.
    if (this.match.active) void this.onClickMatchBtn();
  }

  showIdle(): void {
    showSearching(this, false);
    // Compared with false itself: without a record the button must stay lively, since a tap on it
    // loads one.
    this.matchBtn.grey = this.data?.openTimePeriod === false;
  }

  openChests(): void {
    FirebaseAnalysis.analytics('rank_enter_chest');
    veltro.gui.open(UIID.RankMatchChest);
  }

  override async reload(): Promise<void> {
    this.nickTxt.string = shortName(ModelLocator.user.nickname, NICKNAME_LIMIT);
    // A failed request ends as undefined and leaves the page as it was, ready for another try.
    const record = await Apps.rankMatchProxy.rankUserRank(true).catch(() => undefined);
    // The page may have been closed while the request was under way.
    if (!record || !this.isValid) return;
    this.show(record);
    // Later reloads refresh the view too, but the page is announced as ready only once.
    if (this.dataInited) return;
    this.dataInited = true;
    veltro.message.dispatchEvent(GameEvent.RankPageReady);
  }

  private showBlank(): void {
    Utils.Nodes.hides(this.layoutCap, this.extraInfo, this.danTxt.node);
    this.totalGameTxt.string = '0';
    this.winRateTxt.string = '0%';
    this.winStreakTxt.string = '0';
    this.showPrice({ caption: LanguageData.getLangByID('translate_6') });
    this.showTimeLeft(0);
  }

  private show(record: UserRankRecord): void {
    const { rankCode, subRank, openTimePeriod, inheritBonus } = record;
    // Keeps the player's own model in step, so other screens see the same rank.
    Object.assign(ModelLocator.user.extraInfo.playerRank, { rankCode, subRank });
    this.data = record;
    this.showRank(record);
    this.showStatistics(record);
    this.extraTxt.string = String(inheritBonus);
    // The bonus box needs an open ladder, a player with a dan and a bonus other than zero.
    this.extraInfo.active = openTimePeriod && danOf(rankCode) !== NEVER_PLAYED && inheritBonus !== 0;
    // getTimezoneOffset counts minutes west of UTC, so the sign is turned: at UTC+5:30 it gives
    // -330, which becomes 5.5.
    this.timeOpenTxt.string = openingHoursOf(record, -new Date(clock.now()).getTimezoneOffset() / MINUTES_PER_HOUR);
    this.timeOpenTxt.node.active = this.timeOpenTxt.string !== '';
    this.rankTimer.start(Number(record.remainingSeconds));
    this.showPrice(priceTagOf(record));
    // While a search runs the button cancels it, so closed hours must not grey it.
    this.matchBtn.grey = this.match.active && !openTimePeriod;
  }

  private showRank(rank: UserRankRecord): void {
    const hasPlayed = danOf(rank.rankCode) !== NEVER_PLAYED;
    this.danTxt.string = String(numberOf(rank));
    Object.assign(this.danTxt.node, { active: hasPlayed, y: isLegend(rank) ? NUMBER_Y.legend : NUMBER_Y.dan });
    this.danNameTxt.string = hasPlayed ? danName(rank.rankCode) : LanguageData.getLangByID('ranked_unranked');
    this.layoutCap.active = hasPlayed && !isLegend(rank);
    // Each cap lights up when the points exceed its index: 3 points light caps 0, 1 and 2, and
    // anything from 5 up lights all five.
    for (const [index, cap] of [this.capSub0, this.capSub1, this.capSub2, this.capSub3, this.capSub4].entries())
      cap.active = rank.currentPoints > index;
    // Not waited for; the rest of the record shows while the emblem loads.
    void showEmblem(this.danSpr, rank.rankCode);
  }

  private showStatistics(record: UserRankRecord): void {
    this.totalGameTxt.string = String(record.totalCount);
    this.winRateTxt.string = winRateOf(record);
    this.winStreakTxt.string = String(record.winStreakCount);
    this.showStreakBonus(record.winnerWinStreakBonus);
  }

  /** The bubble pops up for a new bonus alone. */
  private showStreakBonus(bonus: number): void {
    const words = `+ ${bonus}`;
    // Each reload passes here, so the words already on show serve as memory: the same bonus
    // doesn't pop up again.
    if (this.extraWinStreakTxt.string === words) return;
    this.extraWinStreakTxt.string = words;
    if (bonus > 0) popStreakBubble(this, this.isMirrorLayout ? -1 : 1);
    else Utils.Nodes.hides(this.extraWinStreak, this.extraWinStreakTip);
  }

  private showPrice({ caption, note = '', isFee = false }: PriceTag): void {
    this.startTxt.string = caption;
    this.freeMatchTxt.string = note;
    this.freeMatchTxt.node.active = note !== '';
    this.fee.active = isFee;
    // Names the price as what a tap agrees to, so the input can refuse a tap aimed at the former
    // one. During a search a tap means cancel, whatever the price.
    if (this.match.active) setSubject(this.matchBtn.node, caption);
  }

  private showTimeLeft(seconds: number): void {
    // At zero the clock disappears instead of standing at nothing.
    this.timeLeft.active = seconds > 0;
    this.timeTxt.string = seconds > 0 ? TimeUtil.FormatTimeToDDHHMMSS(seconds) : '';
  }

  /**
   * A search can be cancelled whatever the ladder's hours. Without a fresh record it asks for that alone: nobody pays a fee
   * that has not been shown.
   */
  private async onClickMatchBtn(): Promise<void> {
    FirebaseAnalysis.analytics('rank_btn_start');
    if (!this.match.active) return this.canClickCancel ? cancelSearch(this.pid) : undefined;
    if (!this.dataInited) return this.reload();
    if (!this.data?.openTimePeriod) return;
    // Checked for free matches as well. With a fee of 500, a player with 499 gold gets no further.
    if (!affordsRanked(Number(this.data.entranceFee))) return;
    showSearching(this, true);
    startSearch(this.pid);
  }

  private openLadder(): void {
    // Without a record there is no rank to mark on the ladder.
    if (!this.data) return;
    veltro.gui.open(UIID.RankMatchStage, { curLevelMax: this.data.rankCode, curLevelMin: this.data.subRank });
  }

  private toggleStreakTip(): void {
    this.extraWinStreakTip.active = !this.extraWinStreakTip.active;
  }
}

function openLeaderboard(): void {
  FirebaseAnalysis.analytics('rank_btn_leadboard');
  veltro.gui.open(UIID.RankMatchRank);
}

function guideFirstVisit(): void {
  if (veltro.storage.get(VISITED, '0') !== '0') return;
  // Stored before the guide opens, so it comes up by itself only once, however it is closed.
  veltro.storage.set(VISITED, '1');
  PopupSystem.Ins.open(UIID.RankMatchGuide);
}
