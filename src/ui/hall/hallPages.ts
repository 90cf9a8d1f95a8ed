import { assets, instantiate, Prefab } from '@/engine';
import { veltro } from '@/framework/veltro';
import { type GoodsType, HallPageType, PlayerPosition } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import type { HallPageChange } from '@/model/Notices';
import type { ConversationParams } from '@/model/records/chatRecords';
import { BaseReflection } from '../view/BaseReflection';

/** The pages reach down behind the menu, and keep this much of their foot free. */
export const MENU_HEIGHT = 120;

/** What the hall is opened with. */
export type HallParams = Partial<HallPageChange>;

export interface FriendsPageParams {
  pageSub: number;
  params?: ConversationParams;
}

/** A page that can hold the chests' view. The back key closes that view before it leaves the page. */
export interface ChestHost {
  haveRankMatchChest(): boolean;
  destroyRankMatchChest(): void;
}

export const holdsChests = (page: (BaseReflection & Partial<ChestHost>) | null): page is BaseReflection & ChestHost =>
  page?.haveRankMatchChest?.() ?? false;

export type HallPage = Exclude<HallPageType, HallPageType.Cap>;

/** A feature puts its page in the hall by listing its view under this address in its `prefabs.ts`. */
export const PAGE_ADDRESSES: Record<HallPage, string> = {
  [HallPageType.Home]: 'ui/listings/hall/pages/HomePage',
  [HallPageType.Friend]: 'ui/listings/hall/pages/FriendsPage',
  [HallPageType.Collect]: 'ui/listings/hall/pages/CollectPage',
  [HallPageType.Shop]: 'ui/listings/hall/pages/ShopPage',
  [HallPageType.Rank]: 'ui/listings/hall/pages/RankMatchPage',
};

/** The other pages leave the player's position as it is. */
export const PAGE_POSITIONS: Partial<Record<HallPage, PlayerPosition>> = {
  [HallPageType.Home]: PlayerPosition.HallHome,
  [HallPageType.Friend]: PlayerPosition.HallChat,
  [HallPageType.Shop]: PlayerPosition.HallShop,
};

export function pageOfIndex(index: number): HallPage {
  const pages: Record<number, HallPage> = {
    [ModelLocator.FriendPageIndex]: HallPageType.Friend,
    [ModelLocator.CollectPageIndex]: HallPageType.Collect,
    [ModelLocator.ShopPageIndex]: HallPageType.Shop,
    [ModelLocator.RankPageIndex]: HallPageType.Rank,
  };
  return pages[index] ?? HallPageType.Home;
}

/** The parameter of a page's view. */
export function paramsOfPage(
  page: HallPage,
  { type, pageSub, params }: HallParams,
): GoodsType | FriendsPageParams | undefined {
  if (page === HallPageType.Shop) return type;
  return page === HallPageType.Friend && pageSub !== undefined ? { pageSub, params } : undefined;
}

/** A page's view, not yet in the scene; nothing when it cannot be loaded. */
export async function buildPage(page: HallPage, params: unknown): Promise<BaseReflection | null> {
  const address = PAGE_ADDRESSES[page];
  const prefab = assets.bundle('res').has(address) ? await veltro.res.loadAsync('res', address, Prefab) : null;
  const view = prefab && instantiate(prefab).getComponent(BaseReflection);
  if (view) view.params = params;
  return view;
}
