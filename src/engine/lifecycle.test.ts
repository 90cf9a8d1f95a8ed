/*
 * Runs the hooks of components and their scheduled callbacks against the shared `director`, and
 * checks when and in what order they come. A probe writes each hook as "node.hook" into one list,
 * and reading that list empties it, so an expectation covers just what happened since the last
 * read. Time moves when a test calls `step`, which is why most checks come in pairs, before and
 * after a frame. The scene and the list start afresh for each test.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Component } from './Component';
import { director } from './director';
import { Layers } from './layers';
import { Node } from './Node';
import { clearScene, step, takeFaults } from './testing/stage';

let calls: string[] = [];
const heard = () => calls.splice(0);

class Probe extends Component {
  /**
   * Extra actions by the short names that `note` gets, such as "disable", so that a test can act
   * from inside a hook.
   */
  hooks: Record<string, (self: Probe) => void> = {};
  override onLoad = () => this.note('load');
  override onEnable = () => this.note('enable');
  override start = () => this.note('start');
  override update = () => this.note('update');
  override lateUpdate = () => this.note('late');
  override onDisable = () => this.note('disable');
  override onDestroy = () => this.note('destroy');

  /**
   * The call is written down before the extra action runs, so whatever that action sets off is
   * listed after it.
   */
  private note(hook: string): void {
    calls.push(`${this.node.name}.${hook}`);
    this.hooks[hook]?.(this);
  }
}

/**
 * The parent is set last: a node that goes straight into the scene already has its component and
 * actions when loading begins.
 */
function probed(name: string, parent: Node | null = null, hooks: Probe['hooks'] = {}): Node {
  const node = new Node(name);
  node.addComponent(Probe, { hooks });
  node.parent = parent;
  return node;
}

beforeEach(() => {
  clearScene();
  calls = [];
});

describe('the life of a component', () => {
  it('loads on entering the scene, starts in the next frame and is destroyed at a frame’s end', () => {
    const a = probed('a');
    probed('b', a);
    expect(heard()).toEqual([]);
    director.scene.addChild(a);
    expect(heard()).toEqual(['a.load', 'b.load', 'a.enable', 'b.enable']);
    step();
    expect(heard()).toEqual(['a.start', 'b.start', 'a.update', 'b.update', 'a.late', 'b.late']);
    a.destroy();
    expect(heard()).toEqual(['a.disable', 'b.disable']);
    // Destroying takes effect in two steps: the node stops being valid at once, but counts as
    // destroyed after the frame's end.
    expect([a.isValid, a.isDestroyed]).toEqual([false, false]);
    step();
    expect(heard()).toEqual(['b.destroy', 'a.destroy']);
    expect(a.isDestroyed).toBe(true);
  });

  it('waits while its node is inactive, or while it has disabled itself', () => {
    // The component switches itself off while loading, so the active node yields a load and no
    // enable.
    const node = probed('a', null, { load: (self) => Object.assign(self, { enabled: false }) });
    node.active = false;
    node.parent = director.scene;
    expect(heard()).toEqual([]);
    node.active = true;
    step();
    expect(heard()).toEqual(['a.load']);
    for (const component of node.components) component.enabled = true;
    step();
    expect(heard()).toEqual(['a.enable', 'a.start', 'a.update', 'a.late']);
  });

  it('is not disabled by a move within the scene', () => {
    const other = probed('other', director.scene);
    const node = probed('a', director.scene);
    // The move goes into the same list, so the expectation proves both that it was announced and
    // that no hook ran beside it.
    node.on('parent-changed', () => calls.push('moved'));
    heard();
    node.parent = other;
    expect(heard()).toEqual(['moved']);
  });

  it.each([
    ['hidden', (a: Node) => Object.assign(a, { active: false }), { active: false, placed: true }],
    ['detached', (a: Node) => a.removeFromParent(), { active: true, placed: false }],
    ['destroyed', (a: Node) => a.destroy(), { active: true, placed: true }],
  ])('can tell that it was %s, and destroy its node from onDisable', (_, act, expected) => {
    let seen: unknown;
    const disable = ({ node }: Probe) => {
      // Only the first `onDisable` is kept, which is that of `a`. Its child would tell another
      // story: when `a` is hidden, `b` itself still has `active` true.
      seen ??= { active: node.active, placed: node.parent !== null };
      node.destroy();
    };
    const a = probed('a', director.scene, { disable });
    probed('b', a, { disable });
    heard();
    act(a);
    step();
    expect(seen).toEqual(expected);
    // Sorted, because the order does not matter here. What counts is that each hook ran once,
    // though `destroy` may be called more than once on a node.
    expect(heard().sort()).toEqual(['a.destroy', 'a.disable', 'b.destroy', 'b.disable']);
  });

  it('follows execution order before tree order', () => {
    class Early extends Probe {
      /**
       * Lower numbers go first, so the child `b` precedes its parent `a`.
       */
      override readonly executionOrder = -1;
    }
    const a = probed('a');
    const b = new Node('b');
    b.addComponent(Early);
    a.addChild(b);
    a.parent = director.scene;
    step();
    expect(heard().filter((call) => /load|start|update/.test(call))).toEqual(
      ['load', 'start', 'update'].flatMap((hook) => [`b.${hook}`, `a.${hook}`]),
    );
  });

  it('costs only itself when it throws', () => {
    probed('bad', director.scene, { update: () => expect.unreachable('broken') });
    probed('good', director.scene);
    step();
    expect(heard()).toContain('good.update');
    expect(takeFaults()).toHaveLength(1);
  });
});

describe('schedules', () => {
  it('run repeat + 1 times, first after one interval', () => {
    let runs = 0;
    new Component().schedule(() => runs++, 0.5, 2);
    step(0.45);
    expect(runs).toBe(0);
    step(0.05);
    expect(runs).toBe(1);
    // Five seconds hold ten intervals of 0.5, yet the count stops at 2 + 1 = 3.
    step(5);
    expect(runs).toBe(3);
  });

  it('take no delay to mean the next frame, also when asked during a frame, and in the wings', () => {
    const node = new Node();
    node.layer = Layers.WINGS;
    node.parent = director.scene;
    // The callback is asked for inside `start`, in the middle of the first frame, and must not run
    // before the second.
    probed('a', node, { start: (self) => self.scheduleOnce(() => calls.push('later')) });
    step();
    expect(heard()).not.toContain('later');
    step();
    expect(heard()).toContain('later');
  });

  it('do not double, stand still while hidden, paused or in the wings, and end with the node', () => {
    let runs = 0;
    const tick = () => runs++;
    const node = new Node();
    const component = node.addComponent(Component);
    node.parent = director.scene;
    component.schedule(tick, 1);
    component.schedule(tick, 1);
    step(1);
    node.active = false;
    step(2);
    node.active = true;
    director.pause();
    step(2);
    director.resume();
    node.layer = Layers.WINGS;
    step(2);
    node.layer = Layers.Inherited;
    step(1);
    node.destroy();
    step(2);
    // One run from the first second and one from the last. The six seconds hidden, paused and in
    // the wings add none, and a doubled schedule would have given 4.
    expect(runs).toBe(2);
  });
});
