import {
  Button,
  Component,
  DESIGN_SIZE,
  type Emitter,
  type EventMap,
  guard,
  type Listener,
  Node,
  screen,
  setSubject,
} from '@/engine';
import type { BusListener, EventName, EventPayloads } from '@/framework/events/EventMessage';
import { LanguageData } from '@/framework/language/LanguageData';
import type { Mediator } from '@/framework/mvc/Mediator';
import { veltro } from '@/framework/veltro';
import { ApplicationFacade } from '@/model/hub/ApplicationFacade';
import type { UIID } from '@/model/UIID';
import { turnMarked } from '../kit/mirror';
import './Adapter';
import '../nodes/NodeExt';
import { oneAtATime } from './oneAtATime';

declare module '@/engine/events' {
  interface NodeEvents {
    onViewCreated: [];
  }
}

/** Unlike a bare bus listener, a handler gets the event's values without its name. */
export type EventHandlers = { [Name in EventName]?: (...payload: EventPayloads[Name]) => unknown };

function notchHeight(): number | undefined {
  const { Pixels, Ratio, Minus } = BaseReflection.Fringes;
  const { width, height } = screen.windowSize;
  const tallness = DESIGN_SIZE.width / DESIGN_SIZE.height - width / height;
  return tallness > Ratio ? Math.max((Math.min(tallness, Minus) * Pixels) / Minus, 1) : undefined;
}

/**
 * The base of every view. Its life: `onAdded` (screens only), `initUI` and then `reload`, `initEvent(true)`; then, once,
 * when it leaves the scene: mediator off, `initEvent(false)`, `destroying`, and its node is destroyed. Hiding its own
 * node is not leaving; hiding an ancestor is. A view that leaves before its start gets the teardown without the set-up.
 */
export class BaseReflection<Params = unknown> extends Component {
  static readonly Fringes = { Pixels: 80, Ratio: 0.0125, Minus: 0.1 } as const;

  /** Set by whoever builds the view, before it starts. */
  declare params: Params;
  /** The descendants as they were at load, by slash path. */
  readonly ref = new Map<string, Node>();
  created = false;
  removed = false;
  /** Whether the screen waits until it has been read for the first time: for a moment out of sight, then under a spinner. */
  comesFilled = false;
  /** While true, a new screen is kept out of sight. */
  isFilling = false;
  /** While true, neither the back key nor a tap beside the view closes it, nor its X unless that has a meaning of its own. */
  waitMessage = false;
  mediator: Mediator | null = null;

  #unwire: (() => void)[] = [];
  #tapped = new Set<Node>();

  override onLoad(): void {
    this.ref.clear();
    this.load_all_object(this.node, '');
  }

  override start(): void {
    this.___complete();
  }

  override onDisable(): void {
    const hiddenInPlace = !this.node.active && this.node.parent;
    if (!hiddenInPlace) this.____remove();
  }

  override onDestroy(): void {
    // A hidden view hears nothing else when an ancestor is destroyed.
    this.____remove();
    veltro.log.logView(this.constructor.name, 'mvc视图退出 视图销毁');
  }

  onAdded(params: Params): void {
    this.params = params;
  }

  /** A screen stays out of sight for a moment while a promise that this gives is pending. */
  initUI(_params: Params): void {}

  /** Attaches the listeners, or detaches them. */
  initEvent(_on = true): void {}

  /** Lays the view out for a language. What the layout marks with `turns` turns by itself; the rest is the view's own. */
  languageLayout(language = LanguageData.current): void {
    turnMarked(this.node, language);
  }

  /**
   * Reads the view's data from the server. It is first called once `initUI` is through, and then whenever the data may
   * have changed unseen, or have failed to come.
   */
  reload(_isFirst = false): unknown {
    return undefined;
  }

  /** Frees what does not end with the node by itself. */
  destroying(): void {}

  uiAniOpen(): void {}

  uiAniClose(): void {}

  /** What a tap on `closeBtn` does, unless `initEvent` gives that another meaning. */
  closeScreen(): void {
    veltro.gui.removeByNode(this.node);
  }

  /** What the back key does instead of closing the screen. */
  handleBackEvent?(id: UIID): void;

  /** How the back key closes the screen. */
  normalDo(id: UIID): void {
    veltro.gui.remove(id);
  }

  register(mediatorClass: new (view: this) => Mediator): void {
    if (this.mediator) return;
    this.mediator = new mediatorClass(this);
    ApplicationFacade.getInstance().registerMediator(this.mediator);
  }

