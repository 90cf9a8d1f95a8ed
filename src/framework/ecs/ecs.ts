/*
 * Puts the entity-component system behind one object: classes are registered here, entities and
 * singletons handed out, and rules and queries made. The functions keep no state of their own but
 * work on the static tables of `ECSModel`, so all callers share one world. Registration has to
 * come first: a matcher copies the type ids when it is built, and an entity finds its pool by its
 * registered name.
 */
import { type CompClass, ECSComp, type IComp, UNREGISTERED } from './ECSComp';
import { ECSEntity } from './ECSEntity';
import { ECSMatcher } from './ECSMatcher';
import { ECSModel } from './ECSModel';
import { ECSComblockSystem, ECSRootSystem, ECSSystem } from './ECSSystem';

type Registrable = CompClass | (new () => ECSEntity) | (new () => ECSComblockSystem);

const isSystemClass = (type: Registrable): type is new () => ECSComblockSystem =>
  type.prototype instanceof ECSComblockSystem;

function registerComponent(name: string, type: CompClass, poolable: boolean): void {
  // Looks at the class's own `tid`, because a subclass of a registered component inherits one and
  // must still be able to get its own.
  if (Object.hasOwn(type, 'tid') && type.tid !== UNREGISTERED) throw new Error(`重复注册组件： ${name}.`);
  type.tid = ECSModel.compTid++;
  type.compName = name;
  // Without this entry, adding the component by class throws unless the entity has kept an
  // instance; it is attached as an instance instead.
  if (poolable) ECSModel.compPools.set(type.tid, []);
}

/** Once for each component, entity and system class, right after it is defined. */
function register(name: string, type: Registrable, poolable = true): void {
  // A system is known by its base class, a component by a `tid`, own or inherited; what remains is
  // taken for an entity class.
  if (isSystemClass(type)) {
    // Systems registered under one name join one group, in order of registration. The instance is
    // made at once and runs its `filter`, so the components named there must already be
    // registered.
    ECSModel.systems.set(name, (ECSModel.systems.get(name) ?? new ECSSystem()).add(new type()));
  } else if ('tid' in type) {
    registerComponent(name, type, poolable);
  } else {
    ECSModel.entityCtors.set(type, name);
    ECSModel.entityPool.set(name, []);
  }
}

function fresh<E extends ECSEntity>(type: new () => E, name = ''): E {
  return Object.assign(new type(), { eid: ECSModel.eid++, name });
}

/** An initialized entity, from the pool when there is one. */
function getEntity<E extends ECSEntity>(type: new () => E): E {
  const name = ECSModel.entityCtors.get(type) ?? '';
  if (!name) console.error(`${type.name} 实体没有注册`);
  const entity = (ECSModel.entityPool.get(name)?.pop() as E | undefined) ?? fresh(type, name);
  if (entity.init) entity.init();
  else console.error(`${type.name} 实体缺少 init 方法初始化默认组件`);
  // Components added by `init` have reached the existing groups by now, through the entity itself.
  // This entry serves lookup by id, groups made later and `destroy`.
  ECSModel.eid2Entity.set(entity.eid, entity);
  return entity;
}

/** The one instance of a component type; made, on an entity of its own, at first use. */
function getSingleton<C extends IComp>(type: CompClass<C>): C {
  if (!ECSModel.tid2comp.has(type.tid)) {
    const entity = fresh(ECSEntity);
    ECSModel.eid2Entity.set(entity.eid, entity);
    addSingleton(entity.add(type));
  }
  return ECSModel.tid2comp.get(type.tid) as C;
}

function addSingleton(component: IComp): void {
  const { tid } = component.constructor as CompClass;
  // The first instance of a type stays; a later one is ignored without an error.
  if (!ECSModel.tid2comp.has(tid)) ECSModel.tid2comp.set(tid, component);
}

function clear(): void {
  // Destroying deletes from the map being walked, which a Map allows: children that went with
  // their parent are not visited again.
  for (const entity of ECSModel.eid2Entity.values()) entity.destroy();
  for (const group of ECSModel.groups.values()) group.clear();
  // A system built earlier still holds its old group, which hears of no further changes. Build
  // systems after clearing.
  ECSModel.groups.clear();
}

/** The entity-component system. */
export const ecs = {
  Entity: ECSEntity,
  Comp: ECSComp,
  System: ECSSystem,
  RootSystem: ECSRootSystem,
  ComblockSystem: ECSComblockSystem,
  register,
  getEntity,
  getSingleton,
  addSingleton,
  clear,
  // The first query of a rule creates a group that is then kept up to date, so an equal rule later
  // needs no new scan. The array is a copy.
  query: (matcher: ECSMatcher) => ECSModel.createGroup(matcher).matchEntities,
  getEntityByEid: (eid: number) => ECSModel.eid2Entity.get(eid),
  activeEntityCount: () => ECSModel.eid2Entity.size,
  allOf: (...types: CompClass[]) => new ECSMatcher('allOf', types),
  anyOf: (...types: CompClass[]) => new ECSMatcher('anyOf', types),
  onlyOf: (...types: CompClass[]) => new ECSMatcher('onlyOf', types),
  // An entity without components does not match, here or under the other rules.
  excludeOf: (...types: CompClass[]) => new ECSMatcher('excludeOf', types),
} as const;
