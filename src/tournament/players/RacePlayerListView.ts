import type { Touch } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import type { TourPlayerData } from '@/model/wire/ludo';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { addView } from '@/ui/view/addView';
import { RelatedRacePlayeListView, RelatedRacePlayerItem } from './players.layout';

/** One registered player. */
export class RacePlayerItemReflex extends RelatedRacePlayerItem {
  private userId = '';

  override initUI(player: TourPlayerData): void {
    this.userId = player.userId ?? '';
    const isOwn = this.userId === String(ModelLocator.user.userId);
    this.lightNode.active = isOwn;
    this.nameSelfTxt.node.active = isOwn;
    this.nameOtherTxt.node.active = !isOwn;
    (isOwn ? this.nameSelfTxt : this.nameOtherTxt).string = player.nickName ?? '';
    showAvatar(this.head, { ...avatarOf(player), interactive: true });
  }

  override initEvent(on: boolean): void {
    this.wire(on, this.head, 'touch-end', this.onTouchHead);
  }

  /** A tap on the avatar itself passes by here too, but the avatar answers it and the list stays. */
  private onTouchHead({ target }: Touch): void {
    if (target !== this.head) return;
    veltro.gui.open(UIID.PlayerInfoNew, { viewedUserId: Number(this.userId) });
    veltro.gui.remove(UIID.RacePlayerListView);
  }
}

/** The room's players, as they were when the list opened. */
export class RacePlayerListView extends RelatedRacePlayeListView {
  override initUI(): void {
    for (const player of Apps.raceMainProxy.playerGameData?.tourPlayerData ?? [])
      addView(this.content, RacePlayerItemReflex, player);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { mask: this.uiAniClose });
  }
}
