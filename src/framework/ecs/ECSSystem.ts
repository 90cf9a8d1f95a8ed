import type { ECSEntity } from './ECSEntity';
import type { ECSGroup, EntitiesById } from './ECSGroup';
import type { ECSMatcher } from './ECSMatcher';
import { ECSModel } from './ECSModel';

/** Follows the entities that match its `filter`. Its hooks, all optional, run in the frame after a change. */
export abstract class ECSComblockSystem<E extends ECSEntity = ECSEntity> {
  protected readonly group: ECSGroup;
  /** This frame's seconds. */
  protected dt = 0;
  private readonly enteredEntities: EntitiesById<E> = new Map();
  private readonly removedEntities: EntitiesById<E> = new Map();
  private hasRun = false;

  constructor() {
    this.group = ECSModel.createGroup(this.filter());
    this.group.watchEntityEnterAndRemove(this.enteredEntities, this.removedEntities);
  }

  abstract filter(): ECSMatcher;

  entityEnter?(entity: E): void;
  entityRemove?(entity: E): void;
  /** For each member, on the first frame that has any. */
  firstUpdate?(entity: E): void;
  update?(entity: E): void;

  init(): void {}

  onDestroy(): void {}

  hasEntity(): boolean {
    return this.group.count > 0;
  }

  execute(dt: number): void {
    for (const entity of drain(this.removedEntities)) this.entityRemove?.(entity);
    if (!this.hasEntity()) return;
    this.dt = dt;
    for (const entity of drain(this.enteredEntities)) this.entityEnter?.(entity);
    if (!this.hasRun) {
      this.hasRun = true;
      this.forEachMember(this.firstUpdate);
    }
    this.forEachMember(this.update);
  }

  private forEachMember(hook: ((entity: E) => void) | undefined): void {
    if (!hook) return;
    for (const entity of this.group.matchEntities) if (this.group.has(entity)) hook.call(this, entity as E);
  }
}

/** Takes the entities out one by one, so that a hook that throws is not called for its entity again. */
function* drain<E extends ECSEntity>(entities: EntitiesById<E>): Generator<E> {
  for (const [eid, entity] of [...entities]) if (entities.delete(eid)) yield entity;
}

/** Systems that belong together, in running order. */
export class ECSSystem {
  readonly comblockSystems: ECSComblockSystem[] = [];

  /** Given another group, takes over its systems and leaves it empty. */
  add(system: ECSComblockSystem | ECSSystem): this {
    this.comblockSystems.push(...(system instanceof ECSSystem ? system.comblockSystems.splice(0) : [system]));
    return this;
  }
}

/** `veltro.ecs`: runs every system once a frame. */
export class ECSRootSystem {
  private readonly executeSystemFlows = new Set<ECSComblockSystem>();

  add(system: ECSComblockSystem | ECSSystem): this {
    for (const each of system instanceof ECSSystem ? system.comblockSystems : [system]) {
      this.executeSystemFlows.add(each);
    }
    return this;
  }

  /** Puts the registered systems behind those that were added, and initializes them all. */
  init(): void {
    for (const group of ECSModel.systems.values()) this.add(group);
    for (const system of this.executeSystemFlows) system.init();
  }

  execute(dt: number): void {
    for (const system of this.executeSystemFlows) system.execute(dt);
  }

  clear(): void {
    for (const system of this.executeSystemFlows) system.onDestroy();
  }
}
