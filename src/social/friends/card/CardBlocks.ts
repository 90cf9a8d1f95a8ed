import { Apps } from '@/model/Apps';
import type { Region, UserInfoCard } from '@/net/api/friends';

/** What one open card knows of its player. `load` asks for a region once at most. */
export class CardBlocks {
  readonly held: UserInfoCard = {};
  private readonly requested = new Set<Region>();

  constructor(private readonly viewedUserId: number) {}

  /** Rejects when the request fails. A block that the reply lacks stays as it was. */
  async load(...regions: Region[]): Promise<void> {
    const wanted = regions.filter((region) => !this.requested.has(region));
    if (wanted.length === 0) return;
    for (const region of wanted) this.requested.add(region);
    await this.ask(wanted);
  }

  /** Asks once more for all that has been asked for. */
  refresh(): Promise<void> {
    return this.ask([...this.requested]);
  }

  /** A gift that the list does not hold is not counted. */
  countGift(giftId: number | string): void {
    const entry = this.held.userGiftInfo?.giftStatsList?.find((gift) => String(gift.giftId) === String(giftId));
    if (entry) entry.totalCount = oneMore(entry.totalCount);
  }

  private async ask(regions: Region[]): Promise<void> {
    Object.assign(this.held, await Apps.httpProxy.getUserInfoCard(this.viewedUserId, regions));
  }
}

export const oneMore = (count: number | string): string => String(Number(count) + 1);
