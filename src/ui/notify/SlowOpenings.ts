import { Component } from '@/engine';

const PATIENCE_SECONDS = 0.5;

/** Notices when something that a player's tap should open is slow to load. */
export class SlowOpenings extends Component {
  /** Hears each frame whether the player is kept waiting. */
  declare onWait: (isWaiting: boolean) => void;

  /** What is still loading, and for how many seconds it has kept the player waiting. */
  private readonly openings = new Map<() => boolean, { keepsWaiting(): boolean; waited: number }>();

  watch(isLoading: () => boolean, keepsWaiting = isLoading): void {
    this.openings.set(isLoading, { keepsWaiting, waited: 0 });
  }

  override update(dt: number): void {
    if (this.openings.size === 0) return;
    for (const [isLoading, opening] of this.openings) {
      opening.waited = opening.keepsWaiting() ? opening.waited + dt : 0;
      if (!isLoading()) this.openings.delete(isLoading);
    }
    this.onWait([...this.openings.values()].some(({ waited }) => waited > PATIENCE_SECONDS));
  }
}
