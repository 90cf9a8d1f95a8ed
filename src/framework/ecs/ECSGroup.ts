import type { ECSEntity } from './ECSEntity';
import type { ECSMatcher } from './ECSMatcher';

export type EntitiesById<E extends ECSEntity = ECSEntity> = Map<number, E>;

/** The entities that match one rule, in the order in which they came to. */
export class ECSGroup {
  private readonly members = new Set<ECSEntity>();
  private readonly watchers: { entered: EntitiesById; removed: EntitiesById }[] = [];

  constructor(readonly matcher: ECSMatcher) {}

  get matchEntities(): ECSEntity[] {
    return [...this.members];
  }

  get count(): number {
    return this.members.size;
  }

  has(entity: ECSEntity): boolean {
    return this.members.has(entity);
  }

  onComponentAddOrRemove(entity: ECSEntity): void {
    const matches = this.matcher.isMatch(entity.mask);
    if (matches === this.members.has(entity)) return;
    if (matches) this.members.add(entity);
    else this.members.delete(entity);
    for (const { entered, removed } of this.watchers) {
      if (matches) entered.set(entity.eid, entity);
      // An entity that came and went between two frames was never announced, so its leaving is no news.
      else if (!entered.delete(entity.eid)) removed.set(entity.eid, entity);
    }
  }

  watchEntityEnterAndRemove(entered: EntitiesById, removed: EntitiesById): void {
    this.watchers.push({ entered, removed });
  }

  clear(): void {
    this.members.clear();
  }
}
