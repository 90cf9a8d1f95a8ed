/*
 * Gives the rows of a result list their common behaviour: plate, medal and likes. A subclass
 * supplies the player and the label that counts likes, and calls the init methods it needs. Giving
 * a like and counting it are separate paths: a tap locks the button, sends the like and plays the
 * hearts, while the number rises only when SettlementLikeNotify comes back.
 */
import { type Label, Skeleton } from '@/engine';
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import type { GamePlayerResult, SettleLikeNotifyResp } from '@/model/wire/ludo';
import { prefab } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { bump, either } from '../look/effects';
import { SettleSound } from '../look/settlementArt';
import { isOwn } from '../outcome';
import { sendLike } from './fellowPlayers';
import { plainRow } from './rowParts';

const layout = prefab('PlayerRow', {}, ...plainRow());

/** A player in a result's list: the behaviour of the parts in `plainRow`. */
export abstract class PlayerRow<Params> extends bindingOf(layout)<Params> {
  private likes = 0;

  override initEvent(on: boolean): void {
    this.wireEvents(on, { [GameEvent.SettlementLikeNotify]: this.updateLike });
  }

  /** Hears of every like at the table, whoever gave it. */
  updateLike({ likedUserId }: SettleLikeNotifyResp): void {
    // The event reaches every row, so each one picks out its own player.
    if (likedUserId !== this.player.userId) return;
    this.likeCount.string = String(++this.likes);
    bump(this.likeCount.node);
    veltro.audio.playEffect(SettleSound.like);
  }

  /** Every row takes its look from the local player's outcome. */
  initBackground(won: boolean): void {
    // The result must match a plate name in `plainRow`: a win on the player's own row gives
    // 'winMyself', a loss on another's gives 'loseOther'.
    const wanted = (won ? 'win' : 'lose') + (isOwn(this.player) ? 'Myself' : 'Other');
    for (const plate of this.bg.children) plate.active = plate.name === wanted;
  }

  /**
   * Medals are matched by their order among the children, the first for rank 1. A rank that is
   * missing, negative or above the number of medals hides them all.
   */
  initRank(): void {
    for (const [index, medal] of this.ranking.children.entries()) medal.active = index + 1 === this.player.rank;
  }

  protected abstract get player(): GamePlayerResult;
  protected abstract get likeCount(): Label;

  protected onLike(delay = 0): void {
    // Locked before anything else, so a second tap cannot send another like. The like goes out at
    // once, and only the animation waits for `delay`.
    this.likeBtn.interactable = false;
    this.scheduleOnce(this.playLike, delay);
    this.giveLike();
  }

  protected giveLike(): void {
    sendLike(this.player);
  }

  protected showLiked(liked: boolean): void {
    this.likeSke.active = false;
    either(liked, [this.likeLight], [this.likeDark]);
  }

  private async playLike(): Promise<void> {
    this.likeSke.active = true;
    await this.likeSke.getOrAddComponent(Skeleton).play('animation', false);
    // The row may have been destroyed while the animation played.
    if (this.isValid) this.showLiked(true);
  }
}
