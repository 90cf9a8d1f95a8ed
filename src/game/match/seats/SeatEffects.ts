import type { Node } from '@/engine';
import { CompoundEffect, type EffectCompound } from '../../board/CompoundEffect';

/** The Gold Rush effects of one seat. Each kind starts once, and again only after it has been ended. */
export class SeatEffects {
  private readonly started = new Map<EffectCompound, CompoundEffect>();

  constructor(private readonly node: Node) {}

  start(kind: EffectCompound): void {
    if (this.started.has(kind)) return;
    const effect = new CompoundEffect(kind, this.node);
    this.started.set(kind, effect);
    void effect.inc();
  }

  end(...kinds: EffectCompound[]): void {
    for (const kind of kinds) {
      this.started.get(kind)?.exit(true);
      this.started.delete(kind);
    }
  }
}