  removeMediator(): void {
    if (!this.mediator) return;
    console.log(`removeMediator: ${this.constructor.name}`);
    ApplicationFacade.getInstance().removeMediator(this.mediator);
    this.mediator = null;
  }

  /** For `initEvent`: listens to a node, to `input` or to any other emitter, with the view as `this`. */
  wire<Events extends EventMap<Events>, Name extends keyof Events>(
    on: boolean,
    source: Emitter<Events>,
    name: Name,
    listener: Listener<Events[Name]>,
  ): void {
    this.#switch(on, () => {
      source.on(name, listener, this);
      return () => source.off(name, listener, this);
    });
  }

  /**
   * For `initEvent`: a button's click, or the end of a touch on a node without a button. While a promise that the
   * handler gave is pending, or a purchase that it began, further taps do nothing. If it has changed anything on the server,
   * the button is then as a new one: however fast the server is, the second half of a double tap pays for nothing more.
   */
  wireTap(on: boolean, target: Node | Component, handler: () => unknown): void {
    const node = target instanceof Node ? target : target.node;
    this.#tapped.add(node);
    const handle = oneAtATime(() => {
      const { asked } = veltro.http;
      const { news, latestTrade } = asked;
      const result = handler.call(this);
      const isPaying = asked.latestTrade !== latestTrade;
      const begun = isPaying ? Promise.all([result, asked.latestTrade]) : result;
      return begun instanceof Promise ? begun.finally(() => asked.news > news && setSubject(node, undefined)) : begun;
    }, node);
    this.wire(on, node, node.getComponent(Button) ? 'click' : 'touch-end', () => guard(handle));
  }

  /** For `initEvent`: a table of events of `veltro.message`. */
  wireEvents(on: boolean, handlers: EventHandlers): void {
    for (const [key, handler] of Object.entries(handlers)) {
      const name = key as EventName;
      const listener: BusListener<EventName> = (_event, ...payload) => Reflect.apply(handler, this, payload);
      this.#switch(on, () => {
        veltro.message.on(name, listener, this);
        return () => veltro.message.off(name, listener, this);
      });
    }
  }

  /** Whether the screen is tall enough to have a notch; while it is, the spacer has the height that clears it. */
  __fringe(spacer?: Node): boolean {
    if (spacer) {
      const { h } = spacer;
      const fit = () => {
        spacer.h = notchHeight() ?? h;
      };
      fit();
      screen.on('resize', fit, this);
      this.#unwire.push(() => screen.off('resize', fit, this));
    }
    return notchHeight() !== undefined;
  }

  /** The first start. A list row that must be ready at once calls it from `onLoad`. */
  protected ___complete(): void {
    if (this.created || this.removed) return;
    veltro.log.logView(this.constructor.name, 'mvc视图进入');
    guard(() => this.#fill());
    if (this.removed) return;
    this.initEvent(true);
    const closeBtn: unknown = Reflect.get(this, 'closeBtn');
    if (closeBtn instanceof Button && !this.#tapped.has(closeBtn.node))
      this.wireTap(true, closeBtn, () => this.waitMessage || this.closeScreen());
    this.uiAniOpen();
    this.node.emit('onViewCreated');
    this.node.on('parent-changed', this.__parentChangeHandler, this);
    this.created = true;
  }

  private __parentChangeHandler(): void {
    if (!this.node.parent) this.____remove();
  }

  private ____remove(): void {
    if (this.removed) return;
    veltro.log.logView(this.constructor.name, 'mvc视图退出');
    this.removed = true;
    this.____destroy();
  }

  private ____destroy(): void {
    this.removeMediator();
    guard(() => this.initEvent(false));
    this.#unwireAll();
    this.node.off('parent-changed', this.__parentChangeHandler, this);
    guard(() => this.destroying());
    this.node.destroy();
  }

  private load_all_object(node: Node, prefix: string): void {
    for (const child of node.children) {
      this.ref.set(prefix + child.name, child);
      this.load_all_object(child, `${prefix}${child.name}/`);
    }
  }

  async #fill(): Promise<void> {
    this.isFilling = true;
    try {
      const preparing: unknown = this.initUI(this.params);
      if (preparing) await preparing;
      this.isFilling = this.comesFilled;
      if (!this.removed) await this.reload(true);
    } finally {
      this.isFilling = false;
    }
  }

  /** Switching off undoes all wiring at once, so handlers may be fresh closures. */
  #switch(on: boolean, connect: () => () => void): void {
    if (on) this.#unwire.push(connect());
    else this.#unwireAll();
  }

  #unwireAll(): void {
    for (const disconnect of this.#unwire.splice(0)) disconnect();
  }
}
