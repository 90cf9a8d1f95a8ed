/*
 * Exercises a view's life from binding to teardown, mostly through a small card that logs its
 * hooks as they run. Views are built by `showView` or under a holder in the live scene, and the
 * tests then move time by hand, so that they can look at a view before its start or while a
 * promise is pending. Around the order of the hooks they cover the notch spacer, the filling
 * state, held-back taps and the default close button.
 */
import { beforeEach, describe, expect, expectTypeOf, it, vi } from 'vitest';
import { Button, clock, embed, type Label, Node, screen } from '@/engine';
import { EventMessage } from '@/framework/events/EventMessage';
import { Mediator } from '@/framework/mvc/Mediator';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { button, group, label, prefab } from '../kit';
import { run, settle, showView, startUi, step, tap, toasts } from '../testing/startUi';
import { bindingOf } from './bindingOf';

/**
 * Repeats the card's own name `nameTxt`, so a binding that reached into the embedded view could
 * yield "inner" instead of "own".
 */
class Inner extends bindingOf(prefab('Inner', {}, label('nameTxt', { string: 'inner' }))) {}

const layout = prefab(
  'Card',
  {},
  embed('inner', Inner),
  group('Body', {}, label('nameTxt', { string: 'own' }), button('okBtn', {}), group('title')),
);

class CardMediator extends Mediator<Card> {
  protected readonly handlers = {};
}

class Card extends bindingOf(layout)<number> {
  readonly log: string[] = [];

  override initUI(params: number): void {
    this.log.push(`ui ${params}`);
    this.register(CardMediator);
  }

  override initEvent(on: boolean): void {
    this.log.push(`events ${on}`);
    this.wireTaps(on, { okBtn: () => this.log.push('tap') });
    this.wireEvents(on, { [EventMessage.GAME_SHOW]: () => this.log.push('shown') });
  }

  override destroying(): void {
    this.log.push('destroying');
  }
}

/**
 * Hangs under the live UI root, so that a view added to it is enabled and gets its start at the
 * next step.
 */
function holder(): Node {
  const node = new Node('holder');
  veltro.gui.ui.addChild(node);
  return node;
}

beforeEach(() => startUi());

it('binds fields by their suffix, and leaves an embedded view its own names', async () => {
  const card = await showView(Card, 1);
  expect([card.nameTxt.string, card.okBtn instanceof Button, card.title]).toEqual([
    'own',
    true,
    card.ref.get('Body/title'),
  ]);
  expectTypeOf(card.nameTxt).toEqualTypeOf<Label>();
  expectTypeOf(card).not.toHaveProperty('Body');
});

describe('the teardown', () => {
  // A disabled view, or one under a hidden ancestor, has a node that is itself still active, so
  // `onDisable` tears it down. The last case hides the card's own node first, which `onDisable`
  // spares, and so leaves the work to `onDestroy` when the parent goes.
  it.each<[string, (card: Card, parent: Node) => unknown]>([
    ['detached', (card) => card.node.removeFromParent()],
    ['disabled', (card) => Object.assign(card, { enabled: false })],
    ['under a hidden ancestor', (_, parent) => Object.assign(parent, { active: false })],
    [
      'hidden, then destroyed with its parent',
      (card, parent) => Object.assign(card.node, { active: false }) && parent.destroy(),
    ],
  ])('undoes the set-up once for a view that is %s', async (_, leave) => {
    const parent = holder();
    const card = parent.addReflexSync(Card, 7) ?? expect.unreachable();
    step();
    tap(card.okBtn.node);
    veltro.message.dispatchEvent(EventMessage.GAME_SHOW);
    expect(Apps.facade.hasMediator('CardMediator')).toBe(true);
    leave(card, parent);
    step();
    veltro.message.dispatchEvent(EventMessage.GAME_SHOW);
    // The second GAME_SHOW leaves no entry, and the teardown pair stands once although several
    // callbacks may ask for it: the `removed` flag stops the later ones.
    expect(card.log).toEqual(['ui 7', 'events true', 'tap', 'shown', 'events false', 'destroying']);
    expect([card.node.isValid, Apps.facade.hasMediator('CardMediator')]).toEqual([false, false]);
  });

  it('spares a view that is hidden in place or moved', async () => {
    const card = await showView(Card, 1);
    card.node.active = false;
    holder().addChild(card.node);
    step();
    expect(card.removed).toBe(false);
  });

  it('runs without the set-up for a view that leaves before its start', () => {
    // No step runs between the adding and the removal, so `start` never comes, and with it neither
    // `initUI` nor the mediator.
    const card = holder().addReflexSync(Card, 1);
    card?.node.removeFromParent();
    step();
    expect(card?.log).toEqual(['events false', 'destroying']);
  });
});

it('adds views of one class in call order, and none to a node that has gone', async () => {
  const [list, gone] = [holder(), holder()];
  for (const number of [1, 2, 3]) void list.addReflex(Card, number);
  const orphan = gone.addReflex(Card, 4);
  gone.destroy();
  await run();
  expect(list.getComponentsInChildren(Card).map(({ params }) => params)).toEqual([1, 2, 3]);
  // The build still yields its view, but `addReflex` finds the node invalid and adds the view
  // nowhere.
  expect((await orphan)?.node.parent).toBeNull();
  expect(await list.addReflex(Card, 5, 'ui/nowhere')).toBeNull();
});

