import { reportVipButton } from '../reports';
import { RelatedRoomJoin } from './code.layout';

/** Takes the code of a VIP room. */
export class RoomJoin extends RelatedRoomJoin {
  protected readonly codeLength = 5;

  protected onClickJoin(): Promise<void> {
    reportVipButton('vip_search_join', 'join');
    // Only the room itself names its stake.
    return this.join({ autoReady: false });
  }
}
