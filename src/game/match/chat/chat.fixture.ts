/*
 * Makes a chat record as if the player at a given seat had sent it.
 */
import { ModelLocator } from '@/model/ModelLocator';
import { userAt } from '../testing/ScriptedMatch';
import { ChatKind, type ChatRecord } from './messages';

/** A message from a seat of a scripted match. */
export function said(sitNo: number, content: string, messageType = ChatKind.Text): ChatRecord {
  // A seat missing from the list leaves the name and avatar undefined.
  const sender = ModelLocator.seatInfoList.find((seat) => seat.sitNo === sitNo);
  return {
    fromUserId: userAt(sitNo),
    fromUserName: sender?.nickName,
    fromPresetAvatar: sender?.equip.avatarEquip,
    messageType,
    payLoad: new TextEncoder().encode(content),
  };
}
