import type { Button, Label, Node } from '@/engine';
import { Apps } from '@/model/Apps';
import type { CollectType } from '@/model/EnumLocator';
import type { HonorListData } from '@/net/api/backpack';
import { succeeds } from '@/net/http/ask';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { BaseReflection } from '@/ui/view/BaseReflection';
import type { WornChange } from '../../payloads';
import { basicIdOf, itemRow, tableWords } from '../entries';

/** What the pages of all classes share: the class's record, the worn item on top, and the way back to the basic one. */
export abstract class ClassPage extends BaseReflection<{ type: CollectType }> {
  declare readonly cells: Node;
  declare readonly background: Node;
  declare readonly preview: Node;
  declare readonly describeTxt: Label;
  declare readonly nameTxt: Label;
  declare readonly useBasicBtn: Button;

  /** The id of the worn item. */
  protected locally = 0;

  get Type(): CollectType {
    return this.params.type;
  }

  /** What "use basic" puts on. */
  protected get basicChoice(): number {
    return basicIdOf(this.Type);
  }

  protected get record(): HonorListData | undefined {
    return Apps.collectsProxy.maps[this.Type];
  }

  protected get grid(): VirtualList {
    return this.cells.getOrAddComponent(VirtualList);
  }

  override initUI(): Promise<void> {
    this.showWorn(this.basicChoice);
    return this.load(false);
  }

  /** After what is at hand, another answer comes only if the server has something newer. */
  override reload(isFirst = false): Promise<void> {
    return this.load(true, !isFirst);
  }

  override initEvent(on: boolean): void {
    this.wireTap(on, this.useBasicBtn, () => this.__usedItem(this.basicChoice));
    this.wire(on, this.cells, 'scroll-ended', this.recountCells);
  }

  /** The page follows by `notifyWornChange`, also when the server refuses and the earlier item comes back. */
  __usedItem(propId: number): void {
    void Apps.collectsProxy.wear(this.Type, propId);
  }

  /** The cells keep their order until the next drawing. */
  notifyWornChange({ propClass, propId }: WornChange): void {
    if (propClass !== this.Type) return;
    this.showWorn(propId);
    this.grid.updateItem(this.markWorn(propId));
  }

  protected redraw(keepsOrder = false): void {
    if (this.record && this.isValid) this.draw(this.record, keepsOrder);
  }

  protected showWorn(propId: number): void {
    const isBasic = propId === this.basicChoice;
    this.locally = propId;
    this.nameTxt.string = tableWords(itemRow(propId).propName);
    this.useBasicBtn.node.active = !isBasic;
    this.useBasicBtn.grey = isBasic;
    this.showPreview(propId);
  }

  protected abstract draw(record: HonorListData, keepsOrder: boolean): void;
  protected abstract showPreview(propId: number): void;
  /** Marks this row alone as worn, and gives the places of the rows that changed. */
  protected abstract markWorn(propId: number): number[];

  private async load(refresh: boolean, keepsOrder = false): Promise<void> {
    if (await succeeds(Apps.collectsProxy.honorList(this.Type, refresh))) this.redraw(keepsOrder);
  }

  private recountCells(): void {
    if (this.grid.content?.children.length !== this.grid.displayItemNum) this.grid.updateAll();
  }
}

/** For `markWorn`. */
export function selectOnly<Row extends { selected: boolean }>(rows: Row[], isWorn: (row: Row) => boolean): number[] {
  return rows.flatMap((row, index) => {
    if (row.selected === isWorn(row)) return [];
    row.selected = !row.selected;
    return [index];
  });
}
