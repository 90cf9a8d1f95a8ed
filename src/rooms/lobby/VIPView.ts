/*
 * Runs the VIP lobby. Opening, a tap, a notice, a reload and the pace's countdown all lead to one
 * search method, which sends the applied filter, drops outdated answers and has the rest drawn.
 * The filter has two stages: the groups hold what is being chosen in the popup, and closing it
 * copies a changed choice into the selected fields and searches anew. RefreshPace decides when an
 * unasked search is due, and a touch in the view sets it back to its shortest regular pause.
 */
import { instantiate, type Node } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingType, GoodsType, VirtualViewListItemType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { isVip } from '@/model/player/isVip';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { TableUtils } from '@/model/tables/TableUtils';
import { UIID } from '@/model/UIID';
import type { RoomRecord } from '@/net/api/rooms';
import { stamped, succeeds } from '@/net/http/ask';
import { startHallMusic } from '@/ui/hall/music';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { VirtualViewList } from '@/ui/lists/virtual-view-list/VirtualViewList';
import { closeToHall } from '@/ui/match/backToHall';
import { enterRoom } from '@/ui/match/enterRoom';
import { joinAnyRoom } from '@/ui/match/seatRequests';
import { vipEntrances } from '../entrances';
import { reportVipButton } from '../reports';
import { ALL, FilterGroup } from './FilterGroup';
import { RefreshPace } from './RefreshPace';
import { VIPListItem } from './VIPListItem';
import { VIPMediator } from './VIPMediator';
import { HANGING_HEIGHT, RelatedVIPView } from './VIPView.layout';
import { VIPViewListItem } from './VIPViewListItem';

const { VipViewListItem } = VirtualViewListItemType;
const LIST_GAP = 10;

/**
 * ALL is -1, so sorting puts it first: stakes of 5000, 500 and 5000 give -1, 500, 5000. An
 * entrance that lacks the column adds nothing.
 */
function filterValues(column: 'entranceFee' | 'gameMode'): number[] {
  const offered = vipEntrances().flatMap((entrance) => entrance[column] ?? []);
  return [...new Set([ALL, ...offered])].sort((a, b) => a - b);
}

/** The lobby of VIP rooms: a list that keeps itself fresh, its filter, and every way into such a room. */
export class VIPView extends RelatedVIPView {
  roomList: RoomRecord[] = [];
  /** The template of each room's row. */
  vtRoomList: VirtualViewListItemType[] = [];
  /** What the filter offers: ALL, and then each stake or mode. */
  readonly entries = filterValues('entranceFee');
  readonly variations = filterValues('gameMode');
  /** The filter that searches send; the groups hold the one that is being chosen. */
  entrySelected = [ALL];
  variationSelected = [ALL];

  private readonly pace = new RefreshPace(ModelLocator.defaultInitCfg.obtainChatRoomConfig);
  /**
   * Both groups are made in initUI, when the nodes exist, and must not be used before; `declare`
   * emits no field for them.
   */
  declare private entrySs: FilterGroup;
  declare private variationSs: FilterGroup;

  private get roomRows(): VirtualViewList {
    return this.scrollView2.getOrAddComponent(VirtualViewList);
  }

  override initUI(): void {
    this.register(VIPMediator);
    // After a match the lobby may stand in for the hall.
    startHallMusic();
    this.__fringe(this.fringeMc);
    // The formatters are those that drawRoom uses for a row's stake and mode, so the filter and
    // the rows word them alike.
    this.entrySs = new FilterGroup(this.entryGroup, this.entries, Utils.Tool.indent);
    this.variationSs = new FilterGroup(this.variationGroup, this.variations, TableUtils.Alias.mode);
    this.setUpLists();
    // Runs after initUI and not within it. The banner and the filter hang outside the bar's own
    // height, so 228 + 10 = 238 is passed along for them.
    this.scheduleOnce(() => Utils.Nodes.layoutFlow(this.listMc2, this.gridTop, this.node, HANGING_HEIGHT + LIST_GAP));
  }

  override initEvent(on: boolean): void {
    const { gui } = veltro;
    // In the capture phase a touch is seen here before a button or the list takes it, so it counts
    // wherever in the view it lands.
    this.wire(on, this.node, 'capture:touch-start', () => this.pace.onTouch());
    this.wire(on, this.node, 'capture:touch-move', () => this.pace.onTouch());
    this.wireTaps(on, {
      closeBtn: this.normalDo,
      goldZone: () => gui.open(UIID.ShopQuick, GoodsType.Gold),
      buyBtn: () => gui.open(UIID.BuyVIP),
      switchBtn: this.toggleFilter,
      popCloseBtn: this.toggleFilter,
      refreshBtn: this.searchNow,
      // A player without VIP is offered the pass instead.
      hostBtn: () => gui.open(isVip() ? UIID.CreateRoom : UIID.BuyVIP),
      searchBtn: this.askForCode,
      randomBtn: this.joinAtRandom,
    });
  }

