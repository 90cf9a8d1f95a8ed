import { shortName } from '@/framework/utils/StringUtil';
import type { RoomPlayer } from '@/net/api/rooms';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { RelatedHeadView } from './HeadView.layout';

const AVATAR_SCALE = 0.85;
const LONGEST_NAME = 10;

/** One seat in a row of the lobby: its player, or nobody. */
export class HeadViewReflex extends RelatedHeadView {
  override initUI(player: RoomPlayer | undefined): void {
    if (!player?.userId) return;
    showAvatar(this.avatarMc, { ...avatarOf(player), interactive: true });
    this.avatarMc.scale = AVATAR_SCALE;
    this.nickTxt.string = shortName(player.nickname, LONGEST_NAME);
  }
}
