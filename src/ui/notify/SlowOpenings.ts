import { Component } from '@/engine';

const PATIENCE_SECONDS = 0.5;

/** Notices when something that a player's tap should open is slow to load. */
export class SlowOpenings extends Component {
  /** Hears each frame whether the player is kept waiting. */
  declare onWait: (isWaiting: boolean) => void;

  /** What is still loading, and for how many seconds. */
  private readonly openings = new Map<() => boolean, number>();

  watch(isLoading: () => boolean): void {
    this.openings.set(isLoading, 0);
  }

  override update(dt: number): void {
    if (this.openings.size === 0) return;
    for (const [isLoading, waited] of this.openings) {
      if (isLoading()) this.openings.set(isLoading, waited + dt);
      else this.openings.delete(isLoading);
    }
    this.onWait(Math.max(0, ...this.openings.values()) > PATIENCE_SECONDS);
  }
}
