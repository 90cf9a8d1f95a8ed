import type { ChatMsg } from '@/model/records/chatRecords';
import type { ChatRowData } from '../items/SubChatItemBase';

/** The least time between two markers, in milliseconds. */
export const IntervalTimeMarker = 600_000;

/** A room's entries for each channel that it has shown, oldest first, and which of them carry a time marker. */
export class ChatTimeline {
  private readonly _chatDatas = new Map<string, ChatRowData[]>();

  entriesOf(channelId: string): readonly ChatRowData[] {
    return this._chatDatas.get(channelId) ?? [];
  }

  /** Begins a channel with what the store holds, unless it has been begun. */
  open(channelId: string, held: readonly ChatMsg[]): void {
    if (this._chatDatas.has(channelId)) return;
    this._chatDatas.set(channelId, []);
    this.add(held);
  }

  /** Puts each message in its place: what was missed during a reconnection comes after newer lines. Other channels' are passed over. */
  add(messages: readonly ChatMsg[]): void {
    for (const message of messages) {
      const entries = this._chatDatas.get(message.ChatChannelID);
      if (!entries) continue;
      const newer = entries.splice(entries.findLastIndex(({ Data }) => Data.Time <= message.Time) + 1);
      for (const { Data } of [{ Data: message }, ...newer]) {
        const marked = entries.findLast(({ ShouldShowTime }) => ShouldShowTime)?.Data.Time ?? -Infinity;
        entries.push({ Data, ShouldShowTime: Data.Time - marked >= IntervalTimeMarker });
      }
    }
  }

  /** Gives the entry of the same id this record. */
  replace(message: ChatMsg): void {
    const entry = this.entriesOf(message.ChatChannelID).find(({ Data }) => Data.ID === message.ID);
    if (entry) entry.Data = message;
  }
}
