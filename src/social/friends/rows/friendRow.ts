/** What the rows of the friend list and of the Facebook tab have in common. */
import type { Button } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ChatType } from '@/model/records/chatRecords';
import type { FriendRecord } from '@/net/api/friends';
import { succeeds } from '@/net/http/ask';
import { ownIdentity } from '../../chat/identities';
import { showConversation } from '../../chat/openConversation';
import { isInLobby } from './playerRow';

const RANK_UNKNOWN = -1;

export interface FriendRow {
  readonly isValid: boolean;
  readonly goldBtn: Button;
  readonly battleBtn: Button;
  /** Whom the row shows now, which after a wait may be somebody else. */
  readonly friend: FriendRecord | undefined;
}

export function showFriendButtons(row: FriendRow): void {
  if (!row.isValid) return;
  row.goldBtn.node.active = row.friend?.canSendFreeCoin === true;
  row.battleBtn.interactable = isInLobby(row.friend);
}

/** The mark is on the record from the tap on, so that no redraw brings the button back meanwhile. */
export async function sendFreeGold(row: FriendRow): Promise<void> {
  const { friend } = row;
  if (!friend) return;
  friend.canSendFreeCoin = false;
  showFriendButtons(row);
  if (await succeeds(Apps.friendsProxy.sendFreeCoin(friend.userId))) return veltro.gui.toast('words_gift_sent', true);
  friend.canSendFreeCoin = true;
  showFriendButtons(row);
}

export function openChat({ friend }: FriendRow): void {
  if (!friend) return;
  const { userId, avatar, presetAvatar, frameId, nickname, vipType } = friend;
  const receiver = { userId: Number(userId), avatar, presetAvatar, frameId, nickname, vipType, rank: RANK_UNKNOWN };
  showConversation({ sender: ownIdentity(), receiver, chatType: ChatType.PrivateChat });
}
