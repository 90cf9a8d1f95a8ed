/*
 * Shows the placed players of a finished match in rows laid out beforehand, with coins for the
 * first two, and leads back to the room. `initUI` has to run before `initEvent`, since the friend
 * buttons are wired from the row list it builds. The countdown moves only by the `dt` that
 * `update` passes on. Its end and both room buttons meet in `enterRoom`.
 */
import { Utils } from '@/framework/utils/Utils';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import type { GameResultNotifyResp } from '@/net/proto/ludo';
import { nodeAt } from '../../board/nodeAt';
import { Countdown } from '../Countdown';
import { entranceLevelUp, handOverSuggestions } from '../entranceLevelUp';
import { returnToRoom } from '../exits';
import { announce, either } from '../look/effects';
import { frameHeight } from '../look/frame';
import { cameFirst, hasPlace, standingsOf } from '../outcome';
import { requestFriend } from '../rows/fellowPlayers';
import { RelatedSettlementVIP2Privacy } from './panels.layout';
import { fillPlate, type Standing, showCoins } from './standingRow';

const SECONDS_TO_ROOM = 10;
const PAID_PLACES = 2;

/** The result of a room's match on a single screen, which returns to the room by itself. */
export class SettlementVIP2Privacy extends RelatedSettlementVIP2Privacy {
  private rankList: Standing[] = [];
  readonly oppoTimer = new Countdown(
    SECONDS_TO_ROOM,
    (seconds) => {
      this.timerOppTxt.string = `${seconds} s`;
    },
    () => this.enterRoom(),
  );

  override initUI({ data }: { data: GameResultNotifyResp }): void {
    const isWin = cameFirst(data);
    ModelLocator.chatTrialUse = 0;
    // Players without a place are dropped before the rows are filled, so they leave no gap.
    // `Number` makes the friendship offer use numeric ids instead of the default strings.
    this.rankList = fillPlate(this.faceplate, standingsOf(data).filter(hasPlace), Number);
    // With a single row the slice just yields that one. A missing `coinAdd` is shown as 0.
    for (const { row, player } of this.rankList.slice(0, PAID_PLACES))
      showCoins(row, Utils.Tool.indent(player.coinAdd ?? 0));
    this.nodeBody.h = frameHeight(this.rankList.length);
    either(isWin, [this.winRes, this.crest], [this.wellRes]);
    announce(this.nodeBody, isWin);
    this.oppoTimer.start();
    entranceLevelUp(data.entranceId);
  }

  override initEvent(on: boolean): void {
    // `okBtn` asks for `autoReady`, while the countdown's end leaves it false.
    this.wireTaps(on, { okBtn: () => this.enterRoom(true), roomBtn: this.enterRoom });
    for (const { row, player } of this.rankList)
      this.wireTap(on, nodeAt(row, 'AddFriend'), () => requestFriend(player));
  }

  override update(dt: number): void {
    this.oppoTimer.advance(dt);
  }

  override onDestroy(): void {
    super.onDestroy();
    handOverSuggestions();
  }

  private enterRoom(autoReady = false): void {
    // The alms check is skipped when `returnToRoom` reports no success.
    if (returnToRoom(this.params.data, { autoReady })) Monetary.Ins.almsVerification();
  }
}
