import type { Node } from '@/engine';
import { cutAt } from '@/framework/utils/text';
import type { LeaderboardEntry } from '@/net/api/ranked';
import { type AvatarViewReflex, NO_FRAME } from '@/ui/avatar/AvatarViewReflex';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { addView } from '@/ui/view/addView';
import { BIG_SEAT_SCALE, type RankBestSeatParams, RelatedRankBestSeat } from './RankBestSeat.layout';

const NAME_UNITS = 10;

/** One of the first three of a finished period, or the empty seat where there was nobody. */
export class RankBestSeatReflex extends RelatedRankBestSeat {
  cfg?: RankBestSeatParams;
  avatarView?: AvatarViewReflex;

  override initUI(params: RankBestSeatParams): void {
    this.updateInfo(this.cfg ?? params);
  }

  updateInfo(params: RankBestSeatParams): void {
    const { isDetails, haveData, nickName } = params;
    this.cfg = params;
    this.big.active = isDetails;
    this.small.active = !isDetails;
    const [taken, empty, plate, name] = isDetails
      ? [this.haveAvatarBig, this.noAvatarBig, this.nameBgBig, this.nameBigTxt]
      : [this.haveAvatar, this.noAvatar, this.nameBg, this.nameTxt];
    if (haveData) this.showPlayer(params);
    taken.active = haveData;
    empty.active = !haveData;
    plate.active = nickName !== '';
    name.string = cutAt(nickName, NAME_UNITS, '');
  }

  private showPlayer({ isDetails, userId, avatarUrl, presetAvatar }: RankBestSeatParams): void {
    const player = { userId, avatar: avatarUrl, locally: presetAvatar, interactive: true, frame: NO_FRAME };
    this.avatarView = showAvatar(isDetails ? this.avatarNodeBig : this.avatarNode, player);
    this.avatarView.node.scale = isDetails ? BIG_SEAT_SCALE : 1;
  }
}

/** Gives each holder the one seat of its place. They are built at once, so none can arrive after a later drawing. */
export function fillSeats(holders: Node, entries: readonly LeaderboardEntry[], isDetails: boolean) {
  return holders.children.map((holder, index) => {
    const { userId = '', attr } = entries[index] ?? {};
    holder.destroyAllChildren();
    return addView(holder, RankBestSeatReflex, {
      isDetails,
      haveData: attr !== undefined,
      userId: String(userId),
      nickName: attr?.nickname ?? '',
      presetAvatar: attr?.presetAvatar ?? 0,
      avatarUrl: attr?.avatar ?? '',
      avatarBoxId: attr?.frame ?? 0,
    });
  });
}
