import { clock, director } from '@/engine';
import { ScaledClock } from '@/engine/browser/ScaledClock';
import { BrowserHost } from '@/engine/browser/startInBrowser';
import { setting } from '@/framework/settings';
import { veltro } from '@/framework/veltro';

/** Painting takes most of a page's processor time, and a journey looks at the scene, not at the picture. */
const FRAMES_TO_A_PICTURE = 8;

/** Runs the whole game faster, in step with a server whose clock runs so, if the settings ask for it. */
export function hurry(): void {
  const speed = Number(setting('SPEED', '1'));
  if (speed === 1) return;
  clock.source = new ScaledClock(clock.source, speed, Number(setting('SPED_UP_SINCE')));
  director.timeScale = speed;
  director.on('before-frame', () => {
    if (BrowserHost.current) BrowserHost.current.drawing = director.frameCount % FRAMES_TO_A_PICTURE === 0;
    // The machine answers no faster, and the hurried clock would give up on it.
    if (veltro.http) veltro.http.timeout = 0;
  });
}
