import { clock } from '@/engine';
import type { Color } from '@/model/wire/ludo';

const KEPT_MS = 50_000;

export interface MoveKey {
  pid: number;
  startCamp: Color;
  startGrid: number;
  endCamp: Color;
  endGrid: number;
}

interface Sighting {
  pid: number;
  predicted: boolean;
  time: number;
}

/** Pairs each predicted move with the server's report of it, so that only the first of the two is drawn. */
export class MoveActions {
  private readonly sightings = new Map<string, Sighting>();

  keyOf({ pid, startCamp, startGrid, endCamp, endGrid }: MoveKey): string {
    return `${pid}@${startCamp}-${startGrid}&${endCamp}-${endGrid}`;
  }

  /** False for an echo: a move that the other source has already told of. The same source may well repeat itself. */
  add(move: MoveKey, predicted: boolean): boolean {
    const key = this.keyOf(move);
    const isEcho = this.sightings.get(key)?.predicted === !predicted;
    if (isEcho) this.sightings.delete(key);
    else this.sightings.set(key, { pid: move.pid, predicted, time: clock.now() });
    return !isEcho;
  }

  has(move: MoveKey): boolean {
    return this.sightings.has(this.keyOf(move));
  }

  hasPiece(pieceId: number): boolean {
    return [...this.sightings.values()].some(({ pid }) => pid === pieceId);
  }

  /** The pieces that were moved on a prediction for which the server has not vouched. */
  get unconfirmed(): number[] {
    return [...this.sightings.values()].filter(({ predicted }) => predicted).map(({ pid }) => pid);
  }

  forget(move: MoveKey): void {
    this.sightings.delete(this.keyOf(move));
  }

  clear(): void {
    this.sightings.clear();
  }

  /** Drops what is too old to get an echo. */
  inspect(): void {
    for (const [key, { time }] of this.sightings) if (clock.now() - time >= KEPT_MS) this.sightings.delete(key);
  }
}
