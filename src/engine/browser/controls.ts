import { input } from '../input';
import type { Vec2 } from '../math';
import { screen } from '../screen';
import { isField, isTyping } from './frame';

/** Page pixels to one step of a wheel that counts in pixels, lines or pages. */
const WHEEL_UNITS = [1, 32, 600];

/** Behind a notch or a home indicator, a finger touches what lies at that edge of the frame. */
function heightInFrame(y: number): number {
  const { size, beyond } = screen;
  return y < 0 ? Math.min(y + beyond.bottom, 0) : Math.max(Math.min(y, size.height), y - beyond.top);
}

/** Passes the page's pointer, wheel and keys on to the engine's `input`, until the signal is aborted. */
export function connectControls(frame: HTMLElement, signal: AbortSignal): void {
  const pointOf = ({ clientX, clientY }: MouseEvent): Vec2 => {
    const { left, bottom } = frame.getBoundingClientRect();
    return { x: (clientX - left) / screen.zoom, y: heightInFrame((bottom - clientY) / screen.zoom) };
  };
  const on = <Name extends keyof HTMLElementEventMap>(
    name: Name,
    listener: (event: HTMLElementEventMap[Name]) => void,
  ) => frame.addEventListener(name, listener, { signal, passive: false });

  on('pointerdown', (event) => {
    if (event.button !== 0) return;
    // An edit box ends its editing before the tap that leaves it is heard.
    if (isField(document.activeElement)) document.activeElement.blur();
    if (event.isTrusted) frame.setPointerCapture(event.pointerId);
    input.pointerDown(pointOf(event), event.pointerId);
  });
  on('pointermove', (event) => input.pointerMove(pointOf(event), event.pointerId));
  on('pointerup', (event) => input.pointerUp(pointOf(event), event.pointerId));
  on('pointercancel', (event) => input.pointerCancel(event.pointerId));
  on('lostpointercapture', (event) => input.pointerCancel(event.pointerId));
  // The mouse events that a phone makes up after a tap would take the focus from an edit box just opened.
  on('mousedown', (event) => {
    if (isTyping()) event.preventDefault();
  });
  on('contextmenu', (event) => event.preventDefault());
  on('wheel', (event) => {
    event.preventDefault();
    const unit = (WHEEL_UNITS[event.deltaMode] ?? 1) / screen.zoom;
    input.wheel(pointOf(event), { x: -event.deltaX * unit, y: event.deltaY * unit });
  });

  const onKey = (event: KeyboardEvent) => {
    const isForPage = event.ctrlKey || event.metaKey || event.altKey;
    // What is typed into a field is not for the game: back-space must not count as the back key.
    if (isForPage || isField(event.target)) return;
    if (event.type === 'keyup') input.emit('key-up', { key: event.key });
    else if (event.repeat) input.emit('key-pressing', { key: event.key });
    else input.keyDown(event.key);
  };
  window.addEventListener('keydown', onKey, { signal });
  window.addEventListener('keyup', onKey, { signal });
}
