import type { Texture } from '../assets/kinds';
import { installWebAudio } from '../audio/webAudio';
import { clock } from '../clock';
import { director } from '../director';
import { offscreen } from '../graphics/Camera';
import { Renderer, type RendererKind, type RenderStats } from '../render/Renderer';
import { guard } from '../report';
import { screen } from '../screen';
import { connectControls } from './controls';
import { showEnded } from './ended';
import { installFonts } from './fonts';
import { createFrame } from './frame';
import { Pacer } from './pacing';
import { ScaledClock } from './ScaledClock';
import { installTextFields } from './textField';

export interface BrowserOptions {
  renderer?: RendererKind;
  /** What the page says once the game has ended; asked then, so that it comes in the player's language. */
  endedMessage?: () => string;
}

/** More device pixels to a page pixel than this cost fill rate and show nothing more. */
const HIGHEST_PIXEL_RATIO = 3;

/** The game running in a page: its frame, its loop and its controls. */
export class BrowserHost {
  /** The page's host, once it runs. */
  static current: BrowserHost | undefined;

  /** The portrait frame, which takes the touches. */
  readonly frame: HTMLElement;
  /** Holds the canvas. */
  private readonly glass = document.createElement('div');
  /** Hears, after each frame that ran, how many milliseconds of script it took. */
  onFrame?: (scriptMs: number) => void;
  /** While false, frames run but are not drawn. */
  drawing = true;
  private readonly time = new ScaledClock(clock.source);
  private readonly pacer = new Pacer();
  private readonly running = new AbortController();
  private lastFrameAt: number | null = null;
  private pixelRatio = 0;

  constructor(
    container: HTMLElement,
    private readonly renderer: Renderer,
    { endedMessage = () => 'The game has closed.' }: BrowserOptions,
  ) {
    const { signal } = this.running;
    clock.source = this.time;
    offscreen.host = renderer;
    this.glass.append(this.canvas);
    this.frame = createFrame(container, this.glass, () => this.fitCanvas());
    connectControls(this.frame, signal);
    installTextFields(this.frame);
    installWebAudio();
    document.addEventListener('visibilitychange', () => this.onVisibilityChange(), { signal });
    document.addEventListener('fullscreenchange', () => screen.emit('fullscreen-change'), { signal });
    window.screen.orientation?.addEventListener('change', () => screen.emit('orientation-change'), { signal });
    director.on('restart', () => location.reload());
    director.once('end', () => {
      this.running.abort();
      director.emit('hide');
      showEnded(this.glass, endedMessage());
    });
    requestAnimationFrame(this.runFrame);
  }

  get canvas(): HTMLCanvasElement {
    return this.renderer.canvas;
  }

  get stats(): RenderStats {
    return this.renderer.stats;
  }

  /** For tests: how many times faster than life the frames, the timers and the date run. */
  get speed(): number {
    return this.time.speed;
  }
  set speed(speed: number) {
    this.time.speed = speed;
  }

  /** Sends a texture to the graphics card ahead of need. */
  warmUp(texture: Texture): void {
    guard(() => this.renderer.warmUp(texture));
  }

  private readonly runFrame = (now: number): void => {
    if (this.running.signal.aborted) return;
    requestAnimationFrame(this.runFrame);
    const elapsed = (now - (this.lastFrameAt ?? now)) / 1000;
    this.lastFrameAt = now;
    guard(() => this.renderer.noteFrame(elapsed * 1000));
    const steps = this.pacer.stepsFor(elapsed, director.frameRate, this.speed);
    if (steps.length === 0) return;

    const began = performance.now();
    // Moving the window to another display changes the ratio without any resize.
    if (this.pixelRatio !== devicePixelRatio) this.fitCanvas();
    for (const seconds of steps) guard(() => director.tick(seconds));
    this.draw();
    this.onFrame?.(performance.now() - began);
  };

  private fitCanvas(): void {
    const { width, height } = this.glass.getBoundingClientRect();
    this.pixelRatio = devicePixelRatio;
    const ratio = Math.min(devicePixelRatio, HIGHEST_PIXEL_RATIO);
    this.renderer.resize(Math.round(width * ratio), Math.round(height * ratio));
    // Resizing clears the canvas; drawing at once keeps it from flashing.
    director.flushLayout();
    this.draw();
  }

  private draw(): void {
    if (this.drawing && !director.keepsPicture) guard(() => this.renderer.render());
  }

  private onVisibilityChange(): void {
    // The time spent in the background is no part of any frame.
    this.lastFrameAt = null;
    director.emit(document.hidden ? 'hide' : 'show');
  }
}

/** Runs the director's scene inside an element of the page, which must have a size. */
export async function startInBrowser(container: HTMLElement, options: BrowserOptions = {}): Promise<BrowserHost> {
  const fonts = installFonts();
  const renderer = new Renderer(options.renderer ?? 'auto');
  await fonts;
  BrowserHost.current = new BrowserHost(container, renderer, options);
  return BrowserHost.current;
}
