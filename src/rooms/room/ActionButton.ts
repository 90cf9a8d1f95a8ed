/*
 * Dresses the button by text key and colour, and separately sets whether it can be pressed and
 * whether it breathes. When to do so is decided in Readiness, which calls both together, or
 * setEnabled(false) alone as the start countdown locks.
 */
import { type Node, setSubject, type Tween, tween } from '@/engine';
import { LanguageLabel } from '@/framework/language/LanguageLabel';
import type { RelatedRoomView } from './RoomView.layout';

const BREATH = { scale: 1.05, seconds: 0.8, pause: 0.2 };

/** The looks of the room's main button: START GAME for the owner, Ready or Cancel for the others. */
export class ActionButton {
  private breathing?: Tween<Node>;

  constructor(private readonly view: RelatedRoomView) {}

  show(textKey: string, tone: 'green' | 'red'): void {
    this.view.actionTxt.node.getOrAddComponent(LanguageLabel).dataID = textKey;
    setSubject(this.view.actionBtn.node, textKey);
    this.view.greenBtnBg.active = tone === 'green';
    this.view.redBtnBg.active = tone === 'red';
  }

  setEnabled(enabled: boolean, { breathe = false } = {}): void {
    const { actionBtn, highlight } = this.view;
    actionBtn.interactable = enabled;
    actionBtn.grey = !enabled;
    highlight.active = enabled && breathe;
    // The tween repeats forever and may be stopped halfway, so the scale goes back to 1 here;
    // otherwise a disabled button could stay up to 5% too large.
    this.breathing?.stop();
    actionBtn.node.scale = 1;
    if (!highlight.active) return;
    this.breathing = tween(actionBtn.node)
      .to(BREATH.seconds, { scale: BREATH.scale })
      .delay(BREATH.pause)
      .to(BREATH.seconds, { scale: 1 })
      .delay(BREATH.pause)
      .repeatForever()
      .start();
  }
}
