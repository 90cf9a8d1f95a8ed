import type { Chance } from '../core/Chance';

/** Faces to come: one list in throwing order, or a list for each seat number. */
export type DiceScript = number[] | Record<number, number[]>;

/** A match's dice: scripted while a script lasts, then fair. */
export class Dice {
  private script: DiceScript = [];

  constructor(
    private readonly chance: Chance,
    private readonly injected?: () => number,
  ) {}

  load(script: DiceScript): void {
    this.script = structuredClone(script);
  }

  scripted(sitNo: number): number | undefined {
    return (Array.isArray(this.script) ? this.script : this.script[sitNo])?.shift();
  }

  roll(sitNo: number): number {
    return this.scripted(sitNo) ?? this.injected?.() ?? this.chance.between(1, 6);
  }
}
