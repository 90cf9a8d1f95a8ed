import type { Vec2 } from '@/engine';
import type { Id } from '@/net/api/common';

/** Where a gift is sent from. */
export enum GiftOrigin {
  Card = 1,
  Seat,
}

/** The two ends of a gift in a match. */
export interface GiftSeats {
  /** The server's seat numbers of the giver and of the receiver. */
  mine: number;
  seat: number;
  /** The receiver's seat record. */
  info: { userId: Id };
  /** The world position of the receiver's seat. */
  pitch: Vec2;
}

export interface GiftPopUpParams {
  targetInfo: { userId: string };
  /** The button that opened the picker. */
  targetWorldPos: Vec2;
  fromId: GiftOrigin;
  /** The side of the picker on which its arrow stands. */
  dir: Vec2;
  offset?: Vec2;
  gameInfo?: GiftSeats;
}
