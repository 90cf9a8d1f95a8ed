/*
 * Shows one tab and reports taps on it, but never selects itself. A tap goes to `updateClickMenu`
 * of the `ui` in its params, with the band's number, and the look changes only through
 * `updateSelect`.
 */
import { COLORS, label, plate, prefab, slab, TAB_COLORS, tapArea } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

export interface BandTabParams {
  /** The band's number. */
  index: number;
  content: string;
  select: boolean;
  ui: { updateClickMenu(band: number): void };
}

const SIZE = { w: 196, h: 72 };

/**
 * `selected` has the size of `Off`, so it covers the plain plate and need only be shown or hidden.
 */
const layout = prefab(
  'LRPreviewMenuItem',
  SIZE,
  tapArea(
    'tabBtn',
    SIZE,
    plate('Off', { ...SIZE, color: COLORS.well, alpha: 0.55 }),
    slab('selected', { ...SIZE, tone: 'yellow' }),
    label('contentTxt', { y: 3, w: SIZE.w - 24 }),
  ),
);

export class RelatedLRPreviewMenuItem extends bindingOf(layout)<BandTabParams> {}

/** The tab of one band of levels. */
export class LRPreviewMenuItemReflex extends RelatedLRPreviewMenuItem {
  override initUI({ content, select }: BandTabParams): void {
    this.contentTxt.string = content;
    this.updateSelect(select);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { tabBtn: this.onClickBtn });
  }

  /**
   * Writes the state back to the params as well, because `onClickBtn` reads it there to ignore a
   * tap on the tab that is already selected.
   */
  updateSelect(selected: boolean): void {
    this.params.select = selected;
    this.selected.active = selected;
    this.contentTxt.color = selected ? TAB_COLORS.checked : TAB_COLORS.unchecked;
  }

  onClickBtn(): void {
    if (!this.params.select) this.params.ui.updateClickMenu(this.params.index);
  }
}
