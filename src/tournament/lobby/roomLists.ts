/*
 * Completes the three list screens by giving each its own source of pages from the shared proxy.
 * Tabs, paging and drawing are left to RoomListScreen, which reads `pages` whenever it loads or
 * changes tabs. The lobby alone adds more: the currency menu, and four buttons that lead to other
 * screens.
 */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GoodsType } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { CurrencyMenu } from '@/ui/widgets/CurrencyMenu';
import { RelatedRaceHostRoomList, RelatedRaceJoinedRoomList, RelatedRaceRoomList } from './lists.layout';

/** The tournament lobby: the public rooms, and the ways to create, search and look back. */
export class RaceRoomList extends RelatedRaceRoomList {
  protected readonly pages = Apps.raceRoomListProxy.open;

  override initUI(): void {
    const balances = this.currencyMenu.getOrAddComponent(CurrencyMenu);
    balances.onClickGold = () => veltro.gui.open(UIID.ShopQuick, GoodsType.Gold);
    balances.onClickDiamond = () => veltro.gui.open(UIID.ShopQuick, GoodsType.Diamond);
    // Selects the first tab and its mark; for the lobby that is recruiting.
    super.initUI();
    FirebaseAnalysis.analytics(FirebaseEventNames.OPEN_RACE);
  }

  override initEvent(on: boolean): void {
    // Wires refresh, the tabs and the pull for the next page. Without it only the four menu
    // buttons would answer.
    super.initEvent(on);
    this.wireTaps(on, {
      createBtn: () => veltro.gui.open(UIID.RaceRoomCreate),
      joinBtn: () => veltro.gui.open(UIID.RaceRoomSearch),
      createdBtn: () => veltro.gui.open(UIID.RaceHostRoomList),
      joinedBtn: () => veltro.gui.open(UIID.RaceJoinedRoomList),
    });
  }
}

/** The tournaments that the player has created. */
export class RaceHostRoomList extends RelatedRaceHostRoomList {
  protected readonly pages = Apps.raceRoomListProxy.created;
}

/** The tournaments that the player has played in. */
export class RaceJoinedRoomList extends RelatedRaceJoinedRoomList {
  protected readonly pages = Apps.raceRoomListProxy.joined;
}
