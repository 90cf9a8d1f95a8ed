/** What the menus of both match screens are made of. */
import { button, COLORS, label, type Placement, picture, type Tone } from '@/ui/kit';

export const MENU_TILE = { w: 176, h: 112 };

/** A slab with its symbol over its word. */
export const menuTile = <Name extends string>(name: Name, text: string, symbol: string, tone: Tone, at?: Placement) =>
  button(
    name,
    { tone, ...MENU_TILE, ...at },
    picture('Symbol', { src: symbol, size: 48, y: 22 }),
    label('Word', { text, size: 24, outline: tone, y: -22, w: MENU_TILE.w - 20 }),
  );

/** A line of the well above the tiles: a word, and the value that the view writes beside it. */
export const menuFact = <Word extends string, Value extends string>(word: Word, text: string, value: Value, y = 0) =>
  [
    label(word, { text, size: 22, color: COLORS.mist, align: 'left', x: -90, y, w: 150 }),
    label(value, { size: 26, color: COLORS.gold, align: 'right', x: 78, y, w: 174 }),
  ] as const;
