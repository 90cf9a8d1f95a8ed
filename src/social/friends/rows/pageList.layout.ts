import { FULL_SCREEN } from '@/ui/kit';
import { virtualList } from '@/ui/lists/builders';
import type { ItemPrefab } from '@/ui/lists/itemSource';

/** The root of a tab, which fills the social page's content area. */
export const TAB_ROOT = FULL_SCREEN;

/** A tab's list of players, between what the tab keeps above and below it. */
export const pageList = (item: ItemPrefab, top = 0, bottom = 0) =>
  virtualList('scrollView', { w: 720, h: 900, gap: 0, item, pin: { top, bottom } });
