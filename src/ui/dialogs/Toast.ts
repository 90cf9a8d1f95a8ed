/*
 * Shows short hints with one reusable label. The manager is first given a prefab and a parent,
 * creates the label at the first text, and afterwards restarts that same label for later texts. If
 * the label has been destroyed, the next text creates a new one.
 */
import {
  Component,
  instantiate,
  isValid,
  type Label,
  type Node,
  OPAQUE,
  type Prefab,
  stopTweens,
  tween,
} from '@/engine';

const FROM_Y = 60;
const TO_Y = 110;

/** A label that waits, then rises and fades. For a screen's own hints; messages go through `veltro.gui.toast`. */
export class Toast extends Component {
  label: Label | null = null;

  Show(text: string, delay: number, duration: number): void {
    if (!this.label) return;
    this.label.string = text;
    // A reused label may still be waiting or fading; its old tween must stop before opacity and
    // position are reset, or it would go on changing them.
    stopTweens(this.node);
    this.node.opacity = OPAQUE;
    this.node.setPosition(0, FROM_Y);
    tween(this.node).delay(delay).to(duration, { y: TO_Y, opacity: 0 }, { easing: 'sineIn' }).start();
  }
}

const USUAL_SECONDS = { defaultDuration: 2, animationDuration: 0.3 };

/** Keeps one `Toast` and shows every text with it. */
export class ToastMgr {
  static readonly Instance = new ToastMgr();

  private config = USUAL_SECONDS;
  private home?: { prefab: Prefab; parent: Node };
  private current: Toast | null = null;

  Init(prefab: Prefab, parent: Node, config: Partial<typeof USUAL_SECONDS> = {}): void {
    this.home = { prefab, parent };
    this.SetConfig(config);
  }

  SetConfig(config: Partial<typeof USUAL_SECONDS>): void {
    // Merges into the current settings, so a value left out keeps what was set before.
    this.config = { ...this.config, ...config };
  }

  ShowToast(text: string, duration?: number): void {
    // A duration of 0 also falls back to the default. By default a text waits 2 seconds, then
    // rises from y 60 to 110 in 0.3.
    const delay = duration || this.config.defaultDuration;
    if (isValid(this.current)) this.current.Show(text, delay, this.config.animationDuration);
    else this.CreateNewToast(text, delay);
  }

  CreateNewToast(text: string, delay: number): void {
    if (!this.home) {
      console.warn('ToastMgr未初始化，请先调用Init方法');
      return;
    }
    const node = instantiate(this.home.prefab);
    this.current = node.getComponent(Toast);
    if (!this.current) {
      console.error('Toast预制体上没有Toast组件');
      return;
    }
    this.home.parent.addChild(node);
    this.current.Show(text, delay, this.config.animationDuration);
  }

  Destroy(): void {
    this.current?.node.destroy();
    this.current = null;
  }
}
