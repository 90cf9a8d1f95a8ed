/*
 * Queues pop-up requests in a map keyed by screen, with a count that tells when the queue has run
 * out. `open` shows the first request and stores later ones; each `remove` closes a pop-up and
 * brings up the next. Requests made during a guide are held until a poll finds it over.
 */
import { clock } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import type { UIID } from '@/model/UIID';
import type { OpenArgs } from '../layers/LayerManager';
import type { ScreenCallbacks } from '../layers/types';

interface Waiting {
  /** One entry for each request, the one on screen included. */
  params: unknown[];
  /** Those of the first request alone. */
  callbacks?: ScreenCallbacks;
}

const GUIDE_POLL_MS = 1000;

/** A pop-up queue that groups requests by screen, and whose pop-ups must close through its `remove`. Prefer `PopupSystem`. */
export class PopupManager {
  static readonly Ins = new PopupManager();

  callbackPopupOpenEnd: (() => void) | null = null;

  private readonly ui_Popups = new Map<UIID, Waiting>();
  /** Requests taken while no guide ran, and while one did. */
  private readonly counts = { opening: 0, guiding: 0 };
  private isChecking = false;
  private openingPopup = false;

  open<Id extends UIID>(id: Id, ...[params, callbacks]: OpenArgs<Id>): void {
    // A screen that already waits keeps its place in the map, so requests for A, B, A are shown as
    // A, A, B.
    const waiting: Waiting = this.ui_Popups.get(id) ?? { params: [], callbacks };
    this.ui_Popups.set(id, waiting);
    waiting.params.push(params);
    if (Apps.gameStatusProxy.isGuiding) {
      this.counts.guiding++;
      if (!this.isChecking) void this.openAfterGuide();
      return;
    }
    this.counts.opening++;
    if (this.openingPopup) return;
    this.openingPopup = true;
    veltro.gui.request(id, params, callbacks);
  }

  remove(id: UIID): void {
    veltro.gui.remove(id);
    const rest = this.ui_Popups.get(id)?.params.slice(1) ?? [];
    // The callbacks are left out, since they belonged to the request that has just closed.
    if (rest.length > 0) this.ui_Popups.set(id, { params: rest });
    else this.ui_Popups.delete(id);

    // Chosen before the decrement, so requests taken outside a guide are counted off first.
    const counter = this.IsOpeningPopup() ? 'opening' : 'guiding';
    this.counts[counter] = Math.max(this.counts[counter] - 1, 0);
    if (this.counts[counter] > 0) this.openFirst();
    else if (counter === 'opening') this.finish();
  }

  IsOpeningPopup(): boolean {
    return this.counts.opening > 0;
  }

  getPopupNum(id: UIID): number {
    return this.ui_Popups.get(id)?.params.length ?? 0;
  }

  private async openAfterGuide(): Promise<void> {
    this.isChecking = true;
    // Also ends when the queue empties. A pop-up may come up to about a second after the guide
    // ends.
    while (Apps.gameStatusProxy.isGuiding && this.ui_Popups.size > 0) await clock.wait(GUIDE_POLL_MS);
    this.isChecking = false;
    if (this.ui_Popups.size > 0) this.openFirst();
    else console.log('没有弹窗了，退出');
  }

  private openFirst(): void {
    const [first] = this.ui_Popups;
    if (!first) return;
    const [id, { params, callbacks }] = first;
    veltro.gui.request(id, params[0], callbacks);
  }

  private finish(): void {
    const callback = this.callbackPopupOpenEnd;
    // State is reset before the call, so the callback may set a successor or open another pop-up
    // at once.
    this.callbackPopupOpenEnd = null;
    this.openingPopup = false;
    callback?.();
  }
}
