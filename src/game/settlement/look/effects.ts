import { type Component, type Label, Node, type ProgressBar, stopTweens, tween } from '@/engine';
import { veltro } from '@/framework/veltro';
import { signed } from '../outcome';
import { SettleSound } from './settlementArt';

const PAUSE_SECONDS = 0.5;
const COUNT_SECONDS = 0.75;

type Shown = Node | Component;

export function setShown(shown: boolean, ...parts: Shown[]): void {
  for (const part of parts) (part instanceof Node ? part : part.node).active = shown;
}

/** Shows the first parts if so, and the second if not. */
export function either(condition: boolean, ifSo: Shown[], ifNot: Shown[]): void {
  setShown(condition, ...ifSo);
  setShown(!condition, ...ifNot);
}

/** Switches a `pageFrame` to a win or to a loss. */
export function showOutcome(page: Record<'panelWin' | 'panelLose' | 'win' | 'lose', Node>, won: boolean): void {
  either(won, [page.panelWin, page.win], [page.panelLose, page.lose]);
}

/** The entrance of a result: its body springs up to a fanfare, or to a sigh. */
export function announce(body: Node, won: boolean): void {
  Object.assign(body, { scale: won ? 0.4 : 0.85, opacity: 0 });
  tween(body)
    .call(() => veltro.audio.playEffect(won ? SettleSound.win : SettleSound.lose))
    .to(0.3, { scale: 1, opacity: 255 }, { easing: won ? 'backOut' : 'sineOut' })
    .start();
}

/** The body of a result that fills its screen alone comes out of nothing, */
export function growIn(body: Node, then: () => void, easing?: 'backOut'): void {
  Object.assign(body, { scale: 0, opacity: 0 });
  tween(body).to(0.4, { scale: 1, opacity: 255 }, { easing }).call(then).start();
}

/** and goes back into it. */
export function shrinkOut(body: Node, then: () => void): void {
  stopTweens(body);
  tween(body).to(0.2, { scale: 0, opacity: 0 }).call(then).start();
}

export function bump(node: Node): void {
  stopTweens(node);
  tween(node).to(0.1, { scale: 1.3 }).to(0.2, { scale: 1 }, { easing: 'backOut' }).start();
}

/** A gain runs up from nothing. A loss is not dwelt on. */
export function countUp(label: Label, amount: number): void {
  label.string = signed(Math.min(amount, 0));
  if (amount <= 0) return;
  const show = (_: Label, share: number) => {
    label.string = signed(Math.round(amount * share));
  };
  tween(label)
    .delay(PAUSE_SECONDS)
    .call(() => veltro.audio.playEffect(SettleSound.count))
    .to(COUNT_SECONDS, {}, { easing: 'quadOut', onUpdate: show })
    .call(() => bump(label.node))
    .start();
}

export function playProgressAni(bar: ProgressBar | null, fraction: number, seconds = 0.3): void {
  if (!bar) return;
  stopTweens(bar);
  bar.progress = 0;
  tween(bar)
    .delay(PAUSE_SECONDS)
    .to(seconds, { progress: Math.min(fraction || 0, 1) }, { easing: 'sineInOut' })
    .start();
}
