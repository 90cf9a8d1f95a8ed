import type { Node } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { DEVELOPMENT_BUILD, settingIsOn } from '@/framework/settings';
import { Apps } from '@/model/Apps';
import { LeaderboardPeriod } from '@/net/api/ranked';
import { succeeds } from '@/net/http/ask';
import { NativeUtils } from '@/platform/NativeUtils';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { waitFor } from '@/ui/notify/waitFor';
import { LADDER } from '../boards';
import { RelatedRankMatchRank } from './RankMatchRank.layout';
import { type LadderRow, RMRankItem } from './RMRankItem';

enum RankType {
  Global = 0,
  Friends = 1,
}

/** For each list: its name, the view's fields for it, and the proxy's cache and request. */
const LISTS = {
  [RankType.Global]: {
    name: 'translate_13',
    rows: 'rankList',
    answered: 'hasReqGlobal',
    cache: 'globalRankListMap',
    request: 'getGlobalRank',
  },
  [RankType.Friends]: {
    name: 'translate_12',
    rows: 'rankFriendList',
    answered: 'hasReqFriend',
    cache: 'friendRankListMap',
    request: 'getFriendRank',
  },
} as const;

const BANNER_POSITION = '0';

/** The ranked page's leaderboard of the running season. It never forces a refresh, and asks for each list once. */
export class RankMatchRank extends RelatedRankMatchRank {
  rankType = RankType.Global;
  rankList: LadderRow[] = [];
  rankFriendList: LadderRow[] = [];
  hasReqGlobal = false;
  hasReqFriend = false;

  get scrollV(): VirtualList {
    return this.scrollView.getOrAddComponent(VirtualList);
  }

  private get rows(): LadderRow[] {
    return this[LISTS[this.rankType].rows];
  }

  override initUI(): void {
    const testButtons = this.ref.get('Test');
    if (testButtons) testButtons.active = DEVELOPMENT_BUILD && settingIsOn('DEVELOPER_CONTROLS');
    this.scrollV.onItemRender = (row, index) => this.onListRender(row, index);
    void this.select(RankType.Global);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      closeBtn: this.onClickCloseBtn,
      switchBtn: this.onClickSwitchBtn,
      test1Btn: this.onClickTest1Btn,
      test2Btn: this.onClickTest2Btn,
      test3Btn: this.onClickTest3Btn,
    });
  }

  /** Only a list that has not come is asked for. */
  override async reload(): Promise<void> {
    const type = this.rankType;
    const { answered } = LISTS[type];
    if (this[answered]) return;
    await succeeds(this.load(type));
    if (this.isValid && this[answered] && this.rankType === type) this.showRows();
  }

  onListRender(node: Node, index: number): void {
    const row = this.rows[index];
    if (row) node.getComponent(RMRankItem)?.updateInfo(row);
  }

  onClickSwitchBtn(): Promise<void> {
    return this.select(this.rankType === RankType.Global ? RankType.Friends : RankType.Global);
  }

  onClickCloseBtn(): void {
    this.uiAniClose();
  }

  onClickTest1Btn(): void {
    NativeUtils.General.showGoogleBannerAd(BANNER_POSITION);
  }

  onClickTest2Btn(): void {
    NativeUtils.General.showGoogleRewardedAd((outcome) => console.log('The rewarded advertisement ended:', outcome));
  }

  onClickTest3Btn(): void {
    NativeUtils.General.hideGoogleBannerAd();
  }

  /** The name changes at once, and the rows when their list has answered. */
  private async select(type: RankType): Promise<void> {
    const { name, answered, cache } = LISTS[type];
    this.rankType = type;
    this.rankTypeTxt.string = LanguageData.getLangByID(name);
    if (this[answered]) return this.showRows();
    await waitFor(this.reload(), Apps.rankProxy[cache].get(LeaderboardPeriod.Current)?.has(LADDER));
  }

  private showRows(): void {
    this.scrollV.numItems = this.rows.length;
    this.scrollV.scrollTo(0, 0);
  }

  private async load(type: RankType): Promise<void> {
    const { rows, answered, request } = LISTS[type];
    const list = await Apps.rankProxy[request](LADDER);
    if (!list) return;
    this[rows] = (list.leaderboards ?? []).map((data) => ({ data }));
    this[answered] = true;
  }
}
