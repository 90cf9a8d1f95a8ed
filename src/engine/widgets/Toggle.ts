import { Component } from '../Component';
import type { Touch } from '../events';
import type { Node } from '../Node';
import { Button } from './Button';
import { callHandlers, type EventHandler } from './EventHandler';

declare module '../events' {
  interface NodeEvents {
    /** On a toggle's node: it changed. On a container's node: the choice fell on this toggle, or left it. */
    toggle: [toggle: Toggle];
  }
}

/** A button that flips between checked and not. Below a `ToggleContainer` it is one of a group. */
export class Toggle extends Button {
  static override readonly cloned = ['isChecked', 'checkEvents'];

  /** Shown while checked. */
  checkMark: Node | null = null;
  /** Shown while not checked, for a toggle with two faces. */
  uncheckMark: Node | null = null;
  /** Called with the toggle whenever it changes, by a tap or from code. */
  checkEvents: EventHandler[] = [];

  private checked = false;

  get isChecked(): boolean {
    return this.checked;
  }
  set isChecked(checked: boolean) {
    this.change(checked, this.stage.loaded);
  }

  get container(): ToggleContainer | null {
    const container = this.node.parent?.getComponentInParents(ToggleContainer);
    return container?.enabled ? container : null;
  }

  override onLoad(): void {
    this.showState();
  }

  /** Like setting `isChecked`, but nobody is told. */
  setCheckedQuietly(checked: boolean): void {
    this.change(checked, false);
  }

  override click(event?: Touch): void {
    const mustStayOn = this.checked && this.container?.allowSwitchOff === false;
    if (!mustStayOn) this.isChecked = !this.checked;
    super.click(event);
  }

  private change(checked: boolean, tell: boolean): void {
    if (checked === this.checked) return;
    this.checked = checked;
    this.showState();
    const { container } = this;
    if (checked) for (const other of container?.toggles ?? []) if (other !== this) other.change(false, tell);
    if (!tell) return;
    callHandlers(this.checkEvents, this.node, this);
    this.node.emit('toggle', this);
    if (checked || !container?.checked) container?.announce(this);
  }

  private showState(): void {
    if (this.checkMark) this.checkMark.active = this.checked;
    if (this.uncheckMark) this.uncheckMark.active = !this.checked;
  }
}

/** Keeps at most one of the toggles below it checked. */
export class ToggleContainer extends Component {
  /** Whether a tap on the checked toggle may leave the group without a choice. */
  allowSwitchOff = false;
  /** Called with the toggle that the choice fell on. */
  checkEvents: EventHandler[] = [];

  get toggles(): Toggle[] {
    return this.node.getComponentsInChildren(Toggle).filter((toggle) => toggle.container === this);
  }

  get checked(): Toggle | null {
    return this.toggles.find((toggle) => toggle.isChecked) ?? null;
  }

  override start(): void {
    if (!this.allowSwitchOff && !this.checked) this.toggles[0]?.setCheckedQuietly(true);
  }

  announce(toggle: Toggle): void {
    callHandlers(this.checkEvents, this.node, toggle);
    this.node.emit('toggle', toggle);
  }
}
