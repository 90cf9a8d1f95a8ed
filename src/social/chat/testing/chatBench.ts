/** The chat in front of a scripted server. */
import type { Node } from '@/engine';
import { veltro } from '@/framework/veltro';
import type { ChatType } from '@/model/records/chatRecords';
import { netPorts } from '@/net/netPorts';
import { type Scripted, startScripted } from '@/startup/testing/scriptedClient';
import { run } from '@/ui/testing/startUi';
import { ChatUtility } from '../ChatUtility';
import { AMIRA, know, PRIYA, placeRoom } from '../chat.fixture';

/** Ten digits, so that a channel id with another such outgrows a number. */
export const ME = 1_234_567_891;

/** An empty store that knows the player, Amira and the host Priya. */
export async function startChat(): Promise<Scripted> {
  const net = await startScripted(String(ME));
  const chat = ChatUtility.Instance;
  netPorts.chat = chat;
  chat.Init();
  chat.chatUsersMap.clear();
  chat.checkChatUsersDataInit();
  know(ME, 'Mira');
  know(AMIRA, 'Amira');
  know(PRIYA, 'Priya', { isCrush: 1 });
  net.http
    .reply('/friend/listByUserIds', {})
    .reply('/crush/getCrushAnchor', { userId: String(PRIYA), nickname: 'Priya' });
  return net;
}

export async function openRoom(chatType?: ChatType, partnerId?: number): Promise<Node> {
  const room = await placeRoom(veltro.gui.ui, chatType, partnerId);
  await run(0.1);
  return room;
}
