import { clock } from '@/engine';
import { type ChatMsg, ChatType, MsgType } from '@/model/records/chatRecords';
import { ChatUtility } from '../ChatUtility';
import { IntervalTimeMarker } from './ChatTimeline';

const MOST_LOADS = 2;
const PAGE = 5;
const LONGEST_WAIT_MS = 1000;

/** A source for a room's `InsertChatMsg`. The server pages no history, so its lines only hold places. */
export class PlaceholderHistory {
  private loads = 0;

  /** Newest first, and all older than what the store holds. Empty once the source is used up. */
  async load(channelId: string): Promise<ChatMsg[]> {
    if (this.loads >= MOST_LOADS) return [];
    const page = ++this.loads;
    await new Promise<void>((resolve) => clock.setTimeout(resolve, clock.random() * LONGEST_WAIT_MS));
    const oldest = ChatUtility.Instance.ChatDatas.get(channelId)?.[0];
    return Array.from({ length: PAGE }, (_, index) => {
      const back = (page - 1) * PAGE + index + 1;
      return {
        ChatChannelID: channelId,
        ID: `placeholder-${back}`,
        Time: (oldest?.Time ?? clock.now()) - (back * IntervalTimeMarker) / (MOST_LOADS * PAGE),
        Sender: {},
        UID: 0,
        ChatType: oldest?.ChatType ?? ChatType.PublicChat,
        MsgType: MsgType.System,
        Content: '…',
      };
    });
  }
}
