/*
 * Shows the level rewards one band at a time, with a tab for each closed band. initUI settles the
 * player's band before the table arrives, and reload then fills the bands, the tabs and the list.
 * The list reads its rows through `entries`, which follows curMenuIndex, so that index has to
 * change before numItems is set. update compares the level and the scroll position with what is
 * shown, and acts on a difference.
 */
import { type Node, ScrollView, stopTweens, tween } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { waitFor } from '@/ui/notify/waitFor';
import { addView } from '@/ui/view/addView';
import { bandOfLevel, bandsOf, type LevelEntry, tabLabelOf } from './bands';
import { MORE_Y, RelatedLevelRewardPreview } from './LevelRewardPreview.layout';
import { LRPreviewItem } from './LRPreviewItem';
import { LRPreviewMenuItemReflex } from './LRPreviewMenuItemReflex';

const BOUNCE_SECONDS = 1;
/** So near to the list's end, there is no more to see. */
const NEAR_END = 10;

/** What every level pays, in bands of ten. It opens on the player's own. */
export class LevelRewardPreview extends RelatedLevelRewardPreview {
  override comesFilled = true;
  lrpList: LevelEntry[][] = [];
  menuItemList: LRPreviewMenuItemReflex[] = [];
  curMenuIndex = 0;
  /** The player's, as the rows show it. */
  private level = 0;

  override initUI(): void {
    this.level = ModelLocator.user.level;
    this.curMenuIndex = bandOfLevel(this.level);
    this.list.onItemRender = (item, index) => this.onListRender(item, index);
    // Rows are known by level, since index 0 is level 2 in the first band and level 11 in the
    // next.
    this.list.identityAt = (index) => this.entries[index]?.lv;
  }

  /** The table is the same for as long as the game runs. */
  override async reload(isFirst = false): Promise<void> {
    // Read before the request goes out, so that it tells whether the table was there already.
    const isCached = Boolean(Apps.httpProxy.levelRewardCfg);
    const asking = Apps.httpProxy.levelRewardConfig().catch(() => undefined);
    const table = await (isFirst ? waitFor(asking, isCached) : asking);
    // A failed request leaves the screen as it is, for a later call to fill. Bands already there
    // are kept, or the tabs would be added twice.
    if (!this.isValid || !table || this.lrpList.length > 0) return;
    this.lrpList = bandsOf(table.levelRewards);
    this.addTabs();
    this.list.numItems = this.entries.length;
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { moreBtn: this.onClickMoreBtn, backBtn: this.onClickBackBtn });
  }

  override update(): void {
    if (this.level !== ModelLocator.user.level) this.followLevel();
    const { offset, maxOffset } = this.scrollViewI.getOrAddComponent(ScrollView);
    const hasMore = this.list.numItems > 0 && maxOffset.y - offset.y > NEAR_END;
    // Going on only at a change keeps the endless bounce from being restarted at each update.
    if (hasMore === this.more.active) return;
    this.more.active = hasMore;
    stopTweens(this.moreBtn.node);
    if (hasMore) this.bounceArrow();
  }

  onListRender(item: Node, index: number): void {
    const entry = this.entries[index];
    if (entry) item.getComponent(LRPreviewItem)?.updateInfo(entry);
  }

  updateClickMenu(band: number): void {
    if (band === this.curMenuIndex) return;
    this.curMenuIndex = band;
    // Compares band numbers, not places among the tabs, as a band without a label has no tab.
    for (const tab of this.menuItemList) tab.updateSelect(tab.params.index === band);
    this.list.numItems = this.entries.length;
    this.list.scrollTo(0, 0);
  }

  onClickMoreBtn(): void {
    this.list.scrollTo(this.entries.length - 1);
  }

  onClickBackBtn(): void {
    veltro.gui.remove(UIID.LevelRewardPreview);
  }

  private get list(): VirtualList {
    return this.scrollViewI.getOrAddComponent(VirtualList);
  }

  private get entries(): LevelEntry[] {
    // Empty before the table is there, and for a level beyond its last band.
    return this.lrpList[this.curMenuIndex] ?? [];
  }

  /** A player who looks at another band keeps that. */
  private followLevel(): void {
    // Has to be asked before `level` is overwritten. From 10 to 20 the view moves from band 0 to
    // band 1; from 13 to 14 updateClickMenu returns early, and updateAll alone redraws the rows.
    const isOwnBand = this.curMenuIndex === bandOfLevel(this.level);
    this.level = ModelLocator.user.level;
    if (isOwnBand) this.updateClickMenu(bandOfLevel(this.level));
    this.list.updateAll();
    this.showTab();
  }

  private addTabs(): void {
    this.menuItemList = this.lrpList.flatMap((band, index) => {
      const content = tabLabelOf(band);
      const select = index === this.curMenuIndex;
      return content ? [addView(this.contentMenu, LRPreviewMenuItemReflex, { index, content, select, ui: this })] : [];
    });
    this.showTab();
  }

  private showTab(): void {
    // With three tabs, band 1 gives 1 / 2 = 0.5. The inner limit avoids a division by zero for a
    // single tab, the outer one holds a band without a tab at the end.
    const share = Math.min(this.curMenuIndex / Math.max(this.menuItemList.length - 1, 1), 1);
    const runsLeft = Utils.Tool.isMirrorLayoutByLanguage(LanguageData.current);
    this.menu.getComponent(ScrollView)?.scrollToPercentHorizontal(runsLeft ? 1 - share : share);
  }

  private bounceArrow(): void {
    tween(this.moreBtn.node)
      .to(BOUNCE_SECONDS, { y: MORE_Y.high }, { easing: 'sineInOut' })
      .to(BOUNCE_SECONDS, { y: MORE_Y.low }, { easing: 'sineInOut' })
      .repeatForever()
      .start();
  }
}
