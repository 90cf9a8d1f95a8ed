/*
 * Draws one player's card and carries out what its buttons ask for. The blocks that come from the
 * server are held in one CardBlocks object made in initUI, and the drawing methods read from
 * there. The first reload fetches base, rank and likes together, while statistics and gifts wait
 * until their tab is tapped. Actions such as befriending or receiving a gift change the held block
 * first and then redraw the part concerned. Since the card may close during a request, the code
 * that draws after an await tests isValid first.
 */
import { type Node, OPAQUE, stopTweens, tween } from '@/engine';
import { shortName } from '@/framework/utils/StringUtil';
import { veltro } from '@/framework/veltro';
import { VMLabel } from '@/framework/vm/VMLabel';
import { VMProgress } from '@/framework/vm/VMProgress';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { PlayerInfoSource } from '@/model/records/PlayerInfoSource';
import { UIID } from '@/model/UIID';
import { Friendship, Gender, Region, type UserBaseInfo } from '@/net/api/friends';
import { succeeds } from '@/net/http/ask';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { copyText, followLink } from '@/platform/withoutHost';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { CircleMediator } from '../circle';
import { GiftOrigin } from '../gifts/giftParams';
import { CardBlocks, oneMore } from './CardBlocks';
import { befriend, unfriend } from './friendship';
import { giftRecordLink } from './giftRecordLink';
import { type PlayerInfoParams, RelatedPlayerInfo } from './PlayerInfo.layout';
import { fillGifts, fillRank, fillStats } from './panels';

const NICKNAME_LIMIT = 14;
const MARKER_SECONDS = 0.15;
const LIKED_OPACITY = 127.5;

/**
 * Ties a tab's button to its panel, to the region it needs and to the function that writes it. The
 * const assertion keeps the names literal, so that this[tab.button] and this[tab.panel] are typed
 * as fields of the view.
 */
const TABS = [
  { button: 'btnInfoRank', panel: 'infoRank', region: Region.Rank, fill: fillRank },
  { button: 'btnInfoStats', panel: 'infoStats', region: Region.Stats, fill: fillStats },
  { button: 'btnInfoGift', panel: 'infoGift', region: Region.Gifts, fill: fillGifts },
] as const;

const toggle = (node: Node) => {
  node.active = !node.active;
};

/** One player's card: who it is, ranks, statistics and gifts, and what can be done with that player. */
export class PlayerInfo extends RelatedPlayerInfo {
  /**
   * Assigned in initUI, not in a constructor; the exclamation mark silences the compiler, so no
   * method that reads it may run earlier.
   */
  private blocks!: CardBlocks;
  private giftRecordUrl = '';

