import { Emitter } from './Emitter';
import type { Size } from './math';

export const DESIGN_SIZE: Readonly<Size> = { width: 720, height: 1280 };

/** The portrait frame that the game is drawn in. World space has its origin at the frame's bottom left. */
class Screen extends Emitter<{ resize: []; 'fullscreen-change': []; 'orientation-change': [] }> {
  /** The frame in the page's pixels. */
  windowSize: Readonly<Size> = DESIGN_SIZE;
  /** The frame in world units: the design size, stretched along one axis to the frame's shape. */
  size: Readonly<Size> = DESIGN_SIZE;

  /** Page pixels per world unit. */
  get zoom(): number {
    return this.windowSize.width / this.size.width;
  }

  /** `frame` is in the page's pixels. */
  resize(frame: Size): void {
    const zoom = Math.min(frame.width / DESIGN_SIZE.width, frame.height / DESIGN_SIZE.height);
    if (!(zoom > 0)) return;
    this.windowSize = { width: frame.width, height: frame.height };
    this.size = { width: Math.round(frame.width / zoom), height: Math.round(frame.height / zoom) };
    this.emit('resize');
  }
}

export const screen = new Screen();
