/** The collection's tab in the real client, on the simulated phone, against the stand-in server. */
import type { Node } from '@/engine';
import { HallPageType } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import { startShop } from '@/shop/testing/startShop';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { findNode, findNodes, openScreen, run, tapOn, viewOf } from '@/ui/testing/startUi';
import { CollectPropItem } from '../classes/CollectPropItem';
import { CollectPropReflex } from '../classes/CollectPropReflex';
import { collector } from '../collection.fixture';

type Options = Parameters<typeof startShop>[0];

/**
 * The merge is shallow: an `equipment` given in the options replaces the collector's whole
 * `equipment`, not single entries of it.
 */
export const startCollector = (options: Options = {}) =>
  startShop({ ...options, account: { ...collector(), ...options.account } });

/**
 * The 0.7 s outlast the half second in which the menu's chosen button grows.
 */
export async function openCollection(): Promise<void> {
  await openScreen(UIID.Hall, { pageEnum: HallPageType.Collect });
  await run(0.7);
}

/**
 * For tests that need nothing set up between start and opening; the session gives them `controls`
 * and `userId`.
 */
export async function startCollection(options?: Options) {
  const session = await startCollector(options);
  await openCollection();
  return session;
}

/**
 * Read from the page's data and not from its cells, so items scrolled out of view are included.
 */
export const listedIds = () => viewOf(CollectPropReflex).List.map(({ config }) => config.propId);

/** Scrolls to an item's cell. */
export async function cellOf(propId: number): Promise<Node> {
  const index = listedIds().indexOf(propId);
  findNode('cells').getOrAddComponent(VirtualList).scrollTo(index, 0);
  // Cells are matched to items by list index, so the list needs a moment to settle after the
  // scroll.
  await run(0.1);
  const cell = findNodes('CollectPropItem').find((node) => node.getComponent(CollectPropItem)?.listId === index);
  if (!cell) throw new Error(`${propId} has no cell`);
  return cell;
}

export const openItem = async (propId: number) => tapOn(await cellOf(propId));
