/*
 * Fills a one-screen result for a match played in a room, counts down, and takes the player back
 * there. `initUI` hands the result to `updateInfo`, which draws the rows and keeps them in
 * `rankList`; `initEvent` then wires a friend button for each standing in that list, so the list
 * has to be filled before the taps are wired. The two buttons and the end of the countdown meet in
 * `enterRoom`, and differ in whether the player arrives ready.
 */
import { Utils } from '@/framework/utils/Utils';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import type { UIID } from '@/model/UIID';
import type { GameResultNotifyResp } from '@/model/wire/ludo';
import { requestFriend } from '@/social/friends/requestFriend';
import { Countdown } from '@/ui/view/Countdown';
import { showPrice } from '@/ui/widgets/price';
import { entranceLevelUp, handOverSuggestions } from '../entranceLevelUp';
import { againPrice, leadOn, returnToRoom } from '../exits';
import { announce, either } from '../look/effects';
import { frameHeight } from '../look/frame';
import { cameFirst, hasPlace, standingsOf } from '../outcome';
import { RelatedSettlementVIP2Privacy } from './panels.layout';
import { ROOM_ROWS } from './rowNames';
import { fillPlate, PAID_PLACES, type Standing } from './standingRow';

const SECONDS_TO_ROOM = 10;

/** No player reaches it, since `SettlementDialog` took its place: the result of a room's match, which leads back there. */
export class SettlementVIP2Privacy extends RelatedSettlementVIP2Privacy {
  private rankList: Standing[] = [];
  private readonly oppoTimer = new Countdown(this, {
    // Rounding down means that the first fraction of a second already turns 10 into "9 s".
    frame: (left) => {
      this.timerOppTxt.string = `${Math.floor(left)} s`;
    },
    // Running out of time counts as the room button, not as OK: the player returns without being
    // ready.
    end: () => leadOn(() => this.enterRoom()),
    runs: 'seen',
  });

  override initUI({ data }: { data: GameResultNotifyResp }): void {
    ModelLocator.chatTrialUse = 0;
    this.updateInfo(data);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { okBtn: this.onClickOkBtn, roomBtn: this.onClickRoomBtn });
    for (const [index, standing] of this.rankList.entries()) {
      this.wireTap(on, standing.part('addFriend'), () => this.onClickAddFriend(index));
    }
  }

  override normalDo(id: UIID): void {
    super.normalDo(id);
    Apps.facade.sendNotification(Notices.Room.APP_ROOM_SETTLEMENTQUIT);
  }

  override onDestroy(): void {
    super.onDestroy();
    handOverSuggestions();
  }

  private updateInfo(result: GameResultNotifyResp): void {
    const isWin = cameFirst(result);
    // Players without a place are dropped before the rows are filled, so four players of whom one
    // has no place give three rows. `Number` makes the profile requests carry numeric ids.
    this.rankList = fillPlate(this.faceplate, ROOM_ROWS, standingsOf(result).filter(hasPlace), Number);
    for (const paid of this.rankList.slice(0, PAID_PLACES)) paid.showCoins(Utils.Tool.indent(paid.player.coinAdd ?? 0));
    // The layout starts out at the height for four rows; this fits the frame to the rows in use.
    this.nodeBody.h = frameHeight(this.rankList.length);
    either(isWin, [this.winRes, this.crest], [this.wellRes, this.cloud]);
    announce(this.nodeBody, isWin);
    this.oppoTimer.start(SECONDS_TO_ROOM);
    showPrice(this.priceTxt, againPrice(result));
    entranceLevelUp(result);
  }

  private async onClickAddFriend(index: number): Promise<void> {
    // The index was bound when the taps were wired, so it is looked up again here, and a row that
    // is no longer there does nothing.
    const standing = this.rankList[index];
    if (standing) await requestFriend(standing.player.userId ?? '');
  }

  private onClickOkBtn(): void {
    this.enterRoom(true);
  }

  private onClickRoomBtn(): void {
    this.enterRoom();
  }

  private enterRoom(autoReady = false): void {
    // The check for alms follows only when `returnToRoom` reports success.
    if (returnToRoom(this.params.data, { autoReady })) Monetary.Ins.almsVerification();
  }
}
