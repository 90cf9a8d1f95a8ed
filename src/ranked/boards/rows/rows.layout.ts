/*
 * Builds the two row prefabs of the boards' lists. Both go through one builder, which lays down
 * the paper, the place column, the unranked text and the avatar holder, and then appends the nodes
 * that the caller hands over.
 */
import { Layout } from '@/engine';
import { type Children, COLORS, group, label, picture, plate, prefab, use } from '@/ui/kit';
import { placeColumn } from '../parts';
import { CELL_GAP } from '../tiers';

export const ROW = { w: 688, h: 112 };
/** What a row leaves to its reward cells. */
export const REWARD_ROOM = { width: 312, height: 98 };
/**
 * Shared by the place column and the unranked text, which take turns at the same spot.
 */
const PLACE_X = -294;
const NAME = { size: 26, color: COLORS.ink, align: 'left', overflow: 'clamp' } as const;
const SCORE = { color: '#B4540A', align: 'left' } as const;

const rowOf = <Inner extends Children>(name: string, ...rest: Inner) =>
  prefab(
    name,
    ROW,
    group(
      'container',
      { ...ROW, turns: 'children' },
      plate('paperSpr', { ...ROW, color: COLORS.paper }),
      placeColumn(PLACE_X),
      label('noRankDataNode', {
        text: 'rank_no_ranking',
        x: PLACE_X,
        w: 92,
        h: 64,
        size: 21,
        color: COLORS.softInk,
        active: false,
      }),
      group('avatarNode', { x: -200, scale: 0.76 }),
      ...rest,
    ),
  );

export const friendRow = rowOf(
  'RankItem',
  label('nameTxt', { ...NAME, x: -10, w: 260 }),
  picture('rewardSpr', { x: 160, size: 64 }),
  label('rewardTxt', { ...SCORE, x: 264, w: 132, size: 30 }),
);

/**
 * Cells run from right to left and the container grows with them. With anchor_x 1 the holder keeps
 * its right edge at 688 / 2 - 8 = 336, so more cells only reach further left.
 */
const fromTheEnd = use(Layout, { resize: 'container', horizontalDirection: 'rtl', spacingX: CELL_GAP });

export const globalRow = rowOf(
  'RankItemT',
  label('nameTxt', { ...NAME, x: -60, y: 22, w: 160 }),
  plate('valueBg', { x: -60, y: -22, w: 160, h: 38, radius: 16, color: COLORS.mist, alpha: 0.35 }),
  picture('rewardSpr', { x: -122, y: -22, size: 42 }),
  label('rewardTxt', { ...SCORE, x: -42, y: -22, w: 108, size: 24 }),
  group('rewardContent', { x: ROW.w / 2 - 8, anchor_x: 1, with: [fromTheEnd] }),
);
