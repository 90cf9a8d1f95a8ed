/*
 * Gives the target node's sprite its own copy of a blur material and feeds it the texture, size,
 * radius and debug mode. initBlurMaterial sets up the sprite and the material; later changes,
 * whether from a setter, a resize or the retry, go through refresh, which rewrites all four
 * properties.
 */
import { BlurDebugMode, Component, type Material, type Node, Sprite } from '@/engine';

const FORCED_RADIUS = 15;
const TEXTURE_RETRY_SECONDS = 0.5;

const log = (text: string) => console.log(`BlurMaterialController: ${text}`);

/** Puts a blur material on a sprite and keeps its properties up to date. */
export class BlurMaterialController extends Component {
  targetNode: Node | null = null;
  materialTemplate: Material | null = null;
  autoInit = true;
  debugModeValue = BlurDebugMode.Normal;
  blurRadius = 15;

  private sprite: Sprite | null = null;
  private material: Material | null = null;

  override onLoad(): void {
    if (this.autoInit) this.scheduleOnce(() => this.initBlurMaterial());
  }

  override onDestroy(): void {
    // Drops the size listener, which was registered with this component as its owner.
    this.targetNode?.offOwner(this);
  }

  initBlurMaterial(): void {
    const { targetNode, materialTemplate } = this;
    this.sprite = targetNode?.getComponent(Sprite) ?? null;
    if (!targetNode || !materialTemplate) {
      log('目标节点或材质模板未设置');
      return;
    }
    if (!this.sprite) {
      log('目标节点没有Sprite组件');
      return;
    }
    this.material = materialTemplate.copy();
    this.sprite.material = this.material;
    // A picture may still be loading, so the texture is read once more half a second later.
    if (!this.sprite.spriteFrame) this.scheduleOnce(() => this.refresh(), TEXTURE_RETRY_SECONDS);
    targetNode.on('size-changed', this.refresh, this);
    this.refresh();
    log('材质初始化完成');
  }

  setBlurRadius(radius: number): void {
    this.blurRadius = radius;
    this.refresh();
  }

  setDebugMode(mode: BlurDebugMode): void {
    this.debugModeValue = mode;
    this.refresh();
  }

  private refresh(): void {
    const { material, sprite, debugModeValue } = this;
    // Setters called before the material exists only store their value; initBlurMaterial applies
    // it at the end.
    if (!material || !sprite) return;
    material.setProperty('mainTexture', sprite.spriteFrame?.texture);
    material.setProperty('size', sprite.node.size);
    // Forced ignores blurRadius: with 8 stored the material gets 15, and 8 again once the mode is
    // left.
    material.setProperty('radius', debugModeValue === BlurDebugMode.Forced ? FORCED_RADIUS : this.blurRadius);
    material.setProperty('debugMode', debugModeValue);
  }
}
