import { Component } from '../Component';
import type { Touch } from '../events';
import { covers } from '../hitTest';
import type { Node } from '../Node';
import { callHandlers, type EventHandler } from './EventHandler';
import { PressZoom } from './PressZoom';

declare module '../events' {
  interface NodeEvents {
    click: [button: Button];
  }
}

export const MIN_TAP_SIZE = 72;

/** Touches travel on past a button, but only the innermost one that they meet is pressed. */
const takers = new WeakMap<Touch, Node>();

/** Turns a touch that begins and ends on its node into a "click", and sinks under the finger meanwhile. */
export class Button extends Component {
  static override readonly cloned: readonly string[] = ['interactable', 'greyWhenDisabled', 'zoomScale', 'clickEvents'];

  /** Called with the touch, or with undefined for a click from code, before the node's "click" event. */
  clickEvents: EventHandler[] = [];
  /** The scale while pressed; 1 for no feedback. */
  zoomScale = 0.94;
  /** What sinks, if not the button's own node. */
  target: Node | null = null;

  private accepts = true;
  private greys = false;
  private held = false;
  private zoom: PressZoom | null = null;

  /** While false there is no press and no click. The node's own touch listeners still hear everything. */
  get interactable(): boolean {
    return this.accepts;
  }
  set interactable(interactable: boolean) {
    this.accepts = interactable;
    if (this.greys) this.grey = !interactable;
    if (!interactable) this.release();
  }

  /** Looks alone: a grey button may still be tapped. */
  get grey(): boolean {
    return this.node.grey;
  }
  set grey(grey: boolean) {
    this.node.grey = grey;
  }

  /** Makes `grey` follow `interactable`. */
  get greyWhenDisabled(): boolean {
    return this.greys;
  }
  set greyWhenDisabled(greys: boolean) {
    this.greys = greys;
    if (greys) this.grey = !this.accepts;
  }

  get pressed(): boolean {
    return this.held;
  }

  override attach(node: Node): void {
    super.attach(node);
    node.minTapSize = MIN_TAP_SIZE;
  }

  override onEnable(): void {
    this.listen('on');
  }

  override onDisable(): void {
    this.listen('off');
    this.held = false;
    this.zoom?.reset();
  }

  /** What a tap does. From code it works whatever the button's state. */
  click(event?: Touch): void {
    callHandlers(this.clickEvents, this.node, event);
    this.node.emit('click', this);
  }

  protected onTouchStart(event: Touch): void {
    if (!takers.has(event)) takers.set(event, this.node);
    if (takers.get(event) !== this.node || !this.interactable || event.simulated) return;
    this.held = true;
    this.showPressed(true);
  }

  protected onTouchMove(event: Touch): void {
    if (this.held) this.showPressed(covers(this.node, event.location));
  }

  /** A subclass that swallows the touch calls `release` in place of this. */
  protected onTouchEnd(event: Touch): void {
    if (!this.held) return;
    this.release();
    this.click(event);
  }

  protected onTouchCancel(_event: Touch): void {
    this.release();
  }

  /** Ends the press without a click. */
  protected release(): void {
    this.held = false;
    this.showPressed(false);
  }

  private showPressed(down: boolean): void {
    if (down && this.zoomScale !== 1) {
      this.zoom ??= new PressZoom(this.target ?? this.node);
      this.zoom.sinkTo(this.zoomScale);
    } else {
      this.zoom?.rise();
    }
  }

  private rise(): void {
    this.showPressed(false);
  }

  private listen(how: 'on' | 'off'): void {
    this.node[how]('touch-start', this.onTouchStart, this);
    this.node[how]('touch-move', this.onTouchMove, this);
    this.node[how]('touch-end', this.onTouchEnd, this);
    this.node[how]('touch-cancel', this.onTouchCancel, this);
    // A guard beside an inner node may keep the end of a touch from bubbling this far.
    this.node[how]('capture:touch-start', this.release, this);
    this.node[how]('capture:touch-end', this.rise, this);
    this.node[how]('capture:touch-cancel', this.release, this);
  }
}
