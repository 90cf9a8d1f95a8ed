import { UIID } from '@/model/UIID';
import { mirror } from '@/ui/kit';
import { reportVipButton } from '../reports';
import { RelatedRoomJoin } from './code.layout';

/** Takes the code of a VIP room. */
export class RoomJoin extends RelatedRoomJoin {
  protected readonly id = UIID.JoinRoom;
  protected readonly opener = UIID.VIP;
  protected readonly codeLength = 5;

  override languageLayout(language: string): void {
    super.languageLayout(language);
    mirror(language, this.closeBtn);
  }

  protected onClickJoin(): void {
    reportVipButton('vip_search_join', 'join');
    void this.join();
  }
}
