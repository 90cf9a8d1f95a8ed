import { Layout } from '@/engine';
import { dialog, row } from '../../kit';
import { bindingOf } from '../../view/bindingOf';
import type { RewardRecord } from '../RewardType';
import { PropItemReflex } from './PropItemReflex';

const MOST_IN_A_ROW = 2;
const GRID_WIDTH = 600;
/** What the panel needs above and below its cells. */
const PANEL_MARGIN = 140;

const layout = dialog(
  'RewardsDialog',
  { veil: 'layer', w: 672, h: 324, title: 'translate_579', close: 'closeBtn' },
  row('rewards', { y: -20, h: 184, gap: 24, turns: 'self' }),
);

export class RelatedRewardsDialog extends bindingOf(layout)<RewardRecord[] | undefined> {}

/** Rewards on paper, in a row or a grid. */
export class RewardsDialog extends RelatedRewardsDialog {
  override initUI(params: RewardRecord[] | undefined): void {
    const records = Array.isArray(params) ? params : [];
    const flow = this.rewards.getOrAddComponent(Layout);
    if (records.length > MOST_IN_A_ROW) {
      flow.type = 'grid';
      this.rewards.w = GRID_WIDTH;
    }
    for (const record of records) this.rewards.addReflexSync(PropItemReflex, record);
    flow.updateLayout();
    this.panel.h = this.rewards.h + PANEL_MARGIN;
  }
}
