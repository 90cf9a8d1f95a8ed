import type { Rect, Size } from '../math';
import type { Bitmap, DrawList } from './DrawList';

/** Turns draw lists into pixels on a canvas. */
export interface Painter {
  readonly canvas: HTMLCanvasElement;
  /** Pictures sent to the graphics card so far, whole or in part. */
  readonly uploads: number;
  /** Pictures that the painter holds a copy of. */
  readonly textureCount: number;
  /** The memory of those copies, and of the vertices. */
  readonly textureBytes: number;
  readonly bufferBytes: number;
  /** Set when the canvas has lost its picture, so that even an unchanged frame must be painted. */
  readonly isBlank: boolean;
  /** Set while the device has taken the canvas's context away, and nothing can be painted. */
  readonly isLost: boolean;
  resize(width: number, height: number): void;
  /** Paints a frame and tells how many draw calls that took. */
  paint(list: DrawList): number;
  /** Makes its copy of a bitmap ahead of need, if it keeps copies. */
  prepare?(bitmap: Bitmap): void;
  /** Hears that an area of a canvas was painted over. */
  refresh(bitmap: HTMLCanvasElement, area: Rect): void;
  /** Frees whatever is held for a bitmap. */
  forget(bitmap: Bitmap): void;
  forgetAll(): void;
}

export const bytesOf = (pictures: readonly Size[]) =>
  pictures.reduce((sum, { width, height }) => sum + 4 * width * height, 0);

export type Pen = CanvasRenderingContext2D;
type Home = 'card' | 'memory';

/** A reset of the graphics driver blanks every canvas, also those kept in memory. This counts the news of it. */
export const blankings = { count: 0 };

function noteBlanking(): void {
  blankings.count++;
}

/** A new canvas, by way of its context. One whose pixels are read back is best kept off the graphics card. */
export function createPlainPen(width: number, height: number, home: Home = 'card'): Pen {
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.ceil(width));
  canvas.height = Math.max(1, Math.ceil(height));
  const pen = canvas.getContext('2d', { willReadFrequently: home === 'memory' });
  if (!pen) throw new Error('This browser cannot draw on a canvas');
  return pen;
}

/** The same, but it tells of its blanking. A copy that is dropped along with a canvas that tells can do without. */
export function createPen(width: number, height: number, home?: Home): Pen {
  const pen = createPlainPen(width, height, home);
  pen.canvas.addEventListener('contextlost', noteBlanking);
  pen.canvas.addEventListener('contextrestored', noteBlanking);
  return pen;
}
