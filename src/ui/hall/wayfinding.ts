/** How the hall's screens and pop-ups send the player on. */

import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { type GoodsType, HallPageType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import type { HallPageChange } from '@/model/notices/hall';
import { UIID } from '@/model/UIID';

/** The `pageSub` of the friends list. Without any, the friends page shows the public chat. */
export const FRIENDS_LIST = -1;
/** That of the recommended players. */
export const MORE_FRIENDS = 0;

/** After a match the hall's pop-ups come up over mode selection, which would hide the page that they lead to. */
function turnHall(change: HallPageChange): void {
  const { gui } = veltro;
  if (gui.has(UIID.Hall) && gui.has(UIID.Schema)) gui.remove(UIID.Schema);
  Apps.facade.sendNotification(Notices.Hall.APP_HALL_FOOTING_CHANGE, change);
}

export function showShopPage(type: GoodsType): void {
  turnHall({ page: ModelLocator.ShopPageIndex, pageEnum: HallPageType.Shop, type });
}

export function showFriendsPage(part: Pick<HallPageChange, 'pageSub' | 'params'>): void {
  turnHall({ page: ModelLocator.FriendPageIndex, pageEnum: HallPageType.Friend, ...part });
}

export function showRankPage(): void {
  turnHall({ page: ModelLocator.RankPageIndex, pageEnum: HallPageType.Rank });
}

/** No other game starts during a ranked search. Says so with a toast. */
export function isFreeToPlay(): boolean {
  if (ModelLocator.isRankMatching) veltro.gui.toast('translate_38', true);
  return !ModelLocator.isRankMatching;
}
