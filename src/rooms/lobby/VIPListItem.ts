import type { RoomRecord } from '@/net/api/rooms';
import { netChannel } from '@/net/netChannel';
import { drawRoom, joinRoom, tellWatching } from './roomRow';
import { RelatedVIPListItem } from './roomRow.layout';

/** A room's row as a view of its own, for the lobby's second list. It joins only over a working socket. */
export class VIPListItem extends RelatedVIPListItem {
  private room?: RoomRecord;
  private index = -1;

  override initUI(): void {
    if (this.room) drawRoom(this, this.room);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      playBtn: () => joinRoom(this.node, this.room, () => netChannel.checkGameConnected()),
      watchBtn: tellWatching,
    });
  }

  setData(room: RoomRecord, index: number): void {
    this.room = room;
    this.index = index;
    if (this.created) drawRoom(this, room);
  }

  getRoomInfo(): { roomId: string; fakeRoom: number; index: number } {
    return { roomId: this.room?.roomId ?? '', fakeRoom: this.room?.fakeRoom ?? 0, index: this.index };
  }
}
