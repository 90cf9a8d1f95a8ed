/*
 * Loads a gift's animation, optionally flies it from a world position to the middle, plays its
 * closing animation with a sound, and then removes the pop-up. The steps run in one async method,
 * and each await may outlast the screen, so validity is checked again before the node is touched.
 */
import { guard, Skeleton, tween, type Vec2 } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { type GiftEffectParams, RelatedEffectPopUp } from './EffectPopUp.layout';
import { controlPointOf, FLIGHT_SECONDS } from './flightPath';

const BURST_SOUND = 'audios/gifts/burst';
const SCALES = { start: 0.6, high: 1.5, end: 1 };

/** Plays one gift over the whole screen and closes itself. A gift without an animation only darkens it for the flight. */
export class EffectPopUp extends RelatedEffectPopUp {
  override initUI(params: GiftEffectParams): void {
    guard(() => this.play(params));
  }

  private async play({ spineResPath, startWorldPos, effectType, spineAniName = '' }: GiftEffectParams): Promise<void> {
    // Read before it is set to 0, because the flight fades the backdrop back to this value. Until
    // then the screen stays undarkened while the animation loads.
    const shade = this.bgBtn.node.opacity;
    if (startWorldPos) this.bgBtn.node.opacity = 0;
    const data = await ResCtrl.Ins.getSpineAsync(spineResPath);
    if (!this.isValid) return;
    const skeleton = this.spine.getOrAddComponent(Skeleton);
    skeleton.skeletonData = data;
    if (startWorldPos) {
      // The idle animation loops, so it is not awaited; waiting for it would hold up the flight.
      if (data && effectType === 0) void skeleton.play('idle', true);
      await this.flyFrom(startWorldPos, shade);
    }
    if (data && this.isValid) {
      veltro.audio.playEffect(BURST_SOUND);
      await skeleton.play(startWorldPos ? 'trigger' : spineAniName);
    }
    // Also reached when no animation was loaded, so the pop-up does not stay open and keep taking
    // taps.
    if (this.isValid) veltro.gui.remove(UIID.EffectPopUp);
  }

  private flyFrom(start: Vec2, shade: number): Promise<void> {
    const { spine } = this;
    const { rise, fall, whole } = FLIGHT_SECONDS;
    const end = this.node.worldPosition;
    spine.worldPosition = start;
    spine.scale = SCALES.start;
    // The two scale steps last 0.3 and 0.4 seconds, together the 0.7 of the fade and the curve, so
    // the three end together.
    tween(spine).to(rise, { scale: SCALES.high }).to(fall, { scale: SCALES.end }).start();
    tween(this.bgBtn.node).to(whole, { opacity: shade }).start();
    return Utils.Physics.__beSSeLMove(spine, start, end, controlPointOf(start, end), whole, 0, 'backInOut');
  }
}
