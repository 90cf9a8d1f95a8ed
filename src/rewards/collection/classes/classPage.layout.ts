/*
 * Builds the layout that the class pages share; they differ in name, cell and number of columns.
 * The showcase is pinned to the top and the grid to both ends below it, so the grid takes up any
 * change in the page's height.
 */
import { Widget } from '@/engine';
import { button, COLORS, group, label, picture, prefab, use } from '@/ui/kit';
import { virtualList } from '@/ui/lists/builders';
import type { ItemPrefab } from '@/ui/lists/itemSource';
import { collectPicture } from '../looks';

const SHOWCASE = { w: 696, h: 208 };
/**
 * The width fits both grids exactly: 3 cells of 216 or 4 of 159, with gaps of 12 between them and
 * 12 of padding on either side, make 696.
 */
const GRID = { w: 696, h: 716, gap: 12, padding: 12, turns: 'children' } as const;
const WORDS = { x: -96, anchor_x: 0, w: 410, align: 'left', turns: 'self' } as const;

/** The worn item on its pedestal, over a grid of cells. */
export const classPageLayout = (name: string, item: ItemPrefab, columns: number) =>
  prefab(
    name,
    { w: 720, h: 930, with: [use(Widget, { top: 0, bottom: 0 })] },
    virtualList('cells', { ...GRID, item, columns, pin: { top: SHOWCASE.h, bottom: 0 } }),
    group(
      'Showcase',
      { ...SHOWCASE, pin: { top: 0 } },
      picture('background', { src: collectPicture('showcase'), ...SHOWCASE, turns: 'flip' }),
      group('preview', { x: -222, y: 16, scale: 1.05, turns: 'self' }, group('previewMc', { motion: 'bob' })),
      label('describeTxt', { ...WORDS, text: 'collect_the_props_in_use', y: 66, size: 24, color: COLORS.cream }),
      label('nameTxt', { ...WORDS, y: 22, size: 44, outline: 'night' }),
      button('useBasicBtn', {
        tone: 'blue',
        text: 'collect_use_basic',
        x: 214,
        y: -52,
        w: 220,
        h: 68,
        size: 26,
        turns: 'self',
        active: false,
      }),
    ),
  );
