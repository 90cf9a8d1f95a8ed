import type { CompClass } from './ECSComp';

/** The type ids of the components that an entity has. */
export class ECSMask {
  private readonly tids = new Set<number>();

  get size(): number {
    return this.tids.size;
  }

  set(tid: number): void {
    this.tids.add(tid);
  }

  delete(tid: number): void {
    this.tids.delete(tid);
  }

  has(tid: number): boolean {
    return this.tids.has(tid);
  }
}

type Rule = (tids: number[], mask: ECSMask) => boolean;

const allOf: Rule = (tids, mask) => tids.every((tid) => mask.has(tid));
const anyOf: Rule = (tids, mask) => tids.some((tid) => mask.has(tid));

const RULES = {
  allOf,
  anyOf,
  onlyOf: (tids, mask) => mask.size === tids.length && allOf(tids, mask),
  excludeOf: (tids, mask) => !anyOf(tids, mask),
} satisfies Record<string, Rule>;

/** A rule about which components an entity has. */
export class ECSMatcher {
  /** Equal rules have equal ids, and share one group. */
  readonly mid: string;
  readonly indices: number[];

  constructor(
    private readonly rule: keyof typeof RULES,
    types: readonly CompClass[],
  ) {
    this.indices = [...new Set(types.map(({ tid }) => tid))].sort((a, b) => a - b);
    this.mid = `${rule}:${this.indices}`;
  }

  /** Whether adding or removing a component of this type can change the answer. */
  concerns(tid: number): boolean {
    return this.rule === 'onlyOf' || this.rule === 'excludeOf' || this.indices.includes(tid);
  }

  isMatch(mask: ECSMask): boolean {
    return mask.size > 0 && RULES[this.rule](this.indices, mask);
  }
}
