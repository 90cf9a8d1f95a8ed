import { Emitter } from './Emitter';
import type { Insets, Size } from './math';

export const DESIGN_SIZE: Readonly<Size> = { width: 720, height: 1280 };

/** How far the glass reaches beyond the frame, behind a phone's notch and its home indicator. */
export type Beyond = Readonly<Pick<Insets, 'top' | 'bottom'>>;

const NOTHING: Beyond = { top: 0, bottom: 0 };

/**
 * The portrait frame that the game is played in. World space has its origin at the frame's bottom left. What is drawn
 * beyond the frame shows as far as the glass reaches.
 */
class Screen extends Emitter<{ resize: []; 'fullscreen-change': []; 'orientation-change': [] }> {
  /** The frame in the page's pixels. */
  windowSize: Readonly<Size> = DESIGN_SIZE;
  /** The frame in world units: the design size, stretched along one axis to the frame's shape. */
  size: Readonly<Size> = DESIGN_SIZE;

  /** In world units. */
  beyond = NOTHING;

  /** Page pixels per world unit. */
  get zoom(): number {
    return this.windowSize.width / this.size.width;
  }

  /** Both are in the page's pixels. */
  resize(frame: Size, beyond = NOTHING): void {
    const zoom = Math.min(frame.width / DESIGN_SIZE.width, frame.height / DESIGN_SIZE.height);
    if (!(zoom > 0)) return;
    this.windowSize = { width: frame.width, height: frame.height };
    this.size = { width: Math.round(frame.width / zoom), height: Math.round(frame.height / zoom) };
    this.beyond = { top: beyond.top / zoom, bottom: beyond.bottom / zoom };
    this.emit('resize');
  }
}

export const screen = new Screen();
