/*
 * Lays out one country row: a flag, a name and a highlight that starts hidden. The tick is a child
 * of the highlight, so switching `selectBg` on or off shows or hides both. The class binds that
 * layout to a view whose getters give its parts shorter names.
 */
import { COLORS, glyph, label, picture, plate, prefab, slab, tappable } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { ROW_WIDTH } from './picker.layout';

const SIZE = { w: ROW_WIDTH, h: 80 };

export const countryRow = prefab(
  'CountryItem',
  { ...SIZE, with: tappable({ zoomScale: 0.98 }) },
  plate('Row', SIZE),
  plate(
    'selectBg',
    { ...SIZE, color: COLORS.cream, active: false },
    slab('check', { tone: 'green', x: 246, w: 50, h: 50, turns: 'self' }, glyph('Tick', 'check', { size: 36, y: 2 })),
  ),
  picture('iconSpr', { x: -238, w: 60, h: 45, turns: 'self' }),
  label('countryLab', { x: 8, w: 400, h: 72, size: 28, align: 'left', color: COLORS.ink, turns: 'self' }),
);

/** The row as a view, for a place outside a list. */
export class RelatedCountryItem extends bindingOf(countryRow) {
  get country() {
    return this.countryLab;
  }

  get icon() {
    return this.iconSpr;
  }

  get selectBtn() {
    return this.node;
  }
}
