import { Component, instantiate, type Node } from '@/engine';

/** Where in its list an item stands, which decides its corners. */
export enum ItemPosition {
  Top,
  Middle,
  Bottom,
}

type OnSelected = (value: number, index: number) => void;

function positionOf(index: number, count: number): ItemPosition {
  if (count > 1 && index === 0) return ItemPosition.Top;
  return count > 1 && index === count - 1 ? ItemPosition.Bottom : ItemPosition.Middle;
}

/** One choice of a `RaceDropDownList`. */
export class RaceDropDownListItemBase extends Component {
  private list: RaceDropDownList | undefined;
  private value = 0;

  initItem(list: RaceDropDownList, value: number, _position: ItemPosition): void {
    this.list = list;
    this.value = value;
  }

  onClickItem(): void {
    this.list?.onItemClicked(this);
  }

  updateSelectedState(_selected: boolean): void {}

  getData(): number {
    return this.value;
  }
}

/** Fills its node with a copy of `itemPrefab` for each value. Its owner shows and hides it. */
export class RaceDropDownList extends Component {
  itemPrefab: Node | null = null;

  private owner: object | undefined;
  private items: RaceDropDownListItemBase[] = [];
  private selection: { callback: OnSelected; target: object | undefined } | undefined;

  initDropDownList(owner: object, values: readonly number[] | undefined): void {
    const template = this.itemPrefab;
    this.owner = owner;
    if (!Array.isArray(values) || !template) return;
    this.node.destroyAllChildren();
    this.items = values.flatMap((value, index) => {
      const node = Object.assign(instantiate(template), { active: true, name: `Item_${index}` });
      this.node.addChild(node);
      const item = node.getComponent(RaceDropDownListItemBase);
      item?.initItem(this, value, positionOf(index, values.length));
      return item ?? [];
    });
  }

  hasInited(): boolean {
    return this.items.length > 0;
  }

  /** Without a target, the callback is called on the owner. */
  bindOnSelected(callback: OnSelected, target?: object): void {
    this.selection = { callback, target };
  }

  onItemClicked(item: RaceDropDownListItemBase): void {
    for (const other of this.items) other.updateSelectedState(other === item);
    this.selection?.callback.call(this.selection.target ?? this.owner, item.getData(), this.items.indexOf(item));
  }
}
