/*
 * Holds the current status and, for each status, a list of callbacks that run when
 * `SwitchGameStatus` moves to it from a different one.
 */
import { guard } from '@/engine/report';
import { BaseProxy } from '@/framework/mvc/BaseProxy';
import { GameStatus } from '../EnumLocator';

/** Tells the whole client whether a guide is running. */
export class GameStatusProxy extends BaseProxy {
  /** Writing this directly runs no callback; `SwitchGameStatus` does. */
  GameStatus = GameStatus.Gaming;

  private readonly statusEvents = new Map<GameStatus, readonly (() => void)[]>();

  get isGuiding(): boolean {
    return this.GameStatus === GameStatus.Guiding;
  }

  SwitchGameStatus(status: GameStatus): void {
    if (status === this.GameStatus) return;
    // Set before the callbacks run, so that they already read the new status.
    this.GameStatus = status;
    for (const callback of this.statusEvents.get(status) ?? []) guard(callback);
  }

  addStatusEvent(status: GameStatus, callback: () => void): void {
    // Builds a new array and leaves the old one alone, so a callback added while
    // `SwitchGameStatus` loops over this status waits for the next switch.
    this.statusEvents.set(status, [...(this.statusEvents.get(status) ?? []), callback]);
  }

  /**
   * Drops all callbacks of the status, whoever added them.
   */
  removeStatusEvent(status: GameStatus): void {
    this.statusEvents.delete(status);
  }
}
