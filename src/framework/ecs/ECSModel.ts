import type { IComp } from './ECSComp';
import type { ECSEntity } from './ECSEntity';
import { ECSGroup } from './ECSGroup';
import type { ECSMatcher } from './ECSMatcher';
import type { ECSSystem } from './ECSSystem';

/** All that the entity-component system knows. */
export class ECSModel {
  /** The next entity id. */
  static eid = 1;
  /** The next component type id. */
  static compTid = 0;

  /** The registered name of each entity class. */
  static readonly entityCtors = new Map<object, string>();
  /** Destroyed entities, by registered name. */
  static readonly entityPool = new Map<string, ECSEntity[]>();
  static readonly eid2Entity = new Map<number, ECSEntity>();
  /** Recycled components by type id. A type that is not poolable has no entry. */
  static readonly compPools = new Map<number, IComp[]>();
  /** Singleton components by type id. */
  static readonly tid2comp = new Map<number, IComp>();
  static readonly groups = new Map<string, ECSGroup>();
  static readonly systems = new Map<string, ECSSystem>();

  /** The group of a rule. A new one starts with the live entities that match. */
  static createGroup(matcher: ECSMatcher): ECSGroup {
    const known = ECSModel.groups.get(matcher.mid);
    if (known) return known;
    const group = new ECSGroup(matcher);
    ECSModel.groups.set(matcher.mid, group);
    for (const entity of ECSModel.eid2Entity.values()) group.onComponentAddOrRemove(entity);
    return group;
  }

  /** Tells the groups, the newest first, that an entity gained or lost a component. */
  static compAddOrRemove(entity: ECSEntity, tid: number): void {
    for (const group of [...ECSModel.groups.values()].reverse()) {
      if (group.matcher.concerns(tid)) group.onComponentAddOrRemove(entity);
    }
  }
}