// With a design ratio of 0.5625, a height of 2160 gives a tallness of 0.5625 - 0.5 = 0.0625, and
// 0.0625 * 80 / 0.1 = 50. At 2340 the tallness is about 0.101, which is capped at 0.1 and so gives
// 80. At 1920 it is 0, not above the threshold of 0.0125, and the spacer keeps its own height.
it.each([
  [2340, true, 80],
  [2160, true, 50],
  [1920, false, 0],
])('on a window of 1080 x %i the notch rule gives %s and %i', async (height, notched, spacerHeight) => {
  screen.resize({ width: 1080, height });
  const spacer = new Node();
  expect((await showView(Card, 1)).__fringe(spacer)).toBe(notched);
  expect(spacer.h).toBeCloseTo(spacerHeight);
  // The spacer follows a resize too, and gets back the height it had when it was handed over.
  screen.resize({ width: 1080, height: 1920 });
  expect(spacer.h).toBe(0);
});

it('reads its data once it is set up, and stays out of sight meanwhile only if it is to come filled', async () => {
  const log: unknown[] = [];
  const resolvers: (() => void)[] = [];
  const pending = () => new Promise<void>((resolve) => resolvers.push(resolve));
  class List extends bindingOf(prefab('List', {})) {
    override initUI(): Promise<void> {
      log.push('ui');
      return pending();
    }
    override reload(isFirst = false): Promise<void> {
      log.push(isFirst);
      return pending();
    }
  }
  for (const comesFilled of [false, true]) {
    const list = await showView(List, undefined);
    // Early enough although the view has started: the flag is read only once the promise of
    // `initUI`, still pending here, resolves.
    list.comesFilled = comesFilled;
    expect([log.splice(0), list.isFilling]).toEqual([['ui'], true]);
    resolvers.pop()?.();
    await settle();
    expect([log.splice(0), list.isFilling]).toEqual([[true], comesFilled]);
    resolvers.pop()?.();
    await settle();
    expect([log, list.isFilling]).toEqual([[], false]);
  }
});

it('holds a button still while what its tap has begun is under way', async () => {
  const card = await showView(Card, 1);
  const ends: (() => void)[] = [];
  const handler = vi.fn(() => new Promise<void>((resolve) => ends.push(resolve)));
  card.wireTaps(true, { title: handler });
  for (const _ of ['tap', 'again']) card.title.emit('touch-end', {} as never);
  expect(handler).toHaveBeenCalledTimes(1);
  ends[0]?.();
  await settle();
  card.title.emit('touch-end', {} as never);
  expect(handler).toHaveBeenCalledTimes(2);
});

it('waits for a purchase even if the handler drops its promise', async () => {
  const card = await showView(Card, 1);
  const pay = vi.fn(() => new Promise<never>(() => {}));
  // Returns nothing, so the pending purchase is found by comparing `latestTrade` before and after
  // the handler. The path would differ at a second tap, which keeps two purchases from passing as
  // one request.
  card.wireTaps(true, { title: () => void veltro.http.asked.trade(`/order/${pay.mock.calls.length}`, pay) });
  for (const _ of ['tap', 'again']) card.title.emit('touch-end', {} as never);
  expect(pay).toHaveBeenCalledTimes(1);
});

it('shows that the server keeps a tap waiting, but not that the player is asked something', async () => {
  const card = await showView(Card, 1);
  const forever = () => new Promise<never>(() => {});
  const signs = () => [veltro.gui.notify.child('opening') !== null, toasts().length];
  const look = async () => {
    card.title.emit('touch-end', {} as never);
    await run(1);
    const soon = signs();
    await run(2.5);
    return [soon, signs()];
  };
  card.wireTaps(true, { title: forever });
  const asked = await look();
  // Switching off undoes all of the card's wiring, that of `title` included; otherwise the first
  // handler would hear the next tap as well.
  card.initEvent(false);
  card.wireTaps(true, { title: () => veltro.http.asked.ask('/seat/join', false, forever) });
  expect([asked, await look()]).toEqual([
    [
      [false, 0],
      [false, 0],
    ],
    [
      [true, 0],
      [true, 1],
    ],
  ]);
  card.node.destroy();
  await run(0.1);
  expect(signs()[0]).toBe(false);
});

// Two answers of 2 s each take 4 s, longer than the 3.5 s by which a single pending request has
// brought a toast, so the wait must count for each request by itself.
it('says nothing of the line when each of the answers that a tap takes comes in time', async () => {
  const card = await showView(Card, 1);
  const ask = (path: string) => veltro.http.asked.ask(path, false, () => clock.wait(2000) as Promise<never>);
  card.wireTaps(true, { title: () => ask('/seat/room/info').then(() => ask('/seat/join')) });
  card.title.emit('touch-end', {} as never);
  await run(4.5);
  expect(toasts()).toEqual([]);
});

it('closes by its close button, unless that has another meaning', async () => {
  const layout = prefab('Plain', {}, button('closeBtn', {}));
  class Plain extends bindingOf(layout) {}
  class Bound extends bindingOf(layout) {
    override initEvent(on: boolean): void {
      this.wireTaps(on, { closeBtn: () => {} });
    }
  }
  // `Bound` wires the button in `initEvent`, which runs before the default is considered, so its
  // empty handler takes the place of closing.
  for (const [view, stays] of [[Plain, false] as const, [Bound, true] as const]) {
    const { closeBtn, node } = await showView(view, null);
    tap(closeBtn.node);
    expect(node.isValid).toBe(stays);
  }
});
