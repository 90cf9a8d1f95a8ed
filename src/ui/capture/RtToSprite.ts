import { type Camera, Component, type Node, RenderTexture, type Sprite, SpriteFrame, type Touch } from '@/engine';
import '../nodes/NodeExt';

/** Shows what a camera sees on a sprite, and can let a finger turn the model in front of it. */
export class RtToSprite extends Component {
  declare camera: Camera;
  declare sprite: Sprite;
  rotation = false;
  model: Node | null = null;

  private rt: RenderTexture | null = null;

  override start(): void {
    const { node } = this.sprite;
    this.refreshRenderTexture(node.w, node.h);
    if (this.rotation) node.on('touch-move', this.turnModel, this);
  }

  override onDestroy(): void {
    this.sprite.node.offOwner(this);
    this.camera.targetTexture = null;
    this.rt?.destroy();
  }

  refreshRenderTexture(width: number, height: number): void {
    this.rt?.destroy();
    this.rt = new RenderTexture(width, height);
    this.camera.targetTexture = this.rt;
    this.sprite.spriteFrame = new SpriteFrame(this.rt, undefined, width, height, this.sprite.spriteFrame?.insets);
  }

  /** One degree for each unit. */
  private turnModel({ delta }: Touch): void {
    if (this.model) this.model.angle_y -= delta.x;
  }
}
