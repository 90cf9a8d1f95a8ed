/*
 * Shows the season's ranking as two lists, global and friends, in one virtual list. Selecting a
 * list sets rankType, and everything that draws reads its rows through that field; load fetches a
 * list, stores its rows, marks it as answered and draws it if it is still the selected one.
 * Answers may arrive after a switch or after closing, so both load and select check the view again
 * once they have waited.
 */
import type { Node } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { DEVELOPMENT_BUILD, settingIsOn } from '@/framework/settings';
import { Apps } from '@/model/Apps';
import { LeaderboardPeriod } from '@/net/api/ranked';
import { NativeUtils } from '@/platform/NativeUtils';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { waitFor } from '@/ui/notify/waitFor';
import { LIST_SIZE } from '../../RankProxy';
import { LADDER } from '../boards';
import { RelatedRankMatchRank } from './RankMatchRank.layout';
import { type LadderRow, RMRankItem } from './RMRankItem';

/**
 * The values are the keys of LISTS, so another list needs an entry there, and a place in reload's
 * array.
 */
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

const { Current } = LeaderboardPeriod;
const BANNER_POSITION = '0';

/**
 * The ranked page's leaderboard of the running season. Unless something may have changed, it asks for each list once; what
 * is kept from an earlier opening shows meanwhile.
 */
export class RankMatchRank extends RelatedRankMatchRank {
  rankType = RankType.Global;
  rankList: LadderRow[] = [];
  rankFriendList: LadderRow[] = [];
  hasReqGlobal = false;
  hasReqFriend = false;

  get scrollV(): VirtualList {
    return this.scrollView.getOrAddComponent(VirtualList);
  }

  /**
   * Follows rankType at once, so right after a switch it can be empty while the list still draws
   * the earlier rows.
   */
  private get rows(): LadderRow[] {
    return this[LISTS[this.rankType].rows];
  }

  override initUI(): void {
    const testButtons = this.ref.get('Test');
    // Both conditions must hold: a development build and the setting.
    if (testButtons) testButtons.active = DEVELOPMENT_BUILD && settingIsOn('DEVELOPER_CONTROLS');
    this.scrollV.onItemRender = (row, index) => this.onListRender(row, index);
    this.scrollV.identityAt = (index) => this.rows[index]?.data.userId;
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

  /** Both lists, of which the other would else stay as it was. */
  override reload(): Promise<unknown> {
    // A list that was never answered and is not selected is left out; its first selection will
    // fetch it.
    const isAsked = (type: RankType) => type === this.rankType || this[LISTS[type].answered];
    return Promise.all([RankType.Global, RankType.Friends].filter(isAsked).map((type) => this.load(type, true)));
  }

  onListRender(node: Node, index: number): void {
    const row = this.rows[index];
    // The index may lie beyond the rows, for instance when the list redraws after a switch and
    // before the answer. The node then keeps what it shows.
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
    // Kept rows are loaded first, without force, and then a forced load runs unawaited, so that
    // they can be shown while the fresh ones are under way.
    if (!this[answered]) {
      const isKept = Apps.rankProxy[cache].get(Current)?.has(LADDER);
      await waitFor(this.load(type), isKept);
      if (isKept) void this.load(type, true);
    }
    // Leaves the rows alone when the view is gone, the request failed, or the player has switched
    // again meanwhile.
    if (!this.isValid || !this[answered] || this.rankType !== type) return;
    this.showList();
    this.scrollV.scrollTo(0, 0);
  }

  private showList(): void {
    this.scrollV.numItems = this.rows.length;
    this.nobody.active = this.rows.length === 0;
  }

  private async load(type: RankType, force = false): Promise<void> {
    const { rows, answered, request } = LISTS[type];
    // On a failure console.warn returns undefined, so the next line leaves with the old rows in
    // place. A list that had not answered stays so, and its next selection asks again.
    const list = await Apps.rankProxy[request](LADDER, Current, LIST_SIZE, force).catch(console.warn);
    if (!list || !this.isValid) return;
    this[rows] = (list.leaderboards ?? []).map((data) => ({ data }));
    this[answered] = true;
    // Rows for the other list are stored but not drawn. Scrolling to the top is left to select, so
    // a refresh does not ask for it.
    if (this.rankType === type) this.showList();
  }
}
