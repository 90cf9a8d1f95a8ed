/*
 * Lists rewards as cells on a dialog panel that grows with them. `initUI` picks a row or a grid by
 * the number of records, adds the cells, and has the layout measured before it sets the panel's
 * height.
 */
import { Layout } from '@/engine';
import { COLORS, dialog, label, picture, plate, prefab, row } from '../../kit';
import { ResCtrl } from '../../res/ResCtrl';
import { bindingOf } from '../../view/bindingOf';
import type { RewardRecord } from '../RewardType';
import { DOUBLE_EXP_CARD } from '../rewardLabel';
import { showWhenLoaded } from '../showProp';

const SIZE = { w: 184, h: 184 };
const ICON_VARIANT = 1;

const cell = prefab(
  'PropItem',
  SIZE,
  plate('Plate', SIZE),
  picture('iconSpr', { y: 22, size: 108 }),
  label('valueTxt', { y: -60, w: 164, size: 32, color: COLORS.ink }),
);

export class RelatedPropItem extends bindingOf(cell)<RewardRecord> {}

/** One cell of `RewardsDialog`. */
export class PropItemReflex extends RelatedPropItem {
  override initUI({ rewardType, subId, reward = 0 }: RewardRecord): Promise<void> {
    this.valueTxt.string = Number(subId) === DOUBLE_EXP_CARD ? `${reward}h` : String(reward);
    return showWhenLoaded(this.iconSpr, ResCtrl.Ins.getAssetsFlagSpriteAsync(rewardType, ICON_VARIANT, subId));
  }
}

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

/** No player reaches it, as nothing opens it: rewards on paper, in a row or a grid. */
export class RewardsDialog extends RelatedRewardsDialog {
  override initUI(params: RewardRecord[] | undefined): void {
    // The screen may be opened without parameters; it then shows an empty panel.
    const records = Array.isArray(params) ? params : [];
    const flow = this.rewards.getOrAddComponent(Layout);
    // Two cells stay in the row. From three on, the fixed width makes the grid wrap.
    if (records.length > MOST_IN_A_ROW) {
      flow.type = 'grid';
      this.rewards.w = GRID_WIDTH;
    }
    for (const record of records) this.rewards.addReflexSync(PropItemReflex, record);
    // The new height has to be computed now, since the next line reads it.
    flow.updateLayout();
    // A single row of 184 gives 324, the height the dialog is declared with; more rows push the
    // panel taller.
    this.panel.h = this.rewards.h + PANEL_MARGIN;
  }
}
