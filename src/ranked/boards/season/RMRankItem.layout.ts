/*
 * Lays out one row of the season's leaderboard as a tappable plate with the place, emblem, name
 * and points side by side. The offsets are exported next to the prefab.
 */
import { COLORS, Facing, label, picture, plate, prefab, tappable, use } from '@/ui/kit';
import { placeColumn } from '../parts';

export const ROW = { w: 600, h: 108 };
/**
 * Offsets count from the row's middle, so the edges of a row 600 wide lie at -300 and 300.
 */
export const COLUMN = { place: -250, dan: -152, name: 44, points: 238 };
export const NAME_WIDTH = 268;
/** A Legend's points stand above the emblem's middle, and a sub-rank below it. */
export const NUMBER_Y = { legend: 30, dan: -20 };

export const layout = prefab(
  'RMRankItem',
  { ...ROW, with: [...tappable({ zoomScale: 0.98 }), use(Facing, { turns: 'children' })] },
  plate('Plate', ROW),
  plate('selfBg', { ...ROW, color: COLORS.cream, active: false }),
  placeColumn(COLUMN.place),
  picture('danSpr', { x: COLUMN.dan, size: 100 }),
  label('danTxt', { x: COLUMN.dan, y: NUMBER_Y.dan, w: 84, size: 24, outline: 'night' }),
  label('nickTxt', { x: COLUMN.name, w: NAME_WIDTH, align: 'left', overflow: 'clamp', color: COLORS.ink }),
  label('pointTxt', { x: COLUMN.points, w: 100, size: 32, color: COLORS.ink }),
);
