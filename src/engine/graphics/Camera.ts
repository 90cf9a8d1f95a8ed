import { Texture } from '../assets/kinds';
import { Dirty } from '../Box';
import { Component } from '../Component';
import { director } from '../director';
import { Layers } from '../layers';
import { compose, type Matrix, type Rect } from '../math';
import type { Node } from '../Node';
import type { RenderStats } from '../render/Renderer';
import { screen } from '../screen';

/** What a renderer does for render textures. */
export interface OffscreenHost {
  readonly stats: RenderStats;
  createCanvas(width: number, height: number): HTMLCanvasElement;
  /** Draws the visible layers of a subtree over the whole target; `view` takes world space to the target's pixels. */
  capture(root: Node, view: Matrix, target: RenderTexture, visibility: number): void;
}

/** The renderer puts itself here. Without one, render textures have a size and no pixels. */
export const offscreen: { host: OffscreenHost | null } = { host: null };

/** A texture that a camera draws into. Whoever makes one destroys it. */
export class RenderTexture extends Texture {
  /** Rises with every drawing. */
  revision = 0;

  constructor(width: number, height: number) {
    const [across, down] = [Math.max(Math.floor(width), 1), Math.max(Math.floor(height), 1)];
    super(across, down, offscreen.host?.createCanvas(across, down));
  }

  /** The context of its pixels; null without a renderer. */
  get pen(): CanvasRenderingContext2D | null {
    return this.pixels && 'getContext' in this.pixels ? this.pixels.getContext('2d') : null;
  }

  /** The RGBA bytes of an area measured from the top left, row by row downward; null without a renderer. */
  readPixels(area: Rect = { x: 0, y: 0, width: this.width, height: this.height }): Uint8ClampedArray | null {
    return this.pen?.getImageData(area.x, area.y, area.width, area.height).data ?? null;
  }

  destroy(): void {
    this.emit('freed');
  }
}

const camerasOn = new Set<Camera>();

/** The layers that the player sees and can touch. */
export function screenVisibility(): number {
  let layers: number = Layers.DEFAULT;
  for (const camera of camerasOn) if (camera.showsOnScreen) layers |= camera.visibility;
  return layers;
}

/** A second view of the scene, centred on its node. While it has a target, it draws into that every frame. */
export class Camera extends Component {
  static override readonly cloned = ['orthoHeight', 'subject', 'visibility'];

  targetTexture: RenderTexture | null = null;
  /** Half the height that it sees, in world units. A negative scale on its node flips the picture. */
  orthoHeight = screen.size.height / 2;
  /** The only subtree that it sees; null for the whole scene. */
  subject: Node | null = null;

  private layers: number = Layers.ALL;
  private isForScreen = false;

  /** The layers that it sees, as a sum of `Layers`. */
  get visibility(): number {
    return this.layers;
  }
  set visibility(layers: number) {
    this.layers = layers;
    this.refreshScreen();
  }

  get showsOnScreen(): boolean {
    return this.isForScreen;
  }

  /** From now on, the layers that it sees are on the screen for as long as it is switched on. */
  showOnScreen(): void {
    this.isForScreen = true;
    this.refreshScreen();
  }

  override onEnable(): void {
    camerasOn.add(this);
    this.refreshScreen();
  }

  override onDisable(): void {
    camerasOn.delete(this);
    this.refreshScreen();
  }

  override lateUpdate(): void {
    this.render();
  }

  /** Draws into the target now. */
  render(): void {
    const target = this.targetTexture;
    if (!target) return;
    const { x, y } = this.node.worldPosition;
    const zoom = target.height / (2 * this.orthoHeight);
    const [across, down] = [zoom * Math.sign(this.node.scale_x), -zoom * Math.sign(this.node.scale_y)];
    const view = compose(target.width / 2 - x * across, target.height / 2 - y * down, 0, across, down);
    target.revision++;
    offscreen.host?.capture(this.subject ?? director.scene, view, target, this.layers);
  }

  private refreshScreen(): void {
    if (this.isForScreen) director.scene.markDirty(Dirty.Look);
  }
}