  override initUI({ viewedUserId }: PlayerInfoParams): void {
    this.register(CircleMediator);
    this.blocks = new CardBlocks(viewedUserId);
    FirebaseAnalysis.analytics('open_personal_full_info');
    // The experience bar belongs to the player's own card. Another's card shows just the level
    // number, written by showIdentity.
    this.expProgressBar.active = this.isOwn;
    if (this.isOwn) this.followLevel();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      menuBtn: this.toggleMenu,
      guideQipao: () => toggle(this.guideQipao),
      copyIdBtn: () => copyText(String(this.params.viewedUserId)),
      warnBtn: this.openReport,
      editBtn: this.openEditor,
      giftBtn: this.openGifts,
      giftRecordBtn: this.openGiftRecord,
      greateBtn: this.like,
      addFriendBtn: () => this.changeFriendship(Friendship.None, Friendship.Asked, befriend),
      deleteFriendBtn: () => this.changeFriendship(Friendship.Friends, Friendship.None, unfriend),
    });
    // A tab that still loads can be left and shown again.
    for (const tab of TABS) this.wireTap(on, this[tab.button], () => void this.showTab(tab));
    this.wireEvents(on, {
      [GameEvent.GiftSendSucByPlayerInfo]: ({ giftId }) => this.countGift(giftId),
      // These events carry just the fields that changed, and takeChange merges them over the base
      // block already held.
      [GameEvent.CountryRe]: (countryCode) => this.takeChange({ countryCode }),
      [GameEvent.PlayerInfoRe]: ({ nickname, gender, personSignatureList }) =>
        this.takeChange({ nickname, gender, personSignatureList }),
    });
  }

  /**
   * The first call goes through load, which closes the card on failure. Later ones, such as
   * CircleMediator's after a change in the friends list, refresh the held blocks and on failure
   * leave the card as it was drawn.
   */
  override async reload(isFirst = false): Promise<void> {
    if (isFirst) return this.loadProfile();
    if ((await succeeds(this.blocks.refresh())) && this.isValid) this.showBlocks();
  }

  /** The player's own level and gold may change beneath a pop-up. */
  private followLevel(): void {
    Object.assign(this.statsCurrentGoldTxt.node.getOrAddComponent(VMLabel), {
      template: '{{0}}',
      paths: ['MONEY.str_coin'],
    });
    Object.assign(this.lvTxt.node.getOrAddComponent(VMLabel), { template: 'Lv.{{0}}', paths: ['USER.level'] });
    this.expProgressBar.getOrAddComponent(VMProgress).paths = ['USER.experience', 'USER.nextExp'];
  }

  private get isOwn(): boolean {
    // Both ids pass through Number, so the text '12' matches the number 12. An id that isn't
    // numeric becomes NaN, which equals nothing, and the card then counts as another player's.
    return Number(this.params.viewedUserId) === Number(ModelLocator.userId);
  }

  /**
   * Undefined until the base block is held, which is why the tap and event handlers test it before
   * use.
   */
  private get base(): UserBaseInfo | undefined {
    return this.blocks.held.userBaseInfo;
  }

  /** Answers whether the card is still there to be filled. A failure closes it without a word. */
  private async load(...regions: Region[]): Promise<boolean> {
    const loaded = await succeeds(this.blocks.load(...regions));
    // The removal goes by screen id and not by instance, so a card that is already gone must not
    // ask for it: another could be open under the same id.
    if (!loaded && this.isValid) veltro.gui.remove(UIID.PlayerInfoNew);
    return loaded && this.isValid;
  }

  private async loadProfile(): Promise<void> {
    // These are the three blocks without which showBlocks returns early. If one were dropped here,
    // the loading sign would vanish and nothing be drawn.
    if (!(await this.load(Region.Base, Region.Rank, Region.Likes))) return;
    this.loading.active = false;
    this.showBlocks();
  }

  private showBlocks(): void {
    const { userBaseInfo: base, userRankInfo, userLikeInfo } = this.blocks.held;
    if (!base || !userRankInfo || !userLikeInfo) return;
    this.giftRecordUrl = base.isAnchor === 1 ? (base.anchorGiftRecordUrl ?? '') : '';
    this.showIdentity(base);
    this.showPortrait(base);
    // The hidden panels are written too, so a tab visited before is up to date after a refresh.
    for (const { fill } of TABS) fill(this, this.blocks.held);
    this.showButtons(base);
    this.showLikes(userLikeInfo.likeTotalCount, userLikeInfo.hasLiked);
  }

  private showIdentity(base: UserBaseInfo): void {
    // A reply may lack promoter or isFamilyLeader; the default of 0 then hides the badge.
    const { nickname, userId, level, vipType, gender, countryCode, promoter = 0, isFamilyLeader = 0 } = base;
    this.nickTxt.string = shortName(nickname, NICKNAME_LIMIT);
    this.idTxt.string = `ID:${userId}`;
    // On the own card followLevel has bound this label to USER.level, and a write here would put
    // the level of the held block over it.
    if (!this.isOwn) this.lvTxt.string = `Lv.${level}`;
    this.vipSpr.node.grey = vipType <= 0;
    this.promoterSpr.node.active = promoter > 0;
    this.familyLeader.active = isFamilyLeader > 0;
    // Two separate tests, so a gender that is neither of the two hides both signs.
    this.genderMan.active = gender === Gender.Male;
    this.genderWoman.active = gender === Gender.Female;
    void showWhenLoaded(this.countrySpr, ResCtrl.Ins.getCountryFlagAsync(countryCode));
  }

  private showPortrait(player: UserBaseInfo): void {
    this.defaultAvatarView.active = false;
    showAvatar(this.avatarNode, { ...avatarOf(player), userId: String(player.userId) });
  }

  private showButtons({ friendShipStatus, isAnchor }: UserBaseInfo): void {
    const { isOwn } = this;
    // A status of Asked hides the button as well, so it goes away once a request has been
    // accepted. A card opened from Crush offers no request whatever the status.
    const mayAsk = friendShipStatus === Friendship.None && this.params.source !== PlayerInfoSource.Crush;
    this.editBtn.node.active = isOwn;
    this.warnBtn.node.active = !isOwn;
    // The report is the menu's only entry.
    this.menuBtn.grey = isOwn;
    this.giftRecordBtn.node.active = isOwn && isAnchor === 1;
    this.addFriendBtn.node.active = mayAsk;
    this.deleteFriendBtn.node.active = friendShipStatus === Friendship.Friends;
  }

  /**
   * Dims the button without disabling it, so a tap on a card that loads as already liked still
   * reaches like and gets the toast.
   */
  private showLikes(count: number | string, liked = false): void {
    this.greateTxt.string = String(count);
    this.greateBtn.node.opacity = liked ? LIKED_OPACITY : OPAQUE;
  }

  private async showTab(chosen: (typeof TABS)[number]): Promise<void> {
    // The panel changes before the load, so its placeholders or earlier values are on show
    // meanwhile. A reply that comes after a further tap is still written to the panel it belongs
    // to.
    for (const tab of TABS) this[tab.panel].active = tab === chosen;
    // Without this, two quick taps would leave two tweens pulling the marker's x towards different
    // buttons.
    stopTweens(this.btnInfoState);
    tween(this.btnInfoState).to(MARKER_SECONDS, { x: this[chosen.button].x }).start();
    if (await this.load(chosen.region)) chosen.fill(this, this.blocks.held);
  }

  private async like(): Promise<void> {
    const likes = this.blocks.held.userLikeInfo;
    if (likes?.hasLiked) veltro.gui.toast('translate_384', true);
    // Undefined means that the likes have not come, and true that the like was given before. Just
    // an explicit false goes on to the server.
    if (likes?.hasLiked !== false) return;
    // One whose answer was lost counts all the same, and is refused the second time.
    if (!(await succeeds(Apps.httpProxy.likeUser(this.params.viewedUserId)))) return void this.reload();
    // Sent before the validity test, so a like is counted even when the card was closed during the
    // request.
    FirebaseAnalysis.analytics('avatar_like');
    if (!this.isValid) return;
    this.greateBtn.interactable = false;
    likes.likeTotalCount = oneMore(likes.likeTotalCount);
    this.showLikes(likes.likeTotalCount, true);
  }

  /**
   * A tap counts only while the held status equals the first argument, and the second is written
   * after the server has agreed. Asking needs None and leaves Asked, which hides the add button.
   * Ending needs Friends and leaves None, which brings the add button back unless the card came
   * from Crush.
   */
  private async changeFriendship(from: Friendship, to: Friendship, request: typeof befriend): Promise<void> {
    if (this.base?.friendShipStatus !== from || !(await request(this.params)) || !this.isValid) return;
    this.base.friendShipStatus = to;
    this.showButtons(this.base);
  }

  private countGift(giftId: number | string): void {
    this.blocks.countGift(giftId);
    fillGifts(this, this.blocks.held);
  }

  /** A change is always of the player's own profile, and its reply may come when another's card is open. */
  private takeChange(change: Partial<UserBaseInfo>): void {
    const { base } = this;
    // Merges into the held object itself, so the editor, which copies it, opens with the new
    // values.
    if (base && this.isOwn) this.showIdentity(Object.assign(base, change));
  }

  private toggleMenu(): void {
    toggle(this.menuQipao);
    this.guideQipao.active = false;
  }

  private openReport(): void {
    // Takes the name as the card shows it, already shortened by showIdentity.
    const nickname = this.nickTxt.string;
    if (this.base && nickname)
      veltro.gui.open(UIID.ReportDialog, { userId: String(this.params.viewedUserId), nickname });
  }

  private openEditor(): void {
    const { base } = this;
    if (!base) return;
    // The editor expects other names for the nickname and the signatures. Spread after base, the
    // text form of userId replaces the one in base.
    const renamed = { userId: String(base.userId), nickName: base.nickname, curSignList: base.personSignatureList };
    veltro.gui.open(UIID.PlayerInfoEdit, { ...base, ...renamed });
  }

  private openGiftRecord(): void {
    if (this.giftRecordUrl) followLink(giftRecordLink(this.giftRecordUrl, this.params.viewedUserId));
  }

  private openGifts(): void {
    veltro.gui.open(UIID.GiftPopUp, {
      targetInfo: { userId: String(this.params.viewedUserId) },
      targetWorldPos: this.giftBtn.node.worldPosition,
      fromId: GiftOrigin.Card,
      offset: { x: 0, y: 10 },
      dir: { x: 0, y: -1 },
    });
  }
}
