import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { RelatedH5FriendInvite } from './H5FriendInvite.layout';

/** The page for inviting friends from outside the game. So far it only asks for patience. */
export class H5FriendInvite extends RelatedH5FriendInvite {
  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      backBtn: () => veltro.gui.remove(UIID.H5FriendInvite),
      testBtn: () => veltro.gui.toast('coming_soon', true),
    });
  }
}
