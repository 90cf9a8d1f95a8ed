import type { RoomRecord } from '@/net/api/rooms';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import { oneAtATime } from '@/ui/view/oneAtATime';
import { drawRoom, joinRoom, tellWatching } from './roomRow';
import { viewRowLayout } from './roomRow.layout';

/** A room in the lobby's list, which hands it another room whenever it reuses the row. */
export class VIPViewListItem extends itemOf(viewRowLayout) {
  private room?: RoomRecord;

  override start(): void {
    const play = oneAtATime(() => joinRoom(this.node, this.room), this.node);
    this.playBtn.node.on('click', play, this);
    this.watchBtn.node.on('click', tellWatching, this);
  }

  setData(room: RoomRecord | undefined): void {
    this.room = room;
    if (room) drawRoom(this, room);
  }
}
