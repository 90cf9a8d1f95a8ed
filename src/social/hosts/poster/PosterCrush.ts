/*
 * Turns a tap on the poster's button into a visit to the hosts, after the queue of pop-ups has
 * been cleared.
 */
import { showHosts } from '@/ui/hall/wayfinding';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { RelatedPosterCrush } from './PosterCrush.layout';

/** Advertises the hosts, among the home page's pop-ups. */
export class PosterCrush extends RelatedPosterCrush {
  override initEvent(on: boolean): void {
    this.wireTaps(on, { goBtn: this.goToHosts });
  }

  private goToHosts(): void {
    PopupSystem.Ins.clearPopup();
    showHosts();
  }
}
