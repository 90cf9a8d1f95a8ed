import { type Button, clock, type Node, ScrollView } from '@/engine';
import { RaceRoomStatus, type TournamentRoomInfo } from '@/net/api/tournament';
import { showRows } from '@/ui/lists/showRows';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { BaseReflection } from '@/ui/view/BaseReflection';
import { Countdown } from '@/ui/view/Countdown';
import type { RoomPages } from '../RoomPages';
import { RoomListRow } from '../rows/listRows';

/** Each list has some of these, and begins with the first. */
const TABS = [
  { status: RaceRoomStatus.Recruiting, button: 'recruitingBtn', mark: 'recruitingOn' },
  { status: RaceRoomStatus.Running, button: 'runningBtn', mark: 'runningOn' },
  { status: RaceRoomStatus.Completed, button: 'completedBtn', mark: 'completedOn' },
] as const;

/** How far past its end the list must be pulled for the next page. */
const PULL = 60;
/** What the server may take to start a room. */
const SERVER_SECONDS = 1;

/** Rooms by status, a tab for each and one page at a time. */
export abstract class RoomListScreen extends BaseReflection<undefined> {
  declare readonly scrollView: Node;
  declare readonly waiting: Node;
  declare readonly refreshBtn: Button;
  declare readonly noData: Node;
  declare readonly recruitingBtn?: Button;
  declare readonly recruitingOn?: Node;
  declare readonly runningBtn: Button;
  declare readonly runningOn: Node;
  declare readonly completedBtn?: Button;
  declare readonly completedOn?: Node;

  roomDataList: TournamentRoomInfo[] = [];
  curRoomStatus = RaceRoomStatus.Recruiting;
  /** The player waits for a page. Until then the tabs and refresh do nothing. */
  reqRoomList = false;
  /** Of several pages that are on their way, the last one counts. */
  private latest?: Promise<unknown>;

  protected abstract readonly pages: RoomPages;
  /** A room that has begun, or is disbanded, leaves the page to others. */
  private readonly nextStart = new Countdown(this, { end: () => this.reload(), runs: 'always' });

  override initUI(): void {
    this.select(this.recruitingBtn ? RaceRoomStatus.Recruiting : RaceRoomStatus.Running);
  }

  override initEvent(on: boolean): void {
    this.wireTap(on, this.refreshBtn, () => !this.reqRoomList && this.load('query'));
    for (const { status, button } of TABS)
      if (this[button]) this.wireTap(on, this[button], () => this.onClickTab(status));
    this.wire(on, this.scrollView, 'touch-up', this.onRelease);
  }

  /** A page that the player has pulled for is as new, and must not give way to the last one. */
  override reload(isFirst = false): unknown {
    return !this.reqRoomList && this.load(this.roomDataList.length > 0 ? 'queryAgain' : 'query', isFirst);
  }

  private select(status: RaceRoomStatus): void {
    this.curRoomStatus = status;
    this.latest = undefined;
    for (const tab of TABS) {
      const mark = this[tab.mark];
      if (mark) mark.active = tab.status === status;
    }
  }

  private onClickTab(status: RaceRoomStatus): unknown {
    if (this.reqRoomList || status === this.curRoomStatus) return undefined;
    const kept = this.pages.roomsOf(status);
    this.select(status);
    if (kept.length > 0) return this.showPage(kept);
    this.setRows([]);
    return this.load('query');
  }

  private onRelease({ content, view, offset, maxOffset }: ScrollView): void {
    const fillsView = this.roomDataList.length > 0 && (content?.h ?? 0) >= view.h;
    if (fillsView && offset.y > maxOffset.y + PULL) void this.load('queryNext');
  }

  private async load(ask: 'query' | 'queryNext' | 'queryAgain', isAwaited = true): Promise<void> {
    this.reqRoomList ||= isAwaited;
    this.waiting.active = this.roomDataList.length === 0 && !this.noData.active;
    const answer = this.pages[ask](this.curRoomStatus);
    this.latest = answer;
    const rooms = await answer.catch(() => undefined);
    if (isAwaited) this.reqRoomList = false;
    // What is read again may come after the next page, or after the tab has changed.
    if (!this.isValid || this.latest !== answer) return;
    this.waiting.active = false;
    if (rooms) this.showPage(rooms, ask === 'queryAgain');
  }

  private showPage(rooms: TournamentRoomInfo[], keepsPlace = false): void {
    this.setRows(rooms, keepsPlace);
    this.noData.active = rooms.length === 0;
  }

  private setRows(rooms: TournamentRoomInfo[], keepsPlace = false): void {
    this.roomDataList = rooms;
    const waits = rooms.map(({ recruitEndTime }) => Number(recruitEndTime) - clock.now());
    this.nextStart.start(Math.min(...waits.filter((wait) => wait > 0)) / 1000 + SERVER_SECONDS);
    const list = this.scrollView.getOrAddComponent(VirtualList);
    const idOf = ({ tournamentRoomId }: TournamentRoomInfo) => tournamentRoomId;
    showRows(list, rooms, idOf, RoomListRow, (row, room) => row.updateInfo(room, this.curRoomStatus));
    if (!keepsPlace) this.scrollView.getComponent(ScrollView)?.scrollToTop();
  }
}
