/*
 * Fills one row of the ranking from the player's result passed as params. `initUI` sets up the
 * visible face through the private methods ending in 2; the public methods fill the plain face and
 * are not called from here. Likes are split with the base class: this row sends them through
 * `giveLike`, and the base counts the server's reports into the label that `likeCount` names.
 */
import { Label, Sprite } from '@/engine';
import { say } from '@/framework/language/say';
import { ModelLocator } from '@/model/ModelLocator';
import { PlayerInfoSource } from '@/model/records/PlayerInfoSource';
import type { GamePlayerResult } from '@/model/wire/ludo';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { isGoldRush } from '../../match/entrance';
import { showDan } from '../look/dan';
import { either, setShown } from '../look/effects';
import { settlePicture } from '../look/settlementArt';
import { coinChangeOf, hasPlace, isOwn, signed } from '../outcome';
import { offerFriendship, requestFriendBy } from './fellowPlayers';
import { GAIN_COLOR, LOSS_COLOR, RelatedSettlementRankingItem } from './SettlementRankingItem.layout';

/**
 * Indexed by rank - 1, so only ranks 1 to 3 have a badge.
 */
const BADGES = ['place-1', 'place-2', 'place-3'] as const;

/** One player in the ranking of a result page: place, ladder, gold and likes. */
export class SettlementRankingItemReflex extends RelatedSettlementRankingItem {
  override initUI(): void {
    this.initBg2();
    this.initRank2();
    this.initAvatar2();
    this.initNickname2();
    this.initEarnCoin2();
    this.initLike2();
  }

  override initEvent(on: boolean): void {
    super.initEvent(on);
    // Players like by `like2Btn`. The other two belong to the plain face, which the pages leave hidden.
    this.wireTaps(on, { likeBtn: this.onLike, like2Btn: this.onLike2, addFriendBtn: this.onAddFriend });
  }

  // With `initBackground` and `initRank`, these fill the plain face.

  async updateFriend(): Promise<void> {
    // Hidden until the profile has answered, and left hidden on the player's own row, where no
    // request is made.
    setShown(false, this.addFriendBtn);
    const info = isOwn(this.player)
      ? ModelLocator.user.extraInfo
      : await offerFriendship(this.addFriendBtn.node, Number(this.player.userId));
    // The row may be gone once the answer is there. A failed request gives no info and leaves the
    // VIP mark as it was; a missing `vipType` counts as 0, no VIP.
    if (info && this.isValid) this.updateVip((info.vipType ?? 0) > 0);
  }

  updateVip(isVip: boolean): void {
    this.vipIcon.active = isVip;
  }

  initNickname(): void {
    this.nickname.getOrAddComponent(Label).string = this.player.nickName ?? '';
  }

  initGoldType(): void {
    either(isGoldRush(), [this.goldRushIcon], [this.goldCoinIcon]);
  }

  initEarnCoin(): void {
    // Zero falls on the loss side: a change of 0 shows `goldSubTxt` and hides `goldAddTxt`.
    const change = coinChangeOf(this.player);
    either(change > 0, [this.goldAddTxt], [this.goldSubTxt]);
    (change > 0 ? this.goldAddTxt : this.goldSubTxt).string = signed(change);
  }

  initLike(): void {
    this.showLiked(false);
    this.likeBtn.interactable = true;
    this.likeTxt.string = '';
  }

  protected get player(): GamePlayerResult {
    return this.params;
  }

  /**
   * Sends the base class's count to the visible face, not to `likeTxt` on the plain one.
   */
  protected get likeCount(): Label {
    return this.like2Txt;
  }

  private initBg2(): void {
    // All plates start hidden, so showing one is enough. The outcome matters for the player's own
    // row alone.
    const ownPlate = this.params.isWin ? this.bgMyselfWin : this.bgMyselfLose;
    setShown(true, isOwn(this.player) ? ownPlate : this.bgOther);
  }

  private initRank2(): void {
    const { rank = 0, playerRankSettle, playerRankInfo } = this.player;
    // A missing rank becomes 0 and looks up index -1, which is undefined, as it is for rank -1 or
    // 4. Such a row shows no badge.
    const badge = BADGES[rank - 1];
    this.bgRankNo.active = badge !== undefined;
    if (badge) this.bgRankNo.getOrAddComponent(Sprite).picture = settlePicture(badge);
    this.rankNoTxt.string = hasPlace(this.player) ? say('rank_place', rank) : '';
    // The settlement of this match comes first, since it holds the new standing; without one the
    // player's general rank info is shown.
    showDan(this, playerRankSettle ?? playerRankInfo, true);
  }

  private initAvatar2(): void {
    const source = PlayerInfoSource.Result;
    showAvatar(this.avatarNode, { ...avatarOf(this.player), interactive: true, source });
  }

  private initNickname2(): void {
    this.nicknameTxt.string = this.player.nickName ?? '';
  }

  private initEarnCoin2(): void {
    const change = coinChangeOf(this.player);
    this.goldChangeTxt.string = signed(change);
    this.goldChangeTxt.color = change > 0 ? GAIN_COLOR : LOSS_COLOR;
  }

  private initLike2(): void {
    // Empty rather than 0: a number appears with the first reported like.
    this.like2Txt.string = '';
  }

  /**
   * Unlike the base class's `onLike`, this plays no hearts. The greyed button is the immediate
   * sign, and the lock keeps one row from sending two likes.
   */
  private onLike2(): void {
    this.like2Btn.interactable = false;
    this.like2Btn.grey = true;
    this.giveLike();
  }

  private onAddFriend(): Promise<void> {
    return requestFriendBy(this.addFriendBtn.node, this.player);
  }
}
