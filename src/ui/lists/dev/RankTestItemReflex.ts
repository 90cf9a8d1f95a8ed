/*
 * Shows a greeting built from its parameters and then removes itself, so whoever adds the label
 * need not clean up.
 */
import { tween } from '@/engine';
import { label, prefab } from '../../kit';
import { bindingOf } from '../../view/bindingOf';

const layout = prefab('RankTestItem', {}, label('labelTxt', { size: 40, outline: 'night' }));

export interface RankTestParams {
  words: string;
}

export class RelatedRankTestItem extends bindingOf(layout)<RankTestParams> {}

/** A developer's floating label: greets, rises and goes. */
export class RankTestItemReflex extends RelatedRankTestItem {
  override initUI({ words }: RankTestParams): void {
    this.labelTxt.string = `hello ${words}`;
    // The label waits half a second, moves for another half, and is destroyed after one second.
    // The target is a position within the parent, not an offset.
    tween(this.node)
      .delay(0.5)
      .to(0.5, { x: 0, y: 30 })
      .call((node) => node.destroy())
      .start();
  }
}
