/*
 * Shows the player of one seat, or leaves the seat empty with its glyph. The same drawing serves
 * the first time, through initUI, and later on, when drawRoom hands a reused head another player.
 */
import { shortName } from '@/framework/utils/StringUtil';
import type { RoomPlayer } from '@/net/api/rooms';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { COLORS, glyph, group, kitPicture, label, picture, prefab } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

/**
 * Counted without the ellipsis: 'Anika Chowdhury' becomes 'Anika Chow…'.
 */
const LONGEST_NAME = 10;

const layout = prefab(
  'HeadView',
  { w: 108, h: 128 },
  picture(
    'Socket',
    { src: kitPicture('disc'), size: 88, y: 14, color: COLORS.well, alpha: 0.5 },
    glyph('Nobody', 'user', { size: 44, alpha: 0.25 }),
  ),
  group('avatarMc', { y: 14, scale: 0.85 }),
  label('nickTxt', { y: -52, w: 106, size: 21 }),
);

export class RelatedHeadView extends bindingOf(layout)<RoomPlayer | undefined> {}

/** One seat in a row of the lobby: its player, or nobody. */
export class HeadViewReflex extends RelatedHeadView {
  override initUI(player: RoomPlayer | undefined): void {
    this.show(player);
  }

  /** One that has yet to start reads its parameters then. */
  show(player: RoomPlayer | undefined): void {
    this.params = player;
    // A player without a userId counts as an empty seat. The avatar and the name are set in that
    // case too, as the head may have held someone before.
    showAvatar(this.avatarMc, player?.userId ? { ...avatarOf(player), interactive: true } : undefined);
    this.nickTxt.string = player?.userId ? shortName(player.nickname, LONGEST_NAME) : '';
  }
}
