/*
 * Turns the chosen mode and number of players into an entrance, and that entrance into a private
 * room. `readEntrance` does the lookup both on opening and on the confirming tap, and leaves the
 * row in `tqs`, from which the price check then reads.
 */
import { veltro } from '@/framework/veltro';
import { GameMatchingType, GoodsType, Money } from '@/model/EnumLocator';
import { Monetary } from '@/model/Monetary';
import { TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import { netChannel } from '@/net/netChannel';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { NativeUtils } from '@/platform/NativeUtils';
import { findEntrance } from '../entrances';
import { RelatedPrivacyCreate } from './PrivacyCreate.layout';

/** Opens a free room for friends, or leads on to the code of theirs. */
export class PrivacyCreate extends RelatedPrivacyCreate {
  /**
   * Keeps the row found last. A lookup that finds nothing leaves both this and the price shown as
   * they were.
   */
  readonly tqs = new TableQueriesShowings();

  override initUI(): void {
    this.__fringe(this.fringeMc);
    // Zero seconds, so that the icons start at their sizes instead of growing into them.
    this.scaleIcons(0);
    this.readEntrance();
    NativeUtils.General.analytics({}, FirebaseEventNames.OPEN_PRIVATE_ROOM_CREATE);
  }

  override initEvent(on: boolean): void {
    super.initEvent(on);
    this.wireTaps(on, {
      confirmBtn: this.create,
      joinBtn: () => veltro.gui.open(UIID.PrivacyJoin),
      closeBtn: () => veltro.gui.remove(UIID.PrivacyCreateDialog),
      goldZone: () => veltro.gui.open(UIID.ShopQuick, GoodsType.Gold),
      diamondZone: () => veltro.gui.open(UIID.ShopQuick, GoodsType.Diamond),
    });
  }

  /** Finds the entrance of the present choice, and shows its price. */
  private readEntrance(): string | undefined {
    // With four players and classic chosen, this asks for the private row with `entranceNum` 4 and
    // the classic mode.
    const id = findEntrance({ gameMode: this.mode, gameType: GameMatchingType.Privacy, entranceNum: this.people });
    if (id) this.priceTxt.string = String(this.tqs.init(id).entranceFee ?? 0);
    return id;
  }

  private async create(): Promise<void> {
    NativeUtils.General.analytics({ privacy: 'create' }, 'privacy_start');
    if (!netChannel.checkGameConnected()) return;
    const entranceId = this.readEntrance();
    if (!entranceId) return veltro.gui.toast('privacy_table_unknown', true);
    // Must follow `readEntrance`, or the fee would be that of an earlier choice. A row that names
    // no currency counts as gold.
    if (!Monetary.Ins.consumptionVerification(this.tqs.entranceFee, this.tqs.entranceFeeType ?? Money.Gold)) return;

    await this.createRoom(entranceId, GameMatchingType.Privacy);
  }
}
