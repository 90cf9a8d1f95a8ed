/*
 * Draws one player's row in a tournament result and wires its like and friend buttons. The getters
 * read the row's parameters and its like label on demand, so no copy is kept that could go stale.
 */
import type { Label } from '@/engine';
import type { GamePlayerResult } from '@/model/wire/ludo';
import { requestFriend } from '@/social/friends/requestFriend';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { setShown } from '../look/effects';
import { isOwn } from '../outcome';
import { type RaceItemParams, RelatedSettlementRaceItem } from './race.layout';

const LIKE_DELAY = 0.1;

/** One player in the result of a tournament match. */
export class SettlementRaceItemReflex extends RelatedSettlementRaceItem {
  override initUI({ data, isSelfWin }: RaceItemParams): void {
    this.initBackground(isSelfWin);
    this.initRank();
    this.nicknameTxt.string = data.nickName ?? '';
    showAvatar(this.avatarContainer, { ...avatarOf(data), interactive: true });
    setShown(!isOwn(data), this.addFriendBtn);
  }

  override initEvent(on: boolean): void {
    // The parent's wiring must run as well, since the call below covers just these two buttons.
    super.initEvent(on);
    this.wireTaps(on, { likeBtn: () => this.onLike(LIKE_DELAY), addFriendBtn: this.onAddFriend });
  }

  protected get player(): GamePlayerResult {
    return this.params.data;
  }

  protected get likeCount(): Label {
    return this.likeTxt;
  }

  private async onAddFriend(): Promise<void> {
    // The row may be gone by the time the answer arrives, hence `isValid` after the await. A
    // refused request keeps the button for another try.
    if ((await requestFriend(this.player.userId ?? '')) && this.isValid) setShown(false, this.addFriendBtn);
  }
}
