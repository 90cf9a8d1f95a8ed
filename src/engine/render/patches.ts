import type { SpriteFrame } from '../assets/kinds';
import type { Sprite } from '../graphics/Sprite';
import { clamp, type Rect } from '../math';

/** A piece of a sprite: an area of its texture (y downward) and where that goes in the node's space (y upward). */
export interface Patch {
  readonly from: Rect;
  readonly to: Rect;
}

/** A stretch along one axis: of the node's space, and of the picture as shares from its left or bottom. */
interface Strip {
  readonly start: number;
  readonly end: number;
  readonly fromStart: number;
  readonly fromEnd: number;
}

type SpriteShape = Pick<Sprite, 'fit' | 'tileGap' | 'fill' | 'fillStart' | 'fillRange' | 'round'>;

const whole = (start: number, length: number): Strip => ({ start, end: start + length, fromStart: 0, fromEnd: 1 });

function cropped(strips: readonly Strip[], low: number, high: number): Strip[] {
  return strips.flatMap((strip) => {
    const [start, end] = [Math.max(strip.start, low), Math.min(strip.end, high)];
    const shareAt = (at: number) =>
      strip.fromStart + ((strip.fromEnd - strip.fromStart) * (at - strip.start)) / (strip.end - strip.start);
    return end > start ? [{ start, end, fromStart: shareAt(start), fromEnd: shareAt(end) }] : [];
  });
}

function sliced(start: number, length: number, natural: number, [near, far]: [number, number], scale: number): Strip[] {
  const end = start + length;
  const [inner, outer] = [start + near * scale, end - far * scale];
  return [
    { start, end: inner, fromStart: 0, fromEnd: near / natural },
    { start: inner, end: outer, fromStart: near / natural, fromEnd: 1 - far / natural },
    { start: outer, end, fromStart: 1 - far / natural, fromEnd: 1 },
  ];
}

function tiled(start: number, length: number, natural: number, gap: number): Strip[] {
  const step = natural + gap;
  return Array.from({ length: Math.ceil(length / step) }, (_, index) => whole(start + index * step, natural));
}

/** The columns and the rows into which the picture is cut. They may reach beyond the box. */
function gridOf(sprite: SpriteShape, frame: SpriteFrame, { x, y, width, height }: Rect): [Strip[], Strip[]] {
  if (sprite.fit === 'contain' || sprite.fit === 'cover') {
    const scale = (sprite.fit === 'cover' ? Math.max : Math.min)(width / frame.width, height / frame.height);
    const [across, up] = [frame.width * scale, frame.height * scale];
    return [[whole(x + (width - across) / 2, across)], [whole(y + (height - up) / 2, up)]];
  }
  // An ellipse or a sector is cut from a single quad.
  const isOnePiece = sprite.round || sprite.fill === 'radial';
  if (sprite.fit === 'tile' && !isOnePiece)
    return [tiled(x, width, frame.width, sprite.tileGap), tiled(y, height, frame.height, sprite.tileGap)];
  if (!frame.insets || isOnePiece) return [[whole(x, width)], [whole(y, height)]];
  const { top, right, bottom, left } = frame.insets;
  // In a box too small for them, all borders shrink alike, so that corners stay round.
  const scale = Math.min(1, width / (left + right), height / (top + bottom));
  return [sliced(x, width, frame.width, [left, right], scale), sliced(y, height, frame.height, [bottom, top], scale)];
}

function shownPart(sprite: SpriteShape, isFilled: boolean, start: number, length: number): [number, number] {
  const ends = isFilled ? [sprite.fillStart, sprite.fillStart + sprite.fillRange] : [0, 1];
  return [start + length * clamp(Math.min(...ends), 0, 1), start + length * clamp(Math.max(...ends), 0, 1)];
}

/** Cuts a sprite into rectangles: one when plain, up to nine when sliced, any number when tiled. */
export function patchesOf(sprite: SpriteShape, frame: SpriteFrame, box: Rect): Patch[] {
  if (!(box.width > 0 && box.height > 0)) return [];
  const { region } = frame;
  const [allColumns, allRows] = gridOf(sprite, frame, box);
  const columns = cropped(allColumns, ...shownPart(sprite, sprite.fill === 'horizontal', box.x, box.width));
  const rows = cropped(allRows, ...shownPart(sprite, sprite.fill === 'vertical', box.y, box.height));
  return rows.flatMap((row) =>
    columns.map((column) => ({
      from: {
        x: region.x + region.width * column.fromStart,
        y: region.y + region.height * (1 - row.fromEnd),
        width: region.width * (column.fromEnd - column.fromStart),
        height: region.height * (row.fromEnd - row.fromStart),
      },
      to: { x: column.start, y: row.start, width: column.end - column.start, height: row.end - row.start },
    })),
  );
}
