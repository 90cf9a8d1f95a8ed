/*
 * Draws one level as a row: a badge with its number, the cells of its rewards, and a backing that
 * tells how the level stands to the player. `updateInfo` fills the row and compares the level with
 * the user's own, while `grayEnable` takes the look from its caller. Both leave the orange and
 * dark backings to `showAhead`.
 */
import { ModelLocator } from '@/model/ModelLocator';
import { COLORS, glyph, label, picture, plate, prefab, row, TONES } from '@/ui/kit';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import { RewardType } from '@/ui/rewards/RewardType';
import { showRewardCells } from '@/ui/rewards/rewardCells';
import type { LevelEntry } from './bands';

const SIZE = { w: 672, h: 136 };
const CELL_SCALE = 0.8;
const MOST_AT_FULL_SIZE = 4;

const LABEL_COLORS = {
  normal: { color: '#FEF9D1', outlineColor: '#521021' },
  gray: { color: '#E7E7E7', outlineColor: '#313131' },
};

/**
 * `bgBlack` is 8 smaller than `bgOrg` each way, which leaves an orange rim of 4 around it.
 */
const layout = prefab(
  'LRPreviewItem',
  SIZE,
  plate('Row', { ...SIZE, radius: 32, color: COLORS.cream }),
  plate('bgNor', { ...SIZE, radius: 32, color: TONES.slate.light, active: false }),
  plate('bgOrg', { ...SIZE, radius: 32, color: TONES.orange.light }),
  plate(
    'bgBlack',
    { w: SIZE.w - 8, h: SIZE.h - 8, radius: 32, color: COLORS.ink },
    glyph('lock', 'lock', { x: 296, size: 36, color: COLORS.softInk, turns: 'self' }),
  ),
  picture(
    'badgeSpr',
    { src: 'ui/gui/levelReward/badge', x: -260, size: 128, turns: 'self' },
    label('levelTxt', { w: 84, size: 32, outline: 'night' }),
  ),
  row('rewards', { x: -176, anchor_x: 0, gap: 10, turns: 'self' }),
  glyph('getImg', 'check', { x: 296, color: TONES.green.base, active: false, turns: 'self' }),
);

/** One level in the preview, and what it pays. */
export class LRPreviewItem extends itemOf(layout) {
  updateInfo({ lv, data }: LevelEntry): void {
    this.levelTxt.string = `Lv.${lv}`;
    Object.assign(this.levelTxt, LABEL_COLORS.normal);
    this.getImg.active = false;
    // Up to four rewards keep the scale of 0.8, and more shrink to fit: eight get 0.8 * 4 / 8 =
    // 0.4. For an empty list the division gives Infinity, which the minimum turns into 1.
    const scale = CELL_SCALE * Math.min(MOST_AT_FULL_SIZE / data.length, 1);
    showRewardCells(this.rewards, data, ({ rewardType }) => ({
      scale,
      showTxt: Number(rewardType !== RewardType.Frame),
    }));
    // The player's own level is not ahead: at level 5, row 5 is plain and row 6 is locked.
    this.showAhead(lv > ModelLocator.user.level);
  }

  /**
   * With `false` the row looks locked whatever the user's level is, since nothing is compared
   * here.
   */
  grayEnable(gray: boolean): void {
    this.badgeSpr.grey = gray;
    Object.assign(this.levelTxt, gray ? LABEL_COLORS.gray : LABEL_COLORS.normal);
    this.bgNor.active = gray;
    this.showAhead(!gray);
  }

  private showAhead(ahead: boolean): void {
    this.bgOrg.active = ahead;
    this.bgBlack.active = ahead;
  }
}
