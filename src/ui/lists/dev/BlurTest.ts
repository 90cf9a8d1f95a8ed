/*
 * Keeps one camera drawing into a texture and, on a key press, freezes that texture as a blurred
 * picture while the camera goes on into a fresh one. Two textures are owned at a time, the one
 * being drawn and the one on show, and both go with the component. `captureFullScreen` stands
 * apart from this cycle: it works with any camera and leaves its texture to the caller.
 */
import {
  type Camera,
  Component,
  input,
  type KeyPress,
  type Material,
  type RenderTexture,
  type Sprite,
  SpriteFrame,
  screen,
} from '@/engine';
import { screenTexture } from '../../effects/EffectManager';

const BLUR_SIZE = 2;
const BLUR_RADIUS = 15;
const NUDGE = 30;

/** A developer's aid: the key T shows the screen as it was, blurred. */
export class BlurTest extends Component {
  declare mainCamera: Camera;
  /** Draws into a texture. */
  declare customCamera: Camera;
  declare targetSprite: Sprite;
  /** Steps to the right with every capture, to tell one from the next. */
  declare targetSprite2: Sprite;
  declare materialTemplate: Material;

  /**
   * Copied from the template at the first key press and reused for the later ones.
   */
  private material: Material | null = null;
  private rendering: RenderTexture | null = null;
  private captured: RenderTexture | null = null;

  override start(): void {
    this.customCamera.orthoHeight = this.mainCamera.orthoHeight;
    this.renderAnew();
    input.on('key-down', this.onKeyDown, this);
  }

  override onDestroy(): void {
    input.offOwner(this);
    // The camera lets go of its texture before that texture is destroyed, so it is never left
    // drawing into a dead one.
    this.customCamera.targetTexture = null;
    this.rendering?.destroy();
    this.captured?.destroy();
  }

  /** Borrows a camera for one frame and shows what it saw. The caller destroys the texture. */
  async captureFullScreen(camera: Camera | null): Promise<RenderTexture> {
    if (!camera) throw new Error('There is no camera to capture with');
    const former = camera.targetTexture;
    const texture = screenTexture();
    camera.targetTexture = texture;
    camera.render();
    await new Promise((resolve) => this.scheduleOnce(resolve));
    // The former target, which may be null for the screen, returns only after the wait.
    camera.targetTexture = former;
    this.show(texture, this.materialTemplate.copy(), { mainTexture: texture, size: screen.size, radius: BLUR_RADIUS });
    return texture;
  }

  private onKeyDown({ key }: KeyPress): void {
    if (key.toLowerCase() !== 't' || !this.rendering) return;
    // The order matters: the older capture is freed, the current texture takes its place, and only
    // then does the camera get a new one. Without the new one the picture on show would go on
    // changing.
    this.captured?.destroy();
    this.captured = this.rendering;
    this.renderAnew();
    this.material ??= this.materialTemplate.copy();
    this.show(this.captured, this.material, { miansize: screen.size, blurSize: BLUR_SIZE });
    this.targetSprite2.node.active = true;
    this.targetSprite2.node.x += NUDGE;
  }

  private renderAnew(): void {
    this.rendering = screenTexture();
    this.customCamera.targetTexture = this.rendering;
  }

  private show(texture: RenderTexture, material: Material, properties: Record<string, unknown>): void {
    for (const [name, value] of Object.entries(properties)) material.setProperty(name, value);
    this.targetSprite.spriteFrame = new SpriteFrame(texture);
    this.targetSprite.material = material;
  }
}
