import type { ChatMsg } from '@/model/records/chatRecords';
import type { ChatRowData } from '../items/SubChatItemBase';

/** The least time between two markers, in milliseconds. */
export const IntervalTimeMarker = 600_000;

/** A room's entries for each channel that it has shown, oldest first, and which of them carry a time marker. */
export class ChatTimeline {
  private readonly _chatDatas = new Map<string, ChatRowData[]>();
  private readonly _recentShowTimes = new Map<string, number>();

  entriesOf(channelId: string): readonly ChatRowData[] {
    return this._chatDatas.get(channelId) ?? [];
  }

  /** Begins a channel with what the store holds, unless it has been begun. */
  open(channelId: string, held: readonly ChatMsg[]): void {
    if (this._chatDatas.has(channelId)) return;
    this._chatDatas.set(channelId, []);
    this.append(held);
  }

  /** Messages of other channels are passed over, here and below. */
  append(messages: readonly ChatMsg[]): void {
    for (const message of messages) {
      const { ChatChannelID: channelId, Time } = message;
      const entries = this._chatDatas.get(channelId);
      if (!entries) continue;
      const ShouldShowTime = Time - (this._recentShowTimes.get(channelId) ?? -Infinity) >= IntervalTimeMarker;
      if (ShouldShowTime) this._recentShowTimes.set(channelId, Time);
      entries.push({ Data: message, ShouldShowTime });
    }
  }

  prepend(newestFirst: readonly ChatMsg[]): void {
    for (const message of newestFirst) {
      const entries = this._chatDatas.get(message.ChatChannelID);
      const gap = (entries?.[0]?.Data.Time ?? message.Time) - message.Time;
      entries?.unshift({ Data: message, ShouldShowTime: gap >= IntervalTimeMarker });
    }
    for (const [first] of this._chatDatas.values()) if (first) first.ShouldShowTime = true;
  }

  /** Gives the entry of the same id this record. */
  replace(message: ChatMsg): void {
    const entry = this.entriesOf(message.ChatChannelID).find(({ Data }) => Data.ID === message.ID);
    if (entry) entry.Data = message;
  }
}
