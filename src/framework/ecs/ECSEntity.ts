import { type CompClass, type IComp, UNREGISTERED } from './ECSComp';
import { ECSMask } from './ECSMatcher';
import { ECSModel } from './ECSModel';

/**
 * A record that carries components. Each is also reachable under its registered name,
 * for which a subclass may `declare` a field. Get one with `ecs.getEntity`.
 */
export class ECSEntity {
  eid = -1;
  /** The registered name of its class, which is that of the pool it returns to. */
  name = '';
  readonly mask = new ECSMask();
  parent: ECSEntity | null = null;
  readonly children = new Map<number, ECSEntity>();

  private readonly attached = new Map<CompClass, IComp>();
  /** Instances that were detached without recycling, for the next attach of their type. */
  private readonly kept = new Map<CompClass, IComp>();

  /** Adds the components that the entity starts with; runs again each time that it leaves the pool. */
  init?(): void;

  add<C extends IComp>(type: CompClass<C>, replace?: boolean): C;
  add(instance: IComp): this;
  add(what: CompClass | IComp, replace = false): IComp | this {
    return typeof what === 'function' ? this.addByClass(what, replace) : this.addInstance(what);
  }

  addComponents(...types: CompClass[]): this {
    for (const type of types) this.add(type);
    return this;
  }

  get<C extends IComp>(type: CompClass<C>): C | undefined {
    return this.attached.get(type) as C | undefined;
  }

  has(type: CompClass | number): boolean {
    return this.mask.has(typeof type === 'number' ? type : type.tid);
  }

  remove(type: CompClass, recycle = true): void {
    const component = this.attached.get(type);
    if (!component) return;
    component.ent = null;
    if (recycle) {
      component.reset();
      if (component.canRecycle) ECSModel.compPools.get(type.tid)?.push(component);
    } else {
      this.kept.set(type, component);
    }
    Reflect.set(this, type.compName, null);
    this.attached.delete(type);
    this.mask.delete(type.tid);
    ECSModel.compAddOrRemove(this, type.tid);
  }

  addChild(child: ECSEntity): void {
    child.parent = this;
    this.children.set(child.eid, child);
  }

  removeChild(child: ECSEntity): void {
    this.children.delete(child.eid);
  }

  /** Destroys the children, drops the components and returns the entity to its pool. */
  destroy(): void {
    // Or the parent would later destroy it again, after it has been handed to someone else.
    this.parent?.removeChild(this);
    for (const child of this.children.values()) child.destroy();
    for (const type of this.attached.keys()) this.remove(type, false);
    this.kept.clear();
    if (!ECSModel.eid2Entity.delete(this.eid)) console.warn('试图销毁不存在的实体');
    else ECSModel.entityPool.get(this.name)?.push(this);
  }

  private addByClass(type: CompClass, replace: boolean): IComp {
    if (type.tid === UNREGISTERED) throw new Error('组件未注册！');
    const present = this.attached.get(type);
    if (present && !replace) {
      console.log(`已经存在组件：${type.compName}`);
      return present;
    }
    const pool = ECSModel.compPools.get(type.tid);
    if (!pool && !this.kept.has(type))
      throw new Error(`没有找到该组件的构造函数，检查${type.compName}是否为不可构造的组件`);
    this.remove(type);
    const component = this.kept.get(type) ?? pool?.pop() ?? new type();
    console.log(`[Loading] ECSEntity add ent comp: ${component.constructor.name}`);
    this.attach(type, component);
    return component;
  }

  private addInstance(component: IComp): this {
    const type = component.constructor as CompClass;
    if ((type.tid ?? UNREGISTERED) === UNREGISTERED) throw new Error('组件未注册');
    if (this.attached.has(type)) throw new Error('已经存在该组件');
    component.canRecycle = false;
    this.attach(type, component);
    return this;
  }

  private attach(type: CompClass, component: IComp): void {
    component.ent = this;
    Reflect.set(this, type.compName, component);
    this.kept.delete(type);
    this.attached.set(type, component);
    this.mask.set(type.tid);
    ECSModel.compAddOrRemove(this, type.tid);
  }
}
