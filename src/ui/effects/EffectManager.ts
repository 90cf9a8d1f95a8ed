import { Camera, Node, RenderTexture, screen } from '@/engine';

export const screenTexture = () => new RenderTexture(screen.size.width, screen.size.height);

/** Keeps a picture of the screen for blurred backdrops. Blurring costs a second drawing of every frame, and is off. */
export class EffectManager {
  static readonly Ins = new EffectManager();

  camera: Camera | null = null;
  enableBlur = false;

  init(source: Camera): void {
    if (!this.enableBlur) return;
    const node = new Node('EffectCamera');
    node.position = source.node.position;
    source.node.parent?.insertChild(node, 0);
    const { orthoHeight, visibility } = source;
    this.camera = node.addComponent(Camera, { orthoHeight, visibility, targetTexture: screenTexture() });
    console.log('EffectManager Init：', screen.size);
  }

  /** The last frame drawn. The caller owns the texture, and the camera goes on with a fresh one. */
  getRenderTextureInstance(): RenderTexture | null {
    if (!this.camera) {
      console.log('EffectManager camera is null');
      return null;
    }
    const captured = this.camera.targetTexture;
    this.camera.targetTexture = screenTexture();
    return captured;
  }
}
