import { type Button, type Node, ScrollView } from '@/engine';
import { veltro } from '@/framework/veltro';
import type { UIID } from '@/model/UIID';
import { RaceRoomStatus, type TournamentRoomInfo } from '@/net/api/tournament';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { BaseReflection } from '@/ui/view/BaseReflection';
import { RoomListRow } from '../rows/listRows';

type Page = Promise<TournamentRoomInfo[]>;

export interface RoomTab {
  status: RaceRoomStatus;
  button: Button;
  mark: Node;
  /** The last page that the proxy received. */
  kept(): TournamentRoomInfo[];
}

export function roomTab(status: RaceRoomStatus, button: Button, mark: Node, kept: RoomTab['kept']): RoomTab {
  return { status, button, mark, kept };
}

/** How far past its end the list must be pulled for the next page. */
const PULL = 60;

/** Rooms by status, a tab for each and one page at a time. */
export abstract class RoomListScreen extends BaseReflection<undefined> {
  declare readonly scrollView: Node;
  declare readonly waiting: Node;
  declare readonly refreshBtn: Button;
  declare readonly closeBtn: Button;
  declare readonly noData?: Node;

  roomDataList: TournamentRoomInfo[] = [];
  curRoomStatus = RaceRoomStatus.Recruiting;
  /** The first page of this opening has come. Until then the tabs and refresh are dead. */
  inited = false;
  reqRoomList = false;

  protected abstract readonly id: UIID;
  /** The first is on at the opening. */
  protected abstract tabs(): [RoomTab, ...RoomTab[]];
  protected abstract firstPage(status: RaceRoomStatus): Page;
  protected abstract nextPage(status: RaceRoomStatus): Page;

  override initUI(): void {
    this.list.onItemRender = (node, index) => {
      const room = this.roomDataList[index];
      if (room) node.getComponent(RoomListRow)?.updateInfo(room, this.curRoomStatus);
    };
    this.select(this.tabs()[0].status);
    void this.load(this.firstPage);
  }

  override initEvent(on: boolean): void {
    this.wireTap(on, this.closeBtn, () => veltro.gui.remove(this.id));
    this.wireTap(on, this.refreshBtn, () => this.isIdle && this.load(this.firstPage));
    for (const tab of this.tabs()) this.wireTap(on, tab.button, () => this.onClickTab(tab));
    this.wire(on, this.scrollView, 'touch-up', this.onRelease);
  }

  private get list(): VirtualList {
    return this.scrollView.getOrAddComponent(VirtualList);
  }

  private get isIdle(): boolean {
    return this.inited && !this.reqRoomList;
  }

  private select(status: RaceRoomStatus): void {
    this.curRoomStatus = status;
    for (const tab of this.tabs()) tab.mark.active = tab.status === status;
  }

  private onClickTab({ status, kept }: RoomTab): void {
    if (!this.isIdle || status === this.curRoomStatus) return;
    this.select(status);
    if (kept().length > 0) {
      this.showPage(kept());
    } else {
      this.setRows([]);
      void this.load(this.firstPage);
    }
  }

  private onRelease({ content, view, offset, maxOffset }: ScrollView): void {
    const fillsView = this.roomDataList.length > 0 && (content?.h ?? 0) >= view.h;
    if (fillsView && offset.y > maxOffset.y + PULL) void this.load(this.nextPage);
  }

  private async load(ask: (status: RaceRoomStatus) => Page): Promise<void> {
    const status = this.curRoomStatus;
    this.reqRoomList = true;
    this.waiting.active = this.roomDataList.length === 0 && !this.noData?.active;
    const rooms = await ask.call(this, status).catch(() => undefined);
    this.reqRoomList = false;
    // Of two pulls, the second's page may come after the tab has changed.
    if (!this.isValid || status !== this.curRoomStatus) return;
    this.waiting.active = false;
    if (!rooms) return;
    this.inited = true;
    this.showPage(rooms);
  }

  private showPage(rooms: TournamentRoomInfo[]): void {
    this.setRows(rooms);
    if (this.noData) this.noData.active = rooms.length === 0;
  }

  private setRows(rooms: TournamentRoomInfo[]): void {
    this.roomDataList = rooms;
    this.list.numItems = rooms.length;
    this.scrollView.getComponent(ScrollView)?.scrollToTop();
  }
}
