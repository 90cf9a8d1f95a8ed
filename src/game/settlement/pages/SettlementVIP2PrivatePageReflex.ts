/*
 * Shows the ranking after a room match and offers three ways on: okBtn, roomBtn and the end of a
 * 20-second countdown. All of them meet in enterRoom, which passes the result to returnToRoom.
 * Rows and countdown come from RankingPage.
 */
import { GameMatchingType } from '@/model/EnumLocator';
import { Monetary } from '@/model/Monetary';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { showPrice } from '@/ui/widgets/price';
import { entranceLevelUp } from '../entranceLevelUp';
import { againPrice, returnToRoom } from '../exits';
import type { PageParams } from '../outcome';
import { RelatedSettlementVIP2PrivatePage } from './pages.layout';

const SECONDS_TO_ROOM = 20;

/** The ranking of a match in a VIP or private room, from which every way leads back to that room. */
export class SettlementVIP2PrivatePageReflex extends RelatedSettlementVIP2PrivatePage {
  override initUI(result: PageParams): void {
    this.showRanking();
    showPrice(this.priceTxt, againPrice(result));
    this.countDown(SECONDS_TO_ROOM, this.timerOkTxt, () => this.enterRoom());
    entranceLevelUp(result);
  }

  override initEvent(on: boolean): void {
    super.initEvent(on);
    // Only okBtn asks for autoReady; roomBtn and the countdown leave it at false.
    this.wireTaps(on, { okBtn: () => this.enterRoom(true), roomBtn: this.enterRoom });
  }

  private enterRoom(autoReady = false): void {
    const lobby = entranceOf(this.params.entranceId).gameType === GameMatchingType.VIP;
    // The alms check runs only when returnToRoom reports success.
    if (returnToRoom(this.params, { autoReady, lobby })) Monetary.Ins.almsVerification();
  }
}
