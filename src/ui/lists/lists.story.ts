/*
 * Builds gallery stories for four list components, each shown in a panel with a row of action
 * buttons. A story hands show a blueprint and its actions, gets the mounted list back, and then
 * sets the callbacks and the first count or data. Actions run on a click, so they may rely on what
 * the story sets after show returns. Where a story keeps its own records or count beside the list,
 * its actions must change both in step.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { type Blueprint, type Component, type ComponentType, instantiate, type Node } from '@/engine';
import { banner, button, dialogPanel, footerY, headingY, row } from '../kit';
import { chatList, recycleScroll, virtualList, virtualViewList } from './builders';
import { ListLayout } from './list-layout/ListLayout';
import { RecycleScroll } from './recycle-scroll/RecycleScroll';
import { fillMessage, SampleMessage, SampleRow, sampleCard, write } from './samples.fixture';
import { SelectedType } from './virtual-list/listTypes';
import { VirtualList } from './virtual-list/VirtualList';
import { ViewLayoutType, VirtualViewList } from './virtual-view-list/VirtualListIndex';

/**
 * The heading and the footer are placed from this height, so they follow when it changes.
 */
const HEIGHT = 1120;
const AREA = { w: 576, h: 860, y: 42 };

/** Shows a list in a panel, with a button for each action, named by its caption. */
function show<List extends Component>(
  stage: Stage,
  type: ComponentType<List>,
  blueprint: Blueprint,
  actions: Record<string, (list: List) => unknown>,
): List {
  const buttons = Object.keys(actions).map((name) => button(name, { string: name, w: 184, h: 84, size: 28 }));
  const heading = banner('Heading', { string: type.name, y: headingY(HEIGHT) });
  const panel = stage.show(
    dialogPanel(
      'Panel',
      { h: HEIGHT, footer: true },
      blueprint,
      heading,
      row('Actions', { y: footerY(HEIGHT) }, ...buttons),
    ),
  );
  const list = panel.getComponentInChildren(type);
  if (!list) throw new Error(`The story has no ${type.name}`);
  // The caption doubles as the node name by which the button is found, so it must be unique within
  // the panel.
  for (const [name, action] of Object.entries(actions)) panel.search(name)?.on('click', () => action(list));
  return list;
}

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index);
/**
 * ReloadData takes a template name for each item, so 'card' has to be registered before these are
 * used.
 */
const cards = (count: number) => numbers(count).map(() => 'card');

/** Journeys find an item by this name. */
function name(item: Node, words: string): void {
  item.name = words;
  write(item, words);
}

export default {
  virtualList(stage) {
    const rows = numbers(1000);
    const blueprint = virtualList('List', { ...AREA, item: SampleRow }, { selectedMode: SelectedType.SINGLE });
    const list = show(stage, VirtualList, blueprint, {
      First: (list) => list.scrollTo(0),
      Last: (list) => list.scrollTo(rows.length - 1),
      Delete(list) {
        // The record goes before the new count is set, so rows is already shortened when items are
        // rendered from it. Dropping index 1 leaves 0, 2, 3, and index 1 then reads "Row 2".
        const drop = (id: number) => {
          rows.splice(id, 1);
          list.numItems = rows.length;
        };
        if (list.selectedId >= 0) list.aniDelItem(list.selectedId, drop, 1);
      },
    });
    list.onItemRender = (item, index) => name(item, `Row ${rows[index]}`);
    list.numItems = rows.length;
    list.selectedId = 1;
  },

  virtualViewList(stage) {
    const blueprint = virtualViewList('List', AREA, { layoutType: ViewLayoutType.GRID });
    const list = show(stage, VirtualViewList, blueprint, {
      Reload: (list) => list.ReloadData(cards(25)),
      Insert: (list) => list.InsertItemAt(0, 'card', true),
      Empty: (list) => list.ReloadData([]),
    });
    list.RegisterTemplate('card', instantiate(sampleCard), true);
    list.SetCallbacks({ identityAt: (index) => index, onItemUpdate: (item, index) => name(item, `Card ${index}`) });
    list.ReloadData(cards(25));
  },

  listLayout(stage) {
    let count = 200;
    const list = show(stage, ListLayout, chatList('List', AREA, { SpaceY: 12 }), {
      Oldest: (list) => list.Render(count),
      Receive(list) {
        // The list's count must grow first, because ScrollToIndex caps its target at the last
        // message. With 200 messages, count++ passes 200, the index of the new one, and leaves
        // count at 201.
        list.AddDataCount(1);
        list.ScrollToIndex(count++);
      },
    });
    const fill = (item: Node, index: number) => {
      item.name = `Message ${index}`;
      fillMessage(item, index);
    };
    // An index can serve as the identity because messages are only added at the end, so none
    // changes its index.
    list.Init(SampleMessage, fill, (index) => index);
    list.Render(count, count - 1);
  },

  recycleScroll(stage) {
    const blueprint = recycleScroll('List', AREA, { itemPrefab: sampleCard, spacing: { x: 16, y: 12 } });
    const list = show(stage, RecycleScroll, blueprint, {
      // Object.assign writes through the accessor, so this runs the numItems setter.
      All: (list) => Object.assign(list, { numItems: 100 }),
      Last: (list) => list.scrollToIndexVertical(99),
      Filter: (list) => Object.assign(list, { numItems: 3 }),
    });
    // Set before the count, whose setter fills the first nodes at once; the default callback does
    // nothing.
    list.onItemRender = (index, item) => name(item, `Card ${index}`);
    list.numItems = 100;
  },
} satisfies Stories;
