import { reportVipButton } from '../reports';
import { RelatedRoomJoin } from './code.layout';

/** Takes the code of a VIP room. */
export class RoomJoin extends RelatedRoomJoin {
  protected readonly codeLength = 5;

  protected onClickJoin(): Promise<void> {
    reportVipButton('vip_search_join', 'join');
    return this.join();
  }
}
