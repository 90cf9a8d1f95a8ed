/*
 * Shows one leaderboard out of `Apps.rankProxy`. `initUI` fixes the board in `cfg`, which the
 * requests and rows read, draws the podium that the proxy already holds and asks for the lists
 * with kept answers allowed; `reload` asks for fresh ones. Each list's answer passes through
 * `show`, which lets it go if the view has closed, to an `initData` method that stores and draws
 * it. The global and the friends list have a countdown each, but both write to one clock, which
 * shows the time of the chosen list.
 */
import { type Node, Toggle } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { TimeUtil } from '@/framework/time/TimeUtil';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import type { LeaderboardResult } from '@/model/records/popupMessages';
import { UIID } from '@/model/UIID';
import { type LeaderboardEntry, type LeaderboardList, LeaderboardPeriod } from '@/net/api/ranked';
import { GuideController } from '@/ui/guides/GuideController';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { waitFor } from '@/ui/notify/waitFor';
import { Countdown } from '@/ui/view/Countdown';
import { LIST_SIZE } from '../../RankProxy';
import { BOARD_TEXTS, boardOf, isOwn, LADDER, scoreText, showBoardPicture, showScoreIcon } from '../boards';
import { RankInfoViewReflex } from '../info/RankInfoViewReflex';
import { RankItem, RankItemT } from '../rows/rows';
import { fillSeats, type RankBestSeatReflex } from '../seats/RankBestSeatReflex';
import { ASIDE, CLOCK, type RankViewParams, RelatedRankView } from './RankView.layout';
import { RankViewMediator } from './RankViewMediator';

const { Current } = LeaderboardPeriod;
/** A score's label stands beside its icon, or in the middle of its step. */
const BESIDE_ICON = 20;

/** A list that comes without a body counts as a failure. */
const required = (list: LeaderboardList | undefined) => list ?? Promise.reject('A leaderboard came without data');

/** One leaderboard: the last period's podium, the running period's clock, and its global and friends lists. */
export class RankView extends RelatedRankView {
  cfg: Required<RankViewParams> = { leaderboardId: '' };
  rankBestSeats: RankBestSeatReflex[] = [];
  rankFriendData: LeaderboardEntry[] = [];
  rankGlobalData: LeaderboardEntry[] = [];
  selfRankFriend?: LeaderboardEntry;
  selfRankGlobal?: LeaderboardEntry;
  readonly remainingSecFriend = new Countdown(this, { tick: this.timeClockSchedule, runs: 'always' });
  readonly remainingSecGlobal = new Countdown(this, { tick: this.timeClockSchedule, runs: 'always' });

  get tg1(): Toggle {
    return this.toggle1.getOrAddComponent(Toggle);
  }

  get tg2(): Toggle {
    return this.toggle2.getOrAddComponent(Toggle);
  }

  get virtualList(): VirtualList {
    return this.scrollView.getOrAddComponent(VirtualList);
  }

  get virtualListT(): VirtualList {
    return this.scrollViewT.getOrAddComponent(VirtualList);
  }

  get scoreTxtAry() {
    return [this.score1Txt, this.score2Txt, this.score3Txt];
  }

  override initUI(params: RankViewParams): void {
    const board = boardOf(params.leaderboardId);
    const { title, last, current } = BOARD_TEXTS[board];
    this.register(RankViewMediator);
    // Without an id, the name of the board that `boardOf` settled on is used, so that requests and
    // texts agree.
    this.cfg = { leaderboardId: params.leaderboardId ?? board };
    this.virtualList.onItemRender = (row, index) => this.onListRender(row, index);
    this.virtualListT.onItemRender = (row, index) => this.onListRenderT(row, index);
    this.virtualList.identityAt = (index) => this.rankFriendData[index]?.userId;
    this.virtualListT.identityAt = (index) => this.rankGlobalData[index]?.userId;
    this.titleTxt.string = LanguageData.getLangByID(title);
    this.titleLastWeekTxt.string = LanguageData.getLangByID(last);
    this.titleLastWeekTxt.node.active = board !== 'rookie';
    this.thisWeekTxt.string = LanguageData.getLangByID(current);
    void showBoardPicture(this.titleBgSpr, `rank-bg-${board}`);
    this.initBestSeat();
    // Looked up before `loadLists` starts the requests; only the global one, the first of the
    // three, is handed to `waitFor`.
    const isKept = Apps.rankProxy.globalRankListMap.get(Current)?.has(this.cfg.leaderboardId);
    void waitFor(this.loadLists(false)[0], isKept);
    // For a list that does not come.
    this.scheduleOnce(this.timeClockSchedule, 1);
  }

  override initEvent(on: boolean): void {
    this.wire(on, this.toggle1, 'toggle', this.onToggle1Handler);
    this.wire(on, this.toggle2, 'toggle', this.onToggle2Handler);
    this.wireTaps(on, { infoBtn: this.onClickInfoBtn, info2Btn: this.onClickInfoBtn, closeBtn: this.onClickCloseBtn });
  }

  /**
   * The first time, the podium may come from a kept answer while the lists are asked anew; later
   * calls ask for everything anew. A request that fails is logged and does not stop the others.
   */
  override reload(isFirst = false): Promise<unknown> {
    return Promise.all([this.loadBestSeat(!isFirst), ...this.loadLists(true)]);
  }

