import { Button, covers, distance, hitTest, input, OPAQUE, type TouchPoints, tween } from '@/engine';
import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { HallPageType } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import type { MatchMsgNotifyResp } from '@/model/wire/ludo';
import { hallPage } from '@/ui/hall/rest';
import { openMatch } from '@/ui/match/openMatch';
import { feeOf } from '@/ui/ranks/nextFee';
import { acceptMatch, cancelSearch } from './rankedSearch';
import { CARD_Y, RelatedSystemRankMatching, SHINE_TRAVEL } from './SystemRankMatching.layout';

const FADE_SECONDS = 0.3;
const BAR_SECONDS = 1;
/** How far beside the flag a finger may come down, which is wider than the margin. */
const REACH = 48;
/** A finger that moves further scrolls what lies beneath. */
const STEADY = 14;
/** For so long the card that a player has unfolded may cover the controls beneath. */
const UNFOLDED_SECONDS = 4;

/** While it is registered, a found match is left to the overlay, which hears of it by the event that follows. */
export class SystemRankMatchingMediator extends Mediator<SystemRankMatching> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Game.APP_GAME_MATCH_MSG_NOTIFY_RESP]: () => {},
  };
}

/** Stays over the hall while a ranked search runs: it offers the cancel, and leads into the match that is found. */
export class SystemRankMatching extends RelatedSystemRankMatching {
  canClickCancel = true;
  private isUnfolded = false;
  private readonly fee = feeOf(Apps.rankMatchProxy.rankUserRankData);

  override initUI(): void {
    this.register(SystemRankMatchingMediator);
    this.container.opacity = 0;
    tween(this.container).to(FADE_SECONDS, { opacity: OPAQUE }).start();
    // Beyond the margin a tap belongs to the control beneath, if there is one.
    this.flagBtn.node.minTapSize = 0;
  }

  /** Only the ranked page leaves the card its room. Over any other screen it is folded to a flag, until a match is found. */
  override update(): void {
    const isAtHome = hallPage.current === HallPageType.Rank && veltro.gui.front?.id === UIID.Hall;
    this.cancelBtn.node.active = isAtHome || this.isUnfolded || !this.canClickCancel;
    this.cancelBtn.node.y = isAtHome ? CARD_Y : this.flagBtn.node.y;
    this.flagBtn.node.active = !this.cancelBtn.node.active;
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { cancelBtn: this.cancel, flagBtn: this.unfold });
    this.wire(on, input, 'touch-end', this.onAnyTap);
    this.wireEvents(on, {
      [GameEvent.RespMatchingMsgNotify]: this.onResult,
      [GameEvent.RankedSearchHinders]: this.unfold,
    });
  }

  /** What was asked for at one price is not paid for at a higher one. */
  override async reload(isFirst = false): Promise<void> {
    if (isFirst) return;
    const latest = await Apps.rankMatchProxy.rankUserRank(true).catch(() => undefined);
    if (this.isValid && feeOf(latest) > this.fee) this.cancel();
  }

  override handleBackEvent(): void {
    this.cancel();
  }

  private onAnyTap({ startLocation, location }: TouchPoints): void {
    const { node } = this.flagBtn;
    const isMeant = covers(node, location, node.worldMatrix, REACH) && distance(startLocation, location) < STEADY;
    if (node.active && isMeant && !hitTest(location)?.getComponentInParents(Button)) this.unfold();
  }

  private unfold(): void {
    this.isUnfolded = true;
    this.scheduleOnce(() => {
      this.isUnfolded = false;
    }, UNFOLDED_SECONDS);
  }

  private cancel(): void {
    if (!this.canClickCancel) return;
    cancelSearch(ModelLocator.rankMatchEntranceId);
    veltro.gui.remove(UIID.SystemRankMatching);
  }

  /** The server tells a match again after a reconnection. */
  private onResult(match: MatchMsgNotifyResp): void {
    if (match.respCode?.errCode !== 'SUCC' || !this.canClickCancel) return;
    const { gRoomId: roomId = '', battleId = '', entranceId = '' } = match;
    Object.assign(ModelLocator, { roomId, battleId, entranceId });
    this.canClickCancel = false;
    this.cancelTxt.node.active = false;
    acceptMatch(match);
    Object.assign(this.sucLight, { active: true, x: -SHINE_TRAVEL });
    tween(this.sucLight).to(BAR_SECONDS, { x: SHINE_TRAVEL }).start();
    tween(this.sliderSpr)
      .to(BAR_SECONDS, { fillRange: 1 })
      .call(() => openMatch(match))
      .start();
  }
}
