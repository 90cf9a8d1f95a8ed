/** The one way to the hall's pages, and to the screens from which games are chosen. */

import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingMode, type GameMatchingType, type GoodsType, HallPageType } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { type HallPageChange, Notices } from '@/model/Notices';
import { ALL_SCREENS, UIID } from '@/model/UIID';
import { isSeated } from '../match/backToHall';
import { ResManager } from '../res/ResManager';
import { UIConfigData } from '../UIConfigData';

/** The `pageSub` of the friends list. Without any, the friends page shows the public chat. */
export const FRIENDS_LIST = -1;
/** That of the recommended players. */
export const MORE_FRIENDS = 0;

/** These hide no page. */
const BANNERS = ALL_SCREENS.filter((id) => UIConfigData[id].apart === 'banner');

const { CLASSIC, QUICK, MAGIC, GOLD_RUSH } = GameMatchingMode;

/** How an open mode selection is turned to a mode. */
const JUMPS = {
  [CLASSIC]: Notices.Schema.JUMP_TO_CLASSIC_2,
  [QUICK]: Notices.Schema.JUMP_TO_BLITZ_2,
  [MAGIC]: Notices.Schema.JUMP_TO_MAGIC,
  [GOLD_RUSH]: Notices.Schema.JUMP_TO_GOLD_RUSH,
};

/** Closes all that lies over the hall, or would hide the page that opens there. */
export function clearTheWay(page = UIID.Hall): void {
  ResManager.Ins.clearBut([UIID.Hall, page, ...BANNERS]);
}

export function turnHall(change: HallPageChange): void {
  clearTheWay();
  // After a match, a lobby may have taken the hall's place.
  if (veltro.gui.has(UIID.Hall)) Apps.facade.sendNotification(Notices.Hall.APP_HALL_FOOTING_CHANGE, change);
  else veltro.gui.open(UIID.Hall, change);
}

/** A player who sits somewhere buys there. */
export function showShopPage(type: GoodsType): void {
  if (isSeated()) veltro.gui.open(UIID.ShopQuick, type);
  else turnHall({ page: ModelLocator.ShopPageIndex, pageEnum: HallPageType.Shop, type });
}

export function showFriendsPage(part: Pick<HallPageChange, 'pageSub' | 'params'>): void {
  turnHall({ page: ModelLocator.FriendPageIndex, pageEnum: HallPageType.Friend, ...part });
}

export function showRankPage(): void {
  turnHall({ page: ModelLocator.RankPageIndex, pageEnum: HallPageType.Rank });
}

/** Opens mode selection, or turns it to that mode. */
export function showTables(type: GameMatchingType, mode: keyof typeof JUMPS): void {
  clearTheWay(UIID.Schema);
  if (veltro.gui.has(UIID.Schema)) Apps.facade.sendNotification(JUMPS[mode]);
  else veltro.gui.open(UIID.Schema, { type, mode });
}

export function showHosts(): void {
  clearTheWay(UIID.CrushSpouseView);
  veltro.gui.open(UIID.CrushSpouseView);
}

/** No other game starts during a ranked search. Says so with a toast, and has the search show how to cancel it. */
export function isFreeToPlay(): boolean {
  if (!ModelLocator.isRankMatching) return true;
  veltro.gui.toast('translate_38', true);
  veltro.message.dispatchEvent(GameEvent.RankedSearchHinders);
  return false;
}