  /** An empty list leaves the rows that are shown. */
  initDataGlobal({ leaderboards = [], remainingSec = 0 }: LeaderboardList): void {
    // Comes before the test for entries, since an empty answer can still carry the time that is
    // left.
    this.remainingSecGlobal.start(remainingSec);
    if (leaderboards.length > 0) {
      this.rankGlobalData = leaderboards;
      // Set after the data, because drawing the rows reads `rankGlobalData`.
      this.virtualListT.numItems = leaderboards.length;
    }
    // Goes by what is held, not by this answer: after a filled list, an empty one does not bring
    // up the notice.
    this.noScores.active = this.rankGlobalData.length === 0;
  }

  initDataFriend({ leaderboards = [], remainingSec = 0 }: LeaderboardList): void {
    this.remainingSecFriend.start(remainingSec);
    if (leaderboards.length > 0) {
      this.rankFriendData = leaderboards;
      this.selfRankFriend = leaderboards.find(isOwn);
      this.virtualList.numItems = leaderboards.length;
    }
    this.noFriendScores.active = this.rankFriendData.length === 0;
    void this.rankItemSelf.getComponent(RankItem)?.updateInfo(this.cfg.leaderboardId, this.selfRankFriend, true);
  }

  /**
   * The own place has a request of its own, so it does not depend on the player being among the
   * `LIST_SIZE` entries of the global list.
   */
  initDataUser(entry: LeaderboardEntry | undefined): void {
    this.selfRankGlobal = entry;
    void this.rankItemSelfT.getComponent(RankItemT)?.updateInfo(this.cfg.leaderboardId, entry, true);
  }

  /** From the last answer, which is mostly the hub's. */
  initBestSeat(): void {
    const { leaderboardId } = this.cfg;
    const boards = Apps.rankProxy.lastMultiRankAry ?? [];
    const board = boards.find((one) => one.leaderboardId === leaderboardId);
    const best = board?.leaderboards ?? [];
    const hasIcons = leaderboardId !== LADDER;
    // When the answer has other boards but not this one, the seats are left as they are; with no
    // boards at all they are filled from an empty list.
    if (board || boards.length === 0) this.rankBestSeats = fillSeats(this.bestSeatNodes, best, true);
    for (const [index, label] of this.scoreTxtAry.entries()) {
      // With two winners, the third label is emptied.
      label.string = best[index] ? scoreText(leaderboardId, best[index]) : '';
      label.node.x = hasIcons ? BESIDE_ICON : 0;
    }
    for (const icon of [this.score1TypeSpr, this.score2TypeSpr, this.score3TypeSpr]) {
      icon.node.active = hasIcons;
      if (hasIcons) void showScoreIcon(icon, leaderboardId);
    }
  }

  onListRender(row: Node, index: number): void {
    void row.getComponent(RankItem)?.updateInfo(this.cfg.leaderboardId, this.rankFriendData[index], false);
  }

  onListRenderT(row: Node, index: number): void {
    void row.getComponent(RankItemT)?.updateInfo(this.cfg.leaderboardId, this.rankGlobalData[index], false);
  }

  /**
   * Both countdowns and the one-second fallback end here, so the list is chosen by the toggle and
   * not by the caller. Two seconds left give 00:00:02, none gives `CLOCK.over`.
   */
  timeClockSchedule(): void {
    const seconds = (this.tg1.isChecked ? this.remainingSecFriend : this.remainingSecGlobal).left;
    this.clockTxt.string = seconds > 0 ? TimeUtil.FormatTimeToHHMMSS(seconds) : CLOCK.over;
  }

  /**
   * A result that comes during a guide is dropped here, not kept for later.
   */
  rankResultNotify(result: LeaderboardResult): void {
    if (!GuideController.Ins.isGuiding) veltro.gui.open(UIID.RankResultNotify, result, { unasked: true });
  }

  /**
   * Acts only when this toggle is now checked; otherwise an event for its unchecking would swap
   * the lists back.
   */
  onToggle1Handler(): void {
    if (this.tg1.isChecked) this.swapLists(this.rankFriends, this.rankGlobal);
  }

  onToggle2Handler(): void {
    if (this.tg2.isChecked) this.swapLists(this.rankGlobal, this.rankFriends);
  }

  onClickInfoBtn(): void {
    void this.infoNode.addReflex(RankInfoViewReflex, this.cfg);
  }

  onClickCloseBtn(): void {
    veltro.gui.remove(UIID.RankView);
  }

  /** Moved rather than hidden: hiding a list would end the avatars in its rows. */
  private swapLists(shown: Node, other: Node): void {
    shown.x = 0;
    other.x = ASIDE;
  }

  private loadBestSeat(force: boolean): Promise<unknown> {
    return Apps.rankProxy.getLastWinners(force).then(() => this.isValid && this.initBestSeat(), console.warn);
  }

  /** The global list, the friends and the own place. Unless they must be fresh, what is kept will do. */
  private loadLists(force: boolean) {
    const { rankProxy: proxy } = Apps;
    const { leaderboardId: id } = this.cfg;
    // `initUI` relies on the global list being first. The own place skips `required`, since
    // `initDataUser` also takes a missing entry.
    return [
      this.show(proxy.getGlobalRank(id, Current, LIST_SIZE, force).then(required), this.initDataGlobal),
      this.show(proxy.getFriendRank(id, Current, LIST_SIZE, force).then(required), this.initDataFriend),
      this.show(proxy.getUserRank(id, Current, force), this.initDataUser),
    ] as const;
  }

  private async show<T>(asking: Promise<T>, draw: (answer: T) => void): Promise<void> {
    // `draw` arrives as a bare method, so `this` has to be given back to it. The second handler of
    // `then` takes only a failed request, not an error thrown while drawing.
    await asking.then((answer) => this.isValid && draw.call(this, answer), console.warn);
  }
}
