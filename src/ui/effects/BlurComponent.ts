/*
 * Sizes and dims a backdrop on load and, if blurring is on, takes one captured frame from
 * EffectManager to show in its target sprite. That texture steers the rest: start applies the blur
 * material, at once or after delayShowTime seconds, only when a texture was obtained, and
 * onDestroy frees it.
 */
import { Component, EFFECTS, Material, type RenderTexture, type Sprite, SpriteFrame, screen, Widget } from '@/engine';
import { EffectManager } from './EffectManager';

const BLUR_STEP_PIXELS = 2;

/** A pop-up's backdrop: it dims the screen and, when blurring is on, shows it blurred. */
export class BlurComponent extends Component {
  /** Shows the captured screen. */
  targetSprite: Sprite | null = null;
  /** Dims it. */
  maskSprite: Sprite | null = null;
  materialTemplate = new Material(EFFECTS.gauss);
  /** 0 to 255. */
  maskAlpha = 180;
  delayShow = false;
  delayShowTime = 0.5;
  /** Leaves the sizing to the node's widget. */
  useWidget = false;
  enableBlur = false;

  private material?: Material;
  private renderTexture: RenderTexture | null = null;

  override onLoad(): void {
    const widget = this.getComponent(Widget);
    if (widget) widget.enabled = this.useWidget;
    if (!this.useWidget) this.node.size = screen.size;
    if (this.maskSprite) this.maskSprite.node.opacity = this.maskAlpha;
    if (!this.enableBlur || !this.targetSprite) return;
    this.renderTexture = EffectManager.Ins.getRenderTextureInstance();
    if (this.renderTexture) this.targetSprite.spriteFrame = new SpriteFrame(this.renderTexture);
  }

  override start(): void {
    if (!this.renderTexture) return;
    if (this.delayShow) this.scheduleOnce(() => this.showEffect(), this.delayShowTime);
    else this.showEffect();
  }

  override onDestroy(): void {
    // The manager handed this texture over and switched its camera to a new one, so freeing it
    // falls to this component.
    this.renderTexture?.destroy();
  }

  showEffect(): void {
    if (!this.targetSprite) return;
    // Made once and then reused, so a repeated call sets its properties on the same copy and
    // leaves the template alone.
    this.material ??= this.materialTemplate.copy();
    this.targetSprite.material = this.material;
    this.material.setProperty('miansize', screen.size);
    this.material.setProperty('blurSize', BLUR_STEP_PIXELS);
  }
}
