/*
 * Runs the hall's tab bar and swaps the page shown in the single area. Taps, page notices, the
 * opening parameters and the way home all end in __tgClickHandler, which changes the selected
 * look, reports the visit, settles the friends sub-page and shows the page. Outside callers name a
 * page by its index in tgs, while the view finds the page from the tab's node, so hiding a tab
 * shifts indexes but not meanings. tged holds the selected tab and cfg the parameters that last
 * between changes.
 */
import { clock, Layout, type Node, Sprite, stopTweens, tween } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { FriendInviteType, type GoodsType, HallPageType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import type { HallPageChange } from '@/model/Notices';
import { BuddyVO } from '@/model/records/BuddyVO';
import { netChannel } from '@/net/netChannel';
import { VeltroManager } from '@/social/friends/VeltroManager';
import { hallPicture } from '@/ui/hall/hallArt';
import { type HallPage, type HallParams, paramsOfPage } from '@/ui/hall/hallPages';
import { reportButton } from '@/ui/hall/reportButton';
import { FRIENDS_LIST } from '@/ui/hall/wayfinding';
import { enterGameLogic } from '@/ui/match/reEntry';
import { RelatedHallView } from './HallView.layout';

const { Friend, Rank, Home, Collect, Shop } = HallPageType;

const TAB_WIDTH = { ofFour: 178.6667, ofFive: 134 };
const GROW_SECONDS = 0.3;
const MIRRORED_NUDGE = 13;
const INVITATION_MS = 10_000;
/**
 * The ladder page has no entry, so opening it is not reported.
 */
const REPORTED_AS: Partial<Record<HallPage, string>> = {
  [Friend]: 'menu_friends',
  [Home]: 'menu_home',
  [Collect]: 'menu_collections',
  [Shop]: 'menu_shop',
};

/** No player reaches it, since `HallView2` took its place: a bar of tabs, and every page built anew in the one page area. */
export class HallView extends RelatedHallView {
  /**
   * Decides whether the ladder tab is in use. initUI reads it once, so it must be set before then.
   */
  openRankMatch = false;
  /** The tabs in use, in the order of their page indexes. */
  tgs: Node[] = [];
  /**
   * Null until the first choice, when there is no earlier tab to put back.
   */
  tged: Node | null = null;

  override initUI(params?: HallParams): void {
    veltro.gui.waitClose();
    this.prepare(params);
    this.tgLadder.active = this.openRankMatch;
    // Runs after the ladder's state is set, since it keeps only active tabs. The ladder comes
    // last, so leaving it out does not move the shop, which is at index 3 while the other tabs are
    // in use.
    this.tgs = [this.tgFriend, this.tgHome, this.tgCollect, this.tgShop, this.tgLadder].filter(({ active }) => active);
    for (const tab of this.tgs) tab.w = this.openRankMatch ? TAB_WIDTH.ofFive : TAB_WIDTH.ofFour;
    ModelLocator.ShopPageIndex = this.tgs.indexOf(this.tgShop);
    // A missing page becomes -1, which finds no tab and so falls back to home, as does an index
    // past the end.
    this.__tgClickHandler(this.tgs[this.cfg.page ?? -1] ?? this.tgHome, this.cfg.type);
    this.arrive();
    // Players with odd ids are moved on to the friends page, whatever page was asked for: 3 % 2 is
    // 1, while 2 % 2 is 0. An id that is not a number gives NaN and stays.
    if (Number(ModelLocator.userId) % 2 === 1) this.__tgClickHandler(this.tgFriend);
  }

  override initEvent(on: boolean): void {
    super.initEvent(on);
    for (const tab of this.menuMc.children) this.wireTap(on, tab, () => this.__tgClickHandler(tab));
  }

  override async __reLogin(force = false): Promise<void> {
    // Without a game connection nothing happens, even when forced; force is only passed on.
    if (netChannel.checkGameConnected()) await super.__reLogin(force);
  }

  override __pageChange(change: HallPageChange): void {
    this.__toggleChange(change);
  }

  __toggleChange({ page = -1, type, pageSub }: HallPageChange): void {
    const tab = this.tgs[page];
    // Stored before the tab is chosen, because the handler reads it for the page's parameters. A
    // change without a known page still stores it but turns nothing.
    this.cfg.pageSub = pageSub;
    if (tab) this.__tgClickHandler(tab, type);
  }

  __tgClickHandler(tab: Node, type?: GoodsType): void {
    // The tab already shown is left alone, so tapping it does not build its page again.
    if (tab === this.tged) return;
    const page = this.pageOf(tab);
    if (this.tged) showSelected(this.tged, false);
    showSelected(tab, true);
    this.tged = tab;
    const name = REPORTED_AS[page];
    if (name) reportButton(name);
    // Moving to another page sends the friends page back to its list for the next visit. An
    // undefined value is kept, since no sub-page has been asked for.
    if (page !== Friend && this.cfg.pageSub !== undefined) this.cfg.pageSub = FRIENDS_LIST;
    this.turnTo(page);
    void this.showPage(paramsOfPage(page, { type, pageSub: this.cfg.pageSub }));
    this.menuMc.getComponent(Layout)?.updateLayout();
  }

  override updateHalltg(): void {
    this.star.active = ModelLocator.isOpenFree;
    this.starBig.active = ModelLocator.isOpenFree;
  }

  override languageLayout(language: string): void {
    const mirrored = Utils.Tool.isMirrorLayoutByLanguage(language);
    // The friends and shop tabs stand at the two ends of the bar, so in a mirrored language they
    // exchange their end pictures. The contents are nudged 13 in opposite directions, and back to
    // 0 when the language is not mirrored.
    const [friendSide, shopSide] = mirrored ? ['right', 'left'] : ['left', 'right'];
    this.tgFriendS.getOrAddComponent(Sprite).picture = hallPicture(`hall-menu-${friendSide}-bth`);
    this.tgShopS.getOrAddComponent(Sprite).picture = hallPicture(`hall-menu-${shopSide}-bth`);
    this.tgFriendSArea.x = mirrored ? MIRRORED_NUDGE : 0;
    this.tgShopSArea.x = mirrored ? -MIRRORED_NUDGE : 0;
    super.languageLayout(language);
  }

  /** Returns to a room by its id, or to the match that is running in it. */
  async requestGameInfo(roomId: string): Promise<void> {
    ModelLocator.roomId = roomId;
    const room = await Apps.httpProxy.roomInfo(roomId);
    // The view may have closed during the request; then, or when there is no such room, no game is
    // entered. The room id set above stays.
    if (!room || !this.isValid) return;
    enterGameLogic({ roomId, gameStatus: room.gameStatus, entranceId: String(room.entranceId), playNo: room.playNo });
  }

  /** For developers: four made-up friend requests, two seconds apart. */
  __invitingGameMessage(): void {
    let count = 0;
    const invite = () => {
      count++;
      const card = new BuddyVO({ fromUserId: String(count), nickname: `Player${count}` }, FriendInviteType.FRIEND_ASK);
      // Ten seconds outlast the six between the first card and the fourth, so all four can be
      // waiting at once.
      card.deadline = clock.now() + INVITATION_MS;
      VeltroManager.Ins.invitingMsg(card);
    };
    // The 3 counts repeats after the first call, which makes four cards.
    this.schedule(invite, 2, 3);
  }

  protected override goHome(): void {
    this.__tgClickHandler(this.tgHome);
  }

  private pageOf(tab: Node): HallPage {
    // Keyed by node, because a tab's index depends on which tabs are in use. The home tab is not
    // listed and takes the fallback.
    const pages = new Map<Node, HallPage>([
      [this.tgFriend, Friend],
      [this.tgLadder, Rank],
      [this.tgCollect, Collect],
      [this.tgShop, Shop],
    ]);
    return pages.get(tab) ?? Home;
  }
}

/**
 * Relies on the layout's order, the normal look first. A node without both children is left as it
 * is. Only the look being selected is animated; deselecting merely swaps the two.
 */
function showSelected({ children: [normal, selected] }: Node, isSelected: boolean): void {
  if (!normal || !selected) return;
  normal.active = !isSelected;
  selected.active = isSelected;
  if (!isSelected) return;
  grow(selected.search('Sprite'), 1, 1.45);
  grow(selected.search('Label'), 0.8, 1);
}

function grow(node: Node | null, from: number, to: number): void {
  if (!node) return;
  // A tab chosen again within 0.3 seconds may still be growing. Stopping that first keeps two
  // tweens from driving the same scale, and the start value is then set afresh. With backOut the
  // scale runs slightly past its target before it settles.
  stopTweens(node);
  node.scale = from;
  tween(node).to(GROW_SECONDS, { scale: to }, { easing: 'backOut' }).start();
}
