/*
 * Runs entities, components and systems together through the `ecs` object, frame by frame where
 * timing matters. The classes are registered once, as the module loads, and the tests share the
 * pools in `ECSModel`, so an entity or component may have served an earlier test. Expectations
 * about reuse therefore compare identities within one test and do not count on a new object.
 */
import { expect, test, vi } from 'vitest';
import { Node } from '@/engine';
import type { ECSEntity } from './ECSEntity';
import { ecs } from './ecs';
import { EcsPositionSystem, MoveToComp } from './MoveTo';

class Health extends ecs.Comp {
  points = 0;
  reset() {
    this.points = 0;
  }
}
ecs.register('Health', Health);

class Portrait extends ecs.Comp {
  reset() {}
}
ecs.register('Portrait', Portrait, false);

class Pawn extends ecs.Entity {
  declare Health: Health | null;
  override init() {}
}
ecs.register('Pawn', Pawn);

function watchHealth() {
  const heard: string[] = [];
  class Watcher extends ecs.ComblockSystem {
    /**
     * A method, unlike the hooks below: the base constructor calls it, before the fields of this
     * class are set.
     */
    filter() {
      return ecs.allOf(Health);
    }
    override entityEnter = (_: ECSEntity) => void heard.push('enter');
    override entityRemove = (_: ECSEntity) => void heard.push('remove');
    override firstUpdate = (_: ECSEntity) => void heard.push('first');
    override update = (_: ECSEntity) => void heard.push('update');
  }
  // Comes before the watcher is built, since clearing drops the groups and a system gets its group
  // in its constructor.
  ecs.clear();
  const root = new ecs.RootSystem().add(new Watcher());
  return () => {
    root.execute(0.1);
    return heard.splice(0);
  };
}

test('a system hears of changes in the next frame, also of the last member leaving', () => {
  const frame = watchHealth();
  const pawn = ecs.getEntity(Pawn);
  expect(frame()).toEqual([]);
  pawn.add(Health);
  expect(frame()).toEqual(['enter', 'first', 'update']);
  expect(frame()).toEqual(['update']);
  pawn.remove(Health);
  pawn.add(Health);
  // The pawn left and came back between two frames, so both changes are reported, the leaving
  // first. `firstUpdate` has had its one frame and stays silent.
  expect(frame()).toEqual(['remove', 'enter', 'update']);
  pawn.destroy();
  // Removals are handed out before the check for an empty group; after it, this last one would go
  // unheard.
  expect(frame()).toEqual(['remove']);
});

test('a recycled component comes back blank; one that was kept comes back as it was', () => {
  const pawn = ecs.getEntity(Pawn);
  const health = Object.assign(pawn.add(Health), { points: 5 });
  pawn.remove(Health, false);
  expect(pawn.Health).toBeNull();
  expect(pawn.add(Health).points).toBe(5);
  pawn.remove(Health);
  // The first pawn is still alive, so this is another entity, and it draws the instance just put
  // in the shared pool.
  expect(ecs.getEntity(Pawn).add(Health)).toBe(health);
  expect(health.points).toBe(0);
});

test('a misuse throws and leaves the entity as it was', () => {
  const portrait = new Portrait();
  const pawn = ecs.getEntity(Pawn).add(portrait);
  expect(() => pawn.add(new Portrait())).toThrow('已经存在该组件');
  // Without a pool there is nothing to replace the portrait with. The error comes before the old
  // one is removed, so it stays attached.
  expect(() => pawn.add(Portrait, true)).toThrow('没有找到该组件的构造函数');
  expect(() => ecs.register('Again', Health)).toThrow('重复注册组件');
  expect(pawn.get(Portrait)).toBe(portrait);
});

test('children go with their parent, but not one that has since been reused', () => {
  const [parent, child, former] = [ecs.getEntity(Pawn), ecs.getEntity(Pawn), ecs.getEntity(Pawn)];
  parent.addChild(child);
  parent.addChild(former);
  former.destroy();
  // The pool hands out the entity returned last, with its old id. Destroying it had taken it off
  // the parent's children, which spares it below.
  expect(ecs.getEntity(Pawn)).toBe(former);
  parent.destroy();
  expect([child, former].map(({ eid }) => ecs.getEntityByEid(eid))).toEqual([undefined, former]);
});

test('a node follows a target that moves, and stops short of it by the offset', () => {
  const root = new ecs.RootSystem().add(new EcsPositionSystem());
  const [node, target] = [new Node(), Object.assign(new Node(), { x: 100 })];
  const onComplete = vi.fn();
  const pawn = ecs.getEntity(Pawn);
  Object.assign(pawn.add(MoveToComp), { node, target, speed: 100, offset: 10, onComplete });
  root.execute(0.5);
  target.x = 200;
  // The target has moved, so a new leg is planned from 50: the distance is 150, of which 140 are
  // to be run, in 1.4 seconds.
  root.execute(0.5);
  root.execute(0.5);
  expect(node.x).toBe(150);
  // At 1.5 seconds the leg is over. The step alone would carry the node to 200; it is then set to
  // the leg's end, 50 + 140 = 190.
  root.execute(0.5);
  expect([node.x, onComplete.mock.calls.length, pawn.has(MoveToComp)]).toEqual([190, 1, false]);
});
