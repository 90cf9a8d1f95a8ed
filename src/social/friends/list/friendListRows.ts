/*
 * Turns the pending requests and the cached friends into one flat array of typed rows, which the
 * virtual list draws in order. `itemType` decides the shape of `data`, the height and the identity
 * of a row.
 */
import type { FriendApplyRecord } from '@/model/records/players';
import type { FriendRecord, FriendsListReply } from '@/net/api/friends';

export enum RowType {
  RequestTitle = 1,
  Count,
  Friend,
  Request,
  MoreRequests,
}

export type FriendListRow =
  | { itemType: RowType.RequestTitle; data: { fold: boolean; show: boolean } }
  | { itemType: RowType.Count; data: { num: number; limitNum: number } }
  | { itemType: RowType.Friend; data: FriendRecord }
  | { itemType: RowType.Request; data: FriendApplyRecord }
  | { itemType: RowType.MoreRequests; data: { reqNum: number } };

export const ROW_HEIGHTS: Record<RowType, number> = {
  [RowType.RequestTitle]: 35,
  [RowType.Count]: 42,
  [RowType.Friend]: 128,
  [RowType.Request]: 128,
  [RowType.MoreRequests]: 70,
};

/** Of the rows without a player there is one each. */
export function identityOf({ itemType, data }: FriendListRow): string {
  // The kind is part of the key, so a player who is both friend and applicant gets two keys, such
  // as "3 42" and "4 42".
  if (itemType === RowType.Friend) return `${itemType} ${data.userId}`;
  return itemType === RowType.Request ? `${itemType} ${data.fromUserId}` : String(itemType);
}

/** The `id` of the list update that folds or unfolds the requests. */
export const FOLDING = 1;
const SHOWN_WHEN_FOLDED = 2;

/**
 * Five requests, folded, give the title, two requests and a bar with `reqNum` 3. With two or
 * fewer, `reqNum` is at most 0: the fold wish is ignored, the arrow is hidden and no bar is added.
 */
function requestRows(requests: readonly FriendApplyRecord[], fold: boolean): FriendListRow[] {
  if (requests.length === 0) return [];
  const reqNum = requests.length - SHOWN_WHEN_FOLDED;
  const folded = fold && reqNum > 0;
  const shown = folded ? requests.slice(0, SHOWN_WHEN_FOLDED) : requests;
  return [
    { itemType: RowType.RequestTitle, data: { fold: folded, show: reqNum > 0 } },
    ...shown.map((data) => ({ itemType: RowType.Request, data }) as const),
    ...(folded ? [{ itemType: RowType.MoreRequests, data: { reqNum } } as const] : []),
  ];
}

/** From top to bottom: the requests, the count, the friends, once their list has come. */
export function friendListRows(
  requests: readonly FriendApplyRecord[],
  circle: FriendsListReply | undefined,
  fold: boolean,
): FriendListRow[] {
  // Without a reply there is no count row either, so a missing list is not shown as zero friends.
  if (!circle) return requestRows(requests, fold);
  const { friends, friendsLimit } = circle;
  return [
    ...requestRows(requests, fold),
    { itemType: RowType.Count, data: { num: friends.length, limitNum: friendsLimit } },
    ...friends.map((data) => ({ itemType: RowType.Friend, data }) as const),
  ];
}
