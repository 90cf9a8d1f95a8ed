import type { ComponentClass } from '@/engine';
import { Apps } from '@/model/Apps';
import type { LeaderboardList } from '@/net/api/ranked';
import { succeeds } from '@/net/http/ask';
import { waitFor } from '@/ui/notify/waitFor';
import { ResManager } from '@/ui/res/ResManager';
import { addView } from '@/ui/view/addView';
import { isBoardId } from '../boards';
import { type BoardCard, RankCharmReflex, RankRankMatchReflex, RankRichReflex, RankRookieReflex } from './cards';
import { RelatedRank } from './Rank.layout';

/** The field that keeps each board's card, and the card's class. */
const CARDS = {
  rich: ['rankRichReflex', RankRichReflex],
  charm: ['rankCharmReflex', RankCharmReflex],
  rookie: ['rankRookieReflex', RankRookieReflex],
  rank: ['rankRankMatchReflex', RankRankMatchReflex],
} as const;

/** The hub of the leaderboards: a card for each board that the server tells of. */
export class Rank extends RelatedRank {
  rankRichReflex?: BoardCard | null;
  rankCharmReflex?: BoardCard | null;
  rankRookieReflex?: BoardCard | null;
  rankRankMatchReflex?: BoardCard | null;

  /** Shows what is kept at once. If nothing is, `reload` shares the answer that this waits for. */
  override initUI(): void {
    // For the rows and the info panel of whichever board is opened next.
    void succeeds(Apps.rankProxy.getRankConfigs());
    this.comesFilled = !Apps.rankProxy.lastMultiRankAry;
    void waitFor(succeeds(this.load(false)));
  }

  override reload(): Promise<unknown> {
    return succeeds(this.load(true));
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { lWCloseBtn: () => Object.assign(this.lastWinner, { active: false }) });
  }

  private async load(force: boolean): Promise<void> {
    for (const rankData of (await Apps.rankProxy.getLastWinners(force)) ?? [])
      if (this.isValid) await this.showCard(rankData);
    if (this.isValid && this.rankRookieReflex) this.content.insertChild(this.rankRookieReflex.node, 0);
  }

  private async showCard(rankData: LeaderboardList): Promise<void> {
    if (!isBoardId(rankData.leaderboardId)) return;
    const [field, type] = CARDS[rankData.leaderboardId];
    if (!(await ResManager.Ins.loadReflex(type)) || !this.isValid) return;
    const card = this[field];
    if (card) card.updateInfo({ rankData });
    else this[field] = addView(this.content, type as ComponentClass<BoardCard>, { rankData });
  }
}
