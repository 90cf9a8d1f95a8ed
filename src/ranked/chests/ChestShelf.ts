import { type ChestConfig, ChestStatus, type UserChest } from '@/net/api/ranked';

/** One for each grade. */
export const SLOTS = 6;

export interface HeldChest {
  chestData: UserChest;
  chestConfig: ChestConfig;
}

export const isStarted = ({ chestData: { status } }: HeldChest) =>
  status === ChestStatus.Unlocking || status === ChestStatus.Ready;

/** The seconds that an unlocking chest still has to wait; 0 for any other. */
export const secondsLeftOf = (chest: UserChest | undefined) =>
  chest?.status === ChestStatus.Unlocking ? Math.max(Math.ceil(Number(chest.remainSecs)) || 0, 0) : 0;

/** The player's chests by slot. Only the first of a slot, its head, is shown and acted on. */
export class ChestShelf {
  /** The slots' views read these lists, so they are changed in place. */
  readonly chestDataList: HeldChest[][] = Array.from({ length: SLOTS }, () => []);
  chestConfig?: Record<number, ChestConfig>;

  /** In the order of the grades. */
  get chestConfigList(): ChestConfig[] {
    return Object.values(this.chestConfig ?? {});
  }

  get isEmpty(): boolean {
    return this.firstChestIndex === undefined;
  }

  get firstChestIndex(): number | undefined {
    return found(this.chestDataList.findIndex((list) => list.length > 0));
  }

  /** The highest slot with a chest that is unlocking or ready. */
  get curTaskingIndex(): number | undefined {
    return found(this.chestDataList.findLastIndex((list) => list.some(isStarted)));
  }

  headOf(slot: number): HeldChest | undefined {
    return this.chestDataList[slot]?.[0];
  }

  /** Lists beyond the last slot, and chests of a kind that is not known, are left out. */
  load(lists: readonly (readonly UserChest[] | null)[]): void {
    for (const [slot, list] of this.chestDataList.entries()) {
      const known = (lists[slot] ?? []).flatMap((chestData) => {
        const chestConfig = this.chestConfig?.[chestData.chestId];
        return chestConfig ? [{ chestData, chestConfig }] : [];
      });
      list.splice(0, list.length, ...known);
    }
  }

  /** By id, since the lists may have been loaded anew while an answer was on its way. */
  update(id: UserChest['userChestId'], changes: Partial<UserChest>): void {
    const held = this.chestDataList.flat().find(({ chestData }) => chestData.userChestId === id);
    if (held) held.chestData = { ...held.chestData, ...changes, userChestId: id };
  }

  remove(id: UserChest['userChestId']): void {
    for (const list of this.chestDataList) {
      const index = list.findIndex(({ chestData }) => chestData.userChestId === id);
      if (index >= 0) list.splice(index, 1);
    }
  }

  /** Keeps what a slot's head has left to wait. One that still needs matches, or has no wait at all, is the server's to ready. */
  countDown(slot: number, seconds: number): void {
    const { chestData, chestConfig } = this.headOf(slot) ?? {};
    if (!chestConfig || chestData?.status !== ChestStatus.Unlocking) return;
    chestData.remainSecs = seconds > 0 ? String(seconds) : '';
    if (seconds <= 0 && chestConfig.unlockSecs > 0 && chestData.gamesPlayed === chestConfig.unlockGames)
      chestData.status = ChestStatus.Ready;
  }
}

const found = (index: number) => (index >= 0 ? index : undefined);
