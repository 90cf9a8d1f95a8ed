/*
 * Shows a podium place as a seat, small or big, taken or empty. fillSeats turns the entries into
 * parameters, one for each holder, and either redraws the seat already there or adds a new one.
 * Both ways end in updateInfo, which keeps the parameters, picks the nodes of the wanted size and
 * draws the avatar only if there is a player.
 */
import type { Node } from '@/engine';
import { cutAt } from '@/framework/utils/text';
import type { LeaderboardEntry } from '@/net/api/ranked';
import { AVATAR_SIZE } from '@/ui/avatar/AvatarView.layout';
import { type AvatarViewReflex, NO_FRAME } from '@/ui/avatar/AvatarViewReflex';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { group, label, picture, prefab, well } from '@/ui/kit';
import { addView } from '@/ui/view/addView';
import { bindingOf } from '@/ui/view/bindingOf';
import { boardPicture } from '../boardArt';

/**
 * Enlarges the empty-seat picture and the avatar alike, so the big seat keeps its size whether or
 * not it is taken.
 */
export const BIG_SEAT_SCALE = 1.254;
const NAME_UNITS = 10;

export interface RankBestSeatParams {
  /** The big seat of a board's podium, rather than the small one of its card. */
  isDetails: boolean;
  haveData: boolean;
  userId: string;
  nickName: string;
  presetAvatar: number;
  avatarUrl: string;
  /** The seat wears no frame all the same. */
  avatarBoxId: number;
}

const emptySeat = <Name extends string>(name: Name, scale: number) =>
  picture(name, { src: boardPicture('empty-seat'), size: AVATAR_SIZE * scale });

const layout = prefab(
  'RankBestSeat',
  {},
  group(
    'small',
    {},
    group('haveAvatar', {}, group('avatarNode')),
    emptySeat('noAvatar', 1),
    well('nameBg', { y: -64, w: 144, h: 34, radius: 16, alpha: 0.85 }, label('nameTxt', { w: 130, size: 22 })),
  ),
  group(
    'big',
    { active: false },
    group('haveAvatarBig', {}, group('avatarNodeBig')),
    emptySeat('noAvatarBig', BIG_SEAT_SCALE),
    well('nameBgBig', { y: -74, w: 184, h: 38, radius: 16, alpha: 0.85 }, label('nameBigTxt', { w: 168, size: 25 })),
  ),
);

export class RelatedRankBestSeat extends bindingOf(layout)<RankBestSeatParams> {}

/** One of the first three of a finished period, or the empty seat where there was nobody. */
export class RankBestSeatReflex extends RelatedRankBestSeat {
  cfg?: RankBestSeatParams;
  avatarView?: AvatarViewReflex;

  override initUI(params: RankBestSeatParams): void {
    // Parameters that updateInfo has kept before this runs are the later ones, so they win over
    // those the view was created with.
    this.updateInfo(this.cfg ?? params);
  }

  updateInfo(params: RankBestSeatParams): void {
    const { isDetails, haveData, nickName } = params;
    this.cfg = params;
    this.big.active = isDetails;
    this.small.active = !isDetails;
    // Only the nodes of the chosen size are written; the other group is inactive, and gets its
    // content when a call asks for that size.
    const [taken, empty, plate, name] = isDetails
      ? [this.haveAvatarBig, this.noAvatarBig, this.nameBgBig, this.nameBigTxt]
      : [this.haveAvatar, this.noAvatar, this.nameBg, this.nameTxt];
    // An empty seat skips this, and an avatar drawn earlier may remain in its holder. It is hidden
    // because the holder's parent is switched off below.
    if (haveData) this.showPlayer(params);
    taken.active = haveData;
    empty.active = !haveData;
    // The label is a child of the plate, so a player with an empty name shows neither.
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
    // With two entries for three holders, the third falls back to an empty object: no attr, so
    // haveData is false and the name is empty. An entry that lacks attr is drawn as an empty seat
    // too.
    const { userId = '', attr } = entries[index] ?? {};
    const params = {
      isDetails,
      haveData: attr !== undefined,
      userId: String(userId),
      nickName: attr?.nickname ?? '',
      presetAvatar: attr?.presetAvatar ?? 0,
      avatarUrl: attr?.avatar ?? '',
      avatarBoxId: attr?.frame ?? 0,
    };
    // Reusing the seat keeps one in each holder, however often the podium is filled.
    const seat = holder.getComponentInChildren(RankBestSeatReflex);
    seat?.updateInfo(params);
    return seat ?? addView(holder, RankBestSeatReflex, params);
  });
}
