/*
 * Lays out the country picker: a titled dialog with a list of countries, a tip and a Confirm
 * button. The list allows a single selection and builds its rows from `CountryItem`.
 */
import { dialog } from '@/ui/kit';
import { virtualList } from '@/ui/lists/builders';
import { SelectedType } from '@/ui/lists/virtual-list/listTypes';
import { popUpOf } from '@/ui/view/bindingOf';
import { CountryItem } from './CountryItem';
import { confirmButton, ROW_WIDTH, tip } from './picker.layout';

/**
 * The tip and the button place themselves by this height. The tip, for one, lands at y = 204 -
 * 1100 / 2 = -346.
 */
const HEIGHT = 1100;

const layout = dialog(
  'CountrySelect',
  {
    veil: 'stacked',
    y: -20,
    h: HEIGHT,
    title: 'translate_62',
    caption: 'titleLab',
    tone: 'blue',
    close: 'closeBtn',
    footer: true,
  },
  virtualList(
    'scrollView',
    { y: 90, w: ROW_WIDTH, h: 770, gap: 8, item: CountryItem },
    { selectedMode: SelectedType.SINGLE },
  ),
  tip('tip1Lab', 'translate_68', HEIGHT),
  confirmButton(HEIGHT),
);

export class RelatedCountrySelect extends popUpOf(layout) {}
