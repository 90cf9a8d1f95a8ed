import { Component, type ComponentClass, director, Node } from '@/engine';
import { EffectManager } from './effects/EffectManager';
import { HorseRaceLampManager } from './marquee/HorseRaceLampManager';

/** Lives on a node of its own for the whole run, and owns the managers that outlive every screen. */
export class ModuleManager extends Component {
  private static instance: ModuleManager | undefined;

  static get Ins(): ModuleManager {
    if (ModuleManager.instance?.isValid) return ModuleManager.instance;
    const node = new Node('ModuleManager');
    director.scene.addChild(node);
    return node.addComponent(ModuleManager);
  }

  static get effectManager(): EffectManager {
    return EffectManager.Ins;
  }

  static get horseRaceLampMng(): HorseRaceLampManager {
    return ModuleManager.Ins.manager(HorseRaceLampManager);
  }

  override onLoad(): void {
    if (ModuleManager.instance?.isValid) return;
    ModuleManager.instance = this;
    console.log(`[ModuleManager][ModuleManager Init] Name: ${this.node.name}`);
  }

  /** The one manager of a class, made at first use on a child node of that name. */
  manager<M extends Component>(type: ComponentClass<M>): M {
    const node = this.node.child(type.name) ?? new Node(type.name);
    this.node.addChild(node);
    return node.getOrAddComponent(type);
  }
}
