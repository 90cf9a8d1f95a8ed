/** What the rows of the friends list and of the global list draw alike. */
import type { Label, Node, Sprite } from '@/engine';
import { ModelLocator } from '@/model/ModelLocator';
import type { LeaderboardEntry } from '@/net/api/ranked';
import type { AvatarViewParams } from '@/ui/avatar/AvatarViewReflex';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { COLORS } from '@/ui/kit';
import type { VirtualListItem } from '@/ui/lists/virtual-list/VirtualListItem';
import { isOwn, type Medals, scoreText, showMedal, showScoreIcon } from '../boards';

export const UNRANKED = -1;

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

/** Resolves when the score's icon is in place. */
export function drawRow(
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
