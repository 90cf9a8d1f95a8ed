import type { Label, Node, Sprite } from '@/engine';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { PlayerInfoSource } from '@/model/records/PlayerInfoSource';
import type { LeaderboardEntry } from '@/net/api/ranked';
import type { AvatarViewParams } from '@/ui/avatar/AvatarViewReflex';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { COLORS } from '@/ui/kit';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import type { VirtualListItem } from '@/ui/lists/virtual-list/VirtualListItem';
import { isOwn, LADDER, type Medals, scoreText, showMedal, showScoreIcon } from '../boards';
import { showTier, tierOf } from '../tiers';
import { friendRow, globalRow, REWARD_ROOM } from './rows.layout';

export const UNRANKED = -1;
const DAN_ICON_SCALE = 0.7;
const CELL_SCALE = { ownBar: 1, list: 0.8 };

type Row = VirtualListItem &
  Medals &
  Record<'container' | 'rankNode' | 'avatarNode' | 'noRankDataNode', Node> &
  Record<'rankTxt' | 'nameTxt' | 'rewardTxt', Label> &
  Record<'paperSpr' | 'rewardSpr', Sprite> & { leaderboardId: string };

export const placeOf = (entry?: LeaderboardEntry) => Math.max(entry?.rank ?? UNRANKED, UNRANKED);

/** The own bar shows the player as the client knows them, which may be newer than the board's entry. */
function looksOf(entry: LeaderboardEntry | undefined, isSelf: boolean) {
  if (isSelf) return ModelLocator.user;
  const { nickname, avatar, presetAvatar, frame = 0 } = entry?.attr ?? {};
  return { nickname, avatar, locally: presetAvatar, frame: Math.max(frame, 0) };
}

/** What the rows of the friends list and of the global list draw alike. Resolves when the score's icon is in place. */
function drawRow(
  row: Row,
  entry: LeaderboardEntry | undefined,
  isSelf: boolean,
  source?: AvatarViewParams['source'],
): Promise<void> {
  const place = placeOf(entry);
  showMedal(row, place);
  row.noRankDataNode.active = place === UNRANKED;
  row.rankNode.active = place !== UNRANKED;
  row.rankTxt.string = place === UNRANKED ? '' : String(place);
  row.paperSpr.color = isSelf || (entry && isOwn(entry)) ? COLORS.cream : COLORS.paper;

  const { nickname = '', avatar, locally, frame } = looksOf(entry, isSelf);
  const userId = entry?.userId ?? ModelLocator.userId;
  row.nameTxt.string = nickname;
  showAvatar(row.avatarNode, { userId, avatar, locally, frame, source, interactive: true });

  if (!isSelf) row.slideInOnce(row.container);
  row.rewardTxt.string = scoreText(row.leaderboardId, entry);
  return showScoreIcon(row.rewardSpr, row.leaderboardId, entry);
}

/** A row of a board's friends list, or the own bar beneath it. */
export class RankItem extends itemOf(friendRow) {
  leaderboardId = '';

  updateInfo(leaderboardId: string, entry: LeaderboardEntry | undefined, isSelf: boolean): Promise<void> {
    this.leaderboardId = leaderboardId;
    this.rewardSpr.node.scale = leaderboardId === LADDER ? DAN_ICON_SCALE : 1;
    return drawRow(this, entry, isSelf);
  }
}

/** A row of a board's global list, or the own bar beneath it. It also shows what its place earns. */
export class RankItemT extends itemOf(globalRow) {
  leaderboardId = '';
  rank = UNRANKED;
  isSelf = false;

  /** Counts the drawings, so that an earlier one can tell that the row has gone to another player. */
  private drawings = 0;

  updateInfo(leaderboardId: string, entry: LeaderboardEntry | undefined, isSelf: boolean): Promise<void> {
    this.leaderboardId = leaderboardId;
    this.isSelf = isSelf;
    this.rank = placeOf(entry);
    void this.getRewards(leaderboardId, entry);
    return drawRow(this, entry, isSelf, PlayerInfoSource.Leadboard);
  }

  async getRewards(leaderboardId: string, entry: LeaderboardEntry | undefined): Promise<void> {
    const drawing = ++this.drawings;
    const configs = await Apps.rankProxy.getRankConfigs().catch((failure) => console.warn(failure));
    if (!this.isValid || drawing !== this.drawings) return;
    const config = configs?.[leaderboardId];
    const tier = config && entry && tierOf(leaderboardId, config, entry);
    if (tier) showTier(this.rewardContent, tier, this.isSelf ? CELL_SCALE.ownBar : CELL_SCALE.list, REWARD_ROOM);
    else this.rewardContent.destroyAllChildren();
  }
}
