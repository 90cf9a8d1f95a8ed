import { Label, type Node, Toggle } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';

export const ALL = -1;
const ALL_INDEX = 0;

/** One group of the lobby's filter: ALL, or any of its other values. Its toggles are the children "tog-0" onward. */
export class FilterGroup {
  /** Indices into `values`, in the order chosen. */
  private selection = [ALL_INDEX];

  constructor(
    private readonly node: Node,
    private readonly values: readonly number[],
    private readonly nameOf: (value: number) => string,
  ) {
    for (const [index, toggle] of node.children.entries()) {
      const value = this.values[index];
      toggle.active = value !== undefined;
      toggle.on('click', () => this.tap(index));
      for (const face of toggle.walk()) {
        const caption = face.getComponent(Label);
        if (caption) caption.string = this.wordFor(value);
      }
    }
    this.showSelection();
  }

  get chosen(): number[] {
    return this.selection.flatMap((index) => this.values[index] ?? []);
  }

  /** What the filter bar says of the choice. */
  get summary(): string {
    const { chosen } = this;
    return chosen.length > 1 ? LanguageData.getLangByID('word_multiple') : this.wordFor(chosen[0]);
  }

  /** Choosing nothing, or everything, is choosing ALL. */
  private tap(index: number): void {
    const others = this.selection.filter((chosen) => chosen !== ALL_INDEX && chosen !== index);
    const next = this.selection.includes(index) ? others : [...others, index];
    const isAll = index === ALL_INDEX || next.length === 0 || next.length === this.node.children.length - 1;
    this.selection = isAll ? [ALL_INDEX] : next;
    this.showSelection();
  }

  private showSelection(): void {
    for (const [index, toggle] of this.node.children.entries())
      toggle.getComponent(Toggle)?.setCheckedQuietly(this.selection.includes(index));
  }

  private wordFor(value = ALL): string {
    return value === ALL ? LanguageData.getLangByID('vip_all') : this.nameOf(value);
  }
}
