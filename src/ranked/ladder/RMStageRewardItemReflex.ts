/*
 * Draws the season rewards of one dan as a row and sets the player's own dan apart. Building the
 * row fills in its cells, emblem and name and shows the cream plate if the dan is the player's.
 * The orange rim is separate: it stays hidden until updateState is called.
 */
import { COLORS, kitPicture, label, picture, plate, prefab, scrollArea, TONES } from '@/ui/kit';
import type { RewardRecord } from '@/ui/rewards/RewardType';
import { showRewardCells } from '@/ui/rewards/rewardCells';
import { bindingOf } from '@/ui/view/bindingOf';
import { danName, showEmblem } from '../look/emblem';

/**
 * The ladder screen sizes its reward panel by this too, so a wider row widens the masked area
 * there.
 */
export const REWARD_ROW = { w: 620, h: 136 };
const CELL_SCALE = 0.86;

export interface RewardRowParams {
  /** The player's dan. */
  curDan: number;
  dan: number;
  rewards?: readonly RewardRecord[];
}

/**
 * Places count from the middle of the row. The reward strip reaches from -148 to 296, which clears
 * the emblem, whose edge is at -182, and stays within the row's half width of 310.
 */
const layout = prefab(
  'RMStageRewardItem',
  REWARD_ROW,
  plate('Row', REWARD_ROW),
  plate('selfBg', { ...REWARD_ROW, color: COLORS.cream, active: false }),
  picture('select', {
    ...REWARD_ROW,
    src: kitPicture('rim-24'),
    fit: 'stretch',
    color: TONES.orange.base,
    active: false,
  }),
  picture('danSpr', { x: -232, y: 16, size: 100, turns: 'self' }),
  label('danNameTxt', { x: -232, y: -46, w: 136, size: 22, color: COLORS.ink, turns: 'self' }),
  scrollArea('rewardPanel', {
    x: 74,
    w: 444,
    h: 120,
    gap: 8,
    horizontal: true,
    content: 'content',
    turns: 'both',
  }),
);

export class RelatedRMStageRewardItem extends bindingOf(layout)<RewardRowParams> {}

/** One dan, and what it is paid at the end of a season. */
export class RMStageRewardItemReflex extends RelatedRMStageRewardItem {
  private get isOwn(): boolean {
    return this.params.dan === this.params.curDan;
  }

  /**
   * Without rewards the row still shows its emblem and name, with an empty strip.
   */
  override initUI({ dan, rewards = [] }: RewardRowParams): void {
    showRewardCells(this.content, rewards, { scale: CELL_SCALE });
    void showEmblem(this.danSpr, dan, 'rm-dan-icon');
    this.danNameTxt.string = danName(dan);
    this.selfBg.active = this.isOwn;
    // The cells keep to the edge that is far from the emblem.
    Object.assign(this.content, { anchor_x: 1, x: this.rewardPanel.w / 2 });
  }

  updateState(highlighted: boolean): void {
    // Rows of other dans ignore the call, so it can be made on each row alike.
    if (this.isOwn) this.select.active = highlighted;
  }
}
