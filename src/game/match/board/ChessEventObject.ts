import type { Node } from '@/engine';

/** Something on the board that is not a piece: what it was made with, and a slot for its view. */
export class ChessEventObject<Params = unknown> {
  view?: Node;

  constructor(readonly params: Params) {}
}
