import { cssFont } from '../text/typeface';

/** A page cannot close itself, so a game that has ended says so, and offers to start again. */
export function showEnded(frame: HTMLElement, message: string): void {
  const cover = document.createElement('button');
  cover.dataset.state = 'ended';
  cover.style.cssText = [
    'position:absolute;inset:0;z-index:10;display:grid;place-content:center;gap:16px;padding:24px;border:0',
    `background:#150B3DEE;color:#FFFFFF;font:${cssFont('bold', 22)};cursor:pointer`,
  ].join(';');
  const arrow = document.createElement('span');
  arrow.style.fontSize = '64px';
  arrow.textContent = '↻';
  cover.append(arrow, message);
  cover.addEventListener('click', () => location.reload());
  frame.append(cover);
}
