/** What is learnt about an invitation is written into its message, which the store then keeps so. */
import type { ChatMsg } from '@/model/records/chatRecords';
import { ChatUtility } from './ChatUtility';

export const isExpired = (message: ChatMsg): boolean => message.Param?.invalid === true;

export function keepChange(message: ChatMsg): void {
  const chat = ChatUtility.Instance;
  const index = chat.GetChatMsgIndex(message);
  if (index >= 0) chat.UpdateChatMsg(index, message);
}

export function expire(message: ChatMsg): void {
  message.Param = { invalid: true };
  keepChange(message);
}

export const seatsOf = (players: readonly { userId: number | string }[]) =>
  players.filter(({ userId }) => userId).map(({ userId }) => ({ userId: Number(userId) }));
