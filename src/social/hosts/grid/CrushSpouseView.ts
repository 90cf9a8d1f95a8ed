import { instantiate, type Node, Prefab, type ScrollView } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { VirtualViewListItemType } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { startHallMusic } from '@/ui/hall/music';
import { VirtualViewList } from '@/ui/lists/virtual-view-list/VirtualViewList';
import { closeToHall } from '@/ui/match/backToHall';
import { waitFor } from '@/ui/notify/waitFor';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { CrushSpouseViewMediator } from '../../silentMediators';
import { type CrusherRow, HOSTS_PER_PAGE } from '../CrushProxy';
import { CrusherItem } from './CrusherItem';
import { RelatedCrushSpouseView } from './CrushSpouseView.layout';

/** How far past an end the grid has to be pulled. */
const PULL = 60;
const LOADED_AHEAD = ['item/CrushPeopleItem', 'CrushPeoplePage', 'CrushRoom'];

const loadPrefab = (name: string) => ResCtrl.Ins.loadCustomAssetAsync(`ui/listings/crush/${name}`, Prefab);
const isScrollable = ({ content, view }: ScrollView) => (content?.h ?? 0) >= view.h;

/** The grid of hosts. A pull past its foot brings the next page, and one past its head the first again. */
export class CrushSpouseView extends RelatedCrushSpouseView {
  /** A request for hosts is under way. */
  reqAnchorList = false;
  crusherItemPrefab?: Prefab | null;

  private get list(): VirtualViewList {
    return this.gridScrollView.getOrAddComponent(VirtualViewList);
  }

  override async initUI(): Promise<void> {
    this.register(CrushSpouseViewMediator);
    // After a match the grid stands in for the hall, and a greeting gives back only the hall's music.
    startHallMusic();
    this.crusherItemPrefab = await waitFor(loadPrefab('item/CrusherItem'));
    if (!this.isValid) return;
    if (this.crusherItemPrefab) this.buildGrid(this.crusherItemPrefab);
    for (const name of LOADED_AHEAD) void loadPrefab(name);
    FirebaseAnalysis.analytics('open_crush');
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { closeBtn: this.onClickClose, messageBtn: this.onClickMessage });
    this.wire(on, this.gridScrollView, 'bounce-top', this.onBounceTop);
    this.wire(on, this.gridScrollView, 'bounce-bottom', this.onBounceBottom);
    this.wireEvents(on, {
      [GameEvent.CrushUpdateCrushAnchorInfo]: this.onUpdateAnchorInfo,
      [GameEvent.CrushAnchorListFailed]: () =>
        this.onUpdateAnchorInfo({ crusherVirtualList: Apps.crushProxy.CrusherVirtualList }),
    });
  }

  /** After a match nothing lies beneath the grid, so the back key must bring the hall as the button does. */
  override normalDo(): void {
    closeToHall(UIID.CrushSpouseView);
  }

  /** Asks for hosts who did not come. Those on show stay until the player pulls the grid. */
  override reload(isFirst = false): void {
    if (isFirst || (!this.reqAnchorList && Apps.crushProxy.CurPageNum === 0)) this.reqQueryAnchorList(true);
  }

  reqQueryAnchorList(firstPage: boolean): void {
    const { APP_CRUSH_OPEN, APP_CRUSH_QUERYANCHORLIST } = Notices.Crush;
    const nextPage = { pageNum: Apps.crushProxy.CurPageNum + 1, pageSize: HOSTS_PER_PAGE };
    this.reqAnchorList = true;
    if (firstPage) Apps.facade.sendNotification(APP_CRUSH_OPEN);
    else Apps.facade.sendNotification(APP_CRUSH_QUERYANCHORLIST, nextPage);
  }

  onUpdateAnchorInfo({ crusherVirtualList }: { crusherVirtualList: CrusherRow[] }): void {
    this.reqAnchorList = false;
    if (this.crusherItemPrefab && crusherVirtualList.length > 0)
      this.list.ReloadData(Apps.crushProxy.getCrusherVirtualTypeArray());
  }

  ListInitItem(node: Node, position: number): void {
    const row = Apps.crushProxy.CrusherVirtualList[position];
    if (row) node.getComponent(CrusherItem)?.Init(row.data, position);
  }

  ListUpdateItem(node: Node, position: number): void {
    const row = Apps.crushProxy.CrusherVirtualList[position];
    if (row) node.getComponent(CrusherItem)?.Refresh(row.data, position);
  }

  onClickMessage(): void {
    FirebaseAnalysis.analytics('crushView_click_messageList');
    veltro.gui.open(UIID.CrushMessageList);
  }

  onClickClose(): void {
    FirebaseAnalysis.analytics('crushView_click_backBtn');
    this.normalDo();
  }

  /** It stays empty until the first answer, which may put the hosts of the last visit into other places. */
  private buildGrid(card: Prefab): void {
    this.list.SetCallbacks({
      identityAt: (position) => Apps.crushProxy.CrusherVirtualList[position]?.data.crushAnchorListItem?.userId,
      onItemInit: (node, position) => this.ListInitItem(node, position),
      onItemUpdate: (node, position) => this.ListUpdateItem(node, position),
    });
    this.list.RegisterTemplate(VirtualViewListItemType.CrusherItem, instantiate(card), true);
  }

  private onBounceTop(scroll: ScrollView): void {
    if (!this.reqAnchorList && isScrollable(scroll) && scroll.offset.y < -PULL) this.reqQueryAnchorList(true);
  }

  private onBounceBottom(scroll: ScrollView): void {
    if (this.reqAnchorList || !isScrollable(scroll) || scroll.offset.y <= scroll.maxOffset.y + PULL) return;
    FirebaseAnalysis.analytics('crushView_refresh_anchorList');
    this.reqQueryAnchorList(false);
  }
}