  override update(dt: number): void {
    // After returning true the countdown stands still, so the next pause counts from the end of
    // this search. A failed request becomes null inside `search`, so the restart follows it too.
    if (this.pace.advance(dt)) void this.search(false).then(() => this.pace.restart());
  }

  /** After a match the lobby may be the only screen, so the back key must bring the hall as well. */
  override normalDo(): void {
    closeToHall(UIID.VIP);
  }

  /**
   * The first load shows the spinner and holds the back key; later ones refresh quietly.
   */
  override reload(isFirst = false): Promise<void> {
    return isFirst ? this.searchNow() : this.search(false);
  }

  /**
   * While waitMessage is set the back key does nothing. `search` clears it and the spinner when
   * the current filter's request has ended, well or badly.
   */
  async searchNow(): Promise<void> {
    this.waitMessage = true;
    this.waitingMc2.active = true;
    await this.search(true);
  }

  __onItemRender(node: Node, index: number): void {
    const room = this.roomList[index];
    if (room) node.getComponent(VIPListItem)?.setData(room, index);
  }

  private setUpLists(): void {
    // Reads roomList at each call, as an answered search replaces the whole array.
    const fill = (node: Node, index: number) => node.getComponent(VIPViewListItem)?.setData(this.roomList[index]);
    this.scrollView.getOrAddComponent(VirtualList).onItemRender = (node, index) => this.__onItemRender(node, index);
    // The component goes on before the template is registered, so that the rows made from it carry
    // one.
    const row = instantiate(VIPViewListItem.layout);
    row.addComponent(VIPViewListItem);
    this.roomRows.RegisterTemplate(VipViewListItem, row, true);
    // Rooms are told apart by id, since a refresh can move one to another index.
    this.roomRows.SetCallbacks({ identityAt: (index) => this.roomList[index]?.roomId, onItemUpdate: fill });
  }

  /** After a failure the list stays as it was. */
  private async search(manualOperation: boolean): Promise<void> {
    // Keeps the very arrays that are sent. A new choice replaces the fields, so comparing
    // references after the await tells whether the filter has changed.
    const filter = { entranceFees: this.entrySelected, gameModes: this.variationSelected };
    // Until this is true again, a countdown that runs out starts over instead of sending a second
    // search.
    this.pace.updateRoomCanReq = false;
    const rooms = await Apps.httpProxy
      .vipRoomSearch(stamped({ ...filter, gameType: GameMatchingType.VIP, manualOperation }))
      .catch(() => null);
    // Another filter was chosen meanwhile, and its own search is under way.
    const isOutdated = filter.entranceFees !== this.entrySelected || filter.gameModes !== this.variationSelected;
    // An outdated search leaves the flags and the spinner alone, as they now belong to the newer
    // one.
    if (!this.isValid || isOutdated) return;
    this.pace.updateRoomCanReq = true;
    this.waitMessage = false;
    this.waitingMc2.active = false;
    // If no search has been answered so far, inited stays false, so neither the empty tip nor
    // automatic searches begin.
    if (rooms === null) return;
    this.pace.inited = true;
    // Rooms at a table that has no entry are left out, as their rows would have no stake, mode or
    // seats to show.
    this.roomList = (rooms ?? []).filter(({ entranceId }) => entranceOf(entranceId).data);
    this.showRooms();
  }

  private showRooms(): void {
    this.emptyTip.active = this.pace.inited && this.roomList.length === 0;
    this.vtRoomList = this.roomList.map(() => VipViewListItem);
    // Must follow the change of roomList, which the list's callbacks read. It takes one template
    // per room, so 12 rooms make 12 entries.
    this.roomRows.ReloadData(this.vtRoomList);
  }

  /**
   * Serves both the filter bar and the popup's OK button; the choice is applied only on closing.
   */
  private toggleFilter(): void {
    this.switchPop.active = !this.switchPop.active;
    if (!this.switchPop.active) this.applyFilter();
  }

  private applyFilter(): void {
    const { entrySs, variationSs } = this;
    // Despite its name, this tells whether two lists differ.
    const { equivalent: differ } = Utils.Tool;
    this.entryTxt.string = entrySs.summary;
    this.variationTxt.string = variationSs.summary;
    if (!differ(entrySs.chosen, this.entrySelected) && !differ(variationSs.chosen, this.variationSelected)) return;
    // Set before searching, because the search reads them. The replacement also makes a search
    // that is still in flight outdated.
    this.entrySelected = entrySs.chosen;
    this.variationSelected = variationSs.chosen;
    void this.searchNow();
  }

  private askForCode(): void {
    reportVipButton('vip_search', 'search');
    veltro.gui.open(UIID.JoinRoom);
  }

  /** The server picks the room and seats the player. */
  private joinAtRandom(): Promise<boolean> {
    // Reported before the attempt, so a failed one counts too.
    reportVipButton('vip_random', 'random');
    return succeeds(enterRoom(this.node, joinAnyRoom));
  }
}
