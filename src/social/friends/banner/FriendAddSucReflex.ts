/*
 * Fills the banner from its params, plays a sound and starts the fade. After that the taps take
 * over: one opens the new friend's card and leaves the banner in place, the other destroys the
 * node.
 */
import { veltro } from '@/framework/veltro';
import type { FriendAddedPopup } from '@/model/records/popupMessages';
import { UIID } from '@/model/UIID';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { fadeThrough } from '../../chat/banner/fadeThrough';
import { RelatedFriendAddSuc } from './FriendAddSuc.layout';

/** The banner that says that somebody has become a friend. */
export class FriendAddSucReflex extends RelatedFriendAddSuc {
  override initUI({ content }: Partial<FriendAddedPopup>): void {
    // The params are partial. Without content the avatar and the name stay as laid out, but the
    // sound and the fade still run.
    if (content) {
      const { toUserId: userId, avatar, presetAvatar: locally, nickname = '' } = content;
      showAvatar(this.avaMc, { userId, avatar, locally, interactive: true });
      this.nickTxt.string = nickname;
    }
    void veltro.audio.playEffect('audios/friends/new_friend');
    fadeThrough(this);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { viewBtn: this.openCard, closeBtn: () => this.node.destroy() });
  }

  private openCard(): void {
    // A missing id becomes NaN, which is as falsy as 0, so neither opens a card.
    const viewedUserId = Number(this.params.content?.toUserId);
    if (viewedUserId) veltro.gui.open(UIID.PlayerInfoNew, { viewedUserId });
  }
}
