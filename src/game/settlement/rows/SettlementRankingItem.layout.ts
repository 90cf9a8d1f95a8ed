/*
 * Lays out one player's row in a ranking and binds it to the shared row behaviour. The prefab
 * holds two faces: `Node`, with ladder, gold and its own like button, and the hidden `Plain`,
 * built from the same parts as the separate SettlementRankItem. The parts that code reads become
 * members under their names, so the faces use different ones, such as `like2Btn` beside `likeBtn`.
 */
import type { GamePlayerResult } from '@/model/wire/ludo';
import { COLORS, group, label, picture, prefab, tapArea } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { danIcons, danPoints } from '../look/dan';
import { ROW } from '../look/frame';
import { settlePicture } from '../look/settlementArt';
import { PlayerRow } from './PlayerRow';
import { AVATAR_SCALE, COLUMN, coinIcon, likeCount, nameLabel, OWN_LOSS, plainRow, rowPlate } from './rowParts';

/**
 * `isWin` chooses the plate of the local player's own row; other rows look the same either way.
 */
export type RankingItemParams = GamePlayerResult & { isWin: boolean };

/**
 * For changes above zero only; a change of exactly 0 takes LOSS_COLOR.
 */
export const GAIN_COLOR = '#e95e02';
export const LOSS_COLOR = '#909090';

/**
 * Spread first wherever it is used, so that a label can override single values: `goldChangeTxt`
 * takes size 30 and x 80 in place of 28 and 82.
 */
const amount = { size: 28, align: 'left', x: 82, w: 116 } as const;

/** The row's other face, without the ladder. The pages leave it hidden. */
const plainFace = [
  ...plainRow(
    picture('vipIcon', { src: 'ui/gui/common/texture/props/icon-prop-vip', size: 36, x: -34, y: 34, active: false }),
  ),
  nameLabel('nickname', 240, 20),
  group(
    'gold',
    { x: COLUMN.text + 18, y: -22 },
    group('goldIcon', {}, coinIcon('goldCoinIcon'), picture('goldRushIcon', { src: settlePicture('sack'), size: 36 })),
    label('goldAddTxt', { ...amount, color: GAIN_COLOR }),
    label('goldSubTxt', { ...amount, color: LOSS_COLOR }),
  ),
] as const;

/**
 * The three plates are built inactive by `rowPlate`, so the row has no background until one of
 * them is switched on. Renaming a part here also renames the member that the row's code uses.
 */
const layout = prefab(
  'SettlementRankingItem',
  ROW,
  group(
    'Node',
    { turns: 'children' },
    group(
      'Bg',
      {},
      rowPlate('bgMyselfWin', COLORS.cream),
      rowPlate('bgMyselfLose', OWN_LOSS),
      rowPlate('bgOther', COLORS.lilac),
    ),
    picture('bgRankNo', { x: COLUMN.place, size: 96 }),
    label('rankNoTxt', { x: COLUMN.place, size: 24, outline: 'night', w: 56 }),
    group('avatarNode', { x: COLUMN.avatar, scale: AVATAR_SCALE }),
    nameLabel('nicknameTxt', 172, 22),
    group(
      'danInfo',
      { x: COLUMN.text, y: -22, turns: 'children' },
      danIcons(44, { x: 18 }),
      label('danTxt', { size: 22, color: COLORS.softInk, align: 'left', x: 108, w: 132 }),
      ...danPoints(26, { x: 178 }),
    ),
    group(
      'goldInfo',
      { x: 88, y: 22, turns: 'children' },
      coinIcon('Coin'),
      label('goldChangeTxt', { ...amount, size: 30, x: 80 }),
    ),
    tapArea('like2Btn', { src: settlePicture('like'), x: COLUMN.like, y: 6, w: 64, h: 64 }),
    likeCount('like2Txt', COLUMN.like),
  ),
  group('Plain', { active: false }, ...plainFace),
);

/**
 * PlayerRow can serve as the base because `plainFace` brings along the parts it works on. `player`
 * and `likeCount` are still left to the subclass.
 */
export abstract class RelatedSettlementRankingItem extends bindingOf(layout, PlayerRow<RankingItemParams>) {}

/**
 * The plain face alone, bound without PlayerRow and so without its likes, plates or medals.
 */
export class RelatedSettlementRankItem extends bindingOf(prefab('SettlementRankItem', ROW, ...plainFace)) {}
