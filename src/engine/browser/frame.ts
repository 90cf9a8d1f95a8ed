import type { Size } from '../math';
import { type Beyond, DESIGN_SIZE, screen } from '../screen';

/** Heights over widths. A browser's bars make a 16:9 phone a little squatter, and the game still fills it. */
const SQUATTEST = 1.6;
const TALLEST = 21 / 9;
const DESIGN_SHAPE = DESIGN_SIZE.height / DESIGN_SIZE.width;
/** Page pixels between a field and the phone's keyboard. */
const ABOVE_KEYBOARD = 16;
const FRAME_STYLE =
  'position:absolute;inset:0;margin:0 auto;user-select:none;-webkit-user-select:none;' +
  'touch-action:none;-webkit-tap-highlight-color:#0000';

/** The game's frame in a window: all of a phone's, and an upright part of any other. */
export function frameIn({ width, height }: Size): Size {
  if (height < width * SQUATTEST) return { width: Math.round(height / DESIGN_SHAPE), height };
  return { width, height: Math.min(height, Math.round(width * TALLEST)) };
}

/** How far the notch and the home indicator reach into an element. */
function coveredPartOf(element: HTMLElement): Beyond {
  const probe = document.createElement('div');
  const sides = ['top', 'bottom'].map((side) => `${side}:env(safe-area-inset-${side},0px)`);
  probe.style.cssText = `position:fixed;visibility:hidden;${sides.join(';')}`;
  document.body.append(probe);
  const safe = probe.getBoundingClientRect();
  const own = element.getBoundingClientRect();
  probe.remove();
  return { top: Math.max(safe.top - own.top, 0), bottom: Math.max(own.bottom - safe.bottom, 0) };
}

export const isField = (target: unknown): target is HTMLElement =>
  target instanceof HTMLElement && target.matches('input, textarea');

export const isTyping = (): boolean => isField(document.activeElement);

/** Slides the frame up until the field that is being typed in clears what is left of the container. */
function liftAboveKeyboard(frame: HTMLElement, container: HTMLElement): void {
  const field = document.activeElement?.getBoundingClientRect();
  const hidden = field ? field.bottom + ABOVE_KEYBOARD - container.getBoundingClientRect().bottom : 0;
  if (hidden > 0) frame.style.top = `${frame.offsetTop - hidden}px`;
}

/**
 * Puts the game's frame in the middle of a container and keeps it, and `screen`, fitted to it. The frame stays clear of
 * the notch and the home indicator, so that whatever a screen pins to an edge can be seen and tapped. `glass`, which
 * holds what is drawn, reaches behind them.
 */
export function createFrame(container: HTMLElement, glass: HTMLElement, onFit: () => void): HTMLElement {
  const frame = document.createElement('div');
  frame.style.cssText = FRAME_STYLE;
  frame.append(glass);
  if (getComputedStyle(container).position === 'static') container.style.position = 'relative';
  container.append(frame);

  let room: Size = { width: 0, height: 0 };
  const fit = () => {
    const { clientWidth: width, clientHeight: height } = container;
    // A phone's keyboard takes height from the window; the game must not shrink under the player's fingers.
    const isKeyboard = isTyping() && width === room.width && height < room.height;
    if (isKeyboard) liftAboveKeyboard(frame, container);
    if (isKeyboard || width === 0 || height === 0) return;
    room = { width, height };
    const covered = coveredPartOf(container);
    const clearHeight = height - covered.top - covered.bottom;
    const size = frameIn({ width, height: clearHeight });
    frame.style.top = `${covered.top + (clearHeight - size.height) / 2}px`;
    frame.style.width = `${size.width}px`;
    frame.style.height = `${size.height}px`;
    glass.style.cssText = `position:absolute;inset:${-covered.top}px 0 ${-covered.bottom}px`;
    screen.resize(size, covered);
    onFit();
  };
  new ResizeObserver(fit).observe(container);
  fit();
  return frame;
}
