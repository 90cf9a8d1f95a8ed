/** Rows, cards and messages for the lists' stories, tests and benchmark. */
import { Component, Label, type Node } from '@/engine';
import { COLORS, checkMark, kitPicture, label, picture, plate, prefab, slab, tappable } from '../kit';
import { itemOf } from './virtual-list/itemOf';
import { ItemSelectedType } from './virtual-list/listTypes';

export const ROW = { w: 576, h: 90 };
export const CARD = { w: 280, h: 170 };

/**
 * Places count from the row's centre, so the 576 wide row runs from -288 to 288 and the coin, 56
 * wide at -238, from -266 to -210.
 */
const rowLayout = prefab(
  'Row',
  { ...ROW, with: tappable({ zoomScale: 0.98, feedback: 'none' }) },
  plate('Plate', ROW),
  picture('Coin', { src: kitPicture('coin'), size: 56, x: -238 }),
  label('nameTxt', { x: -190, size: 32, align: 'left', color: COLORS.ink }),
  checkMark('box', { x: 236 }),
);

export class SampleRow extends itemOf(rowLayout) {
  override selectedMode = ItemSelectedType.TOGGLE;

  override onLoad(): void {
    super.onLoad();
    this.selectedFlag = this.box.child('On');
    this.selected = false;
  }
}

export const sampleCard = prefab(
  'Card',
  CARD,
  slab('Slab', { tone: 'blue', ...CARD }),
  picture('Diamond', { src: kitPicture('diamond'), size: 76, y: 32 }),
  label('Name', { y: -36, size: 32, outline: 'blue' }),
);

export class SampleMessage extends Component {
  static readonly layout = prefab(
    'Message',
    ROW,
    plate('Plate', { pin: 'fill' }),
    label('Words', { w: ROW.w - 48, overflow: 'grow', align: 'left', color: COLORS.ink }),
  );
}

const labelOn = (item: Node): Label | null => item.getComponentInChildren(Label);

export function write(item: Node, words: string): void {
  // An item without a label takes the words onto a throwaway object, so nothing is written and
  // nothing throws.
  Object.assign(labelOn(item) ?? {}, { string: words });
}

const PHRASES = [
  'Good luck!',
  'Six again, I cannot believe it.',
  'One more round?',
  'My last piece is two steps from home.',
];

/** From one line to four, the same for the same index. */
export function sampleText(index: number): string {
  // The index sets both the number of phrases, 1 to 5, and the first one. Index 3 gives 21 % 5 =
  // 1, so two phrases: the last of the list, then the first again by wrapping round.
  const phrases = Array.from(
    { length: 1 + ((index * 7) % 5) },
    (_, place) => PHRASES[(index + place) % PHRASES.length],
  );
  return `${index}. ${phrases.join(' ')}`;
}

export function fillMessage(row: Node, index: number): void {
  write(row, sampleText(index));
  // The words must be written first, because the row takes its height from the label that holds
  // them, plus 32. A row without a label ends up 32 high.
  row.h = (labelOn(row)?.node.h ?? 0) + 32;
}
