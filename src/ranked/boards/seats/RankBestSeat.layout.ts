/*
 * Lays out a podium seat in two sizes within one prefab, each with an avatar holder, an empty-seat
 * picture and a name plate. The small one starts active and the big one inactive. The nodes of the
 * big seat carry their own names, so the binding can tell them from the small ones.
 */
import { AVATAR_SIZE } from '@/ui/avatar/AvatarView.layout';
import { group, label, picture, prefab, well } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { boardPicture } from '../boardArt';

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

export const BIG_SEAT_SCALE = 1.254;

/**
 * The type parameter keeps the literal name, so each picture stays known under its own name in the
 * layout's type.
 */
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
