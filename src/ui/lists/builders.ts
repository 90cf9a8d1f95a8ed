/** The lists as nodes of a layout. Each is a masked scroll view with its list component in place. */
import { type Fitting, link, Mask, ScrollView, type Settings, use } from '@/engine';
import { type Built, group, type Placement, part, type ScrollOptions, scrollArea } from '../kit';
import type { ItemPrefab } from './itemSource';
import { ListLayout } from './list-layout/ListLayout';
import { RecycleScroll } from './recycle-scroll/RecycleScroll';
import { TemplateType } from './virtual-list/listTypes';
import { VirtualList } from './virtual-list/VirtualList';
import { VirtualViewList } from './virtual-view-list/VirtualViewList';

export interface ListOptions<Content extends string> extends Placement {
  w: number;
  h: number;
  /** The name of the node that holds the items. */
  content?: Content;
}

/** Its callbacks are `onItemRender` and `onItemClicked`, unless the settings entrust them to handler records. */
export function virtualList<Name extends string, Content extends string = never>(
  name: Name,
  { item, ...options }: ScrollOptions<Content> & { item: ItemPrefab },
  settings: Settings<VirtualList> = {},
): Built<Name | Content> {
  const source = { templateType: TemplateType.PREFAB, tmpPrefab: item };
  const list = use(VirtualList, { ...source, entrustRender: false, entrustSelected: false, ...settings });
  return scrollArea<Name, [], Content>(name, { ...options, with: [list, ...(options.with ?? [])] });
}

export function virtualViewList<Name extends string, Content extends string = never>(
  name: Name,
  options: ListOptions<Content>,
  settings: Settings<VirtualViewList> = {},
): Built<Name | Content> {
  return bareScroll(name, options, [use(VirtualViewList, { scrollView: link(name, ScrollView), ...settings })]);
}

export function recycleScroll<Name extends string, Content extends string = never>(
  name: Name,
  options: ListOptions<Content>,
  settings: Settings<RecycleScroll>,
): Built<Name | Content> {
  return bareScroll(name, options, [use(RecycleScroll, settings)]);
}

/** The `ListLayout` is on the content. */
export function chatList<Name extends string, Content extends string = never>(
  name: Name,
  options: ListOptions<Content>,
  settings: Settings<ListLayout> = {},
): Built<Name | Content> {
  return bareScroll(name, options, [], [use(ListLayout, settings)]);
}

/** A vertical scroll view whose content has no layout, for a list that places its items itself. */
function bareScroll<Name extends string, Content extends string = never>(
  name: Name,
  options: ListOptions<Content>,
  onScroll: readonly Fitting[],
  onContent: readonly Fitting[] = [],
): Built<Name | Content> {
  const { w, h, content = 'Content' } = options;
  const items = group(content, { w, h, y: h / 2, anchor_y: 1, with: onContent });
  const view = group('View', { w, h, pin: 'fill', with: [use(Mask)] }, items);
  return part(name, options, [use(ScrollView, { content: link(`View/${content}`) }), ...onScroll], [view]);
}
