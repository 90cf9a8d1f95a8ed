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

/** The screens from which games are chosen, and a host's own. They hide the hall, and nothing is lost by closing them. */
const LOBBIES = [
  UIID.Schema,
  UIID.VIP,
  UIID.CrushSpouseView,
  UIID.CrushRoom,
  UIID.ChatRoomPopUp,
  UIID.RaceRoomList,
  UIID.RaceHostRoomList,
  UIID.RaceJoinedRoomList,
] as const;

/**
 * A message's banner and the hall's own pop-ups also come up over a lobby, which would hide the page they lead to.
 * Gives whether there was any.
 */
export function closeLobbies(): boolean {
  const { gui } = veltro;
  // A room above the lobby stays, for the player has a seat in it.
  const lobbies = gui.has(UIID.RoomView) ? [] : LOBBIES.filter((id) => gui.has(id));
  for (const id of lobbies) gui.remove(id);
  return lobbies.length > 0;
}

function turnHall(change: HallPageChange): void {
  const { gui } = veltro;
  // After a match, a lobby may have taken the hall's place.
  if (closeLobbies() && !gui.has(UIID.Hall)) gui.open(UIID.Hall, change);
  else Apps.facade.sendNotification(Notices.Hall.APP_HALL_FOOTING_CHANGE, change);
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
