/*
 * Draws a milestone on the task screen's bar with its first reward and one badge: locked, ready or
 * received. It listens for no touches itself; the screen calls onReceiveBtn. A claim passes the
 * clicked lock, waits for the server, and only on success redraws the badge and announces the
 * reward.
 */
import { tween } from '@/engine';
import type { TaskRecord } from '@/net/api/rewards';
import { COLORS, glyph, group, kitPicture, label, picture, prefab, redDot } from '@/ui/kit';
import { showRewardCells } from '@/ui/rewards/rewardCells';
import { amountText } from '@/ui/rewards/rewardLabel';
import { bindingOf } from '@/ui/view/bindingOf';
import { announceClaim, claimTask } from './claimTask';
import { isClaimable, isClaimed } from './taskRecords';

const SLIDE_SECONDS = 0.2;
/**
 * The three badges share this corner, and updateUI shows one of them at a time.
 */
const CORNER = { x: 40, y: 38 };

const layout = prefab(
  'TaskProgressReward',
  {},
  picture('Medal', { src: 'ui/gui/task/medal' }),
  group('reward', { y: -4 }),
  label('amountTxt', { y: -34, w: 100, size: 26, color: COLORS.gold, outline: 'night' }),
  picture(
    'lock',
    { ...CORNER, src: kitPicture('disc'), size: 38, color: COLORS.well },
    glyph('Icon', 'lock', { size: 24 }),
  ),
  picture('received', { ...CORNER, src: 'ui/gui/task/done', size: 48 }),
  redDot('redPoint', { ...CORNER, w: 32, h: 32, motion: 'pulse' }),
);

export class RelatedTaskProgressReward extends bindingOf(layout)<{ data: TaskRecord; id: number }> {}

/** A milestone on the task screen's bar, which shows its first reward. The screen passes its touches on. */
export class TaskProgressRewardReflex extends RelatedTaskProgressReward {
  /**
   * Set while a claim runs and kept after a successful one, so a milestone is claimed once at
   * most.
   */
  clicked = false;

  override initUI(): void {
    tween(this.node).to(SLIDE_SECONDS, { x: 0 }, { easing: 'backOut' }).start();
    this.updateUI();
    const [first] = this.params.data.rewards;
    // With no reward to show, the badge is still drawn but the icon and amount are left alone.
    if (!first) return;
    showRewardCells(this.reward, [first], { scale: 0.8, hideBg: 1, showTxt: 0 });
    this.amountTxt.string = this.getLabel(first.rewardType, first.reward, String(first.subId));
  }

  updateUI(): void {
    this.redPoint.active = this.canReceive();
    this.received.active = isClaimed(this.params.data);
    // Locked is whatever is neither ready nor received, so it has to be set after the other two.
    this.lock.active = !this.redPoint.active && !this.received.active;
  }

  getLabel(rewardType?: number, reward?: number, subId?: string): string {
    // An amount that is zero or absent gives an empty text.
    return reward ? amountText({ rewardType, reward, subId }) : '';
  }

  canReceive(): boolean {
    return isClaimable(this.params.data);
  }

  async onReceiveBtn(): Promise<void> {
    if (this.clicked) return;
    this.clicked = true;
    // The lock takes on the claim's result: a failure sets it back to false and allows another
    // tap, a success leaves it closed.
    this.clicked = await claimTask(this.params.data, this);
    if (!this.clicked) return;
    this.updateUI();
    announceClaim(this.params.data);
  }
}
