import { Animation, Component, type Node, NodePool, ParticleSystem, Prefab, Skeleton, type Vec2 } from '@/engine';
import { ViewUtil } from '@/framework/res/ViewUtil';
import { veltro } from '@/framework/veltro';
import { EffectEvent } from './EffectEvent';
import { EffectFinishedRelease } from './EffectFinishedRelease';

export interface EffectOptions {
  pos?: Vec2;
  /** A newly made node returns to the pool by itself when its effect ends. */
  isPlayFinishedRelease?: boolean;
}

/** Remembers which pool a node came from. */
class EffectData extends Component {
  path = '';
}

/** Pools of effects by prefab path, all playing at one speed. */
export class EffectSingleCase {
  private static single?: EffectSingleCase;

  static get instance(): EffectSingleCase {
    EffectSingleCase.single ??= new EffectSingleCase();
    return EffectSingleCase.single;
  }

  private readonly effects = new Map<string, NodePool>();
  private readonly effects_use = new Set<Node>();
  private readonly res = new Set<string>();
  private ownSpeed = 1;

  private constructor() {
    veltro.message.on(EffectEvent.Put, (_event, node) => this.put(node), this);
  }

  get speed(): number {
    return this.ownSpeed;
  }
  set speed(speed: number) {
    this.ownSpeed = speed;
    for (const node of this.effects_use) this.applySpeed(node);
  }

  /** Null when the prefab cannot be loaded; the next call tries again. */
  async loadAndShow(path: string, parent?: Node, options?: EffectOptions): Promise<Node | null> {
    if (!this.effects.has(path)) {
      this.res.add(path);
      if (!(await veltro.res.loadAsync(path, Prefab))) {
        console.error(`名为【${path}】的特效资源加载失败`);
        return null;
      }
    }
    return this.show(path, parent, options);
  }

  show(path: string, parent?: Node, { pos, isPlayFinishedRelease }: EffectOptions = {}): Node {
    const pool = this.effects.get(path) ?? new NodePool();
    const node = pool.get() ?? this.create(path, isPlayFinishedRelease);
    this.effects.set(path, pool);
    this.applySpeed(node);
    if (pos) node.position = pos;
    parent?.addChild(node);
    this.effects_use.add(node);
    return node;
  }

  put(node: Node): void {
    const pool = this.effects.get(node.getComponent(EffectData)?.path ?? '');
    if (!pool) return;
    this.effects_use.delete(node);
    pool.put(node);
  }

  /** Destroys the spare nodes of one path, or of all. Those in use stay. */
  clear(path?: string): void {
    for (const each of path ? [path] : [...this.effects.keys()]) this.effects.get(each)?.clear();
    if (!path) this.effects.clear();
  }

  /** Also gives the prefabs back, so the next `loadAndShow` loads anew. */
  release(path?: string): void {
    this.clear(path);
    for (const each of path ? [path] : [...this.res]) {
      this.effects.delete(each);
      this.res.delete(each);
      veltro.res.release(each);
    }
  }

  private create(path: string, returnsByItself = false): Node {
    const node = ViewUtil.createPrefabNode(path);
    node.addComponent(EffectData, { path });
    if (returnsByItself) node.addComponent(EffectFinishedRelease);
    node.once('destroyed', () => this.effects_use.delete(node));
    return node;
  }

  private applySpeed(node: Node): void {
    const skeleton = node.getComponent(Skeleton);
    const animations = node.getComponentsInChildren(Animation);
    if (skeleton) skeleton.timeScale = this.speed;
    else if (animations.length > 0) for (const animation of animations) animation.speed = this.speed;
    else for (const particles of node.getComponentsInChildren(ParticleSystem)) particles.timeScale = this.speed;
  }
}
