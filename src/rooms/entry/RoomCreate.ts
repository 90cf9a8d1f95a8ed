/*
 * Lets the player step through the stakes and set up a VIP room for the one chosen. Opening fills
 * `entries`, and `curIdx` points into it; `stepStake` is what moves it and redraws the price and
 * both buttons. Confirming checks membership, connection, entrance and money in that order, before
 * a room is asked for.
 */
import { clamp } from '@/engine';
import { say } from '@/framework/language/say';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { GameMatchingMode, GameMatchingType, Money } from '@/model/EnumLocator';
import { Monetary } from '@/model/Monetary';
import { isVip } from '@/model/player/isVip';
import { UIID } from '@/model/UIID';
import { netChannel } from '@/net/netChannel';
import { findEntrance, vipEntrances } from '../entrances';
import { reportVipButton } from '../reports';
import { RelatedRoomCreate } from './RoomCreate.layout';

/** Where a VIP member sets up a room for stakes. */
export class RoomCreate extends RelatedRoomCreate {
  /** The stakes on offer. Those of one mode and size stand for all. */
  entries: number[] = [];
  curIdx = 0;

  private get stake(): number {
    return this.entries[this.curIdx] ?? 0;
  }

  override initUI(): void {
    // The stakes keep the order of the entrance ids and are not sorted by size. A row without a
    // fee counts as 0.
    this.entries = vipEntrances()
      .filter(({ gameMode, entranceNum }) => gameMode === GameMatchingMode.CLASSIC && entranceNum === 2)
      .map(({ entranceFee = 0 }) => entranceFee);
    this.scaleIcons(0);
    // A step of 0 moves nothing, but writes the first price and greys the buttons.
    this.stepStake(0);
  }

  override initEvent(on: boolean): void {
    super.initEvent(on);
    this.wireTaps(on, {
      subBtn: () => this.stepStake(-1),
      addBtn: () => this.stepStake(1),
      confirmBtn: this.setUp,
    });
  }

  private stepStake(by: number): void {
    const last = this.entries.length - 1;
    // With three stakes `last` is 2: a step up from there gives 3, is held at 2, and `addBtn`
    // stays grey.
    this.curIdx = clamp(this.curIdx + by, 0, last);
    this.priceTxt.string = say('room_stake', Utils.Tool.indent(this.stake));
    this.subBtn.grey = this.curIdx === 0;
    this.addBtn.grey = this.curIdx === last;
  }

  private async setUp(): Promise<void> {
    const { gui } = veltro;
    const isMember = isVip();
    reportVipButton('vip_host_set_up', isMember ? 'set_up' : 'set_up_notVIP');
    // Anyone may look through the stakes; membership is asked for only here.
    if (!isMember) return gui.open(UIID.BuyVIP);
    if (!netChannel.checkGameConnected()) return;
    const { mode: gameMode, people: entranceNum, stake: entranceFee } = this;
    // The stake comes from the classic rows for two, so another mode or size may have no row with
    // that fee. Then nothing is found and the toast says so.
    const entranceId = findEntrance({ gameMode, gameType: GameMatchingType.VIP, entranceNum, entranceFee });
    if (!entranceId) return gui.toast('room_table_unknown', true);
    if (!Monetary.Ins.consumptionVerification(entranceFee, Money.Gold)) return;

    if (await this.createRoom(entranceId, GameMatchingType.VIP)) gui.remove(UIID.VIP);
  }
}
