import { input, type KeyPress, type Node } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { isInSight } from '../layers/DelegateComponent';
import { BaseReflection } from '../view/BaseReflection';

/** The host keeps keys that are typed into an edit box to itself. */
const BACK_KEYS = ['GoBack', 'Backspace', '0'];

/** What nobody has asked for, or what the player is owed, must have been seen before it can be closed. */
function isYetToBeSeen(id: UIID): boolean {
  const screen = veltro.gui.screenOf(id);
  if (!screen || isInSight(screen)) return false;
  return screen.callbacks.unasked || screen.config.apart === 'owed';
}

/** Hands the back key to the screen that was opened last. */
export class BackManager {
  static readonly inst = new BackManager();

  static searchUi(node: Node): BaseReflection | null {
    return node.getComponent(BaseReflection);
  }

  private stack: UIID[] = [];
  private inited = false;

  init(): void {
    if (this.inited) return;
    this.inited = true;
    input.on('key-down', this.onKeyDown, this);
    const { calls } = veltro.gui;
    calls.on('open', this.enqueue, this);
    calls.on('remove', this.remove, this);
    calls.on('clear', this.clear, this);
  }

  deinit(): void {
    this.inited = false;
    this.clear();
    input.offOwner(this);
  }

  /** Opening a screen that is open does not raise it, so it keeps its place. One in a dialog queue comes again. */
  enqueue(id: UIID, wasOpen = false): void {
    if (wasOpen && this.stack.includes(id) && !veltro.gui.isWaiting(id)) return;
    console.log('[Back] UI 入列', id, UIID[id]);
    const { configs } = veltro.gui;
    // What the player is owed stays above the next place.
    const owed = configs[id]?.place ? this.stack.findIndex((one) => configs[one]?.apart === 'owed') : -1;
    this.stack.splice(owed < 0 ? this.stack.length : owed, 0, id);
  }

  /** Takes out the earliest entry of the id. */
  remove(id: UIID): void {
    const index = this.stack.indexOf(id);
    if (index >= 0) this.stack.splice(index, 1);
  }

  clear(): void {
    this.stack = [];
  }

  onKeyDown({ key }: KeyPress): void {
    console.log('[Back] key', key);
    if (!BACK_KEYS.includes(key) || ModelLocator.netOff) return;
    if (Apps.gameStatusProxy.isGuiding) return;
    this.dropClosed();
    const { configs } = veltro.gui;
    const top = this.stack.findLast((id) => !configs[id]?.passive && !isYetToBeSeen(id));
    // Without the first screens there would be none.
    if (!top || configs[top]?.place === 'start') return;
    if (this.readyView(top)?.handleBackEvent) this.dequeue(top);
    else this.onlyDo(top);
  }

  private dequeue(id: UIID): void {
    console.log('[Back] UI 出列，处理返回事件', id, UIID[id]);
    this.readyView(id)?.handleBackEvent?.(id);
  }

  private onlyDo(id: UIID): void {
    const view = this.readyView(id);
    if (!view) return;
    console.log('[Back] UI 出列，不处理返回事件', id, UIID[id]);
    view.normalDo(id);
  }

  /** The stack follows calls, and a screen can go without one: by a tap outside it, or a failed load. */
  private dropClosed(): void {
    this.stack = this.stack.filter((id) => veltro.gui.has(id) || veltro.gui.isWaiting(id));
  }

  private readyView(id: UIID): BaseReflection | null {
    const node = veltro.gui.get(id);
    const view = node && BackManager.searchUi(node);
    return view?.created && !view.waitMessage && !veltro.gui.notify.waitOpened ? view : null;
  }
}
